/*
 * Lists marketplace listings awaiting a moderator's decision and lets an admin approve or
 * permanently delete them. Approval is written straight away. Deletion takes two steps: a
 * confirmation that spells out the cascade, then a sheet for choosing the reason, and picking one
 * starts the write. Both writes send the stage the row had on screen, and both reload the list
 * after success.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { OptionSheet } from '@/design/overlays/OptionSheet';
import { C, S } from '@/design/theme/admin';
import {
  adminHardDeleteMarketplaceListing,
  adminListFlaggedListings,
  adminMarketplaceModerate,
} from '@/lib/api/admin/marketListings';
import type { Listing } from '@/lib/api/market/types';
import { AdminText } from '../../kit/AdminText';
import { StatusPill } from '../../kit/adminStatus';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { confirm, tell } from '../../kit/dialogs';
import { dotted, safeDateLabel } from '../../kit/formats';
import { LoadedList } from '../../kit/Loaded';
import { OwnMatters, useWithoutOwn } from '../../kit/ownMatters';
import { withCount } from '../../kit/useQueue';
import { useCaseList } from '../../shell/sentCase';
import { usePageWrite } from '../frame/ModulePage';
import { Box } from './Box';
import { cascadeText, DELETION_REASONS, notifiedText, priceOf, sellerOf } from './listingWords';

const CASCADE = `This cascades to:
• every offer + chat thread
• every saved/comment/dispute/rating/report
• every chat-unlock paid by buyers

This cannot be undone.`;

/**
 * Anything other than pending_review counts as 'flagged'. The value is read from the loaded row,
 * so it tells the server what the admin was looking at and not the current state.
 */
const stageOf = ({ moderation_status }: Listing) => (moderation_status === 'pending_review' ? 'new' : 'flagged');

export function FlaggedListingsSection() {
  const flagged = useWithoutOwn(useCaseList('flagged', adminListFlaggedListings), ({ seller_id }) => seller_id);
  // Set once the confirmation is accepted, and it keeps the reason sheet on screen until the sheet
  // closes. The listing itself is kept because the delete needs its id and stage.
  const [doomed, setDoomed] = useState<Listing | null>(null);

  // The success message and the reload follow the awaited call, so a rejected approval reaches
  // neither.
  const approve = usePageWrite(
    async (listing: Listing) => {
      await adminMarketplaceModerate({ listingId: listing.id, action: 'approve', seenStage: stageOf(listing) });
      tell('Approved');
      await flagged.reload();
    },
    { title: 'Error' },
  );
  const remove = usePageWrite(
    async (listing: Listing, reason: string) => {
      const result = await adminHardDeleteMarketplaceListing({
        listingId: listing.id,
        reason,
        seenStage: stageOf(listing),
      });
      // The fallback sentence is used when cascadeText returns null or undefined; otherwise its
      // summary is joined to the notification text on a new line.
      const wiped = cascadeText(result, ' · ') ?? 'Listing and all its child records have been deleted.';
      tell('Listing deleted', `${wiped}\n${notifiedText(result)}`);
      await flagged.reload();
    },
    { title: "Couldn't delete", failed: 'Unknown error.' },
  );

  // Nothing is deleted here. Accepting just opens the reason sheet, and declining leaves the state
  // untouched.
  async function removeListing(listing: Listing) {
    const message = `"${listing.title}" will be permanently removed from the app for all users.\n\n${CASCADE}`;
    if (await confirm({ title: 'Delete listing?', message, yes: 'Continue', isDestructive: true })) setDoomed(listing);
  }

  // Shared by the Remove and Approve buttons, so a running deletion disables both on each row. `as
  // const` keeps 'sm' a literal type for the spread.
  const button = { size: 'sm', flex: 1, disabled: remove.busy } as const;
  // In the sheet, a pick with a falsy value stops at the && and sends nothing, so Cancel must keep
  // such a value.
  return (
    <Card sub="All cities" title={withCount('Flagged / Reported Listings', flagged)}>
      <OwnMatters count={flagged.own} hasMore={flagged.hasMore} />
      <LoadedList of={flagged} empty="No flagged listings. All clear!">
        {(listing) => (
          <Box key={listing.id}>
            <Row gap={S.sm}>
              <AdminText grow look="rowTitle" lines={1}>
                {listing.title}
              </AdminText>
              {listing.moderation_status === 'flagged' && <StatusPill tone="bad" label="FLAGGED" />}
              {listing.moderation_status === 'pending_review' && <StatusPill tone="accent" label="REVIEW" />}
            </Row>
            <AdminText look="meta">
              {dotted(
                listing.category_label,
                priceOf(listing.price_inr),
                `${listing.report_count} reports`,
                safeDateLabel(listing.created_at),
              )}
            </AdminText>
            <AdminText look="meta">Seller: {sellerOf(listing)}</AdminText>
            <Row gap={S.sm}>
              <Button {...button} kind="danger" icon="trash" label="Remove" onPress={() => removeListing(listing)} />
              <Button {...button} icon="checkmark" label="Approve" onPress={() => approve.run(listing)} />
            </Row>
          </Box>
        )}
      </LoadedList>
      {doomed && (
        <OptionSheet
          visible
          title="Pick a deletion reason"
          subtitle={`"${doomed.title}" will be removed. Choose:`}
          options={[...DELETION_REASONS, { label: 'Cancel', value: '' }]}
          color={C.accent}
          onPick={(reason) => reason && remove.run(doomed, reason)}
          onClose={() => setDoomed(null)}
        />
      )}
    </Card>
  );
}
