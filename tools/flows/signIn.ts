import { eventually, type Device } from './Device.ts';

/** Signs in on the first screen, as somebody whom the social network knows: Maya, Greta, Anton or Hana. */
export async function signIn(device: Device, name = 'Maya'): Promise<void> {
  await device.press('Continue with Facebook');
  await continueAs(device, name);
  await seesHome(device);
}

/** Waits until home is there. */
export const seesHome = (device: Device): Promise<void> => device.app.getByRole('tab', { name: 'Games' }).waitFor();

/** Runs in the app's own page: whether it has looked for the popups of its start. */
function isStartOver(): boolean {
  type Stores = { instances: { name?: string; isColdLaunch?: boolean }[] };
  const { DependencyContainer } = globalThis as unknown as { DependencyContainer: Stores };
  return DependencyContainer.instances.some(({ name, isColdLaunch }) => name === 'PopupStore' && !isColdLaunch);
}

/** Waits until the app hears of links, notifications and popups: what comes earlier gets lost. */
export const seesStartEnd = ({ app }: Device): Promise<void> =>
  eventually(() => app.locator('body').evaluate(isStartOver), true);

/** A new player wants no opponents yet. */
export async function lookAround(device: Device): Promise<void> {
  await device.sees('Who’s at your table?');
  await device.press('Close');
  await device.sees('Just a look around?');
  await device.press('Look around');
  await device.seesNo('Just a look around?');
}

export async function openSettings(device: Device): Promise<void> {
  // On the first visit it covers the buttons, sooner or later.
  const tip = device.app.getByText('Your friends have moved here');
  await device.page.addLocatorHandler(tip, () => tip.click(), { times: 1 });
  await device.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=profile');
  await device.press('Settings');
  await device.sees('Notifications');
}

export async function signOut(device: Device): Promise<void> {
  await openSettings(device);
  await device.press('Sign out');
  await device.sees('Sign out?');
  await device.app.getByRole('button', { name: 'Sign out' }).last().click();
}

/** Picks a name in the window of a network. */
export async function continueAs(device: Device, name: string): Promise<void> {
  // A press on the window while it slides in can miss.
  await device.app
    .getByRole('dialog')
    .filter({ hasText: 'Continue as' })
    .evaluate(dialog => Promise.all(dialog.getAnimations().map(({ finished }) => finished)).then(() => undefined));
  await device.app.getByRole('button', { name: `Continue as ${name}` }).click();
}

/** Gives an address on the first screen. What comes next depends on what the server knows of it. */
export async function enterAddress(device: Device, address: string): Promise<void> {
  await device.press('Continue with e-mail');
  await device.type('E-mail address', address);
  await device.press('Next');
}

/** The letters of the word that a new player is asked to lay. */
export async function wordToSpell(device: Device): Promise<string[]> {
  const task = await device.app
    .getByText(/spell \w+/)
    .first()
    .innerText();
  return Array.from(task.split(' ').at(-1)!);
}

/** The code that was e-mailed last: it stands in the server's console. */
export async function lastCode(device: Device): Promise<string> {
  const mail = (await device.received('e-mail')).at(-1);
  if (!mail) throw new Error('Nobody has got an e-mail');
  return (mail.details as { code: string }).code;
}

/** Types into the field that has the focus, as soon as the fields for a code are there. */
export async function typeCode(device: Device, code: string): Promise<void> {
  await device.app.getByLabel('Digit 1 of 6').and(device.app.locator(':focus')).waitFor();
  await device.page.keyboard.type(code, { delay: 30 });
}

/** Signs in as somebody with an account in the game. */
export async function signInByCode(device: Device, address: string): Promise<void> {
  await enterAddress(device, address);
  await device.sees(address);
  await typeCode(device, await lastCode(device));
}
