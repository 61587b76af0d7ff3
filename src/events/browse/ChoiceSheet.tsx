import { useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { SearchField } from '@/design/basics/SearchField';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { findItems, type PickerItem } from '@/design/overlays/pickerItems';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/events';

type ChoiceOption<Id> = PickerItem & { id: Id };
type Props<Id> = {
  visible: boolean;
  title: string;
  options: ChoiceOption<Id>[];
  selectedId: Id;
  onSelect: (option: ChoiceOption<Id>) => void;
  onClose: () => void;
  searchable?: boolean;
  countLabel?: string;
};

const MOST_WITHOUT_SEARCH = 6;

/** The choices of one filter. */
export function ChoiceSheet<Id extends string>({
  options,
  selectedId,
  onSelect,
  searchable,
  countLabel,
  ...sheet
}: Props<Id>) {
  const t = useText();
  const [query, setQuery] = useState('');
  const found = findItems(options, query);

  function pick(option: ChoiceOption<Id>) {
    onSelect(option);
    setQuery('');
    sheet.onClose();
  }

  return (
    <Sheet
      {...sheet}
      footer={
        countLabel && (
          <Text size="meta" tone="muted" align="center">
            {countLabel}
          </Text>
        )
      }
    >
      {searchable && options.length > MOST_WITHOUT_SEARCH && (
        <SearchField value={query} onChangeText={setQuery} placeholder={t('search')} accessibilityLabel={t('search')} />
      )}
      {found.map((option) => {
        const isChosen = option.id === selectedId;
        return (
          <Tap
            key={option.id}
            row
            align="center"
            gap="sm"
            role="radio"
            selected={isChosen}
            onPress={() => pick(option)}
          >
            <Text
              grow
              numberOfLines={1}
              weight={isChosen ? 800 : 600}
              tone={isChosen ? 'brandDeep' : option.count === 0 ? 'muted' : 'ink'}
            >
              {option.label}
            </Text>
            {option.count ? (
              <Text size="meta" tone="muted">
                {t('evf_n_on', { n: option.count })}
              </Text>
            ) : null}
            {isChosen && <Icon name="checkmark" tone="brandDeep" />}
          </Tap>
        );
      })}
      {found.length === 0 && (
        <Text tone="muted" align="center" style={{ padding: 24 }}>
          {t('evf_no_match_q', { q: query })}
        </Text>
      )}
    </Sheet>
  );
}
