/*
 * Lists the worker's skills, live ones first and switched-off ones below in dense form, with a
 * tile for adding another. Editing and adding are handed to the parent through `onEdit`. Turning
 * on and off is done here, and `onChanged` then lets the parent fetch the list again, as no copy
 * of it is kept here.
 */
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { deedError } from '@/design/language/deedFailure';
import { useLanguage } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { type TextKey, useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';
import { RADIUS } from '@/design/theme/theme';
import { v2AddWorkerSkill, v2SafeDisableSkill, type WorkerSkill } from '@/lib/api/jobs/workerSkills';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { withTap } from '../../kit/jobsKit';
import { Muted, Section } from '../../people/cardParts';
import { SkillCard } from './SkillCard';

/**
 * At ten live skills the add tile disappears. Switched-off skills don't count towards this.
 */
const MOST_LIVE = 10;
/**
 * Keyed by the error code in a refusal. The `undefined` in the type makes callers handle a code
 * that isn't listed.
 */
const WHY_IT_STAYS: Record<string, TextKey | undefined> = {
  last_skill: 'mwp_off_last_skill',
  open_work: 'mwp_off_open_work',
  already_disabled: 'mwp_off_already',
};

type Props = {
  workerProfileId: string;
  skills: WorkerSkill[];
  /** Null adds one. */
  onEdit(skill: WorkerSkill | null): void;
  onChanged(): unknown;
};

/** The kinds of work on one's own card, to add, change, and turn off and on. */
export function MySkills({ workerProfileId, skills, onEdit, onChanged }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const live = skills.filter((skill) => skill.is_enabled);
  const off = skills.filter((skill) => !skill.is_enabled);

  // Turning on goes through the same call as adding, with the skill's own group, role and level.
  // No other field of the skill is sent.
  const turnOn = useAction(async ({ category_group, role, skill_level_self }: WorkerSkill) => {
    await v2AddWorkerSkill({ workerProfileId, categoryGroup: category_group, role, skillLevelSelf: skill_level_self });
    await onChanged();
  });
  const turnOff = useAction(async (skillId: string) => {
    // A refusal comes back as a reply with `ok` false, not as an exception, so it has to be told
    // apart here.
    const answer = await v2SafeDisableSkill(skillId);
    // For `open_work` with a count of 2, the worker reads that text with `n` as "2". A code
    // outside the table falls through to the general `deedError` text.
    const reason = answer.ok ? undefined : WHY_IT_STAYS[answer.error];
    if (answer.ok) showAlert('', t('mwp_off_done'));
    else showAlert('', reason ? t(reason, { n: String(answer.count ?? '') }) : deedError(answer, lang));
    // Also runs after a refusal: with `already_disabled`, the list on screen is out of date.
    await onChanged();
  });
  async function onToggle(skill: WorkerSkill) {
    // Turning on happens at once; turning off first needs a yes to the question below.
    if (!skill.is_enabled) return turnOn.run(skill);
    const question = { title: t('mwp_turn_this_work_off'), message: t('mwp_employers_won_t_find_you') };
    if (await ask({ ...question, yes: t('mwp_turn_off'), no: t('mwp_keep_it_on'), isDestructive: true }))
      await turnOff.run(skill.id);
  }

  const counts = { live: live.length, off: off.length };
  // With 3 live and 2 off the hint gives both counts, with 3 live and none off just the live one.
  // With none live it invites the worker to add one, even if some are off.
  const hint = live.length === 0 ? 'mwp_add_your_first_one' : off.length ? 'mwp_live_and_off_count' : 'mwp_live_count';
  // True just when there are no skills at all, live or off.
  const isFirst = skills.length === 0;
  return (
    <Section title={t('mwp_work_i_do')} hint={t(hint, counts)}>
      {live.map((skill) => (
        <SkillCard key={skill.id} skill={skill} owner={{ onEdit, onToggle }} />
      ))}
      {off.length > 0 && (
        <Text heading size="meta" weight={800} tone="muted">
          {t('mwp_switched_off')}
        </Text>
      )}
      {off.map((skill) => (
        <SkillCard key={skill.id} dense skill={skill} owner={{ onEdit, onToggle }} />
      ))}
      {live.length < MOST_LIVE && (
        <Tap
          center
          gap="xs"
          pad="md"
          radius={RADIUS.md}
          border={C.primary}
          onPress={withTap(() => onEdit(null))}
          style={{ borderStyle: 'dashed' }}
        >
          <Row gap="sm">
            <Icon name="add-circle" color={C.primaryDark} />
            <Text shrink weight={800} color={C.primaryDark}>
              {t(isFirst ? 'mwp_add_the_first_thing_you' : 'mwp_add_another_kind_of_work')}
            </Text>
          </Row>
          {isFirst && <Muted text={t('mwp_wiring_stitching_tuition_delivery_whatever')} />}
        </Tap>
      )}
    </Section>
  );
}
