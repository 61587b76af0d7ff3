import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { v2AdminVerifyDocument } from '@/lib/api/admin/jobListings';
import { listPendingWorkerDocuments } from '@/lib/api/admin/jobsPage';
import { tell } from '../../../kit/dialogs';
import { safeDateLabel } from '../../../kit/formats';
import { LoadedList } from '../../../kit/Loaded';
import { OwnMatters, useWithoutOwn } from '../../../kit/ownMatters';
import { withCount } from '../../../kit/useQueue';
import { useCaseList } from '../../../shell/sentCase';
import { FileButton } from '../FileButton';
import { Box, Hint, Section } from '../Section';
import { WriteButton } from '../WriteButton';
import { shortId } from '../wording';

export function DocVerifySection() {
  const queue = useWithoutOwn(useCaseList('worker documents', listPendingWorkerDocuments), ({ user_id }) => user_id);

  async function decide(id: string, approves: boolean) {
    await v2AdminVerifyDocument(id, approves, approves ? '' : 'Rejected by admin');
    tell('Done', approves ? 'Document verified.' : 'Document rejected.');
    await queue.reload();
  }

  return (
    <Section
      icon="document-text"
      title={withCount('Document Verification', queue, ' pending')}
      hint="All cities"
      onRefresh={queue.reload}
    >
      <OwnMatters count={queue.own} hasMore={queue.hasMore} />
      <LoadedList of={queue} empty="No documents pending verification.">
        {({ id, title, document_type, created_at, user_id, file_url }) => (
          <Box key={id} title={title}>
            <Hint>{`Type: ${document_type} • Uploaded: ${safeDateLabel(created_at)}`}</Hint>
            <Hint>{`User: ${shortId(user_id)}...`}</Hint>
            {file_url ? <FileButton label="See the document" stored={file_url} /> : null}
            <Row gap={S.sm}>
              <WriteButton
                flex={1}
                kind="primary"
                label="Approve"
                question={{
                  title: 'Approve Document?',
                  message: 'The worker is told that it was verified. Nobody else sees it.',
                  yes: 'Approve',
                }}
                write={() => decide(id, true)}
              />
              <WriteButton
                flex={1}
                kind="danger"
                label="Reject"
                question={{
                  title: 'Reject Document?',
                  message: 'The worker is told that it was not accepted.',
                  yes: 'Reject',
                  isDestructive: true,
                }}
                write={() => decide(id, false)}
              />
            </Row>
          </Box>
        )}
      </LoadedList>
    </Section>
  );
}
