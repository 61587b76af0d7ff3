/*
 * Shows the one sheet that the sheet state asks for, or nothing. Its kind picks the component, and
 * the request or dispute it carries goes along. Closing sets that state to null through open; a
 * finished step also calls onChanged, so that the lists behind can catch up.
 */
import { DisputeResponseModal } from '../disputes/DisputeResponseModal';
import { FileDisputeSheet } from '../disputes/FileDisputeSheet';
import { HandoffCodeView } from '../handover/HandoffCodeView';
import { HandoverPhotoCapture } from '../handover/HandoverPhotoCapture';
import { VerifyHandoffCodeModal } from '../handover/VerifyHandoffCodeModal';
import { CompletionSheet } from './CompletionSheet';
import { RatingModal } from './RatingModal';
import { roleIn } from './requestFacts';
import type { useRequestActions } from './useRequestActions';

/**
 * Takes the whole result of useRequestActions, so the screen can spread it in and the two stay in
 * step by type.
 */
type Props = ReturnType<typeof useRequestActions> & { uid: string; onMyListings: () => void };

export function StepSheets({ sheet, open, onAction, onChanged, uid, onMyListings }: Props) {
  const onClose = () => open(null);
  // For steps that change something on the server. The code and photo sheets get only onClose.
  function onDone() {
    onClose();
    onChanged();
  }

  switch (sheet?.kind) {
    case 'code':
      return <HandoffCodeView request={sheet.request} stage={sheet.stage} onClose={onClose} />;
    case 'verify':
      return (
        <VerifyHandoffCodeModal request={sheet.request} stage={sheet.stage} onClose={onClose} onVerified={onDone} />
      );
    case 'photos':
      return <HandoverPhotoCapture requestId={sheet.request.id} stage={sheet.stage} uid={uid} onClose={onClose} />;
    case 'rating':
      return (
        <RatingModal request={sheet.request} role={roleIn(sheet.request, uid)} onClose={onClose} onRated={onDone} />
      );
    case 'fileDispute':
      return (
        <FileDisputeSheet
          request={sheet.request}
          isOwner={roleIn(sheet.request, uid) === 'owner'}
          onClose={onClose}
          onFiled={onDone}
        />
      );
    case 'respond':
      return <DisputeResponseModal dispute={sheet.dispute} onClose={onClose} onSubmitted={onDone} />;
    case 'completed': {
      const { request } = sheet;
      // Closes first and goes on second. The other way round, open(null) would wipe out the sheet
      // that the next action had just opened, such as the rating.
      const closeAnd = (goOn: () => void) => () => {
        onClose();
        goOn();
      };
      return (
        <CompletionSheet
          {...{ request, onClose }}
          isOwner={roleIn(request, uid) === 'owner'}
          onRate={closeAnd(() => onAction('rate', request))}
          onMyListings={closeAnd(onMyListings)}
        />
      );
    }
    // Also the resting state: with no sheet the kind is undefined and lands here.
    default:
      return null;
  }
}
