import { StyleSheet } from 'react-native';
import Video from 'react-native-video';
import type { ClipProps } from './types';

/** A short silent clip of the app's own, filling its parent. */
export function Clip({ source, onEnd }: ClipProps) {
  return (
    <Video
      source={{ uri: source as unknown as NodeRequire }}
      style={StyleSheet.absoluteFill}
      resizeMode="cover"
      muted
      // On Android even a silent video would stop the viewer's music.
      disableFocus
      controls={false}
      focusable={false}
      onEnd={onEnd}
      onError={onEnd}
    />
  );
}
