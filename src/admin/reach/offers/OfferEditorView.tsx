/*
 * Composes an offer and takes it through saving, publishing and archiving. Child fields send
 * partial changes into one form, which is measured against the last stored version. The first save
 * creates a draft and remembers its id; later saves and publishing work on that id. Saving and
 * publishing both stop at the first problem the form has, and publishing or archiving returns to
 * the list when done.
 */
import { useState } from 'react';
import {
  adminOfferArchive,
  adminOfferCreate,
  adminOfferList,
  adminOfferPublish,
  adminOfferUpdate,
  type HyperlocalOffer,
} from '@/lib/api/admin/homeOffers';
import { DrillScreen } from '../../drills/DrillScreen';
import { Button } from '../../kit/Button';
import { Card, Hairline } from '../../kit/Card';
import { confirm, tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { useForm } from '../../kit/useForm';
import { useWrite } from '../../kit/useWrite';
import { fmtDate } from '../formats';
import { AudienceEstimate } from './AudienceEstimate';
import { AudienceFilter } from './AudienceFilter';
import { counterOf, formOf, type OfferForm, problemOf, recordOf } from './offerForm';
import { PlaceFields } from './PlaceFields';
import { ThumbnailField } from './ThumbnailField';
import { WindowCard } from './WindowCard';

/** Writes a draft, or without `initial` a new offer. */
export function OfferEditorView({ initial, onBack }: { initial?: HyperlocalOffer; onBack(): void }) {
  // The baseline that useForm compares with. It moves forward only after a successful write, so a
  // failed save keeps the edits marked as unsaved.
  const [stored, setStored] = useState(() => formOf(initial));
  const { form, changed, isChanged, change } = useForm(stored);
  // Decides between creating and updating. A new offer gets its id here after the first save, so a
  // second press updates that draft and makes no duplicate.
  const [savedId, setSavedId] = useState(initial?.id);
  const problem = problemOf(form);
  // A blank neighborhood goes out as null in the record and also as an explicit clearNeighborhood
  // flag.
  const update = (offerId: string, draft: OfferForm) =>
    adminOfferUpdate({ ...recordOf(draft), offerId, clearNeighborhood: !draft.neighborhoodId });

  /** The backend takes whole drafts, and another admin may have changed this one. */
  async function updateChanged(offerId: string) {
    // Reads the draft afresh and lays only the fields changed here over it. If another admin
    // rewrote the body while this one edited the title, the merged draft holds both. A draft
    // missing from the list falls back to `initial`.
    const { offers } = await adminOfferList({ cityId: form.cityId, status: 'draft', limit: 500 });
    const merged = { ...formOf(offers.find(({ id }) => id === offerId) ?? initial), ...changed };
    await update(offerId, merged);
    setStored(merged);
  }

  const save = useWrite(
    async () => {
      if (problem) return tell(...problem);
      if (savedId) {
        await updateChanged(savedId);
        return tell('Saved', 'Draft updated.');
      }
      // The city is sent only on creation, because recordOf leaves it out and updates never carry
      // it. PlaceFields locks the city for that reason once an id exists.
      setSavedId((await adminOfferCreate({ ...recordOf(form), cityId: form.cityId })).offer_id);
      setStored(form);
      tell('Draft saved', 'You can now Preview audience or Publish.');
    },
    { title: 'Save failed', failed: 'Try again' },
  );
  const publish = useWrite(
    async (offerId: string) => {
      if (problem) return tell(...problem);
      const message = `It becomes visible on the "For You" strip in the targeted city until ${fmtDate(form.validUntil)}.`;
      if (!(await confirm({ title: 'Publish offer?', message, yes: 'Publish' }))) return;
      // What goes live is what the form shows.
      await update(offerId, form);
      // Runs only after the update has succeeded; if that throws, the offer is not published with
      // older content.
      await adminOfferPublish(offerId);
      tell('Live', 'Offer is now visible to users.');
      onBack();
    },
    { title: 'Publish failed', failed: 'Try again' },
  );
  // Works on the offer as stored: edits in the form are neither checked nor saved first.
  const archive = useWrite(
    async (offerId: string) => {
      const message = 'It will be hidden from users but kept for audit. This is reversible by recreating.';
      if (!(await confirm({ title: 'Archive offer?', message, yes: 'Archive', isDestructive: true }))) return;
      await adminOfferArchive(offerId);
      tell('Archived', 'Hidden from users.');
      onBack();
    },
    { title: 'Archive failed', failed: 'Try again' },
  );

  // The city is locked while a save is running too, so it can't change between the create request
  // and its answer. Publish appears as soon as there is an id, but Archive needs an offer that was
  // opened from the list.
  return (
    <DrillScreen title={initial ? 'Edit Offer' : 'New Offer'} onBack={onBack}>
      <Card>
        <FormField
          label="Title *"
          placeholder="e.g. 50% off at Cafe Aroma"
          maxLength={80}
          value={form.title}
          onChange={(title: string) => change({ title })}
          {...counterOf(form.title, 3, 80, () => 'need at least 3')}
        />
        <FormField
          kind="area"
          label="Body *"
          placeholder="Short, punchy. Tell users why to tap. (10–500 chars)"
          maxLength={500}
          value={form.body}
          onChange={(body: string) => change({ body })}
          {...counterOf(form.body, 10, 500, (missing) => `${missing} more needed`)}
        />
      </Card>
      <Card title="Targeting">
        <PlaceFields form={form} change={change} isSaved={Boolean(savedId) || save.busy} />
        <Hairline />
        <AudienceFilter audience={form.audience} onChange={(audience) => change({ audience })} />
        <AudienceEstimate form={form} />
      </Card>
      <Card>
        <FormField
          label="Deep link (optional)"
          placeholder="nuvato://discover/place/123"
          autoCapitalize="none"
          value={form.deepLink}
          onChange={(deepLink: string) => change({ deepLink })}
        />
        <ThumbnailField url={form.thumbnailUrl} onChange={(thumbnailUrl) => change({ thumbnailUrl })} />
      </Card>
      <WindowCard form={form} change={change} />
      <Button
        kind="dark"
        label={initial ? 'Save Changes' : 'Save Draft'}
        busy={save.busy}
        disabled={!isChanged}
        onPress={() => save.run()}
      />
      {savedId && <Button kind="primary" label="Publish" busy={publish.busy} onPress={() => publish.run(savedId)} />}
      {initial && <Button kind="danger" label="Archive" busy={archive.busy} onPress={() => archive.run(initial.id)} />}
    </DrillScreen>
  );
}
