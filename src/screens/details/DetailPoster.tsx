import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { type CardSize, COLORS, PlaceHolderImage, pictureShade } from '#/components';

interface DetailPosterProps {
  uri?: string;
  size: CardSize;
  /** The episodes and recommendations are beside the picture, so the picture also fades out at its right edge. */
  isWide: boolean;
}

export function DetailPoster({ uri, size, isWide }: DetailPosterProps) {
  return (
    <View style={size}>
      <PlaceHolderImage source={{ uri }} resizeMode="cover" bannerCard style={size} />
      <LinearGradient {...pictureShade} style={StyleSheet.absoluteFill} />
      {isWide && (
        <LinearGradient
          colors={sideShade}
          // Browsers only use `start` and `end` for the direction, so `locations` sets where the fade starts.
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
