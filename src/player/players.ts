/**
 * Loaded with `import()`, so that the app starts without this code. Both players are in one bundle, because they share
 * most of their code.
 */
export { LivePlayer } from './live/LivePlayer';
export { VodPlayerScreen } from './onDemand/VodPlayerScreen';
export * as parts from './parts';
