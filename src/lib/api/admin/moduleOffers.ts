import type { ModuleTopic } from '@/constants/modules';
import { rpc } from '../../rpc';
import { dataOf } from '../result';
import { sendBroadcast } from './broadcasts';

export type ModuleAudience = {
  reach: number;
  module_active_users: number;
  top_cities: { city_id: string; name: string | null; count: number }[];
  suggested_segment: { city_id: string | null };
};

export const MODULE_OFFER_LINKS: Record<string, string> = {
  discover: '/discover/my-places',
  events: '/events',
  marketplace: '/marketplace',
  rentals: '/rentals',
  jobs: '/jobs',
  city_news: '/news',
} satisfies Record<ModuleTopic, string>;

/** The reach is that of the given city, or else of the module's busiest. */
export const getModuleAudience = (kind: string, cityId: string | null = null) =>
  dataOf(rpc('admin_module_audience', { p_kind: kind, p_city_id: cityId }));

/** By its type the backend knows to send it to the audience above, not to the whole city. */
export const sendModuleOffer = (kind: string, cityId: string, words: { title: string; body: string }) =>
  sendBroadcast(
    { mode: 'city', cityId },
    {
      ...words,
      category: 'marketing',
      deepLink: MODULE_OFFER_LINKS[kind],
      actionData: { source: 'module_offer', module: kind },
      notificationType: 'module_offer',
    },
  );
