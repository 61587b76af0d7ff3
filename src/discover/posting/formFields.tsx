import { useState } from 'react';
import { Keyboard } from 'react-native';
import type { FormField } from '@/constants/discover/discoverCatalog';
import { tSection } from '@/constants/discover/discoverI18n';
import { LONGEST_PHONE } from '@/constants/longest';
import { Chip } from '@/design/basics/Chip';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { digitsOnly, NO_AUTOFILL, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { Asked } from '@/design/forms/Asked';
import { FormHeading } from '@/design/forms/FormHeading';
import { PhotoPicker } from '@/design/media/PhotoPicker';
import { OptionSheet } from '@/design/overlays/OptionSheet';
import { Question } from '@/design/overlays/Question';
import { PickerTrigger } from '@/design/overlays/SearchablePicker';
import { useText } from '@/design/texts/discover';
import { COLOR, MODULE } from '@/design/theme/theme';
import { DoctorsEditor } from './DoctorsEditor';
import { shownFields } from './placeForm';
import type { PlaceFormState } from './usePlaceForm';

const MOST_PHOTOS = 5;

/** The category's own questions under the headings of their sections. */
export function renderFormFields(state: PlaceFormState, lang: string) {
  const groups = new Map<string, FormField[]>();
  for (const field of shownFields(state.form, lang)) {
    const section = field.section || 'Details';
    groups.set(section, [...(groups.get(section) ?? []), field]);
  }
  return [...groups].map(([section, fields]) => (
    <Stack key={section} gap="lg">
      <FormHeading text={tSection(section, lang)} />
      {fields.map((field) =>
        field.type === 'doctors' ? (
          <DoctorsEditor key={field.key} {...state} />
        ) : (
          <SchemaField key={field.key} field={field} {...state} />
        ),
      )}
    </Stack>
  ));
}

type Props = Pick<PlaceFormState, 'answer'> & {
  form: Pick<PlaceFormState['form'], 'fieldValues' | 'fieldErrors'>;
  field: FormField;
};

export function SchemaField(props: Props) {
  const question = questionOf(props);
  return question && <Asked name={props.field.key}>{question}</Asked>;
}

function questionOf({ field, ...state }: Props) {
  const { key, label, type, required, maxLength } = field;
  const held = state.form.fieldValues[key];
  const write = (value: unknown) => state.answer(key, value);
  const text = {
    label,
    required,
    placeholder: label,
    value: typeof held === 'string' || typeof held === 'number' ? String(held) : '',
    onChangeText: write,
  };
  switch (type) {
    case 'text':
      return <Field {...text} {...NO_AUTOFILL} maxLength={maxLength ?? 200} />;
    case 'textarea':
      return <Field {...text} {...NO_AUTOFILL} maxLength={maxLength ?? 1000} multiline numberOfLines={3} />;
    case 'number':
      return (
        <Field
          {...text}
          {...NUMERIC_INPUT}
          onChangeText={(typed) => write(digitsOnly(typed, { maxLength: maxLength ?? 12 }))}
        />
      );
    case 'phone':
      return <Field {...text} {...NO_AUTOFILL} maxLength={LONGEST_PHONE} keyboardType="phone-pad" />;
    case 'url':
      return <Field {...text} {...NO_AUTOFILL} maxLength={500} autoCapitalize="none" />;
    case 'select':
      return <Choice field={field} {...state} />;
    case 'multiselect':
      return <Choices field={field} {...state} />;
    case 'boolean':
      return <Tick label={label} checked={held === true} onPress={() => write(!held)} />;
    case 'photos':
      return <MorePhotos field={field} {...state} />;
    default:
      return null;
  }
}

function Choice({ field: { key, label, required, options = [] }, form, answer }: Props) {
  const t = useText();
  const [open, setOpen] = useState(false);
  const held = form.fieldValues[key];
  const chosen = options.find(({ value }) => value === held)?.label ?? (held ? String(held) : '');
  const error = form.fieldErrors[key];
  return (
    <Question label={label} required={required} error={error}>
      <PickerTrigger
        label={chosen || t('pd_select_placeholder')}
        accessibilityLabel={label}
        isPlaceholder={!chosen}
        hasError={Boolean(error)}
        onPress={() => {
          Keyboard.dismiss();
          setOpen(true);
        }}
      />
      <OptionSheet
        visible={open}
        title={t('pd_select_category')}
        options={required || !held ? options : [{ value: '', label: t('pd_no_answer') }, ...options]}
        value={held}
        color={MODULE.discover.dark}
        onPick={(value) => answer(key, value)}
        onClose={() => setOpen(false)}
      />
    </Question>
  );
}

function Choices({ field: { key, label, required, options = [] }, form, answer }: Props) {
  const held = form.fieldValues[key];
  const chosen: unknown[] = Array.isArray(held) ? held : [];
  return (
    <Question label={label} required={required} error={form.fieldErrors[key]}>
      <Row wrap gap="sm">
        {options.map(({ value, label }) => {
          const active = chosen.includes(value);
          return (
            <Chip
              key={value}
              moduleKey="discover"
              label={label}
              role="switch"
              active={active}
              onPress={() => answer(key, active ? chosen.filter((other) => other !== value) : [...chosen, value])}
            />
          );
        })}
      </Row>
    </Question>
  );
}

function Tick({ label, checked, onPress }: { label: string; checked: boolean; onPress: () => void }) {
  return (
    <Tap row gap="md" role="checkbox" selected={checked} onPress={onPress}>
      <Icon
        name={checked ? 'checkbox' : 'square-outline'}
        size={24}
        color={checked ? MODULE.discover.dark : COLOR.muted}
      />
      <Text grow size="title">
        {label}
      </Text>
    </Tap>
  );
}

function MorePhotos({ field: { key, label, maxLength = MOST_PHOTOS }, form, answer }: Props) {
  const t = useText();
  const held = form.fieldValues[key];
  return (
    <Question label={label} help={t('pd_extra_photos_help', { count: maxLength })}>
      <PhotoPicker
        photos={Array.isArray(held) ? held : []}
        onChange={(photos) => answer(key, photos)}
        most={maxLength}
        label={label}
        color={MODULE.discover.dark}
      />
    </Question>
  );
}
