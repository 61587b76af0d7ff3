// Re-exports, so that a jobs screen takes its tokens and its components from one place.
export * from '@/design/theme/jobs';
export * from './buttons';
export * from './CategoryTile';
export * from './chips';
export * from './frames';
export * from './JobsModeMark';
export * from './SearchBar';
export * from './SectionHeader';
export * from './tabs';
export * from './tap';
