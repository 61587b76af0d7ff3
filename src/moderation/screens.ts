export { ReviewScreen } from './review/ReviewScreen';
export { TaskCenterScreen } from './tasks/TaskCenterScreen';
