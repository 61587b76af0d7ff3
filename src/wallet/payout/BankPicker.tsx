/*
 * Shows the chosen bank as a row that opens a sheet, where the reader searches the loaded banks or
 * types a name by hand. Both ways end in pick(), which hands the name to the parent and then
 * closes the sheet. The choice itself lives with the parent and comes back as `chosen`; only the
 * search text, the typed name and whether the sheet is open are kept here.
 */
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { NO_AUTOFILL } from '@/design/basics/inputPresets';
import { ListRow } from '@/design/basics/ListRow';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { Sheet } from '@/design/overlays/Sheet';
import { findText, useText } from '@/design/texts/wallet';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { listBanks } from '@/lib/api/wallet/banks';
import { useItem } from '@/lib/loading/useItem';

/**
 * An empty `chosen` means no bank yet, and the row then shows the prompt in a muted tone. The
 * prefix reaches onPick only for a bank of the list that has one, so the parent must cope without
 * it.
 */
type Props = { chosen: string; disabled: boolean; onPick(name: string, ifscPrefix?: string | null): void };

/** A bank of the list, or one typed by hand, which works also when the list didn't load. */
export function BankPicker({ chosen, disabled, onPick }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const banks = useItem('banks', () => listBanks());
  const [isOpen, setOpen] = useState(false);
  const [search, setSearch] = useState('');
  const [typed, setTyped] = useState('');
  // Trimmed and in lower case, as are the texts it is compared with, so " Yes " finds "Yes Bank".
  const wanted = search.trim().toLowerCase();
  // Without a loaded list this is empty, and the sheet still offers the field for typing a name.
  // An empty search is part of every text, so all banks with a name show at first. A missing short
  // code simply doesn't match.
  const found = (banks.item ?? []).filter(({ name, short_code }) =>
    [name, short_code].some((text) => text?.toLowerCase().includes(wanted)),
  );
  const shown = chosen || t('bdx_select_bank');

  /** "Public sector" in the reader's language. Operators may add kinds that no text knows. */
  const kindOf = (category?: string | null) =>
    category && (findText(`bdx_kind_${category.toLowerCase().replace(/\W+/g, '_')}`, lang) ?? category);

  // A name typed by hand comes without a prefix, as nothing is known of its IFSC.
  function pick(name: string, prefix?: string | null) {
    onPick(name, prefix);
    setOpen(false);
  }

  return (
    <Stack gap={6}>
      <Text weight={700}>{t('x_bank_details_bank')}</Text>
      <Tap
        row
        gap="sm"
        padX={14}
        least={56}
        radius={RADIUS.sm}
        background={COLOR.bg}
        border={COLOR.line}
        label={`${t('x_bank_details_bank')}, ${shown}`}
        disabled={disabled}
        onPress={() => setOpen(true)}
      >
        <Text grow size="action" tone={chosen ? 'ink' : 'muted'}>
          {shown}
        </Text>
        <Icon name="chevron-down" tone="muted" />
      </Tap>
      <Sheet visible={isOpen} title={t('w_pick_bank')} onClose={() => setOpen(false)}>
        <Field
          {...NO_AUTOFILL}
          autoFocus
          icon="search"
          placeholder={t('x_bank_details_search_90_rbi_registered_banks')}
          value={search}
          onChangeText={setSearch}
        />
        {found.map((bank) => (
          <ListRow
            key={bank.id}
            divider
            title={bank.name}
            subtitle={[kindOf(bank.category), bank.ifsc_prefix ?? bank.short_code].filter(Boolean).join(' · ')}
            onPress={() => {
              // Otherwise a name typed earlier would still stand in the lower field when the sheet
              // opens again, beside a different chosen bank.
              setTyped('');
              pick(bank.name, bank.ifsc_prefix);
            }}
          />
        ))}
        <Stack gap="sm" padY="md">
          <Field
            {...NO_AUTOFILL}
            label={t('w_other_bank')}
            placeholder={t('x_bank_details_enter_bank_name_manually')}
            maxLength={120}
            value={typed}
            onChangeText={setTyped}
          />
          <Button
            label={t('x_bank_details_use', { v: typed.trim() || '…' })}
            disabled={!typed.trim()}
            onPress={() => pick(typed.trim())}
          />
        </Stack>
      </Sheet>
    </Stack>
  );
}
