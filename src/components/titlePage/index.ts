/** Components that the pages of films, series and channels share. */
export { Action, ActionRow } from './Action';
export { MoreInfo } from './MoreInfo';
export { NoDataFound } from './NoDataFound';
export { getSharedUrl, shareTitle } from './shareTitle';
export { TruncatedText } from './TruncatedText';
