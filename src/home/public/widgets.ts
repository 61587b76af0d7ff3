export { OrvHyperlocalOffersStrip } from '../offers/OrvHyperlocalOffersStrip';
export { NeighborhoodPromptCard } from '../quiz/NeighborhoodPromptCard';
export { ProgressiveProfilePrompt } from '../quiz/ProgressiveProfilePrompt';
export { OrvRewardsRecapCard } from '../recap/OrvRewardsRecapCard';
export { OrvCommentsSheet } from '../thoughts/OrvCommentsSheet';
export { OrvComposer } from '../thoughts/OrvComposer';
export { OrvThoughtCard } from '../thoughts/OrvThoughtCard';
