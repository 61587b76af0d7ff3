/*
 * Lists the rating schemas with their weighted parameters, filters them by text, switches them on
 * or off and opens the parameters of one as JSON. The list, the filter and the edited row are held
 * by the tab, while each card writes its own switch through saveRow. The editor passes its text
 * through parseRatingParameters and writes only what that accepts. Both kinds of write then call
 * the report's reload, so the cards show stored rows and not local guesses.
 */
import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import {
  listRatingSchemas,
  type RatingSchemaRow,
  saveRatingParameters,
  switchRatingSchema,
} from '@/lib/api/admin/liveConfig';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { tell } from '../../kit/dialogs';
import { FullScreen } from '../../kit/FullScreen';
import { dotted } from '../../kit/formats';
import { HelpedLabel } from '../../kit/help/HelpedLabel';
import { Loaded } from '../../kit/Loaded';
import { SearchBox } from '../../kit/SearchBox';
import { useForm } from '../../kit/useForm';
import { useReport } from '../../kit/useReport';
import { useWrite } from '../../kit/useWrite';
import { asJsonText, JsonField, Toggle } from './controls';
import { parseRatingParameters } from './editorRules';
import { saveRow } from './saveRow';

/**
 * A dashed frame that sets the fallback schemas apart from those bound to a role or category.
 */
const FALLBACK = { borderWidth: 1, borderStyle: 'dashed', borderColor: C.brandLine } as const;

/**
 * The role wins over the category, as it is the narrower of the two. Using || lets an empty text
 * fall through just like null.
 */
const scopeLabel = ({ role_key, scope_key }: RatingSchemaRow) => role_key || scope_key || 'All categories (fallback)';

/** The questions that the two sides of a finished job answer about each other. */
export function V3RatingsTab() {
  const report = useReport('ratings', listRatingSchemas);
  const [filter, setFilter] = useState('');
  // Holds the row as it was when Edit was pressed. Null keeps the editor unmounted.
  const [edited, setEdited] = useState<RatingSchemaRow | null>(null);
  // The four fields are searched as one lower-case text, so a filter can run across neighbouring
  // fields. Null keys join as empty texts, and an empty filter passes every row.
  const passes = ({ module, rater_role, scope_key, role_key }: RatingSchemaRow) =>
    [module, rater_role, scope_key, role_key].join(' ').toLowerCase().includes(filter.trim().toLowerCase());

  return (
    <Loaded of={report} title="Load error">
      {(schemas) => (
        <>
          <HelpedLabel
            label={`${schemas.length} rating schemas. Each defines the 3-5 parameters a rater scores between 1-10. Weights must sum to 100 — the overall score is the weighted average. A job uses the most specific set that matches it: role, then category, then the fallback.`}
            helpKey="v3_ratings"
          />
          <SearchBox placeholder="Filter by category, role or rater…" value={filter} onChange={setFilter} />
          {schemas.filter(passes).map((schema) => (
            <SchemaCard key={schema.id} schema={schema} onEdit={() => setEdited(schema)} onChanged={report.reload} />
          ))}
          {edited && <ParamsEditor schema={edited} onClose={() => setEdited(null)} onSaved={report.reload} />}
        </>
      )}
    </Loaded>
  );
}

/**
 * Shows one schema with its parameters read-only. Only the switch writes from here, and Edit hands
 * over to the tab.
 */
function SchemaCard({ schema, onEdit, onChanged }: { schema: RatingSchemaRow; onEdit(): void; onChanged(): unknown }) {
  // Tests the same two keys as scopeLabel, so the dashed frame and the fallback label appear
  // together.
  const isFallback = !schema.role_key && !schema.scope_key;
  // A parameter without a weight is shown as w0, which is also what it counts for when the weights
  // are checked.
  return (
    <Card style={isFallback && FALLBACK}>
      <Row gap={S.md}>
        <Stack grow gap={2}>
          <AdminText look="small">{schema.module}</AdminText>
          <AdminText look="rowTitle">{schema.rater_role} rates the other side</AdminText>
          <AdminText look="bodyStrong" color={isFallback ? C.faint : C.accentText} lines={2}>
            {scopeLabel(schema)}
          </AdminText>
        </Stack>
        <Toggle
          label={`${dotted(schema.rater_role, scopeLabel(schema))} is on`}
          on={schema.active}
          onChange={(active) => saveRow(switchRatingSchema(schema.id, active), onChanged)}
        />
        <Button size="sm" label="Edit" onPress={onEdit} />
      </Row>
      {schema.parameters.map(({ key, label_en, weight }) => (
        <Row key={key} gap={S.md}>
          <AdminText look="mono" style={{ width: 104 }}>
            {key}
          </AdminText>
          <AdminText grow>{label_en}</AdminText>
          <AdminText tabular look="bodyStrong">
            w{weight ?? 0}
          </AdminText>
        </Row>
      ))}
    </Card>
  );
}

/**
 * Edits the whole parameter list as one JSON text. There is no partial save: the parsed list is
 * sent as a unit.
 */
function ParamsEditor({ schema, onClose, onSaved }: { schema: RatingSchemaRow; onClose(): void; onSaved(): unknown }) {
  const { form, isChanged, field } = useForm({ text: asJsonText(schema.parameters) });
  const save = useWrite(
    async () => {
      const parsed = parseRatingParameters(form.text);
      // The problem is a pair of title and message, ready to be spread into tell. Returning here
      // keeps the editor open with the text as typed.
      if ('problem' in parsed) return tell(...parsed.problem);
      // Must resolve before the lines below run, so a failed save neither closes the editor nor
      // reports success.
      await saveRatingParameters(schema, parsed.parameters);
      onSaved();
      onClose();
      tell('Saved', 'Rating parameters updated.');
    },
    { title: 'Save failed', failed: 'Could not save.' },
  );
  // Saving is possible only after an edit, and whether the weights add up is checked on pressing,
  // not while typing.
  return (
    <FullScreen
      title={`${schema.module} / ${schema.rater_role} — ${scopeLabel(schema)}`}
      onClose={onClose}
      footer={
        <Button
          flex={1}
          kind="primary"
          label="Save parameters"
          busy={save.busy}
          disabled={!isChanged}
          onPress={save.run}
        />
      }
    >
      <JsonField
        label="Each item must have key, label_en, label_hi and weight. Weights should sum to 100."
        {...field('text')}
      />
    </FullScreen>
  );
}
