/*
 * Lets an admin read and change how many active listings a user may hold per city. The typed text
 * is clamped to 1–500, confirmed, and then saved. The number the server returns goes back into the
 * loaded report, which in turn remounts the form with that number as its new starting point.
 */
import { Row } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { adminSetAppConfigInt, LISTING_QUOTA_KEY, readListingQuota } from '@/lib/api/admin/marketSettings';
import { plural } from '@/lib/values/numbers';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { confirm, tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { Loaded } from '../../kit/Loaded';
import { useForm } from '../../kit/useForm';
import { useReport } from '../../kit/useReport';
import { useWrite } from '../../kit/useWrite';
import { QuickAmounts } from '../frame/FormDialog';
import { digitsOnly } from '../frame/wording';

const OVER_THE_LIMIT =
  '\n\nSellers already over the new limit keep their listings but cannot post again until they fall below it.';

export function ListingQuotaSection() {
  const stored = useReport('quota', async () => ({ quota: await readListingQuota() }));
  // The quota is the form's key, so a changed quota builds a fresh form. Without it, the field
  // could keep the text seeded from the former value.
  return (
    <Card title="Listing Quota">
      <AdminText color={C.muted}>
        Maximum active listings one user may hold per city — enforced server-side by marketplace_create_listing().
      </AdminText>
      <Loaded of={stored}>
        {({ quota }) => (
          <QuotaForm key={quota} saved={quota} onSaved={(now) => stored.change(() => ({ quota: now }))} />
        )}
      </Loaded>
    </Card>
  );
}

function QuotaForm({ saved, onSaved }: { saved: number; onSaved(quota: number): void }) {
  const { form, field } = useForm({ quota: String(saved) });
  const typed = form.quota;
  // A blank field means no change and falls back to the saved quota, which also disables Save. "0"
  // becomes 1, "999" becomes 500 and "25" stays 25.
  const value = typed ? Math.min(Math.max(Number(typed), 1), 500) : saved;
  const save = useWrite(
    async () => {
      const quota = await adminSetAppConfigInt(LISTING_QUOTA_KEY, value);
      // Passes on the quota returned by the server, not the one requested, so the card and the
      // message agree with what was stored.
      onSaved(quota);
      tell('Quota updated', `Each user can now hold ${plural(quota, 'active listing')} per city.`);
    },
    { title: "Couldn't save the quota" },
  );

  async function confirmSave() {
    const allowed = `Each user will be allowed ${plural(value, 'active listing')} per city (currently ${saved}).`;
    // The warning about sellers over the limit is added just when the quota drops: going from 20
    // to 10 shows it, from 20 to 50 does not.
    const message = allowed + (value < saved ? OVER_THE_LIMIT : '');
    if (await confirm({ title: 'Update listing quota?', message, yes: 'Save' })) await save.run();
  }

  // The error line compares the clamped value with the typed number, so 999 warns that 500 will be
  // saved, while 007 equals 7 and passes. The quick amounts go through the field's own change
  // handler and so behave like typing.
  return (
    <>
      <FormField
        label="MAX ACTIVE LISTINGS PER CITY (1–500)"
        placeholder="20"
        keyboardType="number-pad"
        autoComplete="off"
        maxLength={3}
        {...field('quota', digitsOnly)}
        error={typed && value !== Number(typed) ? `Out of range — this will be saved as ${value}.` : null}
      />
      <QuickAmounts amounts={[5, 10, 20, 50, 100]} typed={typed} onPick={field('quota').onChange} />
      <Row gap={S.md}>
        <AdminText grow>Saved value: {saved}</AdminText>
        <Button
          size="md"
          kind="primary"
          label="Save"
          disabled={value === saved}
          busy={save.busy}
          onPress={confirmSave}
        />
      </Row>
    </>
  );
}
