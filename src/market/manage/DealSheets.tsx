import { useText } from '@/design/texts/market';
import { showAlert } from '@/platform/alert';
import { roleIn } from '../deals/dealFacts';
import { MeetupModal } from '../deals/MeetupModal';
import { FileDisputeSheet, RespondSheet } from './disputeSheets';
import { HandoverModal } from './HandoverModal';
import { ProductRatingModal, RatingModal } from './ratingModals';
import type { DealActions } from './useDealActions';

type Props = { uid: string; actions: DealActions; onChanged(): unknown };

/** The open sheet. Each is mounted for its one deal, so no text, score or secret carries over to another. */
export function DealSheets({ uid, actions: { sheet, closeSheet: onClose, steps }, onChanged }: Props) {
  const t = useText();
  function onSent(title: string, message?: string) {
    onClose();
    showAlert(title, message);
    onChanged();
  }

  switch (sheet?.name) {
    case 'set_meetup':
      return (
        <MeetupModal
          offerId={sheet.offer.id}
          visible
          busy={steps.busy}
          onClose={onClose}
          onSubmit={async (meetup) =>
            (await steps.meet(sheet.offer, meetup)) && onSent(t('mm_meetup_set_bang'), t('mm_meetup_set_body'))
          }
        />
      );
    case 'handover':
      return <HandoverModal offerId={sheet.offer.id} onClose={onClose} onVerified={onChanged} />;
    case 'rate':
      return <RatingModal offer={sheet.offer} role={roleIn(sheet.offer, uid)} {...{ onClose, onSent }} />;
    case 'rate_product':
      return <ProductRatingModal offer={sheet.offer} {...{ onClose, onSent }} />;
    case 'file_dispute':
      return <FileDisputeSheet offerId={sheet.offer.id} {...{ onClose, onSent }} />;
    case 'respond_dispute':
      return <RespondSheet dispute={sheet.dispute} {...{ onClose, onSent }} />;
    default:
      return null;
  }
}
