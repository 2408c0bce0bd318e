import './accountChooser.css';
import type { SocialAccount } from './socialAccounts';

export type Choice = SocialAccount | 'cancel' | 'fail';

const option = (choice: string, text: string, picture?: string) =>
  `<button value="${choice}">${picture ? `<img src="/api/pictures/player_${picture}.webp" alt="" />` : ''}${text}</button>`;

/** The window of the system or of a network in which players pick who they are. Tests answer in its place. */
export const accountChooser = {
  ask(title: string, accounts: readonly SocialAccount[]): Promise<Choice> {
    const dialog = document.createElement('dialog');
    dialog.className = 'account-chooser';
    dialog.ariaLabel = title;
    dialog.innerHTML = `<form method="dialog"><h2>${title}</h2>
      ${accounts.map(({ id, name }) => option(id, `Continue as ${name}`, name.toLowerCase())).join('')}
      <footer>${option('cancel', 'Cancel')}${option('fail', 'Let it fail')}</footer></form>`;
    document.body.append(dialog);
    dialog.showModal();
    return new Promise(resolve => {
      dialog.addEventListener('close', () => {
        dialog.remove();
        const { returnValue } = dialog;
        resolve(accounts.find(({ id }) => id === returnValue) ?? (returnValue === 'fail' ? 'fail' : 'cancel'));
      });
    });
  },
};
