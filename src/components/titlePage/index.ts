/** What the pages of titles and of channels have in common. */
export { Action, ActionRow } from './Action';
export { FoldedText } from './FoldedText';
export { MoreInfo } from './MoreInfo';
export { NotFound } from './NotFound';
export { getSharedUrl, shareTitle } from './shareTitle';
