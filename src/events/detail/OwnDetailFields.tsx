import { LONGEST, LONGEST_PHONE } from '@/constants/longest';
import { Field } from '@/design/basics/Field';
import { counted, NO_AUTOFILL } from '@/design/basics/inputPresets';
import { LabeledInput } from '@/design/basics/LabeledInput';
import { Stack } from '@/design/basics/Stack';
import { FormHeading } from '@/design/forms/FormHeading';
import { useLanguage } from '@/design/language/language';
import { LocationPickerField } from '@/design/maps/LocationPickerField';
import type { PinnedLocation } from '@/design/maps/useLocationPin';
import { Question } from '@/design/overlays/Question';
import { useText } from '@/design/texts/events';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { isBrokenMobile } from '@/lib/values/validators';
import { useNeighborhoods } from '@/shared/city/useNeighborhoods';
import TagInput from '@/shared/posting/TagInput';
import { AudienceQuestions } from '../posting/AudienceQuestions';
import { SHORTEST_TITLE } from '../posting/eventForm';
import { NeighborhoodQuestion } from '../posting/NeighborhoodQuestion';
import { groupsFor, type OwnDetails } from './ownDetails';

type Props = {
  event: CityEvent;
  details: OwnDetails;
  onChange(fields: Partial<OwnDetails>): void;
  pin: PinnedLocation | null;
  onMovePin(pin: PinnedLocation | null): void;
};

/** An event as its poster has told of it, to be put right. */
export function OwnDetailFields({ event, details, onChange: change, pin, onMovePin }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const areas = useNeighborhoods(event.cityId);
  const area = details.neighborhood_id;
  return (
    <>
      <Field
        required
        {...NO_AUTOFILL}
        label={t('pe_title_label')}
        value={details.title}
        error={details.title.trim().length < SHORTEST_TITLE ? t('pe_blk_title') : undefined}
        onChangeText={(title) => change({ title })}
        {...counted(details.title, LONGEST['city_events.title'])}
      />
      <Field
        multiline
        numberOfLines={4}
        {...NO_AUTOFILL}
        label={t('pe_desc_label')}
        placeholder={t('pe_desc_hint')}
        maxLength={LONGEST['city_events.description']}
        value={details.description}
        onChangeText={(description) => change({ description })}
      />
      <Question label={t('pe_tags')}>
        <TagInput
          value={details.tags}
          onChange={(tags) => change({ tags })}
          module="event"
          cityId={event.cityId}
          categoryId={event.categoryId}
          placeholder={t('pe_tags_hint')}
        />
      </Question>
      {groupsFor(event).map(({ title, fields }) => (
        <Stack key={title} gap="lg">
          <FormHeading text={t(title)} />
          {title === 'ed_where' && !areas.isNone && (
            <NeighborhoodQuestion
              areas={areas}
              value={area ? { id: area, name: areas.labelOf(area) } : null}
              onChange={(chosen) => chosen && change({ neighborhood_id: chosen.id })}
            />
          )}
          {fields.map(([field, label, keyboard]) => (
            <LabeledInput
              key={field}
              label={t(label)}
              kbType={keyboard}
              value={details[field]}
              maxLength={
                keyboard === 'phone-pad'
                  ? LONGEST_PHONE
                  : LONGEST[field === 'venue_name' ? 'city_events.venue_name' : 'city_events.contact_email']
              }
              error={keyboard === 'phone-pad' && isBrokenMobile(details[field]) ? t('phone_broken') : undefined}
              onChangeText={(text) => change({ [field]: text })}
            />
          ))}
          {title === 'ed_where' && <LocationPickerField value={pin} lang={lang} onChange={onMovePin} />}
        </Stack>
      ))}
      {event.posterType === 'owner' && (
        <AudienceQuestions
          ages={details.target_age_buckets}
          occupations={details.target_occupations}
          onAges={(target_age_buckets) => change({ target_age_buckets })}
          onOccupations={(target_occupations) => change({ target_occupations })}
        />
      )}
    </>
  );
}
