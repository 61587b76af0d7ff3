/*
 * Shows a rating summary in a bottom sheet: the overall score with stars on top, then a block for
 * each rated module with a bar for its average and one for each aspect. `ratedModules` and
 * `starsOf` turn the raw summary into what is drawn, and nothing is fetched or stored here. The
 * header stays in place while the blocks scroll beneath it.
 */
import { ScrollView, useWindowDimensions } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { ProgressBar } from '@/design/basics/ProgressBar';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { byCount } from '@/design/language/text';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { useText } from '@/design/texts/common';
import { useAccessibility } from '@/design/theme/accessibility';
import { COIN, RADIUS } from '@/design/theme/theme';
import type { RatingSummary } from '@/lib/api/verification/ratings';
import { ratedModules, starsOf } from './ratings';

type Props = { summary: RatingSummary; visible: boolean; onClose(): void };

/** Somebody's ratings by module and aspect. */
export function RatingSheet({ summary, visible, onClose }: Props) {
  const t = useText();
  const { font } = useAccessibility();
  // Caps the content at 72% of the window, so 576 in a window 800 high. The sheet's own scrolling
  // is off, so this limit is what makes the inner list scroll when there are many modules.
  const maxHeight = Math.round(useWindowDimensions().height * 0.72);
  // Made a number so that `toFixed` and `starsOf` can work with it, even if it comes as text:
  // "4.25" is as good as 4.25. Null would become 0 and show as "0.0".
  const overall = Number(summary.overall_5);
  // Used twice in the line under the stars: to choose the wording that fits the count, and as the
  // number in it.
  const count = summary.total_count;
  // May be empty: the sheet then says that there are no ratings, and the header counts 0 modules.
  const modules = ratedModules(summary);
  // The disc follows the heading size, so that larger text still fits: a heading of 20 gives 76.
  // It sets a minimum width and height, not a fixed size, so longer content can stretch it.
  const disc = font.h3 * 3.8;
  return (
    <SafeBottomSheet visible={visible} onClose={onClose} label={t('urb_title')} showCloseButton={false} noScroll>
      <Stack gap="lg" padY="sm" style={{ maxHeight }}>
        <Row gap="lg">
          <Stack
            center
            radius={RADIUS.chip}
            background={COIN.tint}
            border={COIN.border}
            style={{ minWidth: disc, minHeight: disc }}
          >
            <Text fixed size={font.h3 + 2} weight={900} color={COIN.ink}>
              {overall.toFixed(1)}
            </Text>
            <Text size="micro" weight={700} color={COIN.ink}>
              {t('urb_out_of')}
            </Text>
          </Stack>
          <Stack grow gap={3}>
            <Text heading size="title" weight={900}>
              {t('urb_title')}
            </Text>
            <Row gap={2}>
              {starsOf(overall).map((name, place) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: a star is nothing but its place
                <Icon key={place} name={name} size={14} color={COIN.edge} />
              ))}
            </Row>
            <Text size="label" leading={1.35} tone="muted">
              {t(byCount('urb_avg_line', count), { n: count, m: modules.length })}
            </Text>
          </Stack>
          <Tap center least={font.minTap} label={t('urb_close')} onPress={onClose}>
            <Icon name="close" size={22} tone="muted" />
          </Tap>
        </Row>
        <ScrollView tabIndex={0} contentContainerStyle={{ gap: 18 }}>
          {modules.length === 0 && <Text tone="muted">{t('urb_none')}</Text>}
          {modules.map((module) => (
            <ModuleBlock key={module.key} module={module} />
          ))}
          <Text size="micro" leading={1.4} tone="muted" style={{ fontStyle: 'italic' }}>
            {t('urb_scale_note')}
          </Text>
        </ScrollView>
      </Stack>
    </SafeBottomSheet>
  );
}

/**
 * The module's type is taken from what `ratedModules` returns, so the two can't drift apart. The
 * tile's background adds "1A" to the module's colour as an alpha of about 10%, which works only
 * for colours written as "#RRGGBB".
 */
function ModuleBlock({ module }: { module: ReturnType<typeof ratedModules>[number] }) {
  const t = useText();
  // The text key is built from the module's key, as the aspects' keys are from their names. A new
  // module or aspect therefore needs its own entry in the texts.
  const label = t(`urb_mod_${module.key}`);
  return (
    <Stack gap="sm">
      <Row gap="sm">
        <IconTile name={module.icon} size={30} color={module.color} background={`${module.color}1A`} />
        <Text grow weight={800}>
          {label}
        </Text>
        <Icon name="star" size={13} color={COIN.edge} />
        <Text weight={800}>{`${module.average.toFixed(1)} ${t('urb_out_of')}`}</Text>
        <Text size="label" tone="muted">{`(${module.count})`}</Text>
      </Row>
      <ScoreBar label={label} score={module.average} />
      {module.aspects.map(({ name, score }) => (
        <Row key={name} gap="sm">
          <Text grow size="label" tone="body">
            {t(`urb_ax_${name}`)}
          </Text>
          <Text size="label" weight={800}>
            {score.toFixed(1)}
          </Text>
          <Stack grow>
            <ScoreBar label={t(`urb_ax_${name}`)} score={score} />
          </Stack>
        </Row>
      ))}
    </Stack>
  );
}

/**
 * Serves both the module's average and its aspects, so that their bars share one scale and can be
 * compared.
 */
function ScoreBar({ label, score }: { label: string; score: number }) {
  // Scores are out of 5: 4.2 fills 84% of the bar, and 5 fills it. The score isn't limited here,
  // so it must already lie between 0 and 5.
  return <ProgressBar label={label} percent={(score / 5) * 100} height={5} color={COIN.edge} />;
}
