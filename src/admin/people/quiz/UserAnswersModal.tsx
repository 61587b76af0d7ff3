/*
 * Shows one person's quiz answers in a sheet, under a short summary of who they are. The summary
 * comes from the user record passed in, so it is there before the answers have loaded. The answers
 * are fetched by the user's id, and each one is turned into text by formatAnswer.
 */
import { Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { getQuizAnswers } from '@/lib/api/admin/personRecord';
import type { QuizUser } from '@/lib/api/admin/quizResponses';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { RULE } from '../../kit/Card';
import { dotted, orDash, safeDateLabel } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { Sheet } from '../../kit/Sheet';
import { useReport } from '../../kit/useReport';
import { formatAnswer } from '../quizAnswers';

export function UserAnswersModal({ user, onClose }: { user: QuizUser; onClose(): void }) {
  const answers = useReport(user.id, () => getQuizAnswers(user.id));
  const summary = [
    dotted(orDash(user.handle && `@${user.handle}`), orDash(user.user_code)),
    orDash(user.email),
    dotted(`City: ${orDash(user.home_city_name)}`, `Level: ${user.verification_level}`),
  ];
  // An empty list still gets its heading, "Answers (0)", with a line below that explains it. The
  // Hindi text and the date are left out of an answer that lacks them.
  return (
    <Sheet visible title={orDash(user.full_name || user.handle)} sub={summary.join('\n')} onClose={onClose}>
      <Loaded of={answers}>
        {(rows) => (
          <>
            <AdminText heading look="cardTitle">{`Answers (${rows.length})`}</AdminText>
            {rows.length === 0 && <EmptyLine>This user hasn't answered any questions yet.</EmptyLine>}
            {rows.map((answer) => (
              <Stack key={answer.question_id} gap={S.xxs} style={[RULE, { paddingTop: S.md }]}>
                <AdminText look="rowTitle">{answer.question_en}</AdminText>
                {answer.question_hi ? <AdminText>{answer.question_hi}</AdminText> : null}
                <AdminText look="bodyStrong" color={C.accentText}>
                  {formatAnswer(answer)}
                </AdminText>
                {answer.answered_at ? (
                  <AdminText look="small">{`Answered: ${safeDateLabel(answer.answered_at)}`}</AdminText>
                ) : null}
              </Stack>
            ))}
          </>
        )}
      </Loaded>
    </Sheet>
  );
}
