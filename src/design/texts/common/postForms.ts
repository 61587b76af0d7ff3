import type { Texts } from '@/design/language/text';

/** What the forms of all modules have: photos, a video and tags. */
export const postForms = {
  phone_broken: { en: 'A mobile number has 10 digits.', hi: 'मोबाइल नंबर में 10 अंक होते हैं।' },
  pd_photos: { en: 'Photos', hi: 'फ़ोटो' },
  pd_cover: { en: 'Cover', hi: 'कवर' },
  pd_make_cover: { en: 'Make photo {n} the cover', hi: 'फ़ोटो {n} को कवर बनाएँ' },
  pd_gallery: { en: 'Gallery', hi: 'गैलरी' },
  pd_camera: { en: 'Camera', hi: 'कैमरा' },
  pd_remove: { en: 'Remove', hi: 'हटाएँ' },
  pd_remove_photo_q: { en: 'Remove this photo?', hi: 'यह फ़ोटो हटाएँ?' },
  pd_limit: { en: 'That is all', hi: 'इतना ही' },
  pd_max_photos: { en: 'There is room for {count} photos.', hi: '{count} फ़ोटो ही जोड़ सकते हैं।' },
  pd_permission: { en: 'The camera is not allowed', hi: 'कैमरे की अनुमति नहीं है' },
  pd_camera_required: {
    en: 'Allow it for Nuvato in the settings, or choose a photo from the gallery.',
    hi: 'सेटिंग में Nuvato को कैमरे की अनुमति दें, या गैलरी से फ़ोटो चुनें।',
  },
  pd_photo_pick_failed: { en: "The photo couldn't be added.", hi: 'फ़ोटो नहीं जुड़ पाई।' },
  pd_videos: { en: 'Video', hi: 'वीडियो' },
  pd_pick_video: { en: 'Choose a video', hi: 'वीडियो चुनें' },
  pd_too_large: { en: 'The video is too large', hi: 'वीडियो बहुत बड़ा है' },
  pd_too_large_msg: { en: 'It may have up to {mb} MB.', hi: 'यह {mb} MB तक का हो सकता है।' },
  pd_too_long: { en: 'The video is too long', hi: 'वीडियो बहुत लंबा है' },
  pd_too_long_msg: { en: 'It may last up to {seconds} seconds.', hi: 'यह {seconds} सेकंड तक का हो सकता है।' },
  pd_video_pick_failed: { en: "The video couldn't be added.", hi: 'वीडियो नहीं जुड़ पाया।' },

  x_tag_input_add_a_tag: { en: 'Add a tag', hi: 'टैग लिखें' },
  x_tag_input_max_tags: { en: '{max} tags at most', hi: 'ज़्यादा से ज़्यादा {max} टैग' },
  x_tag_input_add_tag: { en: 'Add tag', hi: 'टैग जोड़ें' },
  x2_tag_input_remove_tag: { en: 'Remove tag {t}', hi: 'टैग {t} हटाएँ' },
  x2_tag_input_suggestions: { en: 'Suggestions', hi: 'सुझाव' },
  x2_tag_input_popular_tags: { en: 'Popular tags', hi: 'लोकप्रिय टैग' },
  x2_tag_input_add_suggested_tag: { en: 'Add suggested tag {s}', hi: 'सुझाया टैग {s} जोड़ें' },
  x_tag_input_others_popular_tags_appear_as: {
    en: '{length}/{max} · popular tags of others appear as you type',
    hi: '{length}/{max} · लिखते समय दूसरों के लोकप्रिय टैग दिखेंगे',
  },
} satisfies Texts;
