/** The components over the picture. They get the player from `usePlayer()`, not from props. */
export { AdControl } from './AdControl';
export { AdExit } from './AdExit';
export { BottomSection } from './BottomSection';
export { BufferingRing } from './BufferingRing';
export { MiddleSection } from './MiddleSection';
export { PlayerModal } from './prompts/PlayerModal';
export { SkipInfoOverlay } from './SkipInfoOverlay';
