import { common } from './common';
import { home } from './home';
import { shell } from './shell';

/** What the app's first screen needs. Every other family goes into later.ts, to keep the start small. */
export const startTexts = { ...common, ...home, ...shell };
