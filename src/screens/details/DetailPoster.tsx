import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { type CardSize, COLORS, PlaceHolderImage, pictureShade } from '#/components';

interface DetailPosterProps {
  uri?: string;
  size: CardSize;
  /** The page goes on beside it, too. */
  isWide: boolean;
}

/** The title's picture. It begins under the status bar and fades into the page. */
export function DetailPoster({ uri, size, isWide }: DetailPosterProps) {
  return (
    <View style={size}>
      <PlaceHolderImage source={{ uri }} resizeMode="cover" bannerCard style={size} />
      <LinearGradient {...pictureShade} style={StyleSheet.absoluteFill} />
      {isWide && (
        <LinearGradient
          colors={sideShade}
          // Browsers take no more than the direction from `start` and `end`.
          locations={lastFifth}
          start={leftEdge}
          end={rightEdge}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const sideShade = [COLORS.COLOR_00000000, COLORS.COLOR_000000] as const;
const lastFifth = [0.8, 1] as const;
const leftEdge = { x: 0, y: 0 };
const rightEdge = { x: 1, y: 0 };
