import type { ModQueueRow } from '@/lib/api/admin/modQueue';
import type { MyProfile } from '@/lib/api/myProfile';
import type { AdminDrill } from '../drills/drillRecords';
import type { Go, RouteItem } from './routeTarget';

/** What the console hands to every section. */
export type SectionProps = {
  /** The key of the chosen sub-tab. */
  facet?: string;
  /** The console's city scope, null for all cities. Today, the review queue, module health and the drills follow it. */
  cityId: string | null;
  go: Go;
  /** Opens a person's record over the whole console. */
  onOpenPerson(person: { id: string; handle?: string | null }): void;
  /** Sets the Review badge from a queue that was just read. */
  onCounts(queue: ModQueueRow): void;
  moduleKind: string | null;
  /** What the last `go` asked for within the page. */
  tool: string | null;
  item: RouteItem | null;
  /** The admin has gone on to another view than that. */
  onLeaveCase(): void;
  onOpenModule(kind: string | null): void;
  profile: MyProfile;
};

/** What a section hands to every page. A page takes what it needs of it. */
export type PageProps = SectionProps & { requestDrill(drill: AdminDrill): void };
