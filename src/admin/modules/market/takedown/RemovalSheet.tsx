/*
 * Walks an admin through the permanent deletion of one listing. It first loads a summary of the
 * business tied to the listing, then asks for a reason and, where business is ongoing, for an
 * explicit override. The delete button stays disabled until these are settled, and the line at the
 * bottom names the next thing needed. After a successful deletion the parent drops the listing
 * from its list, the sheet closes and a message tells what was removed and who was notified.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { C } from '@/design/theme/admin';
import {
  adminHardDeleteMarketplaceListing,
  adminMarketplaceListingBusinessSummary,
  type ListingBusinessSummary,
} from '@/lib/api/admin/marketListings';
import type { Listing } from '@/lib/api/market/types';
import { AdminText } from '../../../kit/AdminText';
import { Button } from '../../../kit/Button';
import { tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { asNumber, safeDateLabel } from '../../../kit/formats';
import { Loaded } from '../../../kit/Loaded';
import { Press } from '../../../kit/Press';
import { Sheet } from '../../../kit/Sheet';
import { Knob } from '../../../kit/SwitchRow';
import { useReport } from '../../../kit/useReport';
import { usePageWrite } from '../../frame/ModulePage';
import { Box } from '../Box';
import { cascadeText, notifiedText, priceLine, sellerOf } from '../listingWords';

/**
 * The keys are looked up in the counts of the summary and must match its names. Their order here
 * is the order on screen.
 */
const IMPACT = {
  pending_offers: 'Pending offers',
  accepted_offers: 'Accepted offers',
  meetup_offers: 'Meetup offers',
  counter_offers: 'Counter offers',
  active_chat_unlocks: 'Active chat unlocks',
  open_disputes: 'Open disputes',
  recent_messages_7d: 'Messages (7d)',
  total_messages: 'Total messages',
  distinct_chat_peers: 'Distinct chat peers',
  pending_reports: 'Pending reports',
  savers: 'Savers',
};

/**
 * The parent is expected to drop the listing in onDeleted and to unmount the sheet in onClose; the
 * sheet is rendered as visible the whole time it exists.
 */
type Props = { listing: Listing; onDeleted(): void; onClose(): void };

export function RemovalSheet({ listing, onDeleted, onClose }: Props) {
  // Keyed by the listing id, so the summary belongs to the listing shown.
  const summary = useReport(listing.id, () => adminMarketplaceListingBusinessSummary({ listingId: listing.id }));
  const [reason, setReason] = useState('');
  const [override, setOverride] = useState(false);
  // Undefined until the summary has loaded, so the title and the button start with their plain
  // wording and change if business turns up.
  const hasBusiness = summary.item?.has_business;
  // The steps after the request run only if it succeeds. When it throws, neither callback is
  // called, so the listing stays in the parent's list and the sheet stays open with the typed
  // reason.
  const remove = usePageWrite(
    async () => {
      const result = await adminHardDeleteMarketplaceListing({ listingId: listing.id, reason });
      onDeleted();
      onClose();
      tell('Listing deleted', `${cascadeText(result, ' / ') ?? 'Listing removed.'}\n${notifiedText(result)}`);
    },
    { title: "Couldn't delete", failed: 'Unknown error' },
  );

  // Gives the first condition still unmet, or null when deletion may go ahead. Both the button and
  // the line at the bottom use this one result, so they cannot disagree.
  function whatIsMissing() {
    // Comes first because without a summary it is unknown whether an override is needed. A failed
    // load therefore blocks deletion as well.
    if (!summary.item)
      return summary.error ? 'Load the business summary to enable delete.' : 'Loading business summary...';
    // Spaces at the ends do not count: "ab " has three characters but is still refused.
    if (reason.trim().length < 3) return 'Type a reason (3+ characters) to enable delete.';
    // The override matters only when there is business; without it a reason is enough.
    return hasBusiness && !override ? 'Flip the override switch above to enable delete.' : null;
  }
  const missing = whatIsMissing();

  const footer = (
    <>
      <Button flex={1} label="Cancel" disabled={remove.isRunning} onPress={onClose} />
      <Button
        flex={1.4}
        kind="danger"
        label={hasBusiness ? 'Delete anyway' : 'Confirm Delete'}
        disabled={missing !== null}
        busy={remove.busy}
        onPress={remove.run}
      />
    </>
  );
  // Closing is ignored while the deletion runs, just as Cancel, the reason box and the override
  // are disabled then, so the admin stays to see how it ends and cannot alter the inputs midway.
  return (
    <Sheet
      visible
      title={hasBusiness ? 'Listing has ongoing business' : 'Remove listing'}
      busy={remove.isRunning}
      footer={footer}
      onClose={() => remove.isRunning || onClose()}
    >
      <Box>
        <AdminText look="rowTitle" lines={2}>
          {listing.title}
        </AdminText>
        <AdminText look="meta">{priceLine(listing)}</AdminText>
        <AdminText look="meta">
          Seller: {sellerOf(listing)} - Created {safeDateLabel(listing.created_at)}
        </AdminText>
      </Box>
      <Loaded of={summary} title="Couldn't load business summary">
        {(read) => <Impact {...read} />}
      </Loaded>
      <FormField
        kind="area"
        maxLength={1000}
        label="Reason (3+ chars, visible to seller)"
        placeholder="e.g. Prohibited item / Misleading photos / Spam"
        editable={!remove.isRunning}
        value={reason}
        onChange={setReason}
      />
      {hasBusiness && (
        <Press
          row
          role="switch"
          gap="md"
          selected={override}
          disabled={remove.isRunning}
          onPress={() => setOverride(!override)}
        >
          <AdminText grow>
            I understand there is active business on this listing and I want to delete it anyway.
          </AdminText>
          <Knob on={override} />
        </Press>
      )}
      <AdminText look="bodyStrong">
        {missing ?? 'Ready to delete. The seller and every related peer will be notified.'}
      </AdminText>
    </Sheet>
  );
}

/**
 * Shows the warnings, if there are any, and then the counts named in IMPACT. A count is coloured
 * as bad only when the listing has ongoing business and the count is not zero: 12 total messages
 * on a listing without business stay in the normal colour.
 */
function Impact({ has_business, warnings, counts }: ListingBusinessSummary) {
  return (
    <>
      {warnings.length > 0 && (
        <Box tone="bad">
          <AdminText look="bodyStrong" color={C.badText}>
            Active business on this listing:
          </AdminText>
          {warnings.map((warning) => (
            <AdminText key={warning}>- {warning}</AdminText>
          ))}
        </Box>
      )}
      <Box>
        <AdminText look="bodyStrong">Full impact preview:</AdminText>
        {Object.entries(IMPACT).map(([key, label]) => (
          <Row key={key}>
            <AdminText grow>{label}</AdminText>
            <AdminText look="bodyStrong" color={has_business && counts[key] ? C.badText : C.ink}>
              {asNumber(counts[key])}
            </AdminText>
          </Row>
        ))}
      </Box>
    </>
  );
}
