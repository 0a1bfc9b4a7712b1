import type { StyleProp, ViewStyle } from 'react-native';
import { HeaderWithTitle } from './HeaderWithTitle';

type HeaderProps = {
  title?: string;
  navigation?: { goBack: () => void };
  /** Runs before the page goes back. */
  onBackPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A header for pages that hand their navigation on. */
export function Header({ title, navigation, onBackPress, style }: HeaderProps) {
  const goBack = () => {
    onBackPress?.();
    navigation?.goBack();
  };
  return <HeaderWithTitle title={title} onBackPress={goBack} customHeaderStyle={style} />;
}
