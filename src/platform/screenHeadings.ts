import { createContext } from 'react';
import type { Place } from './screenReader';

/** Where a screen's headings say that they are there. In a dialog it is null: that one has a name of its own. */
export const ScreenHeadings = createContext<((heading: Place, name?: string) => () => void) | null>(null);
