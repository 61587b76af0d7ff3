export { EasyPostScreen } from './easyPost/EasyPostScreen';
export { ExploreOverlay } from './explore/ExploreOverlay';
