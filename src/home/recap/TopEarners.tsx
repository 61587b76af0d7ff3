/*
 * Lays out a city's ranked earners: three in front, the viewer's own place, and the others on
 * request. The list is cut and given names once, and each part below takes its slice of it. The
 * order of `earners` therefore decides who stands in front, while `rank` decides the medal color
 * and the crown, so the list has to come sorted by rank.
 */
import { useState } from 'react';
import { LayoutAnimation } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Face } from '@/design/basics/Face';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/homeWidgets';
import { RECAP } from '@/design/theme/recap';
import { useHasLargeLetters, useWordWidth } from '@/design/theme/textScale';
import { RADIUS } from '@/design/theme/theme';
import { type CityEarningPromo, formatINRFull, type TopEarner } from '@/lib/api/home/cityRewards';
import { formatNumber } from '@/lib/values/numbers';

/**
 * Ranks count from 1: rank 1 reads index 0, gold. Rank 4 reads index 3, which is empty, and gets
 * the plain line color.
 */
const medalFor = (rank: number) => [RECAP.gold, RECAP.silver, RECAP.bronze][rank - 1] ?? RECAP.line;

type Props = { earners: TopEarner[]; me: CityEarningPromo['me']; cityName: string };

/** The best three on a podium, the viewer's own place, and the rest of the ten behind a button. */
export function TopEarners({ earners, me, cityName }: Props) {
  const t = useText();
  const [isOpen, setOpen] = useState(false);
  // Three amounts in large letters don't fit side by side.
  const isLarge = useHasLargeLetters();
  // An empty name is replaced here, so that the faces and the rows share the same words. The
  // spread makes copies and leaves the caller's earners untouched.
  const named = earners
    .slice(0, 10)
    .map((earner) => ({ ...earner, name: earner.name || t('x2_rewards_unnamed_earner') }));
  // Nested in a `Text`, so the gold words flow on within the sentence.
  const gold = (words: string) => (
    <Text weight={900} color={RECAP.gold}>
      {words}
    </Text>
  );

  // The animation is set up before the state changes, because `configureNext` applies to the next
  // layout only.
  function toggle() {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setOpen(!isOpen);
  }

  // The button needs more than three names, as the first three are in view already. Its label
  // counts those too: with seven names it is given 7 and opens the rows of the last four. Ranks
  // serve as keys, so no two earners may share one.
  return (
    <Stack gap="md">
      <Text heading size="label" weight={800} align="center" color={RECAP.muted}>
        {t('x_orv_rewards_recap__top_earners_in', { cityName }).toUpperCase()}
      </Text>
      {isLarge ? (
        named.slice(0, 3).map((earner) => <EarnerRow key={earner.rank} item={earner} />)
      ) : (
        <Podium top3={named.slice(0, 3)} />
      )}
      {me && (
        <Row center gap="sm" pad="sm" radius={RADIUS.sm} background={RECAP.raised}>
          <Icon name="sparkles" size={14} color={RECAP.gold} />
          <Text shrink size="meta" color={RECAP.ink}>
            {t('x_orv_rewards_recap__you_placed')} {gold(`#${me.rank}`)} {t('x_orv_rewards_recap__and_earned')}{' '}
            {gold(formatINRFull(me.inr))}
          </Text>
        </Row>
      )}
      {isOpen && named.slice(3).map((earner) => <EarnerRow key={earner.rank} item={earner} />)}
      {named.length > 3 && (
        <Button
          look="text"
          color={RECAP.gold}
          iconRight={isOpen ? 'chevron-up' : 'chevron-down'}
          expanded={isOpen}
          label={
            isOpen
              ? t('x2_orv_rewards_recap__hide_full_list')
              : t('x2_orv_rewards_recap__see_the_full_top', { v: named.length })
          }
          onPress={toggle}
        />
      )}
    </Stack>
  );
}

/**
 * `size` includes the ring of 2 on each side, hence the 4 taken off: 56 leaves a face of 52.
 */
function Avatar({ earner, size }: { earner: TopEarner; size: number }) {
  return (
    <Stack radius={RADIUS.chip} style={{ borderWidth: 2, borderColor: medalFor(earner.rank) }}>
      <Face uri={earner.avatar_url} name={earner.name} size={size - 4} background={RECAP.raised} />
    </Stack>
  );
}

function Podium({ top3 }: { top3: TopEarner[] }) {
  const [first, second, third] = top3;
  // The first place goes in the middle only when all three are there; one or two earners keep
  // their given order. The columns align at the bottom, and the winner's padding of 10 lifts that
  // column above the others.
  return (
    <Row gap="sm" align="flex-end">
      {(first && second && third ? [second, first, third] : top3).map((earner) => {
        // Goes by rank and not by position, since the winner may stand in the middle or at the
        // left.
        const isFirst = earner.rank === 1;
        // The crown is hidden from screen readers, as the rank stands below it as a number. The
        // badge's margin of -10 pulls it up over the edge of the face.
        return (
          <Stack key={earner.rank} grow align="center" gap={2} style={isFirst && { paddingBottom: 10 }}>
            {isFirst && (
              <Text aria-hidden size={18}>
                👑
              </Text>
            )}
            <Avatar earner={earner} size={isFirst ? 56 : 44} />
            <Stack padX={7} radius={RADIUS.chip} background={medalFor(earner.rank)} style={{ marginTop: -10 }}>
              <Text size={11} weight={900} color={RECAP.onGold}>
                {earner.rank}
              </Text>
            </Stack>
            <Text
              size="label"
              weight={isFirst ? 900 : 600}
              color={RECAP.ink}
              numberOfLines={1}
              style={{ maxWidth: '100%' }}
            >
              {earner.name}
            </Text>
            <Text size={isFirst ? 16 : 13.5} weight={900} color={RECAP.gold}>
              {formatINRFull(earner.inr)}
            </Text>
          </Stack>
        );
      })}
    </Row>
  );
}

/**
 * One earner on a row that may wrap. It serves the places after the third and, with large letters,
 * the first three as well.
 */
function EarnerRow({ item }: { item: TopEarner }) {
  // As the name's flex basis, this reserves room for it: when the row gets tight, the figures wrap
  // to the next line before the name is squeezed to nothing. A longer name is cut to one line.
  const nameWidth = useWordWidth('meta', 1.5);
  return (
    <Row wrap gap="sm">
      <Text size="meta" weight={800} color={RECAP.muted} style={{ minWidth: 20 }}>
        {item.rank}
      </Text>
      <Avatar earner={item} size={28} />
      <Text grow size="meta" weight={700} color={RECAP.ink} numberOfLines={1} style={{ flexBasis: nameWidth }}>
        {item.name}
      </Text>
      <Text size="label" color={RECAP.muted}>{`${formatNumber(item.cp)} CP`}</Text>
      <Text size="meta" weight={900} color={RECAP.gold}>
        {formatINRFull(item.inr)}
      </Text>
    </Row>
  );
}
