import { modLang } from '@/design/language/language';
import { at } from '@/design/texts/chat';
import { findDealStatus } from '@/jobs/public/dealStatuses';
import { type HireConversationRow, hireGetMyConversations } from '@/lib/api/jobs/hireChat';
import { roleShort } from '@/lib/jobs/taxonomyLookups';
import type { InboxSource } from './inboxThread';

export const hireSource: InboxSource<HireConversationRow> = {
  load: async () =>
    (await hireGetMyConversations(null, 50, 0)).conversations.map((conversation) => ({
      _module: 'hire',
      _id: `hire_${conversation.id}`,
      _name: conversation.other_party_name?.trim() || at('user', modLang),
      _role: conversation.my_role === 'employer' ? 'hiring' : 'working',
      _avatar: conversation.other_party_avatar,
      _context: conversation.card_title?.trim() || roleShort(conversation.role, modLang),
      _preview: (
        (modLang === 'hi' && conversation.last_message_preview_hi) ||
        conversation.last_message_preview ||
        ''
      ).trim(),
      _time: conversation.updated_at,
      _unread: conversation.my_unread,
      _status: conversation.status,
      _raw: conversation,
    })),
  statusLabel: (status, lang) =>
    findDealStatus(status)?.[lang === 'hi' ? 'label_hi' : 'label_en'] ?? at('ci_talking', lang),
  routeOf: ({ _raw }) => ({ name: 'HireChat', params: { conversationId: _raw.id } }),
  routeOfHit: (hit) => ({ name: 'HireChat', params: { conversationId: hit.thread_id } }),
};
