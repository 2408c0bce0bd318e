import { showSystemWindow } from './systemWindow';

async function ask(label: string, title: string, details: string, refusal: string): Promise<boolean> {
  const answer = await showSystemWindow({
    kind: 'question',
    title,
    content: `<p>${details}</p>
      <footer><button value="no">${refusal}</button><button value="yes">Allow</button></footer>`,
    label,
    mustAnswer: true,
  });
  return answer === 'yes';
}

/** What the system asks the player for the app, once each. Tests answer in its place. */
export const permissionQuestion = {
  /** Whether the app may notify the player. */
  ask: (): Promise<boolean> =>
    ask(
      'Notifications',
      'Lorimo would like to send you notifications',
      'They may include alerts, sounds and badges.',
      'Don’t allow',
    ),
  askForTracking: (): Promise<boolean> =>
    ask(
      'Tracking',
      'Allow Lorimo to track you in other companies’ apps and websites?',
      'The ads that you see can then suit you.',
      'Don’t track',
    ),
};
