import { ScrollView, StyleSheet, View } from 'react-native';
import { Avatar, Button, COLORS, Loader, LoadFailure, normalize, RoundButton } from '#/components';
import { useText } from '#/localisation';
import { useFetched } from '#/services/fetched';
import { getAvatarList } from '#/services/profiles';
import { Badge } from './Badge';

type SelectProfileImageProps = {
  chosen?: string;
  onChoose: (imageUrl: string) => void;
  onProceed: () => void;
};

export function SelectProfileImage({ chosen, onChoose, onProceed }: SelectProfileImageProps) {
  const text = useText();
  const { answer: avatars, hasFailed, reload } = useFetched(getAvatarList);

  if (hasFailed) return <LoadFailure onRetry={reload} />;
  if (!avatars) return <Loader overlay={false} />;
  return (
    <>
      <ScrollView contentContainerStyle={styles.grid}>
        {avatars.map(({ imageUrl }, index) => {
          const isChosen = imageUrl === chosen;
          return (
            <View key={imageUrl} style={styles.column}>
              <Button
                role="radio"
                aria-checked={isChosen}
                aria-label={`${text('profile_picture')} ${index + 1}`}
                onPress={() => onChoose(imageUrl)}
                style={[styles.ring, isChosen && styles.chosenRing]}
              >
                <Avatar photo={imageUrl} size={normalize(84)} />
                {isChosen && <Badge icon="Check" color={COLORS.COLORS_31D37F} />}
              </Button>
            </View>
          );
        })}
      </ScrollView>
      <RoundButton text={text('proceed')} disabled={!chosen} onPress={onProceed} />
    </>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: normalize(8) },
  column: { width: `${100 / 3}%`, alignItems: 'center', paddingVertical: normalize(10) },
  ring: {
    borderWidth: 3,
    borderColor: COLORS.TRANSPARENT,
    borderRadius: normalize(60),
    padding: 3,
  },
  chosenRing: {
    borderColor: COLORS.COLOR_FFFFFF,
    boxShadow: `0 0 12px ${COLORS.COLOR_FFFFFF66}`,
  },
});
