// All of Home that its first screenful can do without: it brings every module's cards, catalogues and data access.
export { getAllModuleFeedItems, getModuleLiveCounts } from '@/lib/feed/feedSources';
export { OrvCityDigest } from './digest/OrvCityDigest';
export { FeedCard } from './feed/FeedCard';
export { FeedStrips } from './feed/FeedStrips';
export { readEventFeed } from './feed/readEventFeed';
export { ThoughtShareSheet } from './feed/ThoughtShareSheet';
export { HomeScreen } from './grid/HomeScreen';
export { ModuleCustomizeSheet } from './rail/ModuleCustomizeSheet';
