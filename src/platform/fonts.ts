/** Phones carry the Indian scripts themselves; the browser form loads them. */
export function whenFontsReady(run: () => void): void {
  run(); // at once: native code asks for the root component as soon as the bundle has run
}
