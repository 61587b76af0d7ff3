import { whatsappHref } from '@/design/detail/phone';
import { hasValidCoords, mapsLink } from '@/design/maps/coordinates';
import type { TextKey } from '@/design/texts/events';
import type { Glyph } from '@/design/theme/icons';
import { SOCIAL_COLOR } from '@/design/theme/socials';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { profileLink, webLink } from '@/lib/items/contactLinks';
import { openLink } from '@/platform/openLink';

// People type these links. Only web pages, numbers and mail addresses are ever opened.

export const opening = (link: string | undefined) => (link ? () => void openLink(link) : undefined);

export function directionsTo({ googleMapsUrl, latitude, longitude, address, venueName, has }: CityEvent) {
  if (!has.location) return undefined;
  const isPinned = hasValidCoords(latitude, longitude);
  const place = isPinned ? { lat: Number(latitude), lng: Number(longitude) } : address || venueName || '';
  return webLink(googleMapsUrl) ?? mapsLink(place);
}

export type LinkAction = { label: TextKey; icon: Glyph; link: string };

const usable = (label: TextKey, icon: Glyph, link?: string): LinkAction[] => (link ? [{ label, icon, link }] : []);

/** Nobody should pay for what was removed, is over or was called off. While its details are sold, they are all there. */
export const canStillGo = ({ status, calledOffAt }: CityEvent) => !['removed', 'past'].includes(status) && !calledOffAt;

const waysIn = (event: CityEvent) => [
  ...usable('ed_buy_tickets', 'ticket', webLink(event.ticketUrl)),
  ...usable('ed_register_btn', 'create', webLink(event.registrationUrl)),
];

export const ticketActions = (event: CityEvent): LinkAction[] =>
  canStillGo(event) ? [...waysIn(event), ...usable('ed_pay_link', 'card', webLink(event.paymentLink))] : [];

/** The one thing that the bar below the page offers to somebody with access. */
export const stickyAction = (event: CityEvent): LinkAction | undefined =>
  canStillGo(event) ? [...waysIn(event), ...usable('ed_directions', 'navigate', directionsTo(event))][0] : undefined;

/** Whether there is anything to reach the organiser by, or to get in. */
export const hasContacts = (event: CityEvent) =>
  event.has.contact || event.has.social || event.has.extras || Boolean(event.upiId) || ticketActions(event).length > 0;

export function socialsOf(event: CityEvent) {
  const pages: [keyof typeof SOCIAL_COLOR, Glyph, string | undefined][] = [
    ['instagram', 'logo-instagram', profileLink('instagram', event.socialInstagram)],
    ['facebook', 'logo-facebook', profileLink('facebook', event.socialFacebook)],
    ['twitter', 'logo-twitter', profileLink('twitter', event.socialTwitter)],
    ['whatsapp', 'logo-whatsapp', webLink(event.socialWhatsapp) ?? whatsappHref(event.socialWhatsapp)],
    ['telegram', 'paper-plane', profileLink('telegram', event.socialTelegram)],
    ['youtube', 'logo-youtube', profileLink('youtube', event.socialYoutube)],
  ];
  return pages.flatMap(([name, icon, link]) => (link ? [{ name, icon, link, color: SOCIAL_COLOR[name] }] : []));
}
