/** For screens of other features, which load when they are first shown. */
export { BlockUserDialog } from './dialogs/BlockUserDialog';
export { reportAddress } from './screens/pageAddresses';
