export { AdminScreen2 } from './shell/AdminScreen2';
