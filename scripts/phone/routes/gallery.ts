import { readdirSync } from 'node:fs';
import type { Visits } from '../visit';

const pages = readdirSync('src/gallery/areas').map((file) => file.replace(/\.tsx$/, ''));

/** The pages have no data to wait for: each must only be drawn without a complaint. */
export const visits: Visits = { Gallery: pages.map((area) => ({ params: { area }, shows: '×2' })) };
