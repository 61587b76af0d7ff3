import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Text } from '@/design/basics/Text';
import { Section } from '@/design/detail/detailKit';
import { LockedRow } from '@/design/detail/LockedRow';
import { LocationMapView } from '@/design/maps/LocationMapView';
import { useText } from '@/design/texts/events';
import { MODULE } from '@/design/theme/theme';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { useAreaName } from '@/shared/city/useAreaName';
import type { Unlock } from '@/shared/credits/useUnlock';
import { directionsTo, opening } from './eventLinks';

export function Where({ event, unlock }: { event: CityEvent; unlock: Unlock }) {
  const t = useText();
  const { venueName, address, has, hasAccess } = event;
  const area = useAreaName(event.cityId)(event.neighborhoodName);
  const color = MODULE.events.dark;
  if (!venueName && !area && !has.location) return null;
  return (
    <Section title={t('ed_where')}>
      <Card gap="sm">
        {venueName ? (
          <Text size="title" weight={800}>
            {venueName}
          </Text>
        ) : null}
        {area ? <Text tone="muted">{area}</Text> : null}
        {has.location && !hasAccess && (
          <LockedRow title={t('ed_lock_address')} busy={unlock.busy} onPress={unlock.start} />
        )}
        {has.location && hasAccess && (
          <>
            {address ? <Text selectable>{address}</Text> : null}
            <LocationMapView lat={event.latitude} lng={event.longitude} color={color} label={address || venueName} />
            <Button
              look="outlined"
              icon="navigate"
              color={color}
              label={t('ed_directions')}
              onPress={opening(directionsTo(event))}
            />
          </>
        )}
      </Card>
    </Section>
  );
}
