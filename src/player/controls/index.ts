/** What is drawn over the picture of a player. Everything takes the player with `usePlayer()`. */
export { AdControl } from './AdControl';
export { AdExit } from './AdExit';
export { BottomSection } from './BottomSection';
export { BufferingRing } from './BufferingRing';
export { MiddleSection } from './MiddleSection';
export { PlayerModal } from './prompts/PlayerModal';
export { SkipInfoOverlay } from './SkipInfoOverlay';
