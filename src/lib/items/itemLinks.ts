import { type ItemModule, MODULES } from '@/constants/modules';
import type { Database } from '../database';
import { SHARE_BASE_URL } from '../settings';

type InDatabase = Database['public']['Enums']['item_module'];
export const ITEM_MODULES = Object.keys(MODULES satisfies Record<InDatabase, object>) as ItemModule[];
export type SaveModule = {
  [Name in ItemModule]: (typeof MODULES)[Name]['canSave'] extends true ? Name : never;
}[ItemModule];
export type ItemLink = { module: ItemModule; id: string };

export const isItemModule = (module: string): module is ItemModule => Object.hasOwn(MODULES, module);
export const isSaveModule = (module: string): module is SaveModule => isItemModule(module) && MODULES[module].canSave;

const WORDS = new Map(
  ITEM_MODULES.flatMap((module) => MODULES[module].linkWords.map((word) => [word as string, module])),
);
// What follows `/chat/rental/` is the id of a request, not of a listing.
const LINK = new RegExp(`(?<!/chat/)\\b(${[...WORDS.keys()].join('|')})[:/]+([0-9a-fA-F-]{36})`);

/** The first item that any text names: a share link, one of the app's own links, or an id quoted in a message. */
export function parseItemLink(text: string | null | undefined): ItemLink | null {
  const [, word = '', id] = LINK.exec(text ?? '') ?? [];
  const module = WORDS.get(word);
  return module && id ? { module, id } : null;
}

const itemPath = (module: string, id: unknown) => (isItemModule(module) && id ? `/${module}/${id}` : null);

export function itemShareUrl(module: string, id: string): string | null {
  const path = itemPath(module, id);
  return path && SHARE_BASE_URL + path;
}

/** The path of the item that a screen shows, as in its share link. */
export function pathOfItemOn(screen: { name: string; params?: object } | undefined): string | null {
  for (const module of ITEM_MODULES) {
    const { name, params } = MODULES[module].item('');
    const id = Object.entries(screen?.params ?? {}).find(([key]) => key in params)?.[1];
    if (name === screen?.name) return itemPath(module, id);
  }
  return null;
}

/** The screen that shows an item, for a module key from anywhere. */
export const itemRoute = (module: string, id: string | null | undefined) =>
  id && isItemModule(module) ? MODULES[module].item(id) : null;

export const shareKindOf = (module: ItemModule) => MODULES[module].shareKind;
/** The module of an item that was shared into a chat. */
export const moduleForShareKind = (kind: string): ItemModule | null =>
  ITEM_MODULES.find((module) => MODULES[module].shareKind === kind) ?? null;

export function itemShareText(title: unknown, lines: unknown = [], link?: string): string {
  const text = (line: unknown) => String(line ?? '').trim();
  const shown = (Array.isArray(lines) ? lines : [lines]).map(text).filter(Boolean);
  return [text(title) || 'On Nuvato', ...shown, ...(link ? ['', link] : [])].join('\n');
}
