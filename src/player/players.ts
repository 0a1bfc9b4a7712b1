/** Both players share nearly all of their code, so that it comes in one piece. */
export { LivePlayer } from './live/LivePlayer';
export { VodPlayerScreen } from './VodPlayerScreen';
