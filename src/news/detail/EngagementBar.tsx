import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { ListRow } from '@/design/basics/ListRow';
import { Spinner } from '@/design/basics/Spinner';
import { Row } from '@/design/basics/Stack';
import { BarButton } from '@/design/detail/detailKit';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/news';
import { COLOR } from '@/design/theme/theme';
import { REPORT_REASONS } from '@/lib/api/news/newsJudging';
import type { NewsPage } from './useNewsPage';

/** Like, comments, share and report. */
export function EngagementBar({ page, onComments }: { page: NewsPage; onComments(): void }) {
  const t = useText();
  const { counts, liked, reported } = page;
  const [reportOpen, setReportOpen] = useState(false);
  return (
    <Row padY="xs" background={COLOR.surface}>
      <BarButton
        icon={liked ? 'heart' : 'heart-outline'}
        color={liked ? COLOR.danger : undefined}
        selected={liked}
        label={t(counts.likes > 0 ? 'nd_likes_n' : 'nd_like', { n: counts.likes })}
        onPress={() => page.like.run()}
      />
      <BarButton
        icon="chatbubble-outline"
        label={t(counts.comments > 0 ? 'nd_comments_n' : 'nd_comment', { n: counts.comments })}
        onPress={onComments}
      />
      <BarButton icon="share-social-outline" label={t('share')} onPress={page.doShare} />
      {page.shareSheet}
      <BarButton
        icon={reported ? 'flag' : 'flag-outline'}
        color={reported ? COLOR.danger : undefined}
        label={t(reported ? 'nd_reported' : 'report')}
        disabled={reported || !page.isHomeCityUser || page.isAuthor || page.isRemoved}
        onPress={() => setReportOpen(true)}
      />
      <NewsReportSheet visible={reportOpen} report={page.report} onClose={() => setReportOpen(false)} />
    </Row>
  );
}

function NewsReportSheet({
  visible,
  report,
  onClose,
}: {
  visible: boolean;
  report: NewsPage['report'];
  onClose(): void;
}) {
  const t = useText();
  return (
    <Sheet
      visible={visible}
      title={t('nd_report_title')}
      subtitle={t('nd_report_hint')}
      busy={report.busy}
      onClose={onClose}
      footer={<Button look="text" color={COLOR.body} label={t('cancel')} disabled={report.busy} onPress={onClose} />}
    >
      {report.busy ? (
        <Spinner />
      ) : (
        REPORT_REASONS.map(({ code, labelKey, icon }) => (
          <ListRow
            key={code}
            divider
            icon={icon}
            color={COLOR.body}
            title={t(labelKey)}
            onPress={() => report.run(code).then(onClose)}
          />
        ))
      )}
    </Sheet>
  );
}
