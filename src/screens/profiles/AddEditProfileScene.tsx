/*
 * Draws the form for a profile's name and photo without keeping either: values come in as props,
 * and edits go out through callbacks. The button and the keyboard's "done" key share one `save`,
 * so the same check applies to both.
 */
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import {
  Avatar,
  Button,
  colors,
  GradientButton,
  normalize,
  TextField,
  TextLink,
  twoToneGradient,
} from '#/components';
import { useAnnouncedHeading } from '#/components/headers/useAnnouncedHeading';
import { useText } from '#/localisation';
import { Badge } from './Badge';

/** Names must be shorter than this. */
const NAME_LIMIT = 20;

type AddEditProfileSceneProps = {
  name: string;
  photo?: string;
  onChangeName: (name: string) => void;
  onPressPhoto: () => void;
  isBusy: boolean;
  onSave: () => void;
  /** Missing for profiles that can't be deleted. */
  onDelete?: () => void;
};

/**
 * A text of 20 or more characters is dropped whole, not cut: 19 characters are accepted, and a
 * longer pasted text leaves the name as it was. `length` counts UTF-16 units, so many emoji count
 * as two or more.
 */
export function AddEditProfileScene(props: AddEditProfileSceneProps) {
  const text = useText();
  useAnnouncedHeading(text('enter_profile_name'));
  const { name, photo, isBusy, onDelete } = props;
  // The first character must not be white space: "" and " Ann" fail, "A" and "Ann " pass.
  const isNamed = /^\S/.test(name);

  // The "done" key gets here even while the button is disabled, hence the check. The keyboard
  // closes in either case.
  const save = () => {
    Keyboard.dismiss();
    if (isNamed) props.onSave();
  };

  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.fields}>
        <Button
          aria-label={text('profile_picture')}
          onPress={props.onPressPhoto}
          style={styles.photo}
        >
          <Avatar photo={photo} size={normalize(120)} />
          <Badge icon="Edit" />
        </Button>
        <TextField
          label={text('enter_profile_name')}
          value={name}
          onChangeText={(next) => next.length < NAME_LIMIT && props.onChangeName(next)}
          autoFocus={false}
          autoCapitalize="words"
          returnKeyType="done"
          onSubmitEditing={save}
        />
        {onDelete && (
          <View style={styles.deletion}>
            <TextLink
              label={text('delete_profile')}
              color={colors.highlight}
              onPress={onDelete}
              disabled={isBusy}
            />
          </View>
        )}
      </ScrollView>
      <GradientButton
        text={text('save_continue')}
        colors={twoToneGradient}
        disabled={!isNamed}
        loading={isBusy}
        onPress={save}
      />
    </>
  );
}

const styles = StyleSheet.create({
  fields: { gap: normalize(24), paddingVertical: normalize(16) },
  photo: { alignSelf: 'center' },
  deletion: {
    paddingTop: normalize(16),
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
});
