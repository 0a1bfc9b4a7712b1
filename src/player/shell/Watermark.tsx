import { StyleSheet } from 'react-native';
import { QuickMarkModule, QuickMarkView } from '#/platform/watermark';
import { envConfig } from '#/services/environment';
import { useFieldChange } from '#/utils/observableRecord';
import { usePlayer } from '../PlayerContext';

/** Marks the picture for this viewing. The mark stands still with it. */
export function Watermark({ token }: { token: string }) {
  useFieldChange(usePlayer().control$, 'isPaused', (isPaused) => {
    if (isPaused) QuickMarkModule.pauseQuickMark();
    else QuickMarkModule.resumeQuickMark();
  });
  return (
    <QuickMarkView
      style={StyleSheet.absoluteFill}
      config={{ token, url: envConfig.watermarkUrl, apiKey: '' }}
    />
  );
}
