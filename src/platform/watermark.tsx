import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface QuickMarkProps {
  style: StyleProp<ViewStyle>;
  /** The viewer's licence token, and the service that turns it into a mark. */
  config: { token: string; url: string; apiKey: string };
}

/** Marks the picture invisibly, so that a copy tells which viewing it was made from. */
export interface WatermarkService {
  QuickMarkView: ComponentType<QuickMarkProps>;
  pauseQuickMark(): void;
  resumeQuickMark(): void;
}

let attached: WatermarkService | undefined;

/** A device build hands the real service over here, before the app starts; until then nothing is marked. */
export function attachWatermarkService(service: WatermarkService) {
  attached = service;
}

export const QuickMarkModule = {
  pauseQuickMark: () => attached?.pauseQuickMark(),
  resumeQuickMark: () => attached?.resumeQuickMark(),
};

export const QuickMarkView = (props: QuickMarkProps) =>
  attached ? <attached.QuickMarkView {...props} /> : null;
