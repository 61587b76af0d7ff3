/*
 * Lists the quiz's questions as cards, each with a switch for active and buttons for its options,
 * editing and deletion. The view owns the list and the one sheet that may be open; cards ask for a
 * sheet through onOpen. Switching and deleting are done by the card itself, which then has the
 * list reloaded. Cards keep no copy of their question, so a change shows up once the reloaded list
 * arrives.
 */
import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import type { Glyph } from '@/design/theme/icons';
import {
  deleteQuizQuestion,
  listQuizQuestions,
  type QuizQuestion,
  setQuizQuestionActive,
} from '@/lib/api/admin/quizQuestions';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { confirm } from '../../kit/dialogs';
import { dotted } from '../../kit/formats';
import { IconTile } from '../../kit/IconTile';
import { Loaded } from '../../kit/Loaded';
import { Page } from '../../kit/Page';
import { Press } from '../../kit/Press';
import { Knob } from '../../kit/SwitchRow';
import { useReport } from '../../kit/useReport';
import { useWrite } from '../../kit/useWrite';
import { OptionsEditor } from './OptionsEditor';
import { QuestionEditor } from './QuestionEditor';
import { DEFAULT_ICON, targetingLine } from './quizRules';

/**
 * Says which sheet is open, and for what. The question sheet may lack a question, which means a
 * new one, while the options sheet cannot open without one. Since it is a single value, the two
 * sheets are never open together.
 */
type Opened = { sheet: 'question'; question?: QuizQuestion } | { sheet: 'options'; question: QuizQuestion };

export function QuestionsView() {
  const questions = useReport('questions', listQuizQuestions);
  const [opened, setOpened] = useState<Opened>();
  // Closes the sheet without waiting for the list. The options sheet uses this for its plain close
  // too: its edits are saved one by one while it is open, and the card shows the number of
  // options.
  function closeAndReload() {
    setOpened(undefined);
    void questions.reload();
  }
  // Closing the question sheet without a save does not reload, as nothing in the list has changed
  // then.
  return (
    <Page onRefresh={questions.reload}>
      <Button icon="add" kind="primary" label="Add new question" onPress={() => setOpened({ sheet: 'question' })} />
      <Loaded of={questions} title="Failed to load questions">
        {(rows) =>
          rows.length ? (
            rows.map((question) => (
              <QuestionCard key={question.id} question={question} onOpen={setOpened} onChanged={questions.reload} />
            ))
          ) : (
            <EmptyLine>No questions yet. Tap "Add new question" to create one.</EmptyLine>
          )
        }
      </Loaded>
      {opened?.sheet === 'question' && (
        <QuestionEditor question={opened.question} onClose={() => setOpened(undefined)} onSaved={closeAndReload} />
      )}
      {opened?.sheet === 'options' && <OptionsEditor question={opened.question} onClose={closeAndReload} />}
    </Page>
  );
}

/**
 * onChanged gives a promise so that a card can wait for the reload before its own write counts as
 * finished.
 */
type CardProps = { question: QuizQuestion; onOpen(opened: Opened): void; onChanged(): Promise<unknown> };

function QuestionCard({ question, onOpen, onChanged }: CardProps) {
  const { id, question_en, is_active, answers_count, profile_column, live_offers } = question;
  // Sends the opposite of the state on display. Waiting for the reload keeps the write running
  // until the list has been fetched again, so the knob is not released while it still shows the
  // old state.
  const toggle = useWrite(async () => {
    await setQuizQuestionActive(id, !is_active);
    await onChanged();
  });
  // Asks first, since the stored answers go with the question. A refusal ends the run before the
  // delete call.
  const remove = useWrite(async () => {
    // The second paragraph is there only when live offers depend on the question. With offers A
    // and B it ends in "A, B."; with none the entry is false, filter(Boolean) removes it, and no
    // blank lines trail the first paragraph.
    const message = [
      `"${question_en}" will be removed along with its options and ${answers_count} stored answers. This cannot be undone.`,
      live_offers.length > 0 &&
        `Live offers aimed at its answers, which nobody would get any more: ${live_offers.join(', ')}.`,
    ]
      .filter(Boolean)
      .join('\n\n');
    if (!(await confirm({ title: 'Delete question?', message, yes: 'Delete', isDestructive: true }))) return;
    await deleteQuizQuestion(id);
    await onChanged();
  });
  // Props shared by the card's buttons. Each card has the same short labels, so the spoken label
  // adds the question: "Edit: …" tells a screen reader user which one is meant.
  const named = (label: string) =>
    ({ label, accessibilityLabel: `${label}: ${question_en}`, size: 'sm', flex: 1 }) as const;
  // An inactive question stays in the list with a grey fill and a muted title, so it can be
  // switched on again. An empty icon falls back to the default one, and the cast is needed because
  // the stored name is a plain string to the type checker.
  return (
    <Card style={!is_active && { backgroundColor: C.fill }}>
      <Row align="flex-start" gap={S.md}>
        <IconTile icon={(question.icon || DEFAULT_ICON) as Glyph} />
        <Stack grow gap={S.xxs}>
          <AdminText look="rowTitle" color={is_active ? C.ink : C.muted}>
            {question_en}
          </AdminText>
          {question.question_hi ? <AdminText>{question.question_hi}</AdminText> : null}
          <AdminText look="small">
            {dotted(
              question.answer_type,
              `${question.options_count} options`,
              `${answers_count} answers`,
              profile_column && `→ profiles.${profile_column}`,
            )}
          </AdminText>
          <AdminText look="small">
            {dotted(
              targetingLine(question, 'uncategorized', 'consent-gated'),
              `${question.shown_count}▸ ${question.skipped_count}✕`,
            )}
          </AdminText>
        </Stack>
        <Press
          center
          role="switch"
          variant="none"
          label={`Active: ${question_en}`}
          selected={is_active}
          onPress={() => toggle.run()}
        >
          <Knob on={is_active} disabled={toggle.busy} />
        </Press>
      </Row>
      <Row gap={S.sm}>
        <Button kind="outline" {...named('Options')} onPress={() => onOpen({ sheet: 'options', question })} />
        <Button kind="outline" {...named('Edit')} onPress={() => onOpen({ sheet: 'question', question })} />
        <Button kind="danger" {...named('Delete')} busy={remove.busy} onPress={() => remove.run()} />
      </Row>
    </Card>
  );
}
