/*
 * Draws the tiles of the profile list: one for each profile, one for adding a profile and a
 * placeholder while nothing is known yet. The first two build on the same `Tile`, and the
 * placeholder borrows its styles, so all three take up the same width. What a press does is up to
 * the page.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  Avatar,
  Button,
  COLORS,
  colors,
  Icon,
  Loader,
  normalize,
  textSizes,
  typography,
} from '#/components';
import { useText } from '#/localisation';
import type { ProfileRecord } from '#/store/types';
import { Badge } from './Badge';

/**
 * Shared by the avatar, the cover over it, the circle for adding and the placeholder, so that they
 * match in size.
 */
const SIZE = normalize(108);

/**
 * `label` is what a screen reader says. It is needed only where the visible name doesn't tell
 * enough.
 */
type TileProps = { name: string; label?: string; onPress: () => void; children: ReactNode };

/**
 * The name is cut after two lines, while the label keeps the full text.
 */
function Tile({ name, label = name, onPress, children }: TileProps) {
  return (
    <Button aria-label={label} onPress={onPress} style={styles.tile}>
      {children}
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
    </Button>
  );
}

type ProfileItemProps = {
  profile: ProfileRecord;
  isEditing: boolean;
  /** The profile is being opened, so the tile shows a loader. */
  isBusy: boolean;
  onPress: (profile: ProfileRecord) => void;
};

/**
 * The loader takes precedence over the edit icon. The lock is hidden during editing, because a
 * press then opens the edit page and not the profile.
 */
export function ProfileItem({ profile, isEditing, isBusy, onPress }: ProfileItemProps) {
  const text = useText();
  const { profileName = '', profilePhoto, pinEnabled } = profile;
  // Editing takes precedence over the lock. A locked "Ann" is read as "Ann" plus the lock text, or
  // as "Ann" plus the edit text during editing; with neither, the hint is falsy and the name
  // stands alone.
  const hint = isEditing ? text('edit_profile') : pinEnabled && text('profile_lock');
  return (
    <Tile
      name={profileName}
      label={hint ? `${profileName}, ${hint}` : profileName}
      onPress={() => onPress(profile)}
    >
      <View>
        <Avatar photo={profilePhoto} size={SIZE} />
        {(isEditing || isBusy) && (
          <View style={[styles.circle, styles.covering]}>
            {isBusy ? <Loader overlay={false} /> : <Icon name="Edit" size={normalize(32)} />}
          </View>
        )}
        {pinEnabled && !isEditing && <Badge icon="Lock" />}
      </View>
    </Tile>
  );
}

export function AddProfileTile({ onPress }: { onPress: () => void }) {
  const text = useText();
  return (
    <Tile name={text('add_new')} onPress={onPress}>
      <View style={[styles.circle, styles.adding]}>
        <Icon name="Plus" size={normalize(40)} />
      </View>
    </Tile>
  );
}

/**
 * It has no button and no text, so there is nothing to press. The page labels the group of
 * placeholders as a whole.
 */
export function TileSkeleton() {
  return (
    <View style={styles.tile}>
      <View style={[styles.circle, styles.shape]} />
      <View style={[styles.nameShape, styles.shape]} />
    </View>
  );
}

/**
 * At a width of 50% two tiles fit in a row. `covering` is absolute and is combined with `circle`,
 * so it lies exactly over an avatar of the same size.
 */
const styles = StyleSheet.create({
  tile: {
    width: '50%',
    alignItems: 'center',
    gap: normalize(10),
    paddingVertical: normalize(16),
    paddingHorizontal: normalize(8),
    borderRadius: normalize(12),
  },
  circle: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  covering: { position: 'absolute', backgroundColor: colors.shade },
  adding: {
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: COLORS.COLOR_8FA6B2,
    backgroundColor: colors.surfaceLow,
  },
  name: {
    ...typography.label,
    lineHeight: typography.paragraph.lineHeight,
    textAlign: 'center',
  },
  shape: { backgroundColor: colors.surface },
  nameShape: {
    width: normalize(72),
    height: textSizes.regular,
    marginVertical: 4,
    borderRadius: 4,
  },
});
