import { Row, Stack } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { useAllSeen } from '@/shared/trust/useAllSeen';
import { AdminText } from './AdminText';
import { Thumbnail } from './PictureViewer';
import { useIsWide } from './useIsWide';

type Props<Row> = {
  of: Row;
  /** By the row's columns. A picture that it lacks is left out. */
  captions: { [Column in keyof Row]?: string };
  /** Small ones, for a list. */
  side?: number;
  /** Hears whether every picture can be seen. */
  onSeen?(areSeen: boolean): void;
};

/** The identity pictures of a request. */
export function Documents<Request extends { id: string }>({ of: request, captions, side, onSeen }: Props<Request>) {
  // Two stand side by side, large enough to compare a face with its picture.
  const usual = useIsWide() ? 440 : 156;
  const pictures = (Object.keys(captions) as (keyof Request)[]).flatMap((column) =>
    request[column] ? { caption: captions[column], uri: String(request[column]) } : [],
  );
  const markSeen = useAllSeen(
    pictures.map(({ uri }) => uri),
    onSeen,
  );
  return (
    <Row wrap gap={S.md}>
      {pictures.map(({ caption, uri }) => (
        <Stack key={caption} align="center" gap={S.xs}>
          <Thumbnail
            whole={!side}
            uri={uri}
            label={caption}
            side={side ?? usual}
            onSeen={onSeen && (() => markSeen(uri))}
          />
          <AdminText look="meta">{caption}</AdminText>
        </Stack>
      ))}
    </Row>
  );
}
