/** For screens of other features that load on the first visit. */
export { PinPage } from './pages/PinPage';
