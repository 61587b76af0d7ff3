/*
 * Lists the versions of form schemas by status and opens one in a full-screen JSON editor, from
 * which it can be saved as a draft or published. The rows are filtered first and then grouped by
 * module, category and role, so a group without a matching version doesn't appear. Both editor
 * buttons run the same send function with a different entry of ACTIONS. Saving a live version as a
 * draft takes it offline, so that path alone asks for confirmation and ends with a longer message.
 */
import { useState } from 'react';
import type { Tone } from '@/design/theme/admin';
import { type FormSchemaRow, listFormSchemas, publishForm, saveFormDraft } from '@/lib/api/admin/liveConfig';
import { moduleOfFee } from '@/lib/api/admin/moduleFees';
import { EmptyLine } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { Chip, ChipRow } from '../../kit/Chip';
import { confirmReach } from '../../kit/confirmReach';
import { tell } from '../../kit/dialogs';
import { FullScreen } from '../../kit/FullScreen';
import { HelpedLabel } from '../../kit/help/HelpedLabel';
import { Loaded } from '../../kit/Loaded';
import { RuledList } from '../../kit/RuledList';
import { useForm } from '../../kit/useForm';
import { useReport } from '../../kit/useReport';
import { useWrite } from '../../kit/useWrite';
import { asJsonText, JsonField } from './controls';
import { groupBy, parseFormDocuments } from './editorRules';

/**
 * The keys are compared with the status of a row, except for all, which lets every row pass.
 */
const STATUSES = { live: 'Live', draft: 'Draft', archived: 'Archived', all: 'All' };
/**
 * A status without an entry, such as archived, is shown in the neutral tone.
 */
const STATUS_TONES: Record<string, Tone> = { live: 'ok', draft: 'warn' };

/** The versions of the extra questions that forms ask. */
export function V3FormsTab() {
  const report = useReport('forms', listFormSchemas);
  const [status, setStatus] = useState('live');
  // The row being edited, or null while the editor is closed.
  const [edited, setEdited] = useState<FormSchemaRow | null>(null);

  function list(forms: FormSchemaRow[]) {
    // The three parts are joined as JSON because a plain join could merge different groups: "a b"
    // with "c" and "a" with "b c" both give "a b c". It also keeps null apart from an empty text.
    const groups = groupBy(
      forms.filter((form) => status === 'all' || form.status === status),
      (form) => JSON.stringify([form.module, form.category_id, form.role]),
    );
    // Reading versions[0] needs no check, as groupBy makes a group only when it has a row to put
    // in.
    return (
      <>
        <HelpedLabel
          label={`${forms.length} schema rows across all modules. Tap any row to edit.`}
          helpKey="v3_forms"
        />
        {groups.length === 0 && <EmptyLine>No schemas match this filter.</EmptyLine>}
        {groups.map(([key, versions]) => (
          <Card
            key={key}
            title={versions[0].module}
            sub={[versions[0].category_id, versions[0].role].filter(Boolean).join(' / ')}
            padded={false}
          >
            <RuledList
              rows={versions.map((form) => ({
                id: form.id,
                tone: STATUS_TONES[form.status] ?? 'neutral',
                title: `${form.side} · v${form.version}`,
                right: form.status,
                onPress: () => setEdited(form),
              }))}
            />
          </Card>
        ))}
      </>
    );
  }

  // The editor is mounted only while a row is chosen, so each opening starts from that row's
  // documents and closing drops unsaved text.
  return (
    <>
      <ChipRow bleed>
        {Object.entries(STATUSES).map(([value, label]) => (
          <Chip key={value} label={label} active={value === status} onPress={() => setStatus(value)} />
        ))}
        <Chip label="Refresh" onPress={report.reload} />
      </ChipRow>
      <Loaded of={report} title="Load error">
        {list}
      </Loaded>
      {edited && <SchemaEditor schema={edited} onClose={() => setEdited(null)} onSaved={report.reload} />}
    </>
  );
}

/**
 * Each entry serves two readers: useWrite takes the title and the text for a failure, and send
 * takes the write itself and the message for success.
 */
const ACTIONS = {
  draft: {
    write: saveFormDraft,
    title: 'Save failed',
    failed: 'Could not save.',
    done: ['Saved', 'Schema saved as draft.'],
  },
  publish: {
    write: publishForm,
    title: 'Publish failed',
    failed: 'Could not publish.',
    done: ['Published', 'This version is now live. App users will see it on next form open.'],
  },
} as const;

/**
 * Shown twice, as a warning before a live form is taken offline and again after it was.
 */
const OFFLINE = 'Until it is published, everybody gets the general form.';

/**
 * Resolves to whether the admin agreed. The module is translated by moduleOfFee first, as the
 * scope uses those names.
 */
async function confirmOffline({ module, category_id }: FormSchemaRow) {
  const scope = { module: moduleOfFee(module), category: category_id };
  return confirmReach('Take this live form offline?', scope, { changes: [OFFLINE] });
}

type EditorProps = { schema: FormSchemaRow; onClose(): void; onSaved(): unknown };

function SchemaEditor({ schema, onClose, onSaved }: EditorProps) {
  const { form, isChanged, field } = useForm({
    schema_json: asJsonText(schema.schema_json),
    ui_json: asJsonText(schema.ui_json),
  });
  const isLive = schema.status === 'live';

  // Checks both texts, asks if needed, writes, then reloads, closes and reports. A parse error, a
  // no or a failed write stops before the editor closes, so the text isn't lost.
  async function send({ write, title, done }: (typeof ACTIONS)[keyof typeof ACTIONS]) {
    const documents = parseFormDocuments(form);
    if ('error' in documents) return tell(title, documents.error);
    // Applies to a live version that is saved as a draft. Publishing a live version again keeps it
    // live and needs no question.
    if (isLive && write === saveFormDraft && !(await confirmOffline(schema))) return;
    await write(schema, documents);
    onSaved();
    onClose();
    tell(done[0], isLive && write === saveFormDraft ? `${done[1]} ${OFFLINE}` : done[1]);
  }
  // Two separate writes, so that each button shows its own progress and can block the other
  // meanwhile.
  const saveDraft = useWrite(() => send(ACTIONS.draft), ACTIONS.draft);
  const publish = useWrite(() => send(ACTIONS.publish), ACTIONS.publish);

  // An unchanged document can still be sent where its status would change: a live version can be
  // saved as a draft, and a draft can be published. Only the button that would repeat the present
  // status waits for an edit.
  return (
    <FullScreen
      title={`${schema.module} / ${schema.category_id} / ${schema.side} v${schema.version}`}
      onClose={onClose}
      footer={
        <>
          <Button
            flex={1}
            label="Save draft"
            busy={saveDraft.busy}
            disabled={publish.busy || (schema.status === 'draft' && !isChanged)}
            onPress={saveDraft.run}
          />
          <Button
            flex={1}
            kind="primary"
            label="Publish"
            busy={publish.busy}
            disabled={saveDraft.busy || (isLive && !isChanged)}
            onPress={publish.run}
          />
        </>
      }
    >
      <JsonField label="schema_json (JSON Schema)" {...field('schema_json')} />
      <JsonField label="ui_json (widget hints)" {...field('ui_json')} />
    </FullScreen>
  );
}
