import { Row, Stack } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { signRowKyc } from '@/lib/api/verification/identityMedia';
import { AdminText } from './AdminText';
import { Thumbnail } from './PictureViewer';
import { useIsWide } from './useIsWide';
import { useReport } from './useReport';

type Props<Row> = {
  of: Row;
  /** By the row's columns. A picture that it lacks is left out. */
  captions: { [Column in keyof Row]?: string };
  /** Small ones, for a list. */
  side?: number;
};

/** The identity pictures of a request. Their links live ten minutes, so they are made for the one that is shown. */
export function Documents<Request extends { id: string }>({ of: request, captions, side }: Props<Request>) {
  const viewable = useReport([request.id], () => signRowKyc(request)).item;
  // Two stand side by side, large enough to compare a face with its picture.
  const usual = useIsWide() ? 440 : 156;
  const columns = Object.keys(captions) as (keyof Request)[];
  return (
    <Row wrap gap={S.md}>
      {columns.map((column) =>
        request[column] ? (
          <Stack key={String(column)} align="center" gap={S.xs}>
            <Thumbnail
              whole={!side}
              uri={viewable && String(viewable[column])}
              label={captions[column]}
              side={side ?? usual}
            />
            <AdminText look="meta">{captions[column]}</AdminText>
          </Stack>
        ) : null,
      )}
    </Row>
  );
}
