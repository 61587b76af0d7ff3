import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { v3PromoteCategoryRequest } from '@/lib/api/admin/jobCatalogue';
import { v2AdminDecideCategoryRequest, v2GetCategoryRequests } from '@/lib/api/jobs/categoryRequests';
import { AdminText } from '../../../kit/AdminText';
import { tell } from '../../../kit/dialogs';
import { LoadedList } from '../../../kit/Loaded';
import { OwnMatters, useWithoutOwn } from '../../../kit/ownMatters';
import { useCaseList } from '../../../shell/sentCase';
import { Box, Hint } from '../Section';
import { WriteButton } from '../WriteButton';

export function RequestsPanel({ cityId }: { cityId: string | null }) {
  const pending = useWithoutOwn(
    useCaseList(['job category requests', cityId], (part) =>
      v2GetCategoryRequests({ cityId, status: 'pending', ...part }),
    ),
    ({ requester_id }) => requester_id,
  );
  return (
    <>
      <OwnMatters count={pending.own} hasMore={pending.hasMore} />
      <LoadedList
        of={pending}
        empty="No pending requests. Users suggest categories from Jobs → “Don't see your work?”."
        intro={<Hint>Approving adds the role to the catalogue for every city and notifies the person who asked.</Hint>}
      >
        {({ id, role, category_group, city_id, reason, votes_approve, votes_reject }) => (
          <Box key={id} title={role}>
            <Hint>{`${category_group} · ${city_id}`}</Hint>
            {reason ? <AdminText style={{ fontStyle: 'italic' }}>{`“${reason}”`}</AdminText> : null}
            <Hint>{`${votes_approve} for · ${votes_reject} against`}</Hint>
            <Row gap={S.sm}>
              <WriteButton
                flex={1}
                label="Reject"
                failedTitle="Failed"
                write={async () => {
                  await v2AdminDecideCategoryRequest(id, 'rejected', 'Not added');
                  await pending.reload();
                }}
              />
              <WriteButton
                flex={1.6}
                kind="primary"
                label="Approve & add"
                failedTitle="Could not approve"
                write={async () => {
                  await v3PromoteCategoryRequest(id);
                  await pending.reload();
                  tell('Added', `"${role}" is now live in ${category_group}. The person who asked has been notified.`);
                }}
              />
            </Row>
          </Box>
        )}
      </LoadedList>
    </>
  );
}
