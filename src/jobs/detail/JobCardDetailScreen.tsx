import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { HIGH_RISK, pick } from '@/constants/jobs/jobsSafety';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Screen } from '@/design/basics/Screen';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { COLOR } from '@/design/theme/theme';
import { useScreenTrack } from '@/lib/analytics';
import { v3CardDetail, v3TrackView } from '@/lib/api/jobs/cardDetail';
import type { JobCardDetailV3 } from '@/lib/api/jobs/cardTypes';
import { useInterestTracker } from '@/lib/interests/useInterestTracker';
import { payRange } from '@/lib/jobs/payRange';
import { roleLabel } from '@/lib/jobs/taxonomyLookups';
import { useItem } from '@/lib/loading/useItem';
import { LoadScreen } from '@/shared/detail/LoadScreen';
import AppHeader from '@/shared/header/AppHeader';
import { useItemShare } from '@/shared/items/useItemShare';
import { useSaveToggle } from '@/shared/items/useSaveToggle';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { useReloadOnArrival } from '@/shared/navigation/useReloadOnArrival';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { EscapeRow } from '../hub/EscapeRow';
import { C, GhostButton, S, T } from '../kit/jobsKit';
import { useJobsRoute } from '../kit/mode';
import { useCardWords } from '../kit/useCardWords';
import { JobReportModal } from '../sheets/JobReportModal';
import { UnlockJobSheet } from '../sheets/UnlockJobSheet';
import { ActionCard } from './ActionCard';
import { CloseListing } from './CloseListing';
import { CompanyCard } from './CompanyCard';
import { EngagementCard } from './EngagementCard';
import { InfoCard } from './InfoCard';
import { Applicants, ClosedCard } from './ownerSections';
import { Questions } from './Questions';
import { SuggestedWorkers } from './SuggestedWorkers';
import { type JobPage, useJobPage } from './useJobPage';

/** Everything about one job, for people who may apply, with more tools for the person who posted it. */
export function JobCardDetailScreen() {
  useScreenTrack('jobs_card_detail', 'jobs');
  const t = useText();
  const { cardId } = useJobsRoute<'JobCardDetail'>();
  const detail = useItem([cardId, useAuth().user?.id], async () => {
    const found = await v3CardDetail(cardId);
    if (found) v3TrackView(found.card.id);
    return found;
  });
  useReloadOnReturn(detail);
  useReloadOnArrival(detail);
  if (detail.item) return <Page key={cardId} detail={detail.item} reloadCard={detail.reload} />;
  return <LoadScreen page={detail} color={C.primaryDark} missing={{ title: t('jcd_not_found') }} />;
}

function Page({ detail, reloadCard }: { detail: JobCardDetailV3; reloadCard: () => Promise<unknown> }) {
  const t = useText();
  const { goBack } = useNavigation();
  const { navigate } = useGatedNavigation();
  const page = useJobPage(detail, reloadCard);
  const { card, isOwner, isOpen } = page;
  const { title } = useCardWords(card);
  const { employer_id: employerUserId, category_group: group, role } = card;
  const [isReporting, setReporting] = useState(false);
  const report = () => setReporting(true);
  const { trackBrowse } = useInterestTracker('jobs');
  useEffect(() => void trackBrowse(group, role), [trackBrowse, group, role]);

  return (
    <Screen
      header={<AppHeader />}
      title={t('jcd_title')}
      isKind
      right={<HeaderButtons page={page} onReport={report} />}
      onRefresh={page.reload}
      gap={S.md}
    >
      {detail.risk_level === 'high' && <RiskBox onReport={report} />}
      <InfoCard page={page} />
      <CompanyCard page={page} />
      {!isOwner && employerUserId && (
        <EscapeRow
          icon="person-circle-outline"
          title={t('jcd_who_offers')}
          body={t('jcd_who_offers_sub')}
          onPress={() => navigate('EmployerDetail', { employerUserId })}
        />
      )}
      {page.engagements.item?.map((engagement) => (
        <EngagementCard key={engagement.id} {...{ page, engagement }} />
      ))}
      {!isOwner && (!page.engagements.item?.length || page.isApplying) && <ActionCard page={page} />}
      {isOwner && (card.can_close ? card.status === 'active' && card.ends_soon : true) && <ClosedCard page={page} />}
      {isOwner && <Applicants page={page} />}
      {card.can_close && <CloseListing page={page} />}
      {isOwner && card.status === 'active' && <SuggestedWorkers cardId={card.id} />}
      <Questions page={page} />

      {/* A job that has ended can't be bought any more: its free part says what became of it. */}
      <UnlockJobSheet
        visible={!isOpen && card.status === 'active'}
        card={{ id: card.id, title }}
        onClose={goBack}
        onDone={page.reload}
      />
      <JobReportModal
        visible={isReporting}
        targetType="job_card"
        targetId={card.id}
        targetOwnerId={employerUserId}
        onClose={() => setReporting(false)}
        onReported={() => setReporting(false)}
      />
    </Screen>
  );
}

function HeaderButtons({ page: { card, isOwner }, onReport }: { page: JobPage; onReport: () => void }) {
  const t = useText();
  const { lang } = useLanguage();
  const { isSaved, toggleSaved } = useSaveToggle('jobs');
  const saved = isSaved(card.id);
  const lines = [
    payRange(card.pay_min_paise, card.pay_max_paise, card.pay_unit, lang),
    card.custom_role || roleLabel(card.role, lang),
  ];
  const { share, shareSheet } = useItemShare({ module: 'jobs', id: card.id, title: card.title, lines });
  return (
    <Row style={{ marginVertical: -8, marginRight: -8 }}>
      {!isOwner && (
        <Tap
          center
          selected={saved}
          label={a11yLabel(saved ? 'a11y_saved' : 'a11y_save')}
          onPress={() => toggleSaved(card)}
        >
          <Icon name={saved ? 'bookmark' : 'bookmark-outline'} color={saved ? C.primary : COLOR.body} />
        </Tap>
      )}
      {shareSheet}
      <Tap center label={a11yLabel('a11y_share')} onPress={share}>
        <Icon name="share-social-outline" />
      </Tap>
      {!isOwner && (
        <Tap center label={t('jcd_report')} onPress={onReport}>
          <Icon name="flag-outline" tone="dangerDark" />
        </Tap>
      )}
    </Row>
  );
}

function RiskBox({ onReport }: { onReport: () => void }) {
  const { lang } = useLanguage();
  const [isPutAway, setPutAway] = useState(false);
  if (isPutAway) return null;
  return (
    <Card gap="sm" background={COLOR.dangerTint} border={COLOR.danger}>
      <Row gap={S.sm}>
        <Icon name="warning" tone="dangerDark" />
        <Text heading grow {...T.cardTitle} color={COLOR.dangerDark}>
          {pick(HIGH_RISK.title, lang)}
        </Text>
      </Row>
      <Text leading={1.5} tone="body">
        {pick(HIGH_RISK.body, lang)}
      </Text>
      <Button color={COLOR.dangerDark} icon="flag" label={pick(HIGH_RISK.report, lang)} onPress={onReport} />
      <GhostButton label={pick(HIGH_RISK.proceed, lang)} onPress={() => setPutAway(true)} />
    </Card>
  );
}
