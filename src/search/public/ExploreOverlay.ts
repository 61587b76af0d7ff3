import { onDemand } from '@/shared/navigation/onDemand';
import { loadSearch } from '../routes';

/** The search brings every module's catalogue with it, so its code loads when it is first opened. */
export const ExploreOverlay = onDemand(async () => (await loadSearch()).ExploreOverlay);
