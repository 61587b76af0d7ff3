import type { Offer } from '../api/market/types';

/** It ended without a sale. Its two people talk on in the enquiry, or about a newer offer. */
export const cameToNothing = ({ status }: Pick<Offer, 'status'>) =>
  ['declined', 'cancelled', 'expired', 'admin_cancelled'].includes(status);
