import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import { type ParamListBase, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

/** Calls `onPress` when the viewer presses the tab of the page that is already open. */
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
