import type { ComponentType } from 'react';
import type { Tone } from '@/design/theme/admin';
import type { Glyph } from '@/design/theme/icons';
import type { Penalty, PenaltyResult } from '@/lib/api/admin/penalty';
import type { ButtonProps } from '../../../kit/Button';
import type { Option } from '../../../kit/Chip';
import type { confirm } from '../../../kit/dialogs';
import type { Person } from '../PersonCard';
import type { Tile } from '../Tiles';
import type { DateChips } from './dateChips';

export const LIVE_PAGE_SIZE = 20;

/** Texts are trimmed, and null where they are empty. */
export type ListingSearch = Record<
  'cityId' | 'q' | 'poster' | 'listingId' | 'categoryId' | 'dateFrom' | 'dateTo',
  string | null
> & { status: string; sort: string; limit: number; offset: number };

/** For one listing by its id, whatever its state. */
export const ANY_ONE = {
  ...{ q: null, poster: null, categoryId: null, dateFrom: null, dateTo: null },
  ...{ status: 'all', sort: 'recent', limit: 1, offset: 0 },
};

/** The status of what would be live, but for a fraud case that hides it. */
export const HIDDEN = { label: 'HIDDEN', tone: 'warn' } as const;

export type Mark = { label: string | number; icon?: Glyph; tone?: Tone };

/** How one listing looks, as a row and on its sheet. */
export type ListingView = {
  title: string;
  photos: readonly string[];
  status: { label: string; tone?: Tone };
  isFlagged: boolean;
  /** The row's second line. */
  line: string;
  /** Beside the status. One whose label is 0 or empty is left out. */
  marks: readonly (Mark | false)[];
  tiles: readonly Tile[];
  person: Person | null | undefined;
  personChips?: readonly string[];
};

export type ListingAction<Row> = Pick<ButtonProps, 'label' | 'kind'> & { confirm?: Parameters<typeof confirm>[0] } & (
    | {
        /** Answers with what has changed in the listing. The sheet stays open. */
        change(): Promise<Partial<Row>>;
      }
    | {
        /** Afterwards the list is searched again, the sheet closes, and `done` is told. */
        run(): Promise<unknown>;
        done: string;
      }
  );

/** All that a module tells the live listings about itself. */
export type Listings<Row> = {
  icon: Glyph;
  /** Said in place of the list while no city is selected. Without it all cities are searched then. */
  needsCity?: string;
  /** `person` is "Poster", "Seller", "Owner" or "Employer"; `search` and `listingId` are placeholders. */
  texts: Record<'person' | 'search' | 'listingId' | 'empty', string> & { unknownPerson?: string };
  /** Of the statuses and of the sorts the first is the default. */
  statuses: readonly Option<string>[];
  sorts: readonly Option<string>[];
  /** By default the day of posting. */
  dates?: DateChips;
  categories(): Promise<Option<string>[]>;
  search(search: ListingSearch): Promise<{ rows: Row[]; total: number }>;
  view(row: Row): ListingView;
  /** The buttons in their order. 'note' and 'penalty' open the dialogs. */
  actions(row: Row): readonly (ListingAction<Row> | 'note' | 'penalty' | false)[];
  note?: {
    title: string;
    placeholder: string;
    of(row: Row): string | null | undefined;
    save(row: Row, text: string): Promise<Partial<Row>>;
    /** Told after a save. */
    done?: string;
  };
  penalize(row: Row, penalty: Penalty): Promise<PenaltyResult>;
  /** Drawn below the person's card. */
  BelowPerson?: ComponentType<{ row: Row }>;
};
