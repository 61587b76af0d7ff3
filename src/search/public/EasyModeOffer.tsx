/*
 * Decides from the accessibility flags and the language whether to draw the offer card, a row for
 * switching back, or nothing. `shouldOfferEasyMode` switches the card on, and a timer reports it
 * as offered once it has been in sight for a second. Accepting and declining go straight to the
 * accessibility context, whose flags then decide what the next render draws. A guest in easy mode
 * gets the row in place of the card.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Button } from '@/design/basics/Button';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { FEED_GUTTER } from '@/design/browse/FeedKicker';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/common';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, RADIUS, SHADOW } from '@/design/theme/theme';
import { useIsCovered } from '@/platform/openModals';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { useAuth } from '@/state/AuthProvider';
import { shouldOfferEasyMode } from './easyModeSignals';

/**
 * Offers easy mode to somebody who seems to need it. It is shown only once, whatever they answer. A guest switches back in
 * the same place, as they have no profile with settings.
 */
export function EasyModeOffer() {
  const t = useText();
  const { lang } = useLanguage();
  const { hydrated, isEasy, easyOffered, easyDeclined, markEasyOffered, declineEasyMode, setUiMode } =
    useAccessibility();
  const { isGuest } = useAuth();
  // Only ever turned on. Once the offer is counted, `shouldOfferEasyMode` answers false, and
  // without this state of its own the card would vanish after a second, under the reader's eyes.
  const [isShown, setShown] = useState(false);

  useEffect(() => {
    if (shouldOfferEasyMode({ hydrated, isEasy, easyOffered, easyDeclined }, lang)) setShown(true);
  }, [hydrated, isEasy, easyOffered, easyDeclined, lang]);

  // Below a greeting, or behind the sign-up, nobody has seen it yet.
  const isFocused = useIsFocused();
  const isCovered = useIsCovered();
  // `easyOffered` is part of this so that an offer already counted starts no further timer.
  const isInSight = isShown && isFocused && !isCovered && !easyOffered;
  // Lets the timer call the latest `markEasyOffered` without making it a dependency, which could
  // restart the second on a render.
  const countAsOffered = useEffectEvent(markEasyOffered);
  useEffect(() => {
    if (!isInSight) return;
    const timer = setTimeout(countAsOffered, 1000);
    // Losing focus or being covered before the second is over cancels the count, and the next time
    // in sight starts from zero.
    return () => clearTimeout(timer);
  }, [isInSight]);
  // Must come before the check below, which returns nothing for anybody in easy mode.
  if (isEasy && isGuest)
    return (
      <Row wrap gap="sm" style={{ marginHorizontal: FEED_GUTTER }}>
        <Text grow tone="muted">
          {t('emox_is_on')}
        </Text>
        <Button
          look="text"
          least={44}
          hitSlop={8}
          label={t('emox_switch_back')}
          onPress={() => {
            // Leaving easy mode makes `isEasy` false, so the next render passes this branch and
            // reaches the card.
            setUiMode('full');
            // Whoever pressed by mistake finds the offer again.
            setShown(true);
          }}
        />
      </Row>
    );
  // Unlike `easyOffered`, a refusal hides the card at once.
  if (!isShown || isEasy || easyDeclined) return null;

  const button = { padX: 'sm', padY: 13, text: { size: 14 } } as const;
  return (
    <Stack
      gap="md"
      pad="lg"
      radius={RADIUS.card}
      background={COLOR.surface}
      border={COLOR.brandBorder}
      style={[SHADOW.card, { marginHorizontal: FEED_GUTTER, marginVertical: 8 }]}
    >
      <Row gap="md" align="flex-start">
        <IconTile name="text" size={38} radius={RADIUS.sm} color={COLOR.brand} background={COLOR.brandTint} />
        <Stack grow gap={2}>
          <Text heading size={15} weight={800}>
            {t('emox_bigger_text_and_pictures')}
          </Text>
          <Text size={13} lineHeight={19} tone="body">
            {t('emox_easy_mode_uses_large_buttons')}
          </Text>
        </Stack>
      </Row>
      <Row gap="md" align="stretch">
        <Button
          {...button}
          look="outlined"
          color={COLOR.body}
          label={t('emox_no_thanks')}
          onPress={declineEasyMode}
          style={{ flex: 1 }}
        />
        <Button {...button} label={t('emox_try_easy_mode')} onPress={() => setUiMode('easy')} style={{ flex: 1.4 }} />
      </Row>
      <Text size={11.5} tone="muted" align="center">
        {t(isGuest ? 'emox_switch_back_here' : 'emox_you_can_switch_back_any')}
      </Text>
    </Stack>
  );
}
