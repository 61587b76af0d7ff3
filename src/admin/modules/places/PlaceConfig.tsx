import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { adminSetDiscoverConfig } from '@/lib/api/admin/places';
import { orThrow } from '@/lib/api/result';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { Loaded } from '../../kit/Loaded';
import { useReport } from '../../kit/useReport';
import { usePageWrite } from '../frame/ModulePage';
import { type ConfigKey, DISCOVER_CONFIG_KEYS, readPlaceConfig } from './placeConfigKeys';

export function PlaceConfig() {
  const config = useReport([], readPlaceConfig);
  return (
    <Card title="Discover Config (global)">
      <AdminText look="meta">
        Global thresholds and fallback fees. To set a fee per category (the recommended path), tap the NC pills in the
        Categories section above — those are the values RPCs read first.
      </AdminText>
      <Loaded of={config}>
        {(stored) =>
          DISCOVER_CONFIG_KEYS.map((setting) => (
            <ConfigRow key={setting.key} setting={setting} stored={stored[setting.key] ?? ''} />
          ))
        }
      </Loaded>
    </Card>
  );
}

function ConfigRow({ setting: { key, label, isFee }, stored }: { setting: ConfigKey; stored: string }) {
  const [typed, setTyped] = useState(stored);
  const save = usePageWrite(
    async () => {
      // An empty limit is 0. An empty fee is refused: it would make every category free.
      const value = typed.trim() || (isFee ? '' : '0');
      orThrow(await adminSetDiscoverConfig({ key, value }));
      if (!isFee) return tell('Saved', `${label}\n→ ${value}\n\nApplies to the next user action.`);
      tell(
        'Saved',
        `${label}\n→ NC ${value}\n\nApplied to every category. Refresh the Discover screen on a user device to see the new fee on place cards.`,
      );
    },
    { title: 'Save failed', failed: 'Unknown error' },
  );
  return (
    <Stack gap={S.xs}>
      <AdminText look="bodyStrong">{label}</AdminText>
      <AdminText look="meta" size={11}>
        {key}
      </AdminText>
      <Row gap={S.sm}>
        <FormField
          accessibilityLabel={label}
          keyboardType="number-pad"
          editable={!save.busy}
          value={typed}
          onChange={setTyped}
          style={{ flex: 1 }}
        />
        <Button
          size="md"
          label="Save"
          accessibilityLabel={`Save: ${label}`}
          disabled={save.busy}
          onPress={() => save.run()}
        />
      </Row>
    </Stack>
  );
}
