import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { FEED_GUTTER } from '@/design/browse/FeedKicker';
import { useText } from '@/design/texts/home';
import { GOVERNMENT_NOTICE_BORDER } from '@/design/theme/home';
import { COLOR, SPACE } from '@/design/theme/theme';
import { rightNow } from '@/lib/clock';

export type HomeNotice = {
  id: string;
  /** "GOVT" is the government's; any other is the administrators'. */
  kind?: string;
  text: string;
  expiresAt?: string | number | Date | null;
  /** The lowest comes first. */
  priority?: number | null;
};

const USUAL_PRIORITY = 50;

/** The two most pressing official notices. */
export function OrvNoticeStrip({ notices }: { notices: HomeNotice[] }) {
  const t = useText();
  return notices
    .filter(({ expiresAt }) => !expiresAt || new Date(expiresAt).getTime() > rightNow())
    .sort((a, b) => (a.priority || USUAL_PRIORITY) - (b.priority || USUAL_PRIORITY))
    .slice(0, 2)
    .map(({ id, kind, text }) => {
      const isGovernment = kind === 'GOVT';
      return (
        <Card
          key={id}
          gap="xs"
          border={isGovernment ? GOVERNMENT_NOTICE_BORDER : COLOR.headerBorder}
          style={{ marginHorizontal: FEED_GUTTER, marginBottom: SPACE.md }}
        >
          <Row gap="sm">
            <Icon
              name={isGovernment ? 'alert-circle-outline' : 'megaphone-outline'}
              size={16}
              tone={isGovernment ? 'danger' : 'brand'}
            />
            <Text heading size={13} weight={800} lines={1}>
              {t(isGovernment ? 'x2_orv_notice_strip_government_notice' : 'x2_orv_notice_strip_admin_notice')}
            </Text>
          </Row>
          <Text size={12} lineHeight={18} tone="body" lines={3}>
            {text}
          </Text>
        </Card>
      );
    });
}
