import { registerMails } from './mails/registerMails';

/** What players allow the maker beyond the game. */
export function registerConsents(): void {
  registerMails();
}
