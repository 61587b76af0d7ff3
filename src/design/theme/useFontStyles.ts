import { useAccessibility } from './accessibility';
import type { FontTable } from './theme';

type Make<Styles> = (font: FontTable) => Styles;

const made = new WeakMap<Make<unknown>, { font: FontTable; styles: unknown }>();

/**
 * Styles made from the person's own text sizes, and made again only when those change. Define `make` outside the
 * component.
 */
export function useFontStyles<Styles>(make: Make<Styles>): Styles {
  const { font } = useAccessibility();
  let last = made.get(make);
  if (last?.font !== font) {
    last = { font, styles: make(font) };
    made.set(make, last);
  }
  return last.styles as Styles;
}
