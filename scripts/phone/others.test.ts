/*
 * Opens the visits that name a person, except those to Admin2.
 */
import { openScreens } from './openScreens';
import { visits } from './visits';

openScreens(visits.filter(({ route, visit }) => route !== 'Admin2' && visit.as));
