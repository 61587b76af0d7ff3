/*
 * Draws a card with the verification levels, marked as done or still to come, and below them the
 * numbered steps and the time these take. The texts come from `explainerCopy` for the given
 * `lang`, and `myLevel` decides which levels are ticked off. It holds no state and offers nothing
 * to press, so a sheet or a page can embed it and bring its own buttons.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { at } from '@/design/texts/common';
import { BRAND } from '@/design/theme/gates';
import { RADIUS } from '@/design/theme/theme';
import { explainerCopy } from './verificationCopy';

/**
 * `lang` comes from the caller, not from the language context, so an embedding view has to pass
 * its own on. Left out, the texts are asked for in `en`.
 */
type Props = { lang?: string; myLevel?: number; compact?: boolean; style?: StyleProp<ViewStyle> };

/** What the two verification levels are, how far somebody has come, and what the second one takes. */
export function VerificationExplainer({ lang = 'en', myLevel = 0, compact = false, style }: Props) {
  // The tags and the step texts serve as React keys below, so they must differ from each other
  // within one language.
  const copy = explainerCopy(lang);
  const gap = compact ? 'md' : 'lg';
  return (
    <Stack gap={gap} pad={gap} radius={RADIUS.card} border={BRAND.line} style={style}>
      <Row gap="md">
        <Icon name="shield-checkmark" size={18} color={BRAND.orange} />
        <Text heading grow size={14} lineHeight={21} weight={800} color={BRAND.ink}>
          {copy.heading}
        </Text>
      </Row>
      {copy.levels.map(({ tag, title, desc }, place) => {
        // `place` counts from 0 and levels from 1, so "greater than" means reached: with `myLevel`
        // 1 the first row is done (1 > 0) and the second is not (1 > 1). A value that isn't a
        // number compares as false and leaves each row open.
        const isDone = Number(myLevel) > place;
        return (
          <Row key={tag} gap="md">
            <IconTile
              name={isDone ? 'checkmark' : place === 0 ? 'person' : 'star'}
              size={34}
              iconSize={16}
              color={isDone ? BRAND.white : BRAND.orange}
              background={isDone ? BRAND.green : BRAND.orangeSoft}
              style={!isDone && styles.marker}
            />
            <Stack grow>
              <Row gap="md">
                <Text {...TAG} color={BRAND.orange}>
                  {tag}
                </Text>
                {isDone && (
                  <Pill
                    label={at('vex_done', lang)}
                    color={BRAND.green}
                    background={BRAND.greenSoft}
                    padY={0}
                    text={{ size: 11, lineHeight: 18 }}
                  />
                )}
              </Row>
              <Text size={13.5} lineHeight={20} weight={800} color={BRAND.ink}>
                {title}
              </Text>
              <Text {...SMALL} color={BRAND.sub}>
                {desc}
              </Text>
            </Stack>
          </Row>
        );
      })}
      <Card gap="sm" pad={gap} radius={RADIUS.sm} border={BRAND.line}>
        <Text {...TAG} color={BRAND.faint} style={styles.capitals}>
          {copy.stepsHeading}
        </Text>
        {copy.steps.map((step, place) => (
          <Row key={step} gap="md">
            <Stack center padX={6} radius={11} background={BRAND.orangeSoft} style={styles.number}>
              <Text {...TAG} lineHeight={20} color={BRAND.orange}>
                {place + 1}
              </Text>
            </Stack>
            <Text {...SMALL} grow color={BRAND.sub}>
              {step}
            </Text>
          </Row>
        ))}
        <Row gap="md">
          <Icon name="time" size={16} color={BRAND.green} />
          <Text {...SMALL} grow weight={700} color={BRAND.green}>
            {copy.time}
          </Text>
        </Row>
      </Card>
    </Stack>
  );
}

/**
 * Spread into several texts. A prop written after the spread wins, as the step number does with a
 * line height of 20 in place of 18.
 */
const TAG = { size: 11.5, lineHeight: 18, weight: 800 } as const;
const SMALL = { size: 12.5, lineHeight: 19 } as const;

/**
 * `number` sets a least width of 22, twice its corner radius of 11, so a single digit sits in a
 * round shape that can still widen for larger letters.
 */
const styles = StyleSheet.create({
  marker: { borderWidth: 1, borderColor: BRAND.orangeBorder },
  capitals: { letterSpacing: 0.5, textTransform: 'uppercase' },
  number: { minWidth: 22 },
});
