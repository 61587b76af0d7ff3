import type { Texts } from '@/design/language/text';

/** What every thread of comments shows. */
export const comments = {
  nd_comments_header: { en: 'Comments', hi: 'लोगों के कमेंट' },
  nd_first_comment: { en: 'Be the first to comment.', hi: 'पहला कमेंट आप लिखें।' },
  ed_comments_failed: { en: "Couldn't load the comments.", hi: 'कमेंट लोड नहीं हो पाए।' },
  nd_load_earlier: { en: 'Earlier comments', hi: 'पुराने कमेंट' },
  nd_load_more: { en: 'Show more comments', hi: 'और कमेंट देखें' },
  ed_add_comment: { en: 'Write a comment', hi: 'कमेंट लिखें' },
  nd_sign_in_to_join: { en: 'Sign in to comment', hi: 'कमेंट करने के लिए साइन इन करें' },
  nd_reply: { en: 'Reply', hi: 'जवाब दें' },
  nd_reply_to_ph: { en: 'Reply to {name}…', hi: '{name} को जवाब लिखें…' },
  x_orv_comments_sheet_replying_to: { en: 'Replying to {name}', hi: '{name} को जवाब' },
  nd_view_reply_one: { en: 'View 1 reply', hi: '1 जवाब देखें' },
  nd_view_replies: { en: 'View {count} replies', hi: '{count} जवाब देखें' },
  ed_all_replies: { en: 'Show all {count} replies', hi: 'सभी {count} जवाब देखें' },
  nd_hide_replies: { en: 'Hide replies', hi: 'जवाब छिपाएँ' },
  nd_delete_title: { en: 'Delete this comment?', hi: 'यह कमेंट मिटाना है?' },
  nd_delete_body: { en: 'Any replies to it go with it.', hi: 'इस पर आए जवाब भी हट जाएँगे।' },
  nd_delete_failed: { en: 'The comment was not deleted. Please try again.', hi: 'कमेंट नहीं मिटा। फिर कोशिश करें।' },
} satisfies Texts;
