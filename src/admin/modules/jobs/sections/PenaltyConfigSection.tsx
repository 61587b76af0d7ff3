/*
 * Lists the penalty and reward settings and lets an admin edit one of them in place. The section
 * keeps the config_key of the open row, and that row shows a form instead of its coloured tags. A
 * save sends the form's changes under that key, reports success, closes the form and reloads the
 * list, which is where the new values on screen come from.
 */
import { useState } from 'react';
import { LONGEST } from '@/constants/longest';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { type PenaltyConfigRow, v2AdminUpdatePenaltyConfig, v2GetPenaltyConfig } from '@/lib/api/admin/jobPenalties';
import { KindTag } from '../../../kit/adminStatus';
import { Button, IconButton } from '../../../kit/Button';
import { tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { Loaded } from '../../../kit/Loaded';
import { useForm } from '../../../kit/useForm';
import { useReport } from '../../../kit/useReport';
import { Box, Hint, Section } from '../Section';
import { WriteButton } from '../WriteButton';
import { signed } from '../wording';

export function PenaltyConfigSection() {
  const config = useReport('job penalty config', v2GetPenaltyConfig);
  // Holding a single key means that opening one row closes the one before it.
  const [editedKey, setEditedKey] = useState<string | null>(null);
  return (
    <Section
      icon="shield"
      title="Penalty & Reward Config"
      hint="All values can be changed at any time. Changes reflect immediately."
      onRefresh={config.reload}
    >
      <Loaded of={config}>
        {(rows) =>
          rows.map((row) => {
            const isEdited = row.config_key === editedKey;
            // One button serves both directions: it clears the key on the open row and sets it on
            // a closed one, with the icon and spoken label following.
            const toggle = (
              <IconButton
                icon={isEdited ? 'close' : 'create-outline'}
                size={36}
                accessibilityLabel={`${isEdited ? 'Close' : 'Edit'} ${row.config_key}`}
                onPress={() => setEditedKey(isEdited ? null : row.config_key)}
              />
            );
            return (
              <Box key={row.config_key} title={row.config_key} right={toggle}>
                <Hint>{row.description || 'No description'}</Hint>
                {isEdited ? (
                  <PenaltyEditor row={row} onSaved={config.reload} onClose={() => setEditedKey(null)} />
                ) : (
                  <Changes row={row} />
                )}
              </Box>
            );
          })
        }
      </Loaded>
    </Section>
  );
}

function Changes({ row: { reputation_change, nc_change, rating_change, extra_action } }: { row: PenaltyConfigRow }) {
  // Used just for a non-zero change, since the tag below drops the tone at 0. An nc_change of -50
  // is 'bad', 50 is 'ok' and 0 is untoned. Reputation differs, as 0 there counts as 'ok', and
  // rating gets a tone only when negative.
  const creditsTone = nc_change < 0 ? 'bad' : 'ok';
  return (
    <Row wrap gap={S.sm}>
      <KindTag tone={reputation_change < 0 ? 'bad' : 'ok'} label={`Rep: ${signed(reputation_change)}`} />
      <KindTag tone={nc_change ? creditsTone : undefined} label={`NC: ${signed(nc_change)}`} />
      <KindTag tone={rating_change < 0 ? 'bad' : undefined} label={`Rating: ${signed(rating_change)}`} />
      {extra_action ? <KindTag tone="accent" label={extra_action} /> : null}
    </Row>
  );
}

function PenaltyEditor({ row, onSaved, onClose }: { row: PenaltyConfigRow; onSaved(): unknown; onClose(): void }) {
  // The form works on texts, so numbers are converted first and the ?? fallbacks keep null columns
  // out of it. These field names are also the ones the update call receives through `changed`, so
  // renaming one here alters the request.
  const { changed, isChanged, field } = useForm({
    reputationChange: String(row.reputation_change),
    ncChange: String(row.nc_change),
    ratingChange: String(row.rating_change),
    extraAction: row.extra_action ?? '',
    description: row.description ?? '',
  });

  // Closing and reloading come after the awaited update; if it rejects, the editor stays open with
  // its texts. The reload is awaited too, so the promise handed to WriteButton covers it.
  async function save() {
    await v2AdminUpdatePenaltyConfig(row.config_key, changed);
    tell('Saved', 'Penalty config updated.');
    onClose();
    await onSaved();
  }

  return (
    <>
      <FormField {...field('reputationChange')} label="Reputation" keyboardType="numeric" />
      <FormField {...field('ncChange')} label="NC Change" keyboardType="numeric" />
      <FormField {...field('ratingChange')} label="Rating" keyboardType="numeric" />
      <FormField
        maxLength={LONGEST['job_penalty_config.extra_action']}
        {...field('extraAction')}
        label="Extra Action"
        placeholder="e.g. ban, warning"
        autoCapitalize="none"
      />
      <FormField
        maxLength={LONGEST['job_penalty_config.description']}
        {...field('description')}
        label="Description"
        placeholder="Describe this penalty"
      />
      <Row gap={S.sm}>
        <WriteButton flex={1} kind="primary" label="Save" disabled={!isChanged} failed="Failed to save." write={save} />
        <Button flex={1} size="md" label="Cancel" onPress={onClose} />
      </Row>
    </>
  );
}
