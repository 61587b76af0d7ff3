/**
 * Types the default export of an imported `.wav` file as a number.
 */
declare module '*.wav' {
  const source: number;
  export default source;
}
