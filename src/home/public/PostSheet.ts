export { PostSheet } from '../PostSheet';
