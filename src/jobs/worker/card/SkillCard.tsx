/*
 * Draws one skill as a card that opens and closes on a press. The skill's details are turned into
 * lines, which are split in two: flags become pills with a checkmark, the others "label: value"
 * facts that can be cut short. The same card serves its owner and other viewers. Passing `owner`
 * adds the live or off status with the buttons for editing and switching, and these hand the skill
 * back to the caller.
 */
import { useState } from 'react';
import { SKILL_LEVELS } from '@/constants/jobs/skillVocabulary';
import { Button } from '@/design/basics/Button';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';
import { COLOR, RADIUS } from '@/design/theme/theme';
import type { WorkerSkill } from '@/lib/api/jobs/workerSkills';
import { groupColor, groupShort, roleShort } from '@/lib/jobs/taxonomyLookups';
import { compact } from '@/lib/values/numbers';
import { withTap } from '../../kit/jobsKit';
import { Muted, Rating } from '../../people/cardParts';
import { RoleMark } from '../../people/RoleMark';
import { describeDetails, experienceLabel, labelOf, payLabel } from '../skill/skillLabels';

/**
 * With 5 facts, a closed card shows 2 and offers 3 more, and an open one shows all 5. A dense card
 * shows none while closed and has no "more" line, but a press still opens it.
 */
const FACTS_AT_FIRST = 2;

/**
 * Without `owner` the card is for reading: it can be opened, but has no status pill and no
 * buttons.
 */
type Props = {
  skill: WorkerSkill;
  /** What its owner can do with it. */
  owner?: { onEdit(skill: WorkerSkill): void; onToggle(skill: WorkerSkill): unknown };
  /** Shows no answers until it is pressed. */
  dense?: boolean;
  /**
   * Changes just the colour of the border.
   */
  outlined?: boolean;
};

/** One kind of work on a worker's card. A press shows all that the worker has said about it. */
export function SkillCard({ skill, owner, dense, outlined }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  // Kept per card, so opening one leaves the others as they are.
  const [expanded, setExpanded] = useState(false);
  // Needs an owner: a disabled skill shown to anyone else keeps its normal colours and border.
  const isOff = Boolean(owner) && !skill.is_enabled;
  // The grey for a skill that is off replaces the group colour both in the side strip and in the
  // role mark.
  const color = isOff ? C.text3 : groupColor(skill.category_group);
  const name = roleShort(skill.role, lang);
  const lines = describeDetails(skill.category_group, skill.details, lang);
  // The flags aren't stored separately. When `lines` is longer than `facts` there is at least one
  // flag, and that is the test for drawing the row of pills.
  const facts = lines.filter(({ isFlag }) => !isFlag);
  // Converted to a number before it is compared and shortened. With 0, or a value that isn't a
  // number, `done > 0` fails and the count is left out.
  const done = Number(skill.jobs_completed);
  // Parts of the muted line under the name. Blank ones are filtered out before joining, so a skill
  // without a level reads "group · experience" with a single dot. Just null counts as no
  // experience given; 0 months still gets its label.
  const standing = [
    groupShort(skill.category_group, lang),
    labelOf(SKILL_LEVELS, skill.skill_level_self, lang),
    skill.experience_months === null ? '' : experienceLabel(skill.experience_months, lang),
  ];
  // The owner's buttons sit beside the pressable area, not inside it, so using them doesn't open
  // or close the card as well. The flag pills aren't subject to the cut and stay visible on a
  // closed card, dense or not. The headline is held to two lines until the card is open.
  return (
    <Row
      align="stretch"
      radius={RADIUS.md}
      background={isOff ? COLOR.bg : COLOR.surface}
      border={outlined ? C.primary : COLOR.lineStrong}
      style={[{ overflow: 'hidden' }, isOff && { borderStyle: 'dashed' }]}
    >
      <Stack background={color} style={{ width: 4 }} />
      <Stack grow pad="md" gap="sm">
        <Tap gap="sm" expanded={expanded} onPress={() => setExpanded(!expanded)}>
          <Row gap="sm">
            <RoleMark role={skill.role} color={color} />
            <Stack grow>
              <Row gap="xs" wrap>
                <Text shrink size="title" weight={900}>
                  {name}
                </Text>
                {skill.is_primary && <Pill label={t('wcpx_main')} color={C.primaryDark} background={C.primarySoft} />}
              </Row>
              <Muted text={standing.filter(Boolean).join(' · ')} />
            </Stack>
          </Row>
          {skill.headline ? (
            <Text leading={1.45} tone="body" lines={expanded ? undefined : 2}>
              {skill.headline}
            </Text>
          ) : null}
          <Row gap="sm" wrap justify="space-between">
            <Pill icon="pricetag" label={payLabel(skill, lang)} color={COLOR.ink} />
            <Row gap="xs">
              {skill.total_ratings ? (
                <Rating value={skill.rating} after={`(${compact(skill.total_ratings)})`} />
              ) : (
                <Muted text={t('wcpx_not_rated_yet')} />
              )}
              {done > 0 && <Muted text={`· ${t(byCount('wcpx_jobs', done), { n: compact(done) })}`} />}
            </Row>
          </Row>
          {lines.length > facts.length && (
            <Row gap="xs" wrap>
              {lines.map(
                ({ id, label, isFlag }) => isFlag && <Pill key={id} tone="success" icon="checkmark" label={label} />,
              )}
            </Row>
          )}
          {facts.slice(0, expanded ? undefined : dense ? 0 : FACTS_AT_FIRST).map(({ id, label, value }) => (
            <Text key={id} size="meta" leading={1.45} lines={expanded ? undefined : 1}>
              <Text tone="muted">{label}: </Text>
              {value}
            </Text>
          ))}
          {!dense && facts.length > FACTS_AT_FIRST && (
            <Text size="meta" weight={800} color={C.primaryDark}>
              {expanded ? t('wcpx_show_less') : t('wcpx_more', { v: facts.length - FACTS_AT_FIRST })}
            </Text>
          )}
        </Tap>
        {owner && (
          <>
            <Pill
              icon="ellipse"
              iconSize={8}
              tone={isOff ? 'neutral' : 'success'}
              label={t(isOff ? 'wcpx_off_nobody_can_find_this' : 'wcpx_live_employers_can_find_you')}
            />
            <Row gap="sm">
              <Button
                grow
                padX="sm"
                look="outlined"
                color={C.primaryDark}
                icon="create-outline"
                label={a11yLabel('a11y_edit')}
                a11y={`${a11yLabel('a11y_edit')}: ${name}`}
                onPress={withTap(() => owner.onEdit(skill))}
              />
              <Button
                grow
                padX="sm"
                look="outlined"
                color={COLOR.body}
                label={t(isOff ? 'wcpx_turn_on' : 'wcpx_turn_off')}
                a11y={`${t(isOff ? 'wcpx_turn_on' : 'wcpx_turn_off')}: ${name}`}
                onPress={withTap(() => owner.onToggle(skill))}
              />
            </Row>
          </>
        )}
      </Stack>
    </Row>
  );
}
