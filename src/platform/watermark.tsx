import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface QuickMarkProps {
  style: StyleProp<ViewStyle>;
  /** `token` is the viewer's licence token, `url` the service that creates a watermark from it. */
  config: { token: string; url: string; apiKey: string };
}

/** Adds an invisible watermark to the video, so that an illegal copy can be traced to the viewer who made it. */
export interface WatermarkService {
  QuickMarkView: ComponentType<QuickMarkProps>;
  pauseQuickMark(): void;
  resumeQuickMark(): void;
}

let attached: WatermarkService | undefined;

/** Native builds call this before the app starts. Without it videos have no watermark. */
export function attachWatermarkService(service: WatermarkService) {
  attached = service;
}

export const QuickMarkModule = {
  pauseQuickMark: () => attached?.pauseQuickMark(),
  resumeQuickMark: () => attached?.resumeQuickMark(),
};

export const QuickMarkView = (props: QuickMarkProps) =>
  attached ? <attached.QuickMarkView {...props} /> : null;
