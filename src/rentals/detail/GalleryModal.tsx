import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CloseButton } from '@/design/basics/CloseButton';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { SwipedPages } from '@/design/browse/SwipedPages';
import { a11yLabel } from '@/design/language/labels';
import { CachedImage } from '@/design/media/CachedImage';
import { useText } from '@/design/texts/rentals';
import { RENTALS } from '@/design/theme/rentals';
import { COLOR } from '@/design/theme/theme';
import { Modal } from '@/platform/Modal';

const [ZOOM_STEP, MOST_ZOOM] = [0.5, 3];

/** A rental's photos over the whole screen, with buttons to look closer. */
export function GalleryModal({ photos, first, onClose }: { photos: string[]; first: number; onClose(): void }) {
  const t = useText();
  const { top, bottom } = useSafeAreaInsets();
  const [{ page, zoom }, setShown] = useState({ page: first, zoom: 1 });
  const zoomTo = (factor: number) => setShown({ page, zoom: Math.min(Math.max(factor, 1), MOST_ZOOM) });
  const turn = (by: number) => setShown({ page: Math.min(Math.max(page + by, 0), photos.length - 1), zoom: 1 });
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      accessibilityLabel={t('photos')}
      onRequestClose={onClose}
    >
      <Stack grow background={RENTALS.overlayDark} style={{ paddingTop: top + 12, paddingBottom: bottom + 24 }}>
        <Row padX="sm">
          <CloseButton color={COLOR.onDark} size={24} onPress={onClose} />
          <Text grow weight={800} tone="onDark">{`${page + 1} / ${photos.length}`}</Text>
          <Tap center label={a11yLabel('a11y_decrease')} onPress={() => zoomTo(zoom - ZOOM_STEP)}>
            <Icon name="remove" tone="onDark" />
          </Tap>
          <Tap center onPress={() => zoomTo(1)}>
            <Text weight={800} tone="onDark">{`${zoom.toFixed(1)}×`}</Text>
          </Tap>
          <Tap center label={a11yLabel('a11y_increase')} onPress={() => zoomTo(zoom + ZOOM_STEP)}>
            <Icon name="add" tone="onDark" />
          </Tap>
        </Row>
        <Stack grow style={{ overflow: 'hidden', zIndex: 0 }}>
          <SwipedPages page={page} count={photos.length} onTurn={turn}>
            {(number) => (
              <CachedImage
                source={{ uri: photos[number] }}
                contentFit="contain"
                style={{
                  width: '100%',
                  height: '100%',
                  backgroundColor: 'transparent',
                  transform: [{ scale: number === page ? zoom : 1 }],
                }}
              />
            )}
          </SwipedPages>
        </Stack>
        {photos.length > 1 && (
          <Row center gap="sm">
            <Icon name="swap-horizontal" size={16} tone="onDark" />
            <Text size="meta" tone="onDark">
              {t('rd_swipe_navigate')}
            </Text>
          </Row>
        )}
      </Stack>
    </Modal>
  );
}
