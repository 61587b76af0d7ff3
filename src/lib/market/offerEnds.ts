import type { Offer } from '../api/market/types';

/** Nothing is left to do for it here. Its two people talk on in the enquiry, or about a newer offer. */
export const hasEnded = ({ status }: Pick<Offer, 'status'>) =>
  !['pending', 'accepted', 'meetup_set', 'disputed'].includes(status);
