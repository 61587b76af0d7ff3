import type { MetaKey } from '@/constants/jobs/workerMetaCategories';
import { useLanguage } from '@/design/language/language';
import { type TextKey, useText } from '@/design/texts/jobs';
import type { WorkerTraits } from '@/lib/api/jobs/workerTraits';
import { fieldIcon } from '../worker/wizard/wizardIcons';
import { answersInWords } from './answersInWords';
import { Fact } from './cardParts';

/** Years and schooling are missing here, as every card shows them by itself. */
export const ANSWERS: Record<string, TextKey> = {
  tools_owned: 'wkd_tools',
  engagement_mode: 'wkd_daily_or_live_in',
  comfort: 'wkd_comfort',
  vehicles_owned: 'wkd_vehicles',
  license_types: 'wkd_license',
  shifts: 'wkd_shifts',
  perks: 'wkd_would_like',
};

type Props = { traits: Partial<WorkerTraits>; kinds: MetaKey[]; hasIcons?: boolean };

/** What a worker has answered for employers: the same on the card, with an application, and before it is saved. */
export function WorkAnswers({ traits, kinds, hasIcons = true }: Props) {
  const t = useText();
  const answers = answersInWords(traits, kinds, useLanguage().lang);
  return Object.entries(ANSWERS).map(([question, label]) => (
    <Fact key={question} icon={hasIcons ? fieldIcon(question) : undefined} label={t(label)} value={answers[question]} />
  ));
}
