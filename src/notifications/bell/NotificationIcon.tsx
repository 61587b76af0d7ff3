/*
 * Draws a notification type as an icon tile, whose background is a faint form of the icon's own
 * colour.
 */
import { IconTile } from '@/design/basics/IconTile';
import { RADIUS } from '@/design/theme/theme';
import { faint, getIcon } from './typeIcons';

/** What has happened, as a picture. */
export function NotificationIcon({ type }: { type: string }) {
  const { icon, color } = getIcon(type);
  return <IconTile name={icon} size={38} iconSize={20} radius={RADIUS.sm} color={color} background={faint(color)} />;
}
