/*
 * Ties a vertical slider to the brightness of the device. The options are spread first, so they
 * can't replace the level or its setter.
 */
import { brightness } from '#/platform/deviceLevels';
import { useDeviceLevel } from './useDeviceLevel';
import { type LevelOptions, VerticalSlider } from './VerticalSlider';

export function BrightnessSlider(options: LevelOptions) {
  const [level, setLevel] = useDeviceLevel(brightness);
  return (
    <VerticalSlider
      {...options}
      label="brightness"
      icon="Brightness"
      level={level}
      onChange={setLevel}
    />
  );
}
