/*
 * Asks for confirmation before a profile is deleted. Closing the sheet counts as keeping the
 * profile, so only the link at the end leads to a deletion.
 */
import { StyleSheet, Text } from 'react-native';
import { Avatar, normalize, RoundButton, Sheet, TextLink, typography } from '#/components';
import { useText } from '#/localisation';

type ProfileModalProps = {
  visible: boolean;
  name: string;
  photo?: string;
  onKeep: () => void;
  onDelete: () => void;
};

/**
 * The parent owns `visible` and must reset it in both callbacks. `name` and `photo` come from the
 * form, so they may show edits that aren't saved yet.
 */
export function ProfileModal({ visible, name, photo, onKeep, onDelete }: ProfileModalProps) {
  const text = useText();
  return (
    <Sheet visible={visible} onClose={onKeep} title={text('delete_profile')}>
      <Avatar photo={photo} size={normalize(96)} style={styles.photo} />
      <Text style={styles.name}>{name}</Text>
      <Text style={styles.explanation}>{text('profile_history')}</Text>
      <RoundButton text={text('keep_profile')} onPress={onKeep} />
      <TextLink label={text('delete_profiles')} onPress={onDelete} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  photo: { alignSelf: 'center' },
  name: {
    ...typography.label,
    textAlign: 'center',
  },
  explanation: {
    ...typography.paragraph,
    textAlign: 'center',
  },
});
