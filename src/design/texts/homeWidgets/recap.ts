import type { Texts } from '../../language/text';

export const recap = {
  x_orv_rewards_recap__nuvato_rewards: { en: 'NUVATO REWARDS', hi: 'NUVATO रिवॉर्ड' },
  x_orv_rewards_recap__residents_of_earned: {
    en: 'Residents of {cityName} earned',
    hi: '{cityName} के निवासियों ने कमाए',
  },
  x_orv_rewards_recap__earned_across: { en: 'earned across', hi: 'कमाए, कुल' },
  x_orv_rewards_recap__last_month: { en: 'last month', hi: 'पिछले महीने' },
  x_orv_rewards_recap__total_distribution: { en: 'total distribution', hi: 'कुल बँटवारा' },
  x_orv_rewards_recap__top_earners_in: { en: 'Top earners in {cityName}', hi: '{cityName} में सबसे ज़्यादा कमाने वाले' },
  x_orv_rewards_recap__you_placed: { en: 'You placed', hi: 'आपका स्थान' },
  x_orv_rewards_recap__and_earned: { en: 'and earned', hi: 'और कमाए' },
  x_orv_rewards_recap__live_in_this_month: {
    en: '{v} live in {cityName} this month',
    hi: '{cityName} में इस महीने {v} लाइव',
  },
  x_orv_rewards_recap__post_review_and_vote_to: {
    en: 'Post, review and vote to claim your share',
    hi: 'अपना हिस्सा पाने के लिए पोस्ट, जाँच और वोट करें',
  },
  x2_orv_rewards_recap__set_aside_for_residents_who: {
    en: 'set aside for residents who keep the city up to date',
    hi: 'शहर को अपडेट रखने वाले निवासियों के लिए रखा गया',
  },
  x2_orv_rewards_recap__hide_full_list: { en: 'Hide the full list', hi: 'पूरी सूची छिपाएँ' },
  x2_orv_rewards_recap__see_the_full_top: { en: 'See the full top {v}', hi: 'पूरे टॉप {v} देखें' },
  x2_rewards_shared_among_many: { en: 'shared among {n} residents', hi: '{n} निवासियों में बँटे' },
  x2_rewards_shared_among_one: { en: 'paid to {n} resident', hi: '{n} निवासी को मिले' },
  x2_rewards_all_cities: { en: 'all {n} cities', hi: 'सभी {n} शहरों में' },
  x2_rewards_every_city: { en: 'every city', hi: 'हर शहर में' },
  x2_rewards_unnamed_earner: { en: 'A resident', hi: 'एक निवासी' },
} satisfies Texts;
