/*
 * Picks quiz answers that an offer's audience must have given. The button shows the applied
 * targets, while the sheet edits a working copy that replaces them on Apply. Inside the sheet, a
 * catalogue of categories, questions and answers turns each tap into a new target list. Counting
 * and toggling are left to the quizTargets helpers.
 */
import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import type { Glyph } from '@/design/theme/icons';
import {
  getQuizAudienceOptions,
  type QuizAudienceCategory,
  type QuizAudienceQuestion,
} from '@/lib/api/admin/quizResponses';
import { plural } from '@/lib/values/numbers';
import { Accordion } from '../../kit/Accordion';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Chip } from '../../kit/Chip';
import { Loaded } from '../../kit/Loaded';
import { Sheet } from '../../kit/Sheet';
import { useReport } from '../../kit/useReport';
import { countValues, pickedOf, type QuizTarget, toggleValue } from './quizTargets';

/**
 * Shared by the picker and the catalogue: the first gets the applied targets, the second the
 * working copy.
 */
type Props = { value: QuizTarget[]; onChange(targets: QuizTarget[]): void };

/** Narrows an offer to those who gave certain answers. Nothing changes before "Apply". */
export function QuizTargetingPicker({ value, onChange }: Props) {
  const [isOpen, setOpen] = useState(false);
  const [working, setWorking] = useState(value);
  // The button's label follows the applied count, the sheet's texts the working one. The number of
  // questions is the list's length, which holds as long as each question has one entry.
  const [applied, picked] = [countValues(value), countValues(working)];
  return (
    <>
      <Button
        kind={applied ? 'primary' : 'outline'}
        size="md"
        icon="locate-outline"
        iconRight="chevron-forward"
        label={
          applied ? `${plural(applied, 'target')} · ${plural(value.length, 'question')}` : 'Target by quiz answers'
        }
        onPress={() => {
          // Starts again from the applied targets, so choices left behind by closing the sheet
          // without Apply don't reappear.
          setWorking(value);
          setOpen(true);
        }}
      />
      <Sheet
        visible={isOpen}
        title="Target audience"
        sub={
          picked
            ? `${plural(picked, 'target')} across ${plural(working.length, 'question')}`
            : 'Pick the answers users have given'
        }
        onClose={() => setOpen(false)}
        footer={
          <Stack grow gap={S.sm}>
            <AdminText look="bodyStrong">
              {picked ? `${plural(picked, 'target')} selected` : 'No targeting · everyone matches'}
            </AdminText>
            {picked > 0 && (
              <AdminText look="small">{`User must match ${plural(working.length, 'question')} (any value within each)`}</AdminText>
            )}
            <Row gap={S.md}>
              {picked > 0 && <Button flex={1} kind="outline" label="Clear" onPress={() => setWorking([])} />}
              <Button
                flex={2}
                kind="primary"
                label="Apply"
                onPress={() => {
                  // Hands over the whole working list at once. Clear empties only that copy, so
                  // removing the targeting also takes an Apply.
                  setOpen(false);
                  onChange(working);
                }}
              />
            </Row>
          </Stack>
        }
      >
        <Catalogue value={working} onChange={setWorking} />
      </Sheet>
    </>
  );
}

function Catalogue({ value, onChange }: Props) {
  // The key is constant because the catalogue is the same for every offer.
  const catalogue = useReport('answers', getQuizAudienceOptions);

  function questionItem(question: QuizAudienceQuestion) {
    const picked = pickedOf(value, question.key);
    // Each toggle works on the complete target list, not just this question's answers, so picks
    // under other questions are kept.
    const chips = question.options.map((option) => (
      <Chip
        key={option.value}
        label={option.label_en}
        count={option.audience_count}
        active={picked.includes(option.value)}
        onPress={() => onChange(toggleValue(value, question, option.value))}
      />
    ));
    // A count of 0 becomes null, so that an untouched question has no badge.
    return {
      key: question.key,
      label: question.question_en,
      badge: picked.length || null,
      content: (
        <Row wrap gap={S.sm}>
          {chips}
        </Row>
      ),
    };
  }

  function categoryItem({ key, label_en, icon, questions }: QuizAudienceCategory) {
    const items = questions.map(questionItem);
    // Adds up the badges of the questions, with null as 0: badges of 2, null and 1 give the
    // category 3.
    const picked = items.reduce((sum, item) => sum + (item.badge ?? 0), 0);
    return { key, label: label_en, icon: icon as Glyph, badge: picked || null, content: <Accordion items={items} /> };
  }

  return (
    <Loaded of={catalogue}>
      {({ categories }) =>
        categories.length ? (
          <Accordion items={categories.map(categoryItem)} />
        ) : (
          <EmptyLine>No questions configured yet. Create some in Quick Quiz.</EmptyLine>
        )
      }
    </Loaded>
  );
}
