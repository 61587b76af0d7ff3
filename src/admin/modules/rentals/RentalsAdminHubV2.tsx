/*
 * Shows the rental admin tools behind a row of chips, one screen at a time. A single table
 * supplies both the chips and the screens, and the selected value links the two. Someone who
 * arrives with a sent case starts on the tool it names.
 */
import { useState } from 'react';
import { Stack } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { ChoiceChips } from '../../kit/Chip';
import { useSentCase } from '../../shell/sentCase';
import { LiveListings } from '../frame/listings/LiveListings';
import { RENTAL_LISTINGS } from './rentalListings';
import { RentalAdminAnalytics } from './tools/RentalAdminAnalytics';
import { RentalAdminAudit } from './tools/RentalAdminAudit';
import { RentalAdminCancellation } from './tools/RentalAdminCancellation';
import { RentalAdminCron } from './tools/RentalAdminCron';
import { RentalAdminFraud } from './tools/RentalAdminFraud';
import { RentalAdminItems } from './tools/RentalAdminItems';
import { RentalAdminModeration } from './tools/RentalAdminModeration';
import { RentalAdminOffers } from './tools/RentalAdminOffers';
import { RentalAdminReconcile } from './tools/RentalAdminReconcile';
import { RentalAdminRefunds } from './tools/RentalAdminRefunds';
import { RentalAdminSurge } from './tools/RentalAdminSurge';

/**
 * Wraps the shared listings view so it fits the table, whose screens are rendered without props.
 * It stays at module level to keep one component identity; created during render, it would remount
 * and lose its state each time.
 */
const RentalAdminLiveListings = () => <LiveListings opensCase={() => true} listings={RENTAL_LISTINGS} />;

/**
 * The order here is the order of the chips. Values must stay unique, since the lookup takes the
 * first match, and a sent case refers to a tool by its value.
 */
const RENTAL_ADMIN_TOOLS = [
  { value: 'live', label: 'Live Listings', Screen: RentalAdminLiveListings },
  { value: 'offers', label: 'Offers', Screen: RentalAdminOffers },
  { value: 'analytics', label: 'Analytics', Screen: RentalAdminAnalytics },
  { value: 'cron', label: 'Cron', Screen: RentalAdminCron },
  { value: 'fraud', label: 'Fraud', Screen: RentalAdminFraud },
  { value: 'refunds', label: 'Refunds', Screen: RentalAdminRefunds },
  { value: 'reconcile', label: 'Reconcile', Screen: RentalAdminReconcile },
  { value: 'cancel', label: 'Cancel matrix', Screen: RentalAdminCancellation },
  { value: 'surge', label: 'Surge', Screen: RentalAdminSurge },
  { value: 'items', label: 'Listings', Screen: RentalAdminItems },
  { value: 'moderation', label: 'Moderation', Screen: RentalAdminModeration },
  { value: 'audit', label: 'Audit log', Screen: RentalAdminAudit },
];

export function RentalsAdminHubV2() {
  // The sent case only sets the initial choice. State ignores a new initial value on later
  // renders, so a case arriving while the hub is mounted does not switch the tool.
  const [selected, select] = useState(useSentCase()?.tool ?? 'live');
  // A value that is not in the table finds nothing, and just the chips are drawn. Switching tools
  // unmounts the earlier screen, along with its local state.
  const tool = RENTAL_ADMIN_TOOLS.find(({ value }) => value === selected);
  return (
    <Stack gap={S.md}>
      <ChoiceChips bleed value={selected} options={RENTAL_ADMIN_TOOLS} onChange={select} />
      {tool && <tool.Screen />}
    </Stack>
  );
}
