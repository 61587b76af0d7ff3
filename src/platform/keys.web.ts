/**
 * Turns presses anywhere in the window into steps until the returned function is called.
 */
export function onArrowKey(onPress: (by: number) => void): () => void {
  const listener = ({ key }: KeyboardEvent) => {
    if (key === 'ArrowLeft') onPress(-1);
    if (key === 'ArrowRight') onPress(1);
  };
  addEventListener('keydown', listener);
  return () => removeEventListener('keydown', listener);
}
