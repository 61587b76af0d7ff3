import type { Texts } from '../../language/text';

export const feed = {
  feed_only_all: { en: 'Everything', hi: 'सब कुछ' },
  feed_only_news: { en: 'Only news', hi: 'सिर्फ़ खबरें' },
  feed_only_events: { en: 'Only events', hi: 'सिर्फ़ इवेंट' },
  feed_only_market: { en: 'Only for sale', hi: 'सिर्फ़ बिक्री' },
  feed_only_jobs: { en: 'Only work', hi: 'सिर्फ़ काम' },
  feed_only_discover: { en: 'Only places', hi: 'सिर्फ़ जगहें' },
  feed_only_rentals: { en: 'Only rentals', hi: 'सिर्फ़ किराया' },
  feed_caught_up: { en: "You're all caught up 🎉", hi: 'आप सब देख चुके हैं 🎉' },
  feed_exploring: { en: 'Exploring {city}', hi: '{city} देख रहे हैं' },
  feed_back_to: { en: 'Back to {city}', hi: '{city} पर लौटें' },

  feed_prefs_title: { en: 'Pick what your city news shows', hi: 'शहर की खबरों में क्या दिखे, चुनें' },
  feed_prefs_sub: {
    en: 'Choose the topics you care about and Nuvato will show you matching news from your city.',
    hi: 'जो विषय आपके काम के हैं वे चुनें — Nuvato आपके शहर की वैसी ही खबरें दिखाएगा।',
  },
  feed_prefs_pick: { en: 'Pick my interests', hi: 'मेरी पसंद चुनें' },
  feed_prefs_browse: { en: 'Show all city news', hi: 'शहर की सारी खबरें देखें' },
  feed_empty_all: { en: 'Nothing here yet', hi: 'अभी यहाँ कुछ नहीं है' },
  feed_empty_filtered: { en: 'Nothing under “{filter}” yet', hi: '“{filter}” में अभी कुछ नहीं' },
  feed_empty_sub_filtered: {
    en: 'Switch back to Everything, or look again in a little while.',
    hi: '“सब कुछ” पर लौटें, या थोड़ी देर बाद देखें।',
  },
  feed_empty_sub_prefs: {
    en: 'Nothing matches your interests right now. Look again soon, or change what you picked.',
    hi: 'अभी आपकी पसंद से कुछ मेल नहीं खाता। थोड़ी देर बाद देखें, या अपनी पसंद बदलें।',
  },
  feed_empty_sub_none: {
    en: 'No one has posted in your city yet. Be the first.',
    hi: 'आपके शहर में अभी किसी ने कुछ नहीं डाला। पहले आप करें।',
  },
  feed_empty_show_all: { en: 'Show everything', hi: 'सब कुछ दिखाएँ' },
  feed_discover_title: { en: 'Places in your city', hi: 'आपके शहर की जगहें' },
  feed_discover_sub: {
    en: 'Local spots and favourites, recommended by people who live here.',
    hi: 'यहीं रहने वाले लोगों की बताई पसंदीदा जगहें और ठिकाने।',
  },
  feed_discover_button: { en: 'See all places', hi: 'सारी जगहें देखें' },

  compose_kicker: { en: 'Talk of the town', hi: 'शहर की बात' },
  compose_prompt: { en: "What's on your mind?", hi: 'आपके मन में क्या है?' },
  compose_prompt_named: { en: "What's on your mind, {name}?", hi: '{name}, आपके मन में क्या है?' },
  compose_photo_hint: { en: 'With your name, or without it', hi: 'नाम के साथ, या बिना नाम के' },
  compose_today_many: { en: '{n} posts in {city} today', hi: '{city} में आज {n} पोस्ट' },
  compose_today_one: { en: 'One post in {city} today', hi: '{city} में आज एक पोस्ट' },
  compose_first_today: { en: 'Be the first to post in {city} today', hi: '{city} में आज पहली बात आप कहें' },
  compose_first_any: { en: 'Be the first to post today', hi: 'आज पहली बात आप कहें' },

  x_orv_report_this_post: { en: 'Report this post?', hi: 'इस पोस्ट की शिकायत करें?' },
  x_orv_tell_us_why_our_team: {
    en: 'Tell us why. Our team reviews reported posts.',
    hi: 'कारण बताएँ। हमारी टीम शिकायत की गई पोस्ट की जाँच करती है।',
  },
  x_orv_abuse_harmful: { en: 'Abuse / harmful', hi: 'गाली / नुकसानदेह' },
  feed_report_failed: { en: 'Your report was not sent', hi: 'आपकी शिकायत नहीं पहुँची' },
  x2_orv_notice_strip_government_notice: { en: 'Government notice', hi: 'सरकारी सूचना' },
  x2_orv_notice_strip_admin_notice: { en: 'Admin notice', hi: 'एडमिन सूचना' },

  shelf_rentals_title: { en: 'For rent in {city}', hi: '{city} में किराये पर' },
  shelf_market_title: { en: 'For sale in {city}', hi: '{city} में बिकाऊ' },
  shelf_jobs_title: { en: 'Work in {city}', hi: '{city} में काम' },
  shelf_events_title: { en: "What's on in {city}", hi: '{city} के इवेंट' },
  shelf_news_latest: { en: 'Latest from {city}', hi: '{city} की ताज़ा खबरें' },
  shelf_sub_news_latest: { en: 'Told by people who live here', hi: 'यहीं के लोगों की ज़ुबानी' },
  shelf_sub_events: { en: '{n} coming up', hi: '{n} होने वाले हैं' },
  shelf_sub_live: { en: '{n} live now', hi: 'अभी {n} उपलब्ध' },
  feed_k_rentals_sub: { en: 'New for rent near you', hi: 'आपके पास किराये पर नया' },
  feed_k_market_sub: { en: 'New for sale near you', hi: 'आपके पास बिक्री में नया' },
  feed_k_jobs_sub: { en: 'New work near you', hi: 'आपके पास नया काम' },
} satisfies Texts;
