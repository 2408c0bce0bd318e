/** For screens of other features that load on the first visit. */
export { ProfileUtils } from './ProfileUtils';
