import './accountChooser.css';
import type { SocialAccount } from './socialAccounts';

type Choice = SocialAccount | 'cancel' | 'fail';

const button = (value: string, content: string) => `<button value="${value}">${content}</button>`;

const accountButton = ({ id, name, note }: SocialAccount) =>
  button(
    id,
    `<img src="/api/pictures/player_${name.toLowerCase()}.webp" alt="" />Continue as ${name}
    ${note ? `<small>${note}</small>` : ''}`,
  );

/** The window of the system or of a network in which players pick who they are. Tests answer in its place. */
export const accountChooser = {
  ask(title: string, accounts: readonly SocialAccount[]): Promise<Choice> {
    const dialog = document.createElement('dialog');
    dialog.className = 'account-chooser';
    dialog.ariaLabel = title;
    dialog.innerHTML = `<form method="dialog"><h2>${title}</h2>
      ${accounts.map(accountButton).join('')}
      <footer>${button('cancel', 'Cancel')}${button('fail', 'Let it fail')}</footer></form>`;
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
