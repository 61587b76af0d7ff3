// A browser has no store that is safer than its plain one.
export { storage as secureStore } from './storage';
