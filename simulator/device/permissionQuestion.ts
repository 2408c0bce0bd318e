import { showSystemWindow } from './systemWindow';

/** The system's question whether the app may notify the player. Tests answer in its place. */
export const permissionQuestion = {
  async ask(): Promise<boolean> {
    const answer = await showSystemWindow({
      kind: 'question',
      title: 'Lorimo would like to send you notifications',
      content: `<p>They may include alerts, sounds and badges.</p>
        <footer><button value="no">Don’t allow</button><button value="yes">Allow</button></footer>`,
      label: 'Notifications',
      mustAnswer: true,
    });
    return answer === 'yes';
  },
};
