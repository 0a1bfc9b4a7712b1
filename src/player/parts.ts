/** What a phone's player can be put together from in another way. */
export { Casting } from './casting/Casting';
export { BrightnessSlider } from './controls/BrightnessSlider';
export { JumpButton } from './controls/JumpButton';
export { Option } from './controls/OptionButtons';
export { PlayPauseButton } from './controls/PlayPauseButton';
export { InactivePlaybackPrompt } from './controls/prompts/InactivePlaybackPrompt';
export { PlayerPanel } from './controls/prompts/PlayerModal';
export { TroubleshootModal } from './controls/prompts/TroubleshootModal';
export { SeekBar } from './controls/SeekBar';
export { useOptionLists } from './controls/useOptionLists';
export { usePlaybackPosition } from './controls/usePlaybackPosition';
export { VolumeSlider } from './controls/VolumeSlider';
export { usePlayer } from './PlayerContext';
export { FadingLayer } from './shell/FadingLayer';
export { PlayerOverlay } from './shell/PlayerOverlay';
export { PlayerShell } from './shell/PlayerShell';
export { TopSection } from './shell/TopSection';
