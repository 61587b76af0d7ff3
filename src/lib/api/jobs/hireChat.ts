import type { MessageRow, Metadata } from '../../chat/chatModel';
import type { Json } from '../../database';
import { perfTimed } from '../../perf';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf, logged } from '../result';
import type { HireDeal, HiredWork } from './hireDeals';
import { jobsError } from './JobsError';
import type { RatingStatus } from './ratings';
import { type Maybe, requireAuth, required } from './values';

/** What a procedure wrote has its Hindi words in `metadata.content_hi`. */
export type HireMessage = MessageRow;
export type HireRole = 'employer' | 'worker';

type Work = {
  category_group: string;
  role: string;
  city_id: string | null;
  worker_id: string | null;
  worker_profile_id: string | null;
};
type OtherParty = { name: string | null; avatar_url: string | null } | null;

export type HireDoor = Work & { conversation_id: string; other_party: OtherParty };

type SeenWork = HiredWork & { engagement_id: string; work_place: string | null };

export type HireConversationView = {
  ok: true;
  conversation: Work & {
    id: string;
    employer_id: string | null;
    engagement_id: string | null;
    status: string;
    /** It may lie ahead: after work has ended, people still write for a week. */
    closed_at: string | null;
    created_at: string;
  };
  other_party: OtherParty;
  /** Oldest first. */
  messages: HireMessage[];
  active_deal: HireDeal | null;
  /** What the worker asks for this role, where that is no matter of talking. */
  worker_pay: { pay_min_paise: number; pay_unit: string | null } | null;
  /** Whether a hire or a deal began it: under way, or ended while the reader can still object. */
  work: SeenWork | null;
  /** What came before it in this chat and still waits for a word. */
  earlier_work: SeenWork[];
  job: {
    id: string;
    title: string;
    role: string;
    pay_min_paise: number | null;
    pay_unit: string;
    status: string;
  } | null;
  my_role: HireRole;
  application_id: string | null;
  is_closed: boolean;
  close_reason: 'cancelled' | 'completed' | null;
  context: { label: string };
  rating: (RatingStatus & { engagement_id: string }) | null;
};

export type HireConversationRow = Work &
  Record<'other_party_name' | 'other_party_avatar' | 'card_title' | 'last_message_at', string | null> &
  Record<'last_message_preview' | 'last_message_preview_hi', string | null> &
  Record<'id' | 'status' | 'updated_at' | 'created_at', string> & {
    my_role: HireRole;
    is_closed: boolean;
    my_unread: number;
  };

const NO_CONVERSATION = 'Conversation ID required.';
const NOT_OPENED = jobsError('Could not open this chat.');

export async function v3OpenApplicationChat(applicationId: Maybe<string>) {
  const p_application_id = required(applicationId, 'Application required.');
  return dataOf(rpc('job_v3_open_application_chat', { p_application_id }), NOT_OPENED);
}

export async function v3ChatForEngagement(engagementId: Maybe<string>) {
  const p_engagement_id = required(engagementId, 'Engagement required.');
  return dataOf(rpc('job_v3_chat_for_engagement', { p_engagement_id }), NOT_OPENED);
}

export type HireOpening = Partial<
  Record<'workerId' | 'workerProfileId' | 'categoryGroup' | 'role' | 'cityId', string | null>
> & {
  scopingData?: Record<string, string>;
};

export async function hireStartConversation(opening: HireOpening) {
  await requireAuth();
  const enquiry = {
    p_worker_id: required(opening.workerId, 'Worker ID required.'),
    p_worker_profile_id: opening.workerProfileId || null,
    p_category_group: required(opening.categoryGroup, 'Category and role required.'),
    p_role: required(opening.role, 'Category and role required.'),
    p_city_id: opening.cityId || null,
    p_scoping_data: opening.scopingData ?? {},
  };
  return dataOf(rpc('hire_start_conversation', enquiry), jobsError('Failed to start conversation'));
}

type Draft = {
  conversationId: Maybe<string>;
  messageId?: string;
  messageType?: string;
  content?: string;
  mediaUrl?: string;
  metadata?: Metadata;
};

export async function hireSendMessage(draft: Draft) {
  await requireAuth();
  const message = {
    p_conversation_id: required(draft.conversationId, NO_CONVERSATION),
    p_message_type: draft.messageType ?? 'text',
    p_content: draft.content || null,
    p_media_url: draft.mediaUrl || null,
    p_metadata: (draft.metadata ?? {}) as Json,
    p_message_id: draft.messageId ?? null,
  };
  return perfTimed('chat_send', 'jobs', () =>
    dataOf(rpc('hire_send_message', message), jobsError('Failed to send message')),
  );
}

export async function hireGetConversation(conversationId: Maybe<string>, limit = 50, offset = 0) {
  await requireAuth();
  const page = { p_conversation_id: required(conversationId, NO_CONVERSATION), p_limit: limit, p_offset: offset };
  return dataOf(rpc('hire_get_conversation', page), jobsError('Failed to load conversation'));
}

export async function hireGetMyConversations(statusFilter?: Maybe<string>, limit = 30, offset = 0) {
  await requireAuth();
  const page = { p_status_filter: statusFilter || null, p_limit: limit, p_offset: offset };
  return dataOf(rpc('hire_get_my_conversations', page), jobsError('Failed to load conversations'));
}

/** What was written after `since`, oldest first. Empty on a failure: the next poll tries again. */
export async function hirePollMessages(conversationId: Maybe<string>, since: Maybe<string>): Promise<HireMessage[]> {
  if (!conversationId || !since) return [];
  await requireAuth();
  const messages = supabase.from('hire_messages').select<'*', HireMessage>('*').eq('conversation_id', conversationId);
  const newer = messages.gt('created_at', since).order('created_at').limit(100);
  return (await logged('[hirePollMessages]', newer)).data ?? [];
}

export async function hireMarkRead(conversationId: Maybe<string>) {
  await requireAuth();
  if (!conversationId) return null;
  return (await logged('[hireMarkRead]', rpc('hire_mark_read', { p_conversation_id: conversationId }))).data;
}

export async function hireUploadMedia(file: Maybe<Blob & { name?: string }>, conversationId: Maybe<string>) {
  const user = await requireAuth();
  if (!file || !conversationId) throw new Error('File and conversation required.');
  const path = `${user.id}/${conversationId}/${Date.now()}.${/\.(\w+)$/.exec(file.name ?? '')?.[1] ?? 'jpg'}`;
  const bucket = supabase.storage.from('hire-chat-media');
  const upload = bucket.upload(path, file, { contentType: file.type || 'application/octet-stream' });
  await dataOf(upload, jobsError('Upload failed'));
  return bucket.getPublicUrl(path).data.publicUrl || null;
}
