import { registerTexts } from '../language/text';
import { texts as common } from './common';

/** Apart from the moderators' table, so that the details of places and events don't have to load that. */
export const texts = registerTexts(
  {
    x2_report_fraud_butto_open_fraud_investigation: { en: 'Open fraud investigation', hi: 'धोखाधड़ी की जाँच शुरू करें' },
    x2_report_fraud_butto_flag_as_fraud_ring_uphold: {
      en: 'Flag as fraud ring (uphold)',
      hi: 'धोखाधड़ी गिरोह के रूप में चिह्नित करें (समर्थन)',
    },
    x_report_fraud_butto_investigation_opened: { en: 'Investigation opened', hi: 'जाँच शुरू हो गई' },
    x_report_fraud_butto_consensus_reached: { en: 'Consensus reached', hi: 'सहमति बन गई' },
    x_report_fraud_butto_your_uphold_completed_the_3: {
      en: 'Your uphold completed the 3-mod threshold — a fraud investigation has been opened.',
      hi: 'आपके समर्थन से 3 मॉडरेटर की सीमा पूरी हुई — धोखाधड़ी की जाँच शुरू हो गई है।',
    },
    x_report_fraud_butto_recorded: { en: 'Recorded', hi: 'दर्ज हो गया' },
    x2_task_center_config_find_bad_posts: { en: 'Find bad posts', hi: 'खराब पोस्ट खोजें' },
  },
  common,
);
export const { tl, useText } = texts;
