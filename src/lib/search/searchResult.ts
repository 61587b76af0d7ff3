type Optional<Fields> = { [Name in keyof Fields]?: Fields[Name] | null };

export type SearchItem = { module: string; id: string } & Optional<{
  title: string;
  /** The place, the handle or the author. */
  subtitle: string;
  thumb: string;
  created_at: string;
  /** All dates of an event. */
  occurrences: { starts_at: string; ends_at: string | null }[];
  verified: boolean;
  rating: number;
  /** Never of a marketplace item, whose exact price is paid for. */
  price_paise: number;
  price_max_paise: number;
  price_unit: string;
  category_id: string;
  category_label: string;
  subcategory_id: string;
  subcategory_label: string;
  friend: boolean;
  anonymous: boolean;
  extra: Optional<{
    photo_count: number;
    available_now: boolean;
    type: string;
    condition: string;
    price_band: string;
    /** Only of what is free. */
    price_inr: number;
    pay_min_paise: number;
    pay_max_paise: number;
    roles: string[];
    user_id: string;
    category_hi: string;
    body: string;
    kind: string;
    author_id: string;
    author_avatar: string;
    author_verification: number;
    likes: number;
    comments: number;
    shares: number;
  }>;
}>;

export type ModuleCount = { module: string; count: number };
export type CategoryCount = ModuleCount & { id: string; label: string; label_hi?: string | null };

export type AppSearchResult = {
  ok: boolean;
  error?: string;
  mode: string;
  /** Whatever the filters are. */
  modules: ModuleCount[];
  categories: CategoryCount[];
  subcategories: CategoryCount[];
  /** The first items of each module, in a search over all of them. */
  groups: (ModuleCount & { items: SearchItem[] })[];
  /** A page, in a search inside one module. */
  items: SearchItem[];
  total: number;
  completions: string[];
  trending: string[];
  /** Beside results the words by which they were found, if they lack others; without any, a query that finds something. */
  did_you_mean: string | null;
  semantic?: boolean;
};

export const itemKey = ({ module, id }: SearchItem) => `${module}:${id}`;

export const sumCounts = (entries: ModuleCount[]) => entries.reduce((sum, { count }) => sum + (Number(count) || 0), 0);

export const sumModules = (reply: AppSearchResult) => sumCounts(reply.modules);
