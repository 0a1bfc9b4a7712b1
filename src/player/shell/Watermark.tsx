import { StyleSheet } from 'react-native';
import { QuickMarkModule, QuickMarkView } from '#/platform/watermark';
import { envConfig } from '#/services/environment';
import { useFieldChange } from '#/utils/observableRecord';
import { usePlayer } from '../PlayerContext';

/** An invisible watermark, which identifies the playback that an illegal copy was recorded from. */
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
