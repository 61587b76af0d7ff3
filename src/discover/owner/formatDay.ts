import { formatDate, type Moment } from '@/lib/values/dates';

/** An owner's dates read "05 Mar 2025" in either language. */
export const formatDay = (moment: Moment) => formatDate(moment, 'en');
