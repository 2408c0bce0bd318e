import { debugSections } from '@/debug/debugSections';
import { registerMails } from './mails/registerMails';
import { registerPhone } from './phone/registerPhone';
import { registerTracking } from './tracking/registerTracking';

/** What players allow the maker beyond the game. */
export function registerConsents(): void {
  registerMails();
  registerTracking();
  registerPhone();
  debugSections.register(() => import('./debug'));
}
