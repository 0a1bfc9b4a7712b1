import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import platformFlags from '#/platform/flags';
import { GradientHeader } from '../headers/GradientHeader';
import { GradientWrapper } from '../surfaces/GradientWrapper';
import { colors } from '../theme/themeTokens';

type PageStandInProps = {
  /** For pages with a black background. The usual gradient would flash before such a page appears. */
  isBlack?: boolean;
  children: ReactNode;
};

/** Shown while the code of a page loads, or when the page failed to render. Its back arrow lets the viewer leave. */
export function PageStandIn({ isBlack = platformFlags.isTV, children }: PageStandInProps) {
  const navigation = useNavigation();
  // A tab needs no back arrow, because the tab bar stays visible.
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
