/*
 * Walks to a marketplace listing and asks to remove it, but stops at the preview without
 * confirming.
 */
import { consoleVisit } from '../consoleVisit';
import type { Visits } from '../visit';

export const visits: Visits = {
  Admin2: consoleVisit(
    { on: 'Modules', shows: /^Marketplace/ },
    { on: /^Marketplace/, shows: 'Manage' },
    { on: 'Manage', shows: 'घर पहुँचते ही चेन टूट गई।' },
    { on: 'Remove पुरानी कार, कागज़ पूरे', shows: 'Full impact preview:' },
  ),
};
