/** What friends are searched with: for screens of other features, which load when they are first shown. */
export { NoResultsFoundCell } from './lists/NoResultsFoundCell';
