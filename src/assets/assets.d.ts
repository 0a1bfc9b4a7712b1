/**
 * Types `.mp4` imports as the numeric asset identifiers that Metro provides.
 */
declare module '*.mp4' {
  const asset: number;
  export default asset;
}
