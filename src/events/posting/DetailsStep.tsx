import { LONGEST } from '@/constants/longest';
import { Field } from '@/design/basics/Field';
import { counted, NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Asked } from '@/design/forms/Asked';
import { FormHeading } from '@/design/forms/FormHeading';
import { useLanguage } from '@/design/language/language';
import { LocationPickerField } from '@/design/maps/LocationPickerField';
import { Question } from '@/design/overlays/Question';
import { type TextKey, useText } from '@/design/texts/events';
import type { Neighborhoods } from '@/shared/city/useNeighborhoods';
import TagInput from '@/shared/posting/TagInput';
import { EventScheduleField } from '../schedule/EventScheduleField';
import type { EventFormState, TextField } from './eventForm';
import { NeighborhoodQuestion } from './NeighborhoodQuestion';

type Props = EventFormState & { cityId?: string; areas: Neighborhoods };

export function DetailsStep({ cityId, areas, form, change }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const text = (field: TextField, label: TextKey, placeholder = label) => ({
    ...NO_AUTOFILL,
    label: t(label),
    placeholder: t(placeholder),
    value: form[field],
    onChangeText: (typed: string) => change({ [field]: typed }),
  });
  return (
    <>
      <FormHeading text={t('pe_event_details')} />
      <Asked name="title">
        <Field
          required
          {...text('title', 'pe_title_label', 'pe_whats_happening')}
          {...counted(form.title, LONGEST['city_events.title'])}
        />
      </Asked>
      <Field
        multiline
        numberOfLines={4}
        maxLength={LONGEST['city_events.description']}
        {...text('description', 'pe_desc_label', 'pe_desc_hint')}
      />
      <Question label={t('pe_tags')}>
        <TagInput
          value={form.tags}
          onChange={(tags) => change({ tags })}
          module="event"
          cityId={cityId}
          categoryId={form.categoryId}
          placeholder={t('pe_tags_hint')}
        />
      </Question>
      <Asked name="schedule">
        <Question required label={t('pe_when_q')}>
          <EventScheduleField value={form.schedule} onChange={(schedule) => change({ schedule })} />
        </Question>
      </Asked>
      <Field maxLength={LONGEST['city_events.venue_name']} {...text('venueName', 'pe_venue_name')} />
      <Asked name="address">
        <Field maxLength={LONGEST['city_events.address']} {...text('address', 'pe_address', 'pe_full_address')} />
      </Asked>
      <Question label={t('pe_maps_link')}>
        <LocationPickerField
          value={form.pin}
          onChange={(pin) => change({ pin })}
          onTypeAddress={(address) => change({ address })}
          lang={lang}
        />
      </Question>
      <Field
        autoCapitalize="none"
        maxLength={LONGEST['city_events.google_maps_url']}
        {...text('googleMapsUrl', 'pe_gmaps_link')}
      />
      {!areas.isNone && (
        <Asked name="neighborhood">
          <NeighborhoodQuestion
            areas={areas}
            value={form.neighborhood}
            onChange={(neighborhood) => change({ neighborhood })}
          />
        </Asked>
      )}
    </>
  );
}
