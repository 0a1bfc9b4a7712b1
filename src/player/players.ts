/**
 * Loaded with `import()`, so that the app starts without this code. Both players are in one bundle, because they share
 * most of their code.
 */
export { LivePlayer } from './live/LivePlayer';
export * as parts from './parts';
export { VodPlayerScreen } from './VodPlayerScreen';
