import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { v2AdminVerifyDocument } from '@/lib/api/admin/jobListings';
import { listPendingWorkerDocuments } from '@/lib/api/admin/jobsPage';
import { AdminText, EmptyLine } from '../../../kit/AdminText';
import { tell } from '../../../kit/dialogs';
import { safeDateLabel } from '../../../kit/formats';
import { Loaded } from '../../../kit/Loaded';
import { OwnMatters, useWithoutOwn } from '../../../kit/ownMatters';
import { useReport } from '../../../kit/useReport';
import { Box, Hint, Section, withCount } from '../Section';
import { WriteButton } from '../WriteButton';
import { shortId } from '../wording';

export function DocVerifySection() {
  const queue = useWithoutOwn(useReport('worker documents', listPendingWorkerDocuments), ({ user_id }) => user_id);

  async function decide(id: string, approves: boolean) {
    await v2AdminVerifyDocument(id, approves, approves ? '' : 'Rejected by admin');
    tell('Done', approves ? 'Document verified.' : 'Document rejected.');
    await queue.reload();
  }

  return (
    <Section
      icon="document-text"
      title={withCount('Document Verification', queue.item, ' pending')}
      onRefresh={queue.reload}
    >
      {queue.item?.length === 0 && !queue.error && <EmptyLine>No documents pending verification.</EmptyLine>}
      <OwnMatters count={queue.own} />
      <Loaded of={queue}>
        {(documents) =>
          documents.map(({ id, title, document_type, created_at, user_id, file_url }) => (
            <Box key={id} title={title}>
              <Hint>{`Type: ${document_type} • Uploaded: ${safeDateLabel(created_at)}`}</Hint>
              <Hint>{`User: ${shortId(user_id)}...`}</Hint>
              <AdminText selectable look="meta" lines={1}>{`File: ${file_url}`}</AdminText>
              <Row gap={S.sm}>
                <WriteButton
                  flex={1}
                  kind="primary"
                  label="Approve"
                  question={{ title: 'Approve Document?', message: 'This will add a verified badge.', yes: 'Approve' }}
                  write={() => decide(id, true)}
                />
                <WriteButton
                  flex={1}
                  kind="danger"
                  label="Reject"
                  question={{
                    title: 'Reject Document?',
                    message: 'The worker gets no badge for it.',
                    yes: 'Reject',
                    isDestructive: true,
                  }}
                  write={() => decide(id, false)}
                />
              </Row>
            </Box>
          ))
        }
      </Loaded>
    </Section>
  );
}
