/*
 * Shows the jobs safety notice and remembers on the phone that it was agreed to.
 * `useLiabilityGate` reads the stored mark once on mount and tells a screen whether to ask;
 * `acknowledge` writes the mark and opens the gate. The sheet and the banner only display the
 * notice and never touch the store, so a caller has to connect `onAgree` with `acknowledge`
 * itself.
 */
import { useCallback, useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { FIRST_ENTRY, LIST_FOOTER, pick } from '@/constants/jobs/jobsSafety';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/jobs';
import { C, R, S } from '@/design/theme/jobs';
import { storage } from '@/platform/storage';

/**
 * Under another key the earlier agreements would not be found, and everybody would be asked again.
 */
const ACK_KEY = 'nuvato_jobs_liability_ack_v1';

export const liabilityText = (lang = 'en') => ({
  title: pick(FIRST_ENTRY.title, lang),
  intro: pick(FIRST_ENTRY.subtitle, lang),
  points: FIRST_ENTRY.points.map((point) => pick(point, lang)),
  legal: pick(FIRST_ENTRY.legal, lang),
  agree: pick(FIRST_ENTRY.agree, lang),
  more: pick(FIRST_ENTRY.more, lang),
  short: pick(LIST_FOOTER, lang),
});

/** Whether the safety notice has still to be agreed to on this phone. A store that fails never forces it. */
export function useLiabilityGate() {
  // `needsAck` means nothing until `ready` is true: it starts as false only because the store
  // hasn't answered yet. Each component that calls the hook has its own copy of this state.
  const [gate, setGate] = useState({ ready: false, needsAck: false });
  useEffect(() => {
    // Anything but '1' means that the notice must still be shown. A failed read is turned into
    // false before the last step, so `ready` becomes true in that case as well.
    storage
      .get(ACK_KEY)
      .then(
        (stored) => stored !== '1',
        () => false,
      )
      .then((needsAck) => setGate({ ready: true, needsAck }));
  }, []);
  const acknowledge = useCallback(async () => {
    // A failed write is swallowed so that the user can go on. The gate then stays open for this
    // mount, and the next one reads the store afresh.
    await storage.set(ACK_KEY, '1').catch(() => {});
    setGate({ ready: true, needsAck: false });
  }, []);
  return { ...gate, acknowledge };
}

type Props = { visible: boolean; lang?: string; onClose: () => void; onAgree?: () => void };

export function LiabilityModal({ visible, lang, onClose, onAgree }: Props) {
  const t = useText();
  const { title, intro, points, legal, agree } = liabilityText(lang);
  // With `onAgree` the sheet asks for consent, without it there is only a button to close.
  // Agreeing doesn't call `onClose`, so the caller has to set `visible` to false.
  const footer = onAgree ? (
    <Button size="large" color={C.primaryDark} label={agree} onPress={onAgree} />
  ) : (
    <Button size="large" look="tinted" color={C.text} label={t('lnx_got_it')} onPress={onClose} />
  );
  return (
    <Sheet {...{ visible, onClose, title, footer }}>
      <Stack gap={S.md}>
        <Row gap={S.md}>
          <IconTile name="shield-checkmark" color={C.primaryDark} />
          <Text grow size={14} weight={700} leading={1.45}>
            {intro}
          </Text>
        </Row>
        {points.map((point) => (
          <Row key={point} gap={10} align="flex-start">
            <Icon name="alert-circle-outline" color={C.primary} />
            <Text grow weight={600} leading={1.5} tone="body">
              {point}
            </Text>
          </Row>
        ))}
        <Text size={11.5} lineHeight={17} weight={600} tone="muted">
          {legal}
        </Text>
      </Stack>
    </Sheet>
  );
}

/** One line that opens the notice again. */
export function LiabilityBanner({ lang, style }: { lang?: string; style?: StyleProp<ViewStyle> }) {
  // Opened from here the notice is for reading only: no `onAgree` is passed, so nothing is
  // recorded.
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Tap
        row
        gap={S.sm}
        pad={S.md}
        radius={R.md}
        background={C.primarySoft}
        border={C.primaryTint}
        style={style}
        onPress={() => setOpen(true)}
      >
        <Icon name="shield-half-outline" size={16} color={C.primaryDark} />
        <Text grow size={11.5} weight={700} leading={1.45} tone="body">
          {liabilityText(lang).short}
        </Text>
        <Icon name="chevron-forward" size={14} color={C.primaryDark} />
      </Tap>
      <LiabilityModal visible={isOpen} lang={lang} onClose={() => setOpen(false)} />
    </>
  );
}
