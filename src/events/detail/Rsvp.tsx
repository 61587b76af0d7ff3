import { useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { Section } from '@/design/detail/detailKit';
import { useText } from '@/design/texts/events';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { getMyRsvp, rsvpEvent } from '@/lib/api/events/takingPart';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { useAuth } from '@/state/AuthProvider';

const ANSWERS = [
  { status: 'going', on: 'checkmark-circle', off: 'checkmark-circle-outline', color: COLOR.successDark },
  { status: 'interested', on: 'star', off: 'star-outline', color: COLOR.warn },
  { status: 'not_going', on: 'close-circle', off: 'close-circle-outline', color: COLOR.body },
] as const;
type Answer = (typeof ANSWERS)[number]['status'] | 'none';

/** Whether the reader is going. A press on the given answer takes it back. */
export function Rsvp({ eventId, reloadEvent }: { eventId: string; reloadEvent(): Promise<boolean> }) {
  const t = useText();
  const earlier = useItem([eventId, useAuth().user?.id], () => getMyRsvp(eventId));
  const [given, setGiven] = useState<Answer>();
  const answer = useAction(
    async (status: Answer) => {
      await rsvpEvent({ eventId, status });
      setGiven(status);
      void reloadEvent(); // who answers is counted above
    },
    { failed: t('pe_something_wrong') },
  );
  return (
    <Section title={t('ed_your_rsvp')}>
      <Row gap="sm" align="stretch">
        {ANSWERS.map(({ status, on, off, color }) => {
          const isMine = status === (given ?? earlier.item?.status);
          return (
            <Tap
              key={status}
              grow
              center
              gap={2}
              pad="sm"
              role="checkbox"
              selected={isMine}
              disabled={answer.busy}
              radius={RADIUS.md}
              background={isMine ? `${color}0D` : COLOR.surface}
              border={isMine ? color : COLOR.lineStrong}
              onPress={() => answer.run(isMine ? 'none' : status)}
            >
              <Icon name={isMine ? on : off} size={24} color={color} />
              <Text size="meta" weight={isMine ? 900 : 600} align="center" color={isMine ? color : COLOR.body}>
                {t(`ed_${status}`)}
              </Text>
            </Tap>
          );
        })}
      </Row>
    </Section>
  );
}
