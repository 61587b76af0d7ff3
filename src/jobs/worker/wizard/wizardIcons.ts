import type { Glyph } from '@/design/theme/icons';

const FIELD_ICONS: Record<string, Glyph | undefined> = {
  years_experience: 'calendar-outline',
  years_driving: 'speedometer-outline',
  tools_owned: 'build-outline',
  engagement_mode: 'home-outline',
  comfort: 'heart-outline',
  vehicles_owned: 'car-outline',
  license_types: 'card-outline',
  highest_qualification: 'school-outline',
  shifts: 'partly-sunny-outline',
  perks: 'gift-outline',
};

export const fieldIcon = (key: string): Glyph => FIELD_ICONS[key] ?? 'help-circle-outline';

/** The first that matches counts. Short words must stand alone: "car" is in "eldercare", "lab" in "labourer". */
const ROLE_ICONS: [RegExp, Glyph][] = [
  [/electric/, 'flash'],
  [/plumb/, 'water'],
  [/carpenter|wood/, 'hammer'],
  [/paint/, 'color-palette'],
  [/mason|mistry|construct/, 'construct'],
  [/\bac\b|refrig|fridge/, 'snow'],
  [/mobile|laptop|computer/, 'phone-portrait'],
  [/mechanic|\bcar\b|bike/, 'speedometer'],
  [/welder|fabric/, 'build'],
  [/maid|\bhouse|clean/, 'home'],
  [/cook|chef/, 'restaurant'],
  [/nanny|baby/, 'people'],
  [/elder/, 'accessibility'],
  [/garden/, 'leaf'],
  [/watch|secur|guard/, 'shield-checkmark'],
  [/dhobi|iron|laundry/, 'shirt'],
  [/pet/, 'paw'],
  [/driver|taxi/, 'car'],
  [/delivery|courier/, 'bicycle'],
  [/loader|move|pack/, 'cube'],
  [/tutor|teach/, 'book'],
  [/spoken|english|language/, 'chatbubbles'],
  [/music|dance/, 'musical-notes'],
  [/yoga|fitness|sport/, 'barbell'],
  [/sales|tele/, 'megaphone'],
  [/recept|office|peon|data/, 'desktop'],
  [/account|tally/, 'calculator'],
  [/photo|video|edit/, 'camera'],
  [/design|graphic/, 'color-filter'],
  [/social media|content/, 'trending-up'],
  [/event|decor|dj|anchor/, 'sparkles'],
  [/makeup|beautic|mehendi/, 'rose'],
  [/legal|clerk|document|typist/, 'document-text'],
  [/nurse|compound|pharm|\blab\b|physio|\bward\b/, 'medkit'],
  [/waiter|stew|barista|kitchen helper/, 'wine'],
];

export const roleIcon = (role: string | null): Glyph =>
  ROLE_ICONS.find(([pattern]) => pattern.test(role?.toLowerCase() ?? ''))?.[1] ?? 'briefcase';
