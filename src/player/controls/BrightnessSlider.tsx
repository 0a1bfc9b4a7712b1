import { brightness } from '#/platform/deviceLevels';
import { LevelSlider } from './LevelSlider';
import { useDeviceLevel } from './useDeviceLevel';

export function BrightnessSlider() {
  const [level, setLevel] = useDeviceLevel(brightness);
  return <LevelSlider label="brightness" icon="Brightness" level={level} onChange={setLevel} />;
}
