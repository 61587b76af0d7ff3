import { type ComponentProps, useState } from 'react';
import { MediaGallery } from './MediaGallery';
import MediaLightbox from './MediaLightbox';

type Props = Omit<ComponentProps<typeof MediaGallery>, 'page' | 'isCovered' | 'onPage' | 'onOpen'>;

/** An item's photos and videos, one beside the other. A press shows them over the whole screen. */
export function ItemMedia({ media, ...gallery }: Props) {
  const [page, setPage] = useState(0);
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <MediaGallery
        {...gallery}
        media={media}
        page={page}
        isCovered={isOpen}
        onPage={setPage}
        onOpen={() => setIsOpen(true)}
      />
      <MediaLightbox visible={isOpen} media={media} index={page} onClose={() => setIsOpen(false)} />
    </>
  );
}
