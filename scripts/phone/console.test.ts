/*
 * Hands `openScreens` only the visits whose route is Admin2.
 */
import { openScreens } from './openScreens';
import { visits } from './visits';

openScreens(visits.filter(({ route }) => route === 'Admin2'));
