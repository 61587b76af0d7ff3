import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/listingForms';
import { COLOR, SPACE } from '@/design/theme/theme';

type Props = {
  availability?: { available: boolean; detail?: string | null } | null;
  contactMasked?: boolean;
  onWaitlist?: boolean;
  waitingCount?: number;
  onJoinWaitlist?: () => void;
  onLeaveWaitlist?: () => void;
  busy?: boolean;
};

/** Tells a renter that a listing is taken, and offers its waiting list. */
export function AvailabilityBanner({
  availability,
  contactMasked,
  onWaitlist,
  waitingCount = 0,
  onJoinWaitlist,
  onLeaveWaitlist,
  busy,
}: Props) {
  const t = useText();
  if (!availability || availability.available) return null;
  return (
    <Card background={COLOR.warnTint} border={`${COLOR.warn}33`}>
      <Row gap="md">
        <IconTile name="pause" size={36} iconSize={18} color={COLOR.warn} background={`${COLOR.warn}1F`} />
        <Stack grow gap={2}>
          <Text size="title" weight={800} tone="warn">
            {t('x_availability_contr_not_available_right_now')}
          </Text>
          <Text size="meta" leading={1.4} tone="body">
            {availability.detail || t('x2_availability_contr_the_owner_has_marked_this')}
          </Text>
        </Stack>
      </Row>
      {contactMasked && (
        <Row gap="sm" style={{ paddingTop: SPACE.md, borderTopWidth: 1, borderTopColor: `${COLOR.warn}33` }}>
          <Icon name="eye-off-outline" size={15} />
          <Text grow size="meta" leading={1.4} tone="body">
            {t('x_availability_contr_photos_details_and_everything_else')}
          </Text>
        </Row>
      )}
      {(onJoinWaitlist || onLeaveWaitlist) && (
        <Button
          look={onWaitlist ? 'outlined' : 'filled'}
          color={COLOR.warn}
          icon={onWaitlist ? 'checkmark' : 'notifications'}
          label={t(
            onWaitlist ? 'x2_availability_contr_we_ll_tell_you_when' : 'x2_availability_contr_tell_me_when_it_s',
          )}
          busy={busy}
          onPress={() => (onWaitlist ? onLeaveWaitlist : onJoinWaitlist)?.()}
        />
      )}
      {waitingCount > 1 && (
        <Text size="meta" weight={600} tone="body" align="center">
          {t('x_availability_contr_people_are_waiting_on_this', { waitingCount })}
        </Text>
      )}
    </Card>
  );
}
