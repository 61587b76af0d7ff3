import { SEARCH_MODULE_BY_KEY } from '@/constants/search/searchModules';
import { at, atf, findText, type TextKey } from '@/design/texts/search';
import type { Glyph } from '@/design/theme/icons';
import { formatScheduleLine } from '@/lib/events/scheduleTexts';
import { rentPrice } from '@/lib/feed/rentPrice';
import { payRange } from '@/lib/jobs/payRange';
import { groupLabel, roleLabel } from '@/lib/jobs/taxonomyLookups';
import { priceOrBand, purposeTag } from '@/lib/market/listingLabels';
import type { SearchItem } from '@/lib/search/searchResult';
import { timeAgo } from '@/lib/values/ages';
import type { ModuleCardInput } from '@/shared/cards/ModuleCard';
import { categoryName } from './catalogueNames';
import { workerRoleFor } from './searchTarget';

export type CardSpec = Omit<ModuleCardInput<SearchItem>, 'item' | 'onPress'>;

/** Which of a result's fields fills which slot of the card. */
export function cardFor(item: SearchItem, lang: string, q: string): CardSpec {
  const { module, subtitle, price_paise: price, price_max_paise: most, price_unit: unit } = item;
  const extra = item.extra ?? {};
  const badge = (key: TextKey, icon: Glyph) => ({ text: at(key, lang), icon });
  const when = item.created_at ? timeAgo(item.created_at, lang) : null;
  const category = categoryName(
    module,
    item.subcategory_id || item.category_id,
    item.subcategory_label || item.category_label,
    lang,
    extra.category_hi,
  );
  const rating = item.rating && item.rating > 0 ? item.rating : null;
  const plain = { module: SEARCH_MODULE_BY_KEY[module]?.theme ?? module, title: item.title ?? '' };
  const trusted = { ...plain, trust: item.verified ? { label: at('verified', lang), tone: 'verified' } : null };
  const listed = {
    ...trusted,
    image: item.thumb,
    photoCount: extra.photo_count ?? 0,
    where: subtitle,
    facts: [category],
  };

  switch (module) {
    case 'rentals':
      return {
        ...{ ...listed, when, rating },
        dimMedia: extra.available_now === false,
        headline: price ? rentPrice({ minPaise: price, maxPaise: most || price, unit: unit || 'day' }, lang) : null,
        badge: badge('feed_for_rent', 'key'),
      };
    case 'market': {
      const isService = extra.type === 'service';
      const { icon, text } = purposeTag(extra);
      return {
        ...{ ...listed, when, rating },
        headline: priceOrBand(extra),
        facts: [category, !isService && findText(`r_cond_${extra.condition}`, lang)],
        badge: badge(text, icon),
      };
    }
    case 'jobs':
      return {
        ...{ ...trusted, when, textLed: true, where: subtitle },
        headline: payRange(extra.pay_min_paise, extra.pay_max_paise, unit, lang),
        facts: [item.subcategory_id ? roleLabel(item.subcategory_id, lang) : groupLabel(item.category_id, lang)],
        badge: badge('feed_hiring', 'briefcase'),
      };
    case 'workers': {
      const others = (extra.roles?.length ?? 0) - 1;
      return {
        ...{ ...trusted, rating, image: item.thumb },
        title: roleLabel(workerRoleFor(item, q), lang),
        headline: price ? payRange(price, most, unit, lang) : null,
        when: extra.available_now ? at('srch_available_now', lang) : null,
        facts: [subtitle, others > 0 && atf('srch_more_skills', lang, { n: others })],
        badge: badge('srch_tag_worker', 'person'),
      };
    }
    case 'events':
      return { ...listed, headline: formatScheduleLine(item, { lang }), badge: badge('srch_tag_event', 'calendar') };
    case 'discover':
      return { ...listed, rating, badge: badge('srch_tag_place', 'compass') };
    case 'news':
      return { ...listed, when, photoCount: 0, textLed: !item.thumb, badge: badge('srch_tag_news', 'newspaper') };
    case 'people':
      return {
        ...{ ...trusted, image: item.thumb },
        facts: [subtitle && `@${subtitle.replace(/^@/, '')}`],
        badge: item.friend ? badge('srch_friend', 'people') : badge('srch_tag_person', 'person'),
      };
    case 'posts':
      return {
        ...{ ...plain, when, textLed: true },
        facts: [item.anonymous ? at('cn_anonymous', lang) : subtitle],
        badge:
          item.category_id === 'question'
            ? badge('srch_tag_question', 'help-circle')
            : badge('srch_tag_post', 'chatbubble'),
      };
    default:
      return { ...plain, where: subtitle };
  }
}
