/*
 * Shows a module's categories with a switch and value chips for each, below a form that adds one.
 * What is read, written and drawn comes from the `categories` object, so the card itself knows no
 * module. The add form, the switches, the chips and the fee dialog all write through the same
 * `write`, whose `busy` disables them together. Each change that succeeds is followed by a fresh
 * read of the list.
 */
import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import { AdminText } from '../../../kit/AdminText';
import { Card } from '../../../kit/Card';
import { Chip } from '../../../kit/Chip';
import { confirm, tell } from '../../../kit/dialogs';
import { Loaded } from '../../../kit/Loaded';
import { SwitchRow } from '../../../kit/SwitchRow';
import { useCases } from '../../../kit/useCases';
import { usePageWrite } from '../ModulePage';
import { AddCategory } from './AddCategory';
import type { Categories, CategoryPill, FeeEdit } from './categories';
import { FeeDialog } from './FeeDialog';

type Category = { id: string; label: string; is_active: boolean };
type Props<Stored, Field extends string> = { categories: Categories<Stored, Field> };

export function CategoriesCard<Stored extends Category, Field extends string>({ categories }: Props<Stored, Field>) {
  const list = useCases(categories.title, categories.read);
  // Holds the fee as it was when its chip was pressed. A reload of the list doesn't alter an open
  // dialog; null means that none is open.
  const [fee, setFee] = useState<FeeEdit | null>(null);
  const write = usePageWrite(
    async (change: () => Promise<unknown>) => {
      // The change has to finish before the reload, or the list could be read without it. If it
      // throws, the reload is skipped.
      await change();
      await list.reload();
    },
    { title: 'Error' },
  );
  // For changes that answer with a text. The text goes into the alert from inside the write, so a
  // failed change never says "Updated".
  const update = (change: () => Promise<string>) => write.run(async () => tell('Updated', await change()));

  async function press(pill: CategoryPill) {
    // A pill with a fee writes nothing yet, as the dialog does that on save. Any other pill runs
    // at once unless it brings a question, and then only after a yes.
    if ('fee' in pill) setFee(pill.fee);
    else if (!pill.confirm || (await confirm(pill.confirm))) await update(pill.run);
  }

  const drawRow = (row: Stored) => (
    <Stack key={row.id} radius={R.md} background={row.is_active ? C.surfaceSunken : C.badSoft} border={C.hairline}>
      <SwitchRow
        first
        label={row.label}
        meta={categories.meta(row)}
        value={row.is_active}
        disabled={write.busy}
        onChange={(isActive) => write.run(() => categories.setActive(row, isActive))}
        style={{ paddingHorizontal: S.md }}
      />
      <Row wrap gap={S.sm} padX={S.md} style={{ paddingBottom: S.md }}>
        {categories.pills(row).map((pill) => (
          <Chip key={pill.label} label={pill.label} disabled={write.busy} onPress={() => press(pill)} />
        ))}
      </Row>
    </Stack>
  );

  // In the fee dialog `save` stands after the spread so that it replaces the fee's own, which
  // answers with a text where the dialog needs a boolean.
  return (
    <Card title={categories.title}>
      <AdminText look="meta">{categories.intro}</AdminText>
      <AddCategory
        fields={categories.fields}
        busy={write.busy}
        add={(values) => write.run(() => categories.add(values))}
      />
      <Loaded of={list}>{(rows) => rows.map(drawRow)}</Loaded>
      {fee && (
        <FeeDialog
          {...fee}
          module={categories.module}
          busy={write.busy}
          save={(amount) => update(() => fee.save(amount))}
          onClose={() => setFee(null)}
        />
      )}
    </Card>
  );
}
