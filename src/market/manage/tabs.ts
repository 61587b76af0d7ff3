import type { TextKey } from '@/design/texts/market';
import type { Glyph } from '@/design/theme/icons';

export type Tab = 'sent' | 'incoming' | 'active' | 'completed' | 'disputes' | 'saved' | 'enquiries';

export const TABS: Record<Tab, { icon: Glyph; label: TextKey; empty: TextKey; why: TextKey }> = {
  sent: { icon: 'paper-plane-outline', label: 'mm_my_offers', empty: 'mm_no_offers', why: 'mm_no_offers_sub' },
  incoming: { icon: 'download-outline', label: 'mm_tab_incoming', empty: 'mm_no_incoming', why: 'mm_no_incoming_sub' },
  active: { icon: 'swap-horizontal', label: 'mm_tab_active', empty: 'mm_no_active', why: 'mm_no_active_sub' },
  completed: {
    icon: 'checkmark-done',
    label: 'mm_tab_completed',
    empty: 'mm_no_completed',
    why: 'mm_no_completed_sub',
  },
  disputes: {
    icon: 'alert-circle-outline',
    label: 'mm_tab_disputes',
    empty: 'mm_no_disputes',
    why: 'mm_no_disputes_sub',
  },
  saved: { icon: 'bookmark-outline', label: 'mm_tab_saved', empty: 'mm_nothing_saved', why: 'mm_nothing_saved_sub' },
  enquiries: {
    icon: 'chatbubbles-outline',
    label: 'mm_tab_enquiries',
    empty: 'mm_no_enquiries',
    why: 'x_marketplace_manage_unlock_a_listing_to_message',
  },
};
export const TAB_ORDER = Object.keys(TABS) as Tab[];
