import type { RentalRequest } from '../api/rentals/records';

type Ended = Pick<RentalRequest, 'renter_completed' | 'picked_up_at' | 'ended_by'>;

/** Whether the renter has said so: the clock only knows that nobody has objected. */
export const isDepositBack = ({ renter_completed, picked_up_at, ended_by }: Ended) =>
  renter_completed && !(picked_up_at && ended_by);
