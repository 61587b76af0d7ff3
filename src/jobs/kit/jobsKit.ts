// Re-exports, so that a jobs screen takes its tokens and its components from one place.
export {
  C,
  GRAD,
  gradientFor,
  HIT,
  JOB_MODE,
  type JobSide,
  R,
  S,
  SHADOW,
  SHADOW_LG,
  T,
  TAB_BAR_HEIGHT,
  TONES,
  type Tone,
  tint,
  VEIL,
} from '@/design/theme/jobs';
export { GhostButton, Gradient, PrimaryButton } from './buttons';
export { CategoryMark, CategoryTile } from './CategoryTile';
export { Chip, FilterChip, MatchBadge, WhyRow } from './chips';
export {
  CardShell,
  EmptyState,
  InlineLoader,
  Rail,
  SafetyNote,
  SkeletonCard,
  SkeletonList,
  StickyBar,
  useListBottomPadding,
} from './frames';
export { JobsModeMark } from './JobsModeMark';
export { SearchBar } from './SearchBar';
export { SectionHeader } from './SectionHeader';
export { JobTabs, Segmented } from './tabs';
export { tap, withTap } from './tap';
