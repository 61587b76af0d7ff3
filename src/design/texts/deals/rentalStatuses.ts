import type { Texts } from '@/design/language/text';

/** The states of a rental request and of its dispute. The inbox shows them too. */
export const rentalStatuses = {
  rsb_pending: { en: 'Pending', hi: 'जवाब बाकी' },
  rsb_approved: { en: 'Approved', hi: 'मंज़ूर' },
  rsb_declined: { en: 'Declined', hi: 'नामंज़ूर' },
  // Also where no deposit is asked.
  rsb_deposit_paid: { en: 'Ready to start', hi: 'शुरू होना बाकी' },
  rsb_active: { en: 'Active', hi: 'चालू' },
  rsb_return_initiated: { en: 'Returning', hi: 'वापसी जारी' },
  rsb_completed: { en: 'Completed', hi: 'पूरा हुआ' },
  rsb_cancelled: { en: 'Cancelled', hi: 'रद्द' },
  rsb_handoff_unverified: { en: 'Code missing', hi: 'कोड डालना बाकी' },
  rsb_deposit_due: { en: 'Deposit to return', hi: 'डिपॉज़िट लौटाना बाकी' },
  rsb_cancelled_deposit_due: { en: 'Cancelled, deposit to return', hi: 'रद्द, डिपॉज़िट लौटाना बाकी' },
  rsb_open: { en: 'Open', hi: 'जारी' },
  rsb_awaiting_response: { en: 'Awaiting response', hi: 'जवाब का इंतज़ार' },
  rsb_voting: { en: 'Moderators voting', hi: 'मॉडरेटर वोट कर रहे हैं' },
  rsb_resolved: { en: 'Resolved', hi: 'सुलझ गया' },
  rsb_dismissed: { en: 'Dismissed', hi: 'खारिज' },
  rsb_auto_closed: { en: 'Closed automatically', hi: 'अपने आप बंद' },
  rsb_unknown: { en: 'Unknown', hi: 'पता नहीं' },
} satisfies Texts;
