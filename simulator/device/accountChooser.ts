import type { SocialAccount } from './socialAccounts';
import { showSystemWindow } from './systemWindow';

type Choice = SocialAccount | 'cancel' | 'fail';

const accountButton = ({ id, name, note }: SocialAccount) =>
  `<button value="${id}"><img src="/api/pictures/player_${name.toLowerCase()}.webp" alt="" />Continue as ${name}
    ${note ? `<small>${note}</small>` : ''}</button>`;

/** The window of the system or of a network in which players pick who they are. Tests answer in its place. */
export const accountChooser = {
  async ask(title: string, accounts: readonly SocialAccount[]): Promise<Choice> {
    const answer = await showSystemWindow({
      kind: 'sheet',
      title,
      content: `${accounts.map(accountButton).join('')}<footer><button class="plain" value="cancel">Cancel</button>
        <button class="plain" value="fail">Let it fail</button></footer>`,
    });
    return accounts.find(({ id }) => id === answer) ?? (answer === 'fail' ? 'fail' : 'cancel');
  },
};
