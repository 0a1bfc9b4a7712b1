/*
 * Draws a square button that shows only the provider's mark, so the provider's name is given to
 * screen readers as a label.
 */
import { StyleSheet } from 'react-native';
import { Button, COLORS, normalize } from '#/components';
import { ProviderMark } from '#/components/pictures/ProviderMark';
import type { SocialProvider } from '#/platform/socialSignIn';

/**
 * The `Record` type makes compilation fail if a provider is added to `SocialProvider` without a
 * name here.
 */
const names: Record<SocialProvider, string> = {
  GOOGLE: 'Google',
  FACEBOOK: 'Facebook',
  APPLE: 'Apple',
};

interface SocialSignInButtonProps {
  provider: SocialProvider;
  onPress: () => void;
  disabled: boolean;
}

/**
 * `rest` carries `onPress` and `disabled` to the button unchanged.
 */
export function SocialSignInButton({ provider, ...rest }: SocialSignInButtonProps) {
  return (
    <Button {...rest} aria-label={names[provider]} style={styles.button}>
      <ProviderMark provider={provider} />
    </Button>
  );
}

const styles = StyleSheet.create({
  button: {
    width: normalize(56),
    height: normalize(56),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: normalize(12),
    backgroundColor: COLORS.COLOR_FFFFFF10,
  },
});
