/**
 * Declares `create` without a result, so callers can't unmount the tree.
 */
declare module 'react-test-renderer' {
  export function create(element: React.ReactElement): void;
}
