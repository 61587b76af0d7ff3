/*
 * Draws one listing as a row that can be pressed, with its picture, title, a line of details,
 * status and marks. Everything shown comes from the ready-made `view`, so the row works for any
 * kind of listing. On a wide screen the texts stand side by side, otherwise below each other.
 */
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, tone as coloursOf, R, S } from '@/design/theme/admin';
import type { Glyph } from '@/design/theme/icons';
import { AdminText } from '../../../kit/AdminText';
import { StatusPill } from '../../../kit/adminStatus';
import { Press } from '../../../kit/Press';
import { useIsWide } from '../../../kit/useIsWide';
import { PictureOrIcon } from '../Photos';
import type { ListingView, Mark } from './listings';

export function ListingRow({ view, icon, onPress }: { view: ListingView; icon: Glyph; onPress(): void }) {
  const isWide = useIsWide();
  // A view may put false or another empty value in place of a mark that doesn't apply. Those go,
  // as do marks without a label, and the type guard tells the compiler so.
  const marks = view.marks.filter((mark): mark is Mark => !!mark && !!mark.label);
  // The picture takes no presses, so the whole row stays one target. A listing without photos
  // passes undefined and gets the icon. The fixed 34% for the title lines up the columns of wide
  // rows.
  return (
    <Press row gap={S.md} pad={S.md} radius={R.md} border={view.isFlagged ? C.bad : C.border} onPress={onPress}>
      <PictureOrIcon uri={view.photos[0]} icon={icon} />
      <Stack grow row={isWide} gap={isWide ? S.xl : 3}>
        <Row gap={S.sm} style={isWide && { width: '34%' }}>
          <AdminText shrink look="rowTitle" numberOfLines={1}>
            {view.title}
          </AdminText>
          {view.isFlagged && <Icon name="flag" size={12} color={C.bad} />}
        </Row>
        <AdminText grow={isWide} look="meta" numberOfLines={1}>
          {view.line}
        </AdminText>
        <Row wrap gap={S.sm}>
          <StatusPill compact {...view.status} />
          {marks.map(({ label, icon: mark, tone }) => (
            <Row key={`${mark} ${label}`} gap={2}>
              {mark ? <Icon name={mark} size={11} color={coloursOf(tone).fg} /> : null}
              <AdminText look="meta" size={11} color={coloursOf(tone).fg}>
                {label}
              </AdminText>
            </Row>
          ))}
        </Row>
      </Stack>
      <Icon name="chevron-forward" size={16} color={C.chevron} />
    </Press>
  );
}
