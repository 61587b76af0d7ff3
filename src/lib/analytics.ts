import { useEffect } from 'react';
import { installationId } from '@/platform/appInfo';
import { storage } from '@/platform/storage';
import type { Json } from './database';
import { rpc } from './rpc';
import { confirmedUser } from './session/authCache';

const DEVICE_KEY = '@nuvato/device_id';
const FLUSH_AT = 10;
const FLUSH_AFTER_MS = 1000;
const FLUSH_EVERY_MS = 15_000;

type Payload = { [detail: string]: Json | undefined };
type Place = { cityId?: string | null; neighborhoodId?: string | null };
type Options = Payload & Place & { module?: string | null };
type AnalyticsEvent = Place & { eventType: string; module?: string | null; payload: Payload };

const queue: AnalyticsEvent[] = [];
const context: { ui_mode?: 'easy' | 'full'; lang?: 'en' | 'hi' } = {};
const sessionId = generateUuid();
let deviceId: Promise<string> | undefined;
let running = false;
let timer: ReturnType<typeof setTimeout> | undefined;

setInterval(flushAnalytics, FLUSH_EVERY_MS);

/** What every later event tells about the app's state, unless it says otherwise itself. */
export function setTrackContext({ uiMode, lang }: { uiMode?: string; lang?: string }) {
  if (uiMode === 'easy' || uiMode === 'full') context.ui_mode = uiMode;
  if (lang === 'en' || lang === 'hi') context.lang = lang;
}

/** Notes an event. It is sent later, and nothing that goes wrong with it reaches the caller. */
export function trackEvent(type: string, module?: string | null, payload?: Payload) {
  enqueue({ eventType: type, module, payload: { ...payload } });
}

/** The same for an event with a place; what else stands in the options are its details. */
export function track(type: string, { module, cityId, neighborhoodId, ...payload }: Options = {}) {
  enqueue({ eventType: type, module, cityId, neighborhoodId, payload });
}

const trackIn =
  (module: string) =>
  (type: string, options?: Options): void =>
    track(type, { ...options, module });
export const trackDiscover = trackIn('discover');
export const trackEvents = trackIn('events');
export const trackJobs = trackIn('jobs');
export const trackMarket = trackIn('marketplace');
export const trackRentals = trackIn('rentals');
export const trackCivic = trackIn('civic');
export const trackWallet = trackIn('wallet');
export const trackAuth = trackIn('auth');
export const trackOrv = trackIn('orv');

/** Records once that a screen was shown. */
export function useScreenTrack(screen: string, module?: string) {
  useEffect(() => trackEvent('screen_open', module, { screen }), [screen, module]);
}

export function trackSearch(module: string, query: string, count?: number) {
  if (module && query) trackEvent('search', module, { query: query.slice(0, 200), results_count: Number(count) || 0 });
}

export function trackFilter(module: string, filterKey: string, value?: string | number | boolean | null) {
  const filter_value = value == null ? null : String(value).slice(0, 100);
  if (module && filterKey) trackEvent('filter_apply', module, { filter_key: filterKey, filter_value });
}

export function trackPagination(module: string, page: number | string) {
  if (module && page) trackEvent('pagination', module, { page: Number(page) || 1 });
}

export function trackOnboarding(step: string, action: string) {
  if (step && action) trackEvent('onboarding_step', 'onboarding', { step, action });
}

function enqueue(event: AnalyticsEvent) {
  if (!event.eventType) return;
  event.payload.ui_mode ??= context.ui_mode;
  event.payload.lang ??= context.lang;
  queue.push(event);
  if (queue.length >= FLUSH_AT) {
    clearTimeout(timer);
    timer = undefined;
    void flushAnalytics();
  } else {
    timer ??= setTimeout(() => {
      timer = undefined;
      void flushAnalytics();
    }, FLUSH_AFTER_MS);
  }
}

/** Sends what is queued, in order. Without a connection it waits on; with nobody signed in it is dropped. */
export async function flushAnalytics() {
  if (running || !queue.length) return;
  running = true;
  try {
    if (!(await confirmedUser())) {
      queue.length = 0;
      return;
    }
    const p_device_id = await getDeviceId();
    for (let event = queue[0]; event; event = queue[0]) {
      const { status } = await rpc('track_event', {
        p_event_type: event.eventType,
        p_module: event.module || 'unknown',
        p_payload: event.payload,
        p_city_id: event.cityId || null,
        p_neighborhood_id: event.neighborhoodId || null,
        p_session_id: sessionId,
        p_device_id,
      });
      // No status, no answer: the connection is gone. Whatever the backend answers, it has had the event.
      if (!status) return;
      queue.shift();
    }
  } catch {
    // The backend can't say who is signed in: the events wait for the next try.
  } finally {
    running = false;
  }
}

/** An id of this installation that outlives a launch. */
export function getDeviceId(): Promise<string> {
  deviceId ??= findDeviceId();
  return deviceId;
}

async function findDeviceId(): Promise<string> {
  const known = installationId() || (await storage.get(DEVICE_KEY).catch(() => null));
  if (known) return known;
  const made = generateUuid();
  await storage.set(DEVICE_KEY, made).catch(() => {});
  return made;
}

/** Tells the backend which campaign a link came from, if any. */
export async function captureAttributionFromUrl(url: string) {
  try {
    const { searchParams: query } = new URL(url);
    if (!query.get('utm_source') && !query.get('utm_campaign')) return;
    await rpc('capture_attribution', {
      p_utm_source: query.get('utm_source'),
      p_utm_medium: query.get('utm_medium'),
      p_utm_campaign: query.get('utm_campaign'),
      p_utm_term: query.get('utm_term'),
      p_utm_content: query.get('utm_content'),
      p_referrer: query.get('referrer') || null,
      p_device_meta: {},
    });
  } catch {
    // Not a link that can be read.
  }
}

export function generateUuid(): string {
  return 'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (place) => {
    const digit = Math.floor(Math.random() * 16);
    return (place === 'x' ? digit : (digit & 3) | 8).toString(16);
  });
}
