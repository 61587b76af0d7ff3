import { useNavigation } from '@react-navigation/native';
import { ListRow } from '@/design/basics/ListRow';
import { Stack } from '@/design/basics/Stack';
import { Standing } from '@/design/detail/detailKit';
import { useText } from '@/design/texts/rentals';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { useAuth } from '@/state/AuthProvider';
import { useRentalLevels } from '../detail/useRentalLevels';

/** What somebody can't do here yet: for want of verification, or as a visitor. */
export function StandingBanners({ isResident }: { isResident: boolean }) {
  const t = useText();
  const navigation = useNavigation();
  const { user } = useAuth();
  const { needed, meets } = useRentalLevels();
  const mustVerify = user && !meets('request');
  if (isResident && !mustVerify) return null;
  return (
    <Stack gap="sm" padX={12} padY="sm">
      {mustVerify && (
        <ListRow
          icon="shield-checkmark"
          padX="md"
          radius={RADIUS.md}
          background={COLOR.brandTintAlt}
          border={COLOR.brandBorder}
          title={t('x_rentals_verification_required_tap_to_verify')}
          subtitle={t('x_rentals_level_2_verification_is_needed', { level: needed.request })}
          onPress={() => navigation.navigate('VerifyAccount')}
        />
      )}
      {!isResident && (
        <Standing
          icon="information-circle"
          tone="info"
          title={t('mp_explorer_active')}
          body={t('x_rentals_you_can_browse_and_rent')}
        />
      )}
    </Stack>
  );
}
