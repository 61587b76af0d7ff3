// All of Home that its first screenful can do without: it brings every module's cards, catalogues and data access.

export { OrvCityDigest } from './digest/OrvCityDigest';
export { FeedCard } from './feed/FeedCard';
export { FeedStrips } from './feed/FeedStrips';
export { getAllModuleFeedItems } from './feed/feedSources';
export { readEventFeed } from './feed/readEventFeed';
export { ThoughtShareSheet } from './feed/ThoughtShareSheet';
export { HomeScreen } from './grid/HomeScreen';
export { ModuleCustomizeSheet } from './rail/ModuleCustomizeSheet';
export { OrvCommentsSheet } from './thoughts/OrvCommentsSheet';
