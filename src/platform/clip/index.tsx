import { StyleSheet } from 'react-native';
import Video from 'react-native-video';
import type { ClipProps } from './types';

export function Clip({ source, onEnd }: ClipProps) {
  return (
    <Video
      source={{ uri: source as unknown as NodeRequire }}
      style={StyleSheet.absoluteFill}
      resizeMode="cover"
      muted
      // Without this, Android stops the music of other apps even for a muted video.
      disableFocus
      controls={false}
      focusable={false}
      onEnd={onEnd}
      onError={onEnd}
    />
  );
}
