/*
 * Shows which city the post goes to and lets the author add a locality, from a list or by typing.
 * The locality is a plain string owned by the form above, with the empty string for none; only
 * whether the sheet is open is kept here. Rows and text field both report through the same
 * onChange, so the last one used wins.
 */
import { useState } from 'react';
import { LONGEST } from '@/constants/longest';
import { Chip } from '@/design/basics/Chip';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { InfoNote } from '@/design/basics/InfoNote';
import NO_AUTOFILL from '@/design/basics/inputPresets';
import { ListRow } from '@/design/basics/ListRow';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { Sheet } from '@/design/overlays/Sheet';
import { useWordWidth } from '@/design/theme/textScale';
import { MODULE, SPACE } from '@/design/theme/theme';
import { byShownName } from '@/lib/api/city';
import { useAreaName } from '@/shared/city/useAreaName';
import { useFormText } from './createNewsStrings';

type Props = {
  cityId?: string | null;
  city: string;
  localities: string[];
  /**
   * The text as typed, which may end in a space or name a place that isn't in the list.
   */
  locality: string;
  onChange(locality: string): void;
};

/** The city that the post goes to, and the choice of a locality in it. */
export function LocationLine({ cityId, city, localities, locality, onChange }: Props) {
  const t = useFormText();
  const { lang } = useLanguage();
  const areaName = useAreaName(cityId);
  // Sorting goes by the name shown in the current language, but the original `name` is carried
  // along, because that is what a row hands to onChange.
  const areas = byShownName(
    localities.map((name) => ({ name, name_hi: areaName(name) })),
    lang,
  );
  const [isOpen, setIsOpen] = useState(false);
  // Trimmed for comparing and showing only: with "Old Town " typed, the row "Old Town" is marked,
  // while the field keeps the space so that typing can go on.
  const chosen = locality.trim();
  const wordWidth = useWordWidth('body', 2);

  // The row for no locality has an empty name, so it brings its own title. It is the marked one
  // when nothing is chosen.
  const row = (name: string, title = areaName(name)) => (
    <ListRow
      key={name}
      divider
      title={title}
      selected={name === chosen}
      right={name === chosen ? <Icon name="checkmark" color={MODULE.news.dark} /> : null}
      onPress={() => {
        onChange(name);
        // Picking a row closes the sheet; typing leaves it open until the author submits or closes
        // it.
        setIsOpen(false);
      }}
    />
  );

  return (
    <Row wrap gap="sm">
      <Icon name="location" size={18} color={MODULE.news.accent} />
      <Text grow tone="body" style={{ flexBasis: wordWidth }}>
        {`${t('postingTo')} `}
        <Text weight={900} tone="ink">
          {city}
        </Text>
      </Text>
      <Chip
        moduleKey="news"
        label={areaName(chosen) || t('addLocality')}
        active={Boolean(chosen)}
        chevron={chosen ? false : undefined}
        text={{ numberOfLines: 1, shrink: true }}
        style={{ maxWidth: '100%' }}
        onPress={() => setIsOpen(true)}
      />
      <Sheet visible={isOpen} title={t('selectLocality')} onClose={() => setIsOpen(false)}>
        {row('', t('noLocality'))}
        {areas.map(({ name }) => row(name))}
        {localities.length === 0 && <InfoNote text={t('noNeighborhoods')} />}
        <Field
          {...NO_AUTOFILL}
          label={t('manualOptional')}
          placeholder={t('typeLocality')}
          maxLength={LONGEST['city_news_posts.neighborhood']}
          value={locality}
          onChangeText={onChange}
          onSubmitEditing={() => setIsOpen(false)}
          style={{ marginTop: SPACE.lg }}
        />
      </Sheet>
    </Row>
  );
}
