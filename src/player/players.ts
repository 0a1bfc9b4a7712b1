/** Both players share nearly all of their code, so that it comes in one piece. */
export { LivePlayer } from './live/LivePlayer';
export * as parts from './parts';
export { VodPlayerScreen } from './VodPlayerScreen';
