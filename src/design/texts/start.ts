import { home } from './start/home';
import { shell } from './start/shell';
import { words } from './start/words';

/** What the app's first screen needs. Every other text belongs in an area's table, to keep the start small. */
export const startTexts = { ...words, ...home, ...shell };
