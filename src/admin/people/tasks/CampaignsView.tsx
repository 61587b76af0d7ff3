/*
 * Lists task campaigns under an audience, status and city filter, with the creation form on top.
 * The filter object feeds both the list hook and the request. One write, built on the list's
 * reload, is shared by the creation form and the opened campaign's detail, which also receives the
 * fine helper.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { adminListTaskCampaigns } from '@/lib/api/admin/taskCampaigns';
import type { AdminCampaignRow } from '@/lib/api/moderation/campaignRecords';
import { AdminCityPicker } from '../../kit/AdminCityPicker';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { dotted } from '../../kit/formats';
import { LoadedList } from '../../kit/Loaded';
import { Press } from '../../kit/Press';
import { useForm } from '../../kit/useForm';
import { useCaseList } from '../../shell/sentCase';
import { CampaignDetail } from './CampaignDetail';
import { CampaignForm } from './CampaignForm';
import { colourOf, fmtAmt, fmtDate } from './taskFormats';
import { Heading, Pill, Seg } from './taskWidgets';
import { useFine } from './useFine';
import { useListWrite } from './useListWrite';

/**
 * The empty value matches the filter's starting value, so the view opens on "All", and on "Any
 * status" in the list below.
 */
const AUDIENCES = [
  { value: '', label: 'All' },
  { value: 'MODERATOR', label: 'Mod tasks' },
  { value: 'USER', label: 'User tasks' },
];
const STATUSES = [
  { value: '', label: 'Any status' },
  { value: 'DRAFT', label: 'Draft' },
  { value: 'ACTIVE', label: 'Active' },
  { value: 'SETTLED', label: 'Settled' },
];

export function CampaignsView() {
  const { form: filter, field } = useForm({ audience: '', status: '', cityId: '' });
  // A single id, so at most one campaign is unfolded. Pressing the open one clears it, pressing
  // another moves the detail there, and the detail can close itself through onDone.
  const [openId, setOpenId] = useState<string>();
  // The part that useCaseList supplies is spread last, so it wins over a filter value with the
  // same key.
  const list = useCaseList(filter, (part) => adminListTaskCampaigns({ ...filter, ...part }));
  // Created here rather than in each card, so creating a campaign and acting on an open one share
  // the same write state.
  const write = useListWrite(list.reload);
  const fine = useFine();
  return (
    <>
      <CampaignForm write={write} />
      <Seg options={AUDIENCES} {...field('audience')} />
      <Seg options={STATUSES} {...field('status')} />
      <AdminCityPicker selectedCityId={filter.cityId} onPick={(city) => field('cityId').onChange(city?.id ?? '')} />
      <LoadedList of={list} empty="No campaigns. Create one above.">
        {(campaign) => (
          <Card key={campaign.id}>
            <Press gap={S.sm} onPress={() => setOpenId(openId === campaign.id ? undefined : campaign.id)}>
              <Summary campaign={campaign} />
            </Press>
            {openId === campaign.id && (
              <CampaignDetail campaign={campaign} write={write} fine={fine} onDone={() => setOpenId(undefined)} />
            )}
          </Card>
        )}
      </LoadedList>
    </>
  );
}

/**
 * The folded face of a card, which is also the press target that opens the detail. A campaign
 * without a city reads as "all cities".
 */
function Summary({ campaign }: { campaign: AdminCampaignRow }) {
  // Looked up by task type: an entry-posting campaign shows its module key, the other two show a
  // fixed phrase. A new task type needs a key here too.
  const kinds = { REPORT_BAD_POSTS: 'bad-post hunt', CUSTOM: 'custom', CREATE_ENTRIES: campaign.module_key };
  const audience = campaign.audience === 'USER' ? '👥 Users' : '🛡️ Mods';
  // PER_UNIT ends in "/unit", other modes in "/person". The text is built for NONE as well, but
  // the row below then prints "no reward" instead. fmtAmt turns a null amount into 0 and reads a
  // MONEY amount as paise.
  const reward = `${fmtAmt(campaign.reward_amount, campaign.reward_currency)}/${campaign.reward_mode === 'PER_UNIT' ? 'unit' : 'person'}`;
  return (
    <>
      <Heading
        title={campaign.title}
        meta={dotted(
          audience,
          kinds[campaign.task_type],
          campaign.city_id || 'all cities',
          `ends ${fmtDate(campaign.ends_at)}`,
        )}
      >
        <Pill status={campaign.status} />
      </Heading>
      <Row wrap gap={S.md}>
        <AdminText>{`${campaign.enrolled_count}/${campaign.max_assignees} joined`}</AdminText>
        <AdminText color={colourOf('PENDING')}>{`${campaign.pending_units} pending`}</AdminText>
        <AdminText color={C.good}>{`${campaign.verified_units} verified`}</AdminText>
        <AdminText weight={600}>{campaign.reward_mode === 'NONE' ? 'no reward' : reward}</AdminText>
      </Row>
    </>
  );
}
