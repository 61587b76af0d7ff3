import type { Lang } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { at, atf } from '@/design/texts/jobs';
import { v2GetWorkerSkills, v3SaveSkill } from '@/lib/api/jobs/workerSkills';
import { roleShort } from '@/lib/jobs/taxonomyLookups';
import type { PayAnswer } from '../form/PaySlider';
import { skillFormOf, skillRecordOf } from './skill/skillForm';
import { payLabel } from './skill/skillLabels';

/** Work with a rate of its own keeps that one, so whoever now asks for another is asked whether it holds there too. */
export async function offerSameRate({ min, max, unit }: PayAnswer, workerProfileId: string | undefined, lang: Lang) {
  if (!min) return;
  const rate = {
    payMode: max && max > min ? 'range' : 'from',
    payMinPaise: min * 100,
    payMaxPaise: max && max > min ? max * 100 : null,
    payUnit: unit === 'per_task' ? 'per_job' : unit,
  };
  const others = (await v2GetWorkerSkills(workerProfileId)).filter(
    ({ is_enabled, pay_min_paise, pay_max_paise, pay_unit }) =>
      is_enabled &&
      pay_min_paise &&
      (pay_min_paise !== rate.payMinPaise || pay_max_paise !== rate.payMaxPaise || pay_unit !== rate.payUnit),
  );
  if (others.length === 0) return;
  const works = others.map((skill) => `${roleShort(skill.role, lang)} (${payLabel(skill, lang)})`).join(', ');
  if (
    !(await ask({
      title: at('wtr_same_rate', lang),
      message: atf('wtr_until_now', lang, { works }),
      yes: at('yes', lang),
    }))
  )
    return;
  for (const skill of others) await v3SaveSkill({ ...skillRecordOf(skillFormOf(skill), skill), ...rate });
}
