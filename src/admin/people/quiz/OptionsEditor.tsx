/*
 * Lists a question's options in a sheet and lets an admin add, edit or delete them. The list comes
 * from one report keyed by the question's id. Adding and editing go through a second sheet opened
 * by local state, deleting through a confirmation, and each of them reloads the list once it has
 * succeeded.
 */
import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { deleteQuizOption, listQuizOptions, type QuizOption, type QuizQuestion } from '@/lib/api/admin/quizQuestions';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Button, IconButton } from '../../kit/Button';
import { RULE } from '../../kit/Card';
import { confirm } from '../../kit/dialogs';
import { dotted } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { Sheet } from '../../kit/Sheet';
import { useReport } from '../../kit/useReport';
import { useWrite } from '../../kit/useWrite';
import { OptionEditor } from './OptionEditor';

/** The options of one question. */
export function OptionsEditor({ question, onClose }: { question: QuizQuestion; onClose(): void }) {
  const options = useReport(question.id, () => listQuizOptions(question.id));
  // Three states in one value: undefined means no editor, an empty object means a new option, and
  // an object with an option means editing that one. A plain optional QuizOption could not tell
  // the first two apart.
  const [editing, setEditing] = useState<{ option?: QuizOption }>();
  // Declining the dialog ends the run before anything is deleted. The reload is awaited too, so
  // the run finishes only after the list has been asked for again.
  const remove = useWrite(async ({ id, label_en }: QuizOption) => {
    const message = `"${label_en}" will be removed.`;
    if (!(await confirm({ title: 'Delete option?', message, yes: 'Delete', isDestructive: true }))) return;
    await deleteQuizOption(id);
    await options.reload();
  });

  // Draws one option. Inactive ones stay in the list, in a fainter colour and marked as such, so
  // that they can still be edited or switched on again.
  const row = (option: QuizOption) => (
    <Row key={option.id} gap={S.sm} style={[RULE, { paddingTop: S.md }]}>
      <Stack grow>
        <AdminText look="rowTitle" color={option.is_active ? C.ink : C.faint}>
          {option.label_en}
        </AdminText>
        {option.label_hi ? <AdminText>{option.label_hi}</AdminText> : null}
        <AdminText look="small">
          {dotted(`value: ${option.value_text}`, `sort: ${option.sort_order}`, !option.is_active && 'inactive')}
        </AdminText>
      </Stack>
      <IconButton
        icon="create-outline"
        accessibilityLabel={`Edit ${option.label_en}`}
        onPress={() => setEditing({ option })}
      />
      <IconButton
        icon="trash-outline"
        tint={C.bad}
        accessibilityLabel={`Delete ${option.label_en}`}
        onPress={() => remove.run(option)}
      />
    </Row>
  );

  // The editor is mounted only while editing is set, so its form is filled anew from the chosen
  // option at each opening.
  return (
    <Sheet
      visible
      title="Options"
      sub={question.question_en}
      onClose={onClose}
      footer={
        <>
          <Button flex={1} kind="outline" label="Done" onPress={onClose} />
          <Button flex={1} kind="primary" label="Add" onPress={() => setEditing({})} />
        </>
      }
    >
      <Loaded of={options}>
        {(rows) => (rows.length ? rows.map(row) : <EmptyLine>No options yet. Tap "Add" to create one.</EmptyLine>)}
      </Loaded>
      {editing && (
        <OptionEditor
          questionId={question.id}
          option={editing.option}
          onClose={() => setEditing(undefined)}
          onSaved={() => {
            // The editor closes at once; the list behind it catches up when the reload is done.
            setEditing(undefined);
            void options.reload();
          }}
        />
      )}
    </Sheet>
  );
}
