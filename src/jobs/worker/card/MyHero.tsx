/*
 * Draws the top of the worker's own card: identity, verification, score, trust and at most one
 * piece of advice. All of it is worked out from the `worker` and `skills` props; the sole state is
 * whether the sheet explaining the score is open. The dial on the card opens that sheet, which
 * shows the same score again above its explanation.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { InfoNote } from '@/design/basics/InfoNote';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';
import type { WorkerCardV3 } from '@/lib/api/jobs/workerCards';
import { Avatar } from '../../kit/Avatar';
import { GhostButton } from '../../kit/jobsKit';
import { ScoreDial, ScoreExplainer, TrustRow } from './scoreWidgets';

/**
 * Compared with `profile_completeness` by a strict less-than: 59 can still bring the advice, 60
 * can't.
 */
const WELL_FILLED = 60;

/** Who the worker is, the score, and the one thing that would help most. */
export function MyHero({ worker, skills }: Pick<WorkerCardV3, 'worker' | 'skills'>) {
  const t = useText();
  const { navigate } = useNavigation();
  const [isExplaining, setExplaining] = useState(false);
  const close = () => setExplaining(false);
  // Levels 0 and 1 show the neutral pill and the button to verify; from 2 upwards the button goes.
  const isVerified = worker.verification_level >= 2;
  // Skills that are switched off are left out, so a missing headline on one of them brings no
  // advice.
  const live = skills.filter((skill) => skill.is_enabled);
  // The line isn't part of the percentage, so the advice goes once it has been followed.
  const lacksLine = live.some((skill) => !skill.headline);
  // The note under the trust row has three outcomes. With no live skill it is the warning,
  // whatever the completeness. With live skills, a completeness of 45 and one missing headline, it
  // is the tip to add a line. With a completeness of 60, or a headline on each live skill, there
  // is no note.
  return (
    <Card>
      <Row gap="md">
        <Avatar name={worker.name} uri={worker.avatar_url} size={60} />
        <Stack grow gap={2}>
          <Text size="h3" weight={900} lines={1}>
            {worker.name}
          </Text>
          <Row wrap>
            <Pill
              icon={isVerified ? 'shield-checkmark' : 'shield-outline'}
              tone={isVerified ? 'success' : 'neutral'}
              label={t(isVerified ? 'mwp_id_verified' : 'mwp_not_verified_yet')}
              style={{ alignSelf: 'center' }}
            />
            {!isVerified && (
              <Button
                look="text"
                padX="sm"
                color={C.primaryDark}
                text={{ size: 'meta' }}
                label={t('mwp_verify')}
                onPress={() => navigate('VerifyAccount')}
              />
            )}
          </Row>
        </Stack>
      </Row>
      <ScoreDial score={worker.skill_score} onWhy={() => setExplaining(true)} />
      <TrustRow worker={worker} />
      {live.length > 0 ? (
        worker.profile_completeness < WELL_FILLED && lacksLine && <InfoNote text={t('mwp_add_a_line_about_your')} />
      ) : (
        <InfoNote tone="warn" text={t('mwp_no_work_is_switched_on')} />
      )}
      <Sheet
        visible={isExplaining}
        onClose={close}
        title={t('wcpx_skill_score')}
        footer={<GhostButton label={t('mwp_got_it')} onPress={close} />}
      >
        <Stack gap="md">
          <ScoreDial score={worker.skill_score} />
          <ScoreExplainer worker={worker} />
        </Stack>
      </Sheet>
    </Card>
  );
}
