import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import { type ParamListBase, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

/** Runs when the tab of the page in view is pressed once more. */
export function useTabPress(onPress: () => void) {
  const navigation = useNavigation<BottomTabNavigationProp<ParamListBase>>();
  const newest = useRef(onPress);
  newest.current = onPress;
  useEffect(
    () =>
      navigation.addListener('tabPress', () => {
        if (navigation.isFocused()) newest.current();
      }),
    [navigation],
  );
}
