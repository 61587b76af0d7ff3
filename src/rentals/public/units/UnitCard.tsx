/*
 * Draws one unit type as a card with its name, counts, rent and deposit, and a fold-out form for
 * the remaining answers. The unit's values belong to the parent: each control sends only the
 * fields it changed through onEdit, and the card redraws when the changed unit comes back. Local
 * state covers just the last typed name and whether the details are open. The taken counter
 * appears, and the hint changes, only when onSetOccupied is given.
 */
import { useState } from 'react';
import { Card } from '@/design/basics/Card';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { digitsOnly, NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Pill } from '@/design/basics/Pill';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/listingForms';
import { COLOR } from '@/design/theme/theme';
import { validateMagicForm } from '@/lib/items/formFields';
import {
  composeUnitLabel,
  type EditedUnit,
  MOST_OF_A_KIND,
  summarise,
  type UnitTemplate,
} from '@/lib/rentals/unitTypes';
import { Counter } from '@/shared/schemaForm/Counter';
import { MagicForm } from '@/shared/schemaForm/MagicForm';
import { Captioned } from './Captioned';

type Props = {
  unit: EditedUnit;
  position: number;
  template: UnitTemplate;
  /** Stands after the price, such as "/mo". */
  suffix: string;
  /** Puts what is stored in English into the reader's language. */
  inWords: (text: string) => string;
  /**
   * Takes just the changed fields, which the parent merges into the unit it last rendered.
   */
  onEdit: (changes: Partial<EditedUnit>) => void;
  /** Given for a live listing, whose units can be taken. */
  onSetOccupied?: (count: number) => void;
  /**
   * A request to remove: the card stays until the parent leaves the unit out of its list.
   */
  onRemove: () => void;
};

export function UnitCard({ unit, position, template, suffix, inWords, onEdit, onSetOccupied, onRemove }: Props) {
  const t = useText();
  const { units_total: total, units_occupied: taken } = unit;
  // The last name typed here, kept apart from the stored label so the field can tell typing from
  // stored text. While the two match, the text is shown untouched; passing it through inWords
  // could swap words under the cursor. Once the label changes by another way, such as the details
  // form, they differ and inWords applies again.
  const [typed, setTyped] = useState<string>();

  // Stores the text locally along with the edit, so that when the new label arrives it is
  // recognised as the one being typed.
  function rename(label: string) {
    setTyped(label);
    onEdit({ label });
  }

  return (
    <Card border={COLOR.lineStrong}>
      <Row gap="sm" align="flex-start">
        <Pill tone="brand" label={position} style={{ marginTop: 16 }} />
        <Field
          {...NO_AUTOFILL}
          size="title"
          placeholder={t('x2_unit_builder_name_this', { v: template.noun ?? 'unit' })}
          hint={t(onSetOccupied ? 'x_unit_builder_counts' : 'x_unit_builder_of_these', {
            free: Math.max(total - taken, 0),
            taken,
            total,
          })}
          maxLength={120}
          value={unit.label === typed ? typed : inWords(unit.label)}
          onChangeText={rename}
          style={{ flex: 1 }}
        />
        <Tap center label={t('x_unit_builder_remove_this_unit_type')} onPress={onRemove} style={{ marginTop: 6 }}>
          <Icon name="trash-outline" tone="danger" />
        </Tap>
      </Row>
      <Row gap="md" align="flex-end">
        <Captioned caption={t('x_unit_builder_how_many')}>
          <Counter
            name={t('x_unit_builder_total')}
            value={total}
            min={1}
            max={MOST_OF_A_KIND}
            digits={4}
            onChange={(count) => onEdit({ units_total: count })}
          />
        </Captioned>
        {onSetOccupied && (
          <Captioned caption={t('x_unit_builder_taken_right_now')}>
            <Counter
              name={t('x_unit_builder_taken')}
              tone="good"
              value={taken}
              min={0}
              max={total}
              digits={4}
              onChange={onSetOccupied}
            />
          </Captioned>
        )}
      </Row>
      <Row gap="md" align="flex-end">
        <Rupees
          label={`${template.price_label ?? t('ar_rent')} (₹${suffix})`}
          paise={unit.price_paise}
          onChange={(paise) => onEdit({ price_paise: paise })}
        />
        <Rupees
          label={`${t('ar_deposit')} (₹)`}
          paise={unit.security_deposit_paise}
          onChange={(paise) => onEdit({ security_deposit_paise: paise })}
        />
      </Row>
      {template.fields?.length ? <UnitDetails {...{ unit, template, inWords, onEdit }} /> : null}
    </Card>
  );
}

/**
 * Null stands for an empty field and is kept apart from 0, which shows as "0".
 */
type RupeesProps = { label: string; paise: number | null; onChange: (paise: number | null) => void };

/**
 * Shows whole rupees while the unit holds paise: 150000 appears as 1500.
 */
function Rupees({ label, paise, onChange }: RupeesProps) {
  function onTyped(text: string) {
    const digits = digitsOnly(text, { maxLength: 9 });
    // Typing 1500 sends 150000 paise. A cleared field sends null, but a typed 0 is the non-empty
    // text '0' and sends 0.
    onChange(digits ? Number(digits) * 100 : null);
  }
  return (
    <Captioned caption={label}>
      <Field
        {...NO_AUTOFILL}
        size="title"
        accessibilityLabel={label}
        keyboardType="number-pad"
        placeholder="0"
        value={paise === null ? '' : String(Math.round(paise / 100))}
        onChangeText={onTyped}
      />
    </Captioned>
  );
}

/**
 * Each answer sends the specs and the label composed from them in a single onEdit. Two calls in a
 * row would both start from the same rendered unit, and the second would put back what the first
 * had changed.
 */
function UnitDetails({ unit, template, inWords, onEdit }: Pick<Props, 'unit' | 'template' | 'inWords' | 'onEdit'>) {
  const t = useText();
  const [isOpen, setOpen] = useState(false);
  // Checked only while the form is closed, when the answers are out of sight. Any key in the
  // validation result turns the heading red and replaces the summary with a call to fill in the
  // details.
  const isLacking = !isOpen && Object.keys(validateMagicForm(template.fields, unit.specs)).length > 0;
  const tone = isLacking ? 'danger' : 'brandDeep';
  return (
    <>
      <Tap row gap="sm" expanded={isOpen} onPress={() => setOpen(!isOpen)}>
        <Text weight={800} tone={tone}>
          {t(isOpen ? 'x2_unit_builder_hide_details' : isLacking ? 'x2_unit_builder_details_needed' : 'details')}
        </Text>
        <Text grow size="meta" tone="muted" numberOfLines={1}>
          {isOpen || isLacking ? '' : inWords(summarise(unit.specs))}
        </Text>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={16} tone={tone} />
      </Tap>
      {isOpen && (
        <MagicForm
          compact
          fields={template.fields}
          values={unit.specs}
          onChange={(specs) => onEdit({ specs, label: composeUnitLabel(template, specs, unit.label) })}
        />
      )}
    </>
  );
}
