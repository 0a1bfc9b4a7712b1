import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useText } from '#/localisation';
import platformFlags from '#/platform/flags';
import { IconButton } from '../buttons/IconButton';
import { normalize } from '../theme/scaling';
import { useTheme } from '../theme/ThemeProvider';
import { COLORS, colors, typography } from '../theme/themeTokens';
import { CustomModal } from './CustomModal';
import { DraggablePanel } from './DraggablePanel';

type SheetProps = {
  /** Screen readers read out the `title` by default. Set this label for a sheet without a title. */
  'aria-label'?: string;
  visible: boolean;
  /** Called for the back key, for a tap above the panel, and when the panel is dragged down. */
  onClose?: () => void;
  title?: string;
  /** Called for the close button in the corner, which only appears if this is set. */
  onCross?: () => void;
  children?: ReactNode;
};

export function Sheet({
  visible,
  onClose,
  title,
  onCross,
  children,
  'aria-label': label = title,
}: SheetProps) {
  const text = useText();
  const { bottom } = useSafeAreaInsets();
  const { modalBackgroundColor = COLORS.COLOR_091E38 } = useTheme();
  return (
    <CustomModal aria-label={label} showModal={visible} type="fade" onBackPressed={onClose}>
      <DraggablePanel
        onClose={onClose}
        style={[
          styles.sheet,
          { backgroundColor: modalBackgroundColor, paddingBottom: bottom + normalize(24) },
        ]}
      >
        <View style={styles.handle} />
        {!!title && (
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
        )}
        {onCross && (
          <IconButton
            icon="Close"
            label={text('close')}
            size={normalize(20)}
            onPress={onCross}
            style={styles.cross}
          />
        )}
        {children}
      </DraggablePanel>
    </CustomModal>
  );
}

const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    maxWidth: normalize(640),
    alignSelf: 'center',
    paddingTop: normalize(12),
    paddingHorizontal: normalize(platformFlags.isTab ? 80 : 16),
    gap: normalize(16),
    borderTopLeftRadius: normalize(20),
    borderTopRightRadius: normalize(20),
  },
  handle: {
    alignSelf: 'center',
    width: normalize(40),
    height: 4,
    borderRadius: 2,
    backgroundColor: colors.surfaceHigh,
  },
  cross: { position: 'absolute', top: normalize(14), right: normalize(16) },
  title: {
    ...typography.heading,
    textAlign: 'center',
  },
});
