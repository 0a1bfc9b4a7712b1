/*
 * Connects the device's volume with the slider, the arrow keys and `control$`. `useDeviceLevel`
 * supplies the level, an effect copies it to `control$`, and muting is a separate field that
 * leaves the level as it is.
 */
import { useEffect } from 'react';
import { volume } from '#/platform/deviceLevels';
import { useField } from '#/utils/observableRecord';
import { usePlayer } from '../PlayerContext';
import { useControlKey } from './useControlKey';
import { useDeviceLevel } from './useDeviceLevel';
import { type LevelOptions, stepped, VerticalSlider } from './VerticalSlider';

export function VolumeSlider(options: LevelOptions) {
  const { control$ } = usePlayer();
  const [level, setLevel] = useDeviceLevel(volume);
  const isMuted = useField(control$, 'muted');

  // In browsers, this changes the volume of the video, because web pages can't change the device's volume.
  useEffect(() => control$.set('volume', level), [control$, level]);

  // Finger, screen reader and arrow keys all come through here, so each of them ends muting, even
  // when it lowers the volume.
  const change = (next: number) => {
    if (isMuted) control$.set('muted', false);
    setLevel(next);
  };
  useControlKey(['ArrowUp'], () => change(stepped(level, 1)));
  useControlKey(['ArrowDown'], () => change(stepped(level, -1)));
  useControlKey(['m'], () => control$.toggle('muted'));

  return (
    <VerticalSlider
      {...options}
      label="volume"
      icon={isMuted || level === 0 ? 'VolumeOff' : 'Volume'}
      level={level}
      onChange={change}
    />
  );
}
