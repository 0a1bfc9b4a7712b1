import { brightness } from '#/platform/deviceLevels';
import { type LevelOptions, LevelSlider } from './LevelSlider';
import { useDeviceLevel } from './useDeviceLevel';

export function BrightnessSlider(options: LevelOptions) {
  const [level, setLevel] = useDeviceLevel(brightness);
  return (
    <LevelSlider
      {...options}
      label="brightness"
      icon="Brightness"
      level={level}
      onChange={setLevel}
    />
  );
}
