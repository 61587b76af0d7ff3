import { AGE_BUCKETS, OCCUPATION_BUCKETS } from '@/constants/events/eventConstants';
import { Chip } from '@/design/basics/Chip';
import { Row } from '@/design/basics/Stack';
import { FormHeading } from '@/design/forms/FormHeading';
import { Question } from '@/design/overlays/Question';
import { useText } from '@/design/texts/events';

type ChoicesProps<Value> = {
  label: string;
  values: readonly Value[];
  nameOf(value: Value): string;
  chosen: string[];
  onChange(chosen: string[]): void;
};

function Choices<Value extends string>({ label, values, nameOf, chosen, onChange }: ChoicesProps<Value>) {
  return (
    <Question label={label}>
      <Row wrap gap="sm">
        {values.map((value) => {
          const active = chosen.includes(value);
          return (
            <Chip
              key={value}
              moduleKey="events"
              role="checkbox"
              label={nameOf(value)}
              active={active}
              onPress={() => onChange(active ? chosen.filter((other) => other !== value) : [...chosen, value])}
            />
          );
        })}
      </Row>
    </Question>
  );
}

type Props = {
  ages: string[];
  occupations: string[];
  onAges(ages: string[]): void;
  onOccupations(occupations: string[]): void;
};

/** Whom an event is for. Without an answer it is for all. */
export function AudienceQuestions({ ages, occupations, onAges, onOccupations }: Props) {
  const t = useText();
  return (
    <>
      <FormHeading text={t('pe_audience')} />
      <Choices label={t('pe_age_label')} values={AGE_BUCKETS} nameOf={(age) => age} chosen={ages} onChange={onAges} />
      <Choices
        label={t('pe_occupation_label')}
        values={OCCUPATION_BUCKETS}
        nameOf={(work) => t(`pe_work_${work}`)}
        chosen={occupations}
        onChange={onOccupations}
      />
    </>
  );
}
