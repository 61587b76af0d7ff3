/*
 * Measures the body's left edge at each call, and gives the body the class `whole` while the
 * calling screen has the focus.
 */
import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

// index.html lays the column out.

export const columnLeft = () => document.body.getBoundingClientRect().left;

export function useWholeWindow() {
  const isFocused = useIsFocused();
  useLayoutEffect(() => {
    if (!isFocused) return;
    const fill = (isWhole: boolean) => {
      document.body.classList.toggle('whole', isWhole);
      // A class on the body changes no window size, so listeners to the viewport are told here.
      window.visualViewport?.dispatchEvent(new Event('resize'));
    };
    fill(true);
    return () => fill(false);
  }, [isFocused]);
}
