import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { getRentalLevels } from '@/lib/api/rentals/fees';
import type { RentalRequest } from '@/lib/api/rentals/records';
import { getRentalRequestById } from '@/lib/api/rentals/requestLists';
import { useItem } from '@/lib/loading/useItem';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { useMyLevel } from '@/shared/gates/useLevels';
import type { RootRoutes } from '@/shared/navigation/routes';

/**
 * Which request's chat is open: by a press, or because the route names it, which `onAsked` hears. An owner may have to
 * verify first.
 */
export function useOpenChat(uid: string, onAsked: (request: RentalRequest) => void) {
  const navigation = useNavigation<NavigationProp<RootRoutes, 'RentalManagement'>>();
  const { openChatRequestId: askedId, jumpToMessageId } =
    useRoute<RouteProp<RootRoutes, 'RentalManagement'>>().params ?? {};
  const [chat, setChat] = useState<{ request: RentalRequest; jumpTo?: string } | null>(null);
  const myLevel = useMyLevel();
  const neededLevel = useItem('rental levels', getRentalLevels).item?.chatOpen ?? 2;

  const { item: asked, status } = useItem(
    [uid, askedId],
    askedId ? () => getRentalRequestById({ requestId: askedId }) : null,
  );
  const isMissing = status === 'missing';
  const show = useEffectEvent((request: RentalRequest, jumpTo?: string) => {
    setChat({ request, jumpTo });
    onAsked(request);
  });
  useEffect(() => {
    if (!askedId || !(asked || isMissing)) return;
    if (asked) show(asked, jumpToMessageId);
    navigation.setParams({ openChatRequestId: undefined, jumpToMessageId: undefined });
  }, [askedId, asked, isMissing, jumpToMessageId, navigation]);

  const isLocked = chat?.request.owner_id === uid && myLevel !== null && myLevel < neededLevel;
  return {
    ...{ isLocked, myLevel, neededLevel },
    opened: isLocked ? null : chat,
    open: (request: RentalRequest) => setChat({ request }),
    close: () => setChat(null),
  };
}
