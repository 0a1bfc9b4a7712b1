import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import platformFlags from '#/platform/flags';
import { GradientHeader } from '../headers/GradientHeader';
import { GradientWrapper } from '../surfaces/GradientWrapper';
import { colors } from '../theme/themeTokens';

type PageStandInProps = {
  /** The page is one of pictures or videos. Another background would flash before it. */
  isBlack?: boolean;
  children: ReactNode;
};

/** Takes the place of a page that has not come yet, or can't be drawn: it can be left all the same. */
export function PageStandIn({ isBlack = platformFlags.isTV, children }: PageStandInProps) {
  const navigation = useNavigation();
  // Tabs have the others below them.
  const isTab = navigation.getState()?.type === 'tab';
  return (
    <GradientWrapper childrenContainerStyle={isBlack && styles.black}>
      {!isTab && navigation.canGoBack() && <GradientHeader />}
      {children}
    </GradientWrapper>
  );
}

const styles = StyleSheet.create({
  black: { backgroundColor: colors.background },
});
