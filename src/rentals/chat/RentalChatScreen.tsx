import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { ActivityIndicator } from 'react-native';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/rentals';
import { COLOR } from '@/design/theme/theme';
import type { RootRoutes } from '@/shared/navigation/routes';

/** Only redirects: a rental's chat opens over the list of requests. */
export function RentalChatScreen() {
  const t = useText();
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<RootRoutes, 'RentalChat'>>();
  const openChatRequestId = params?.requestId ?? params?.id;

  useEffect(() => {
    const timer = setTimeout(() => {
      const target = { initialTab: 'requests', openChatRequestId } as const;
      // A tab's stack doesn't hold that screen, and a replace would take the tabs' place instead of this one's.
      if (navigation.getState()?.routeNames.includes('RentalManagement'))
        return navigation.dispatch(StackActions.replace('RentalManagement', target));
      if (navigation.canGoBack()) navigation.goBack();
      navigation.navigate('RentalManagement', target);
    });
    return () => clearTimeout(timer);
  }, [navigation, openChatRequestId]);

  return (
    <Stack grow center gap="md" background={COLOR.bg}>
      <ActivityIndicator aria-hidden color={COLOR.brand} />
      <Text tone="muted">{t('x_rental_chat_opening_chat')}</Text>
    </Stack>
  );
}
