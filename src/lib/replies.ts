import type { AccountsReplies } from './replies/accounts';
import type { AdminReplies } from './replies/admin';
import type { ChatReplies } from './replies/chat';
import type { DiscoverReplies } from './replies/discover';
import type { EventsReplies } from './replies/events';
import type { HomeReplies } from './replies/home';
import type { JobsReplies } from './replies/jobs';
import type { MarketReplies } from './replies/market';
import type { ModerationReplies } from './replies/moderation';
import type { NewsReplies } from './replies/news';
import type { ProfileReplies } from './replies/profile';
import type { RentalsReplies } from './replies/rentals';
import type { SystemReplies } from './replies/system';
import type { VerificationReplies } from './replies/verification';
import type { WalletReplies } from './replies/wallet';

/**
 * What the procedures answer whose type the database knows only as JSON: a file an area, a line a procedure. `rpc` reads
 * it, so that a wrong field fails to compile in every caller.
 */
export interface Replies
  extends AccountsReplies,
    AdminReplies,
    ChatReplies,
    DiscoverReplies,
    EventsReplies,
    HomeReplies,
    JobsReplies,
    MarketReplies,
    ModerationReplies,
    NewsReplies,
    ProfileReplies,
    RentalsReplies,
    SystemReplies,
    VerificationReplies,
    WalletReplies {}
