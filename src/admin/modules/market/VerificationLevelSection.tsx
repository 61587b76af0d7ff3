import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { adminSetModuleVerification, readVerificationLevels } from '@/lib/api/admin/marketSettings';
import type { Reach } from '@/lib/api/admin/reach';
import { plural } from '@/lib/values/numbers';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { Chip } from '../../kit/Chip';
import { confirmReach } from '../../kit/confirmReach';
import { tell } from '../../kit/dialogs';
import { Loaded } from '../../kit/Loaded';
import { useReport } from '../../kit/useReport';
import { useWrite } from '../../kit/useWrite';

const VERIFICATION_LEVEL_RULES = {
  Marketplace: {
    marketplace_min_level_browse: 'Browse listings',
    marketplace_min_level_unlock: 'Unlock full details',
    marketplace_min_level_contact: 'View contact & location',
    marketplace_min_level_offer: 'Send offers',
    marketplace_min_level_post: 'Post listings',
    marketplace_min_level_chat_open: 'Answer offers in the chat (seller)',
  },
  Rentals: {
    rentals_min_level_browse: 'Browse rentals',
    rentals_min_level_unlock: 'Unlock full details',
    rental_min_level_contact: 'View contact & location',
    rentals_min_level_request: 'Send requests',
    rentals_min_level_post: 'Post listings',
    rental_min_level_chat_open: 'Open incoming chats (owner)',
  },
};

export function VerificationLevelSection() {
  const stored = useReport('levels', readVerificationLevels);
  const changeLevel = useWrite(
    async (configKey: string, level: number, name: string, now: number) => {
      if (level > now) {
        const title = `${name}: only from level ${level} on?`;
        const says = ({ people }: Reach) => `${plural(people, 'resident')} below level ${level} can't do it then.`;
        if (!(await confirmReach(title, { belowLevel: level }, { says }))) return;
      }
      await adminSetModuleVerification({ configKey, level });
      stored.change((levels) => ({ ...levels, [configKey]: level }));
      tell('Updated', `${configKey} → Level ${level}`);
    },
    { title: 'Error' },
  );
  return (
    <Card title="Module Verification Levels">
      <AdminText color={C.muted}>
        Set the minimum verification level required for each action. Level 0 = anyone, Level 1 = phone verified, Level 2
        = ID verified. Changes take effect immediately for all users.
      </AdminText>
      <Loaded of={stored}>
        {(levels) =>
          Object.entries(VERIFICATION_LEVEL_RULES).map(([group, rules]) => (
            <Stack key={group} gap={S.md}>
              <AdminText look="rowTitle">{group}</AdminText>
              {Object.entries(rules).map(([key, label]) => (
                <Row key={key} gap={S.xs} role="group" aria-label={`${group}: ${label}`}>
                  <AdminText grow>{label}</AdminText>
                  {[0, 1, 2].map((level) => (
                    <Chip
                      key={level}
                      label={`L${level}`}
                      active={level === (levels[key] ?? 1)}
                      disabled={changeLevel.busy}
                      onPress={() => changeLevel.run(key, level, `${group}, ${label}`, levels[key] ?? 1)}
                    />
                  ))}
                </Row>
              ))}
            </Stack>
          ))
        }
      </Loaded>
    </Card>
  );
}
