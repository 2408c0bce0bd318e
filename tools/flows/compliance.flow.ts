/*
 * Checks what the app does when law or age limits a player: data that may not be sold, an age
 * gate, and a deleted account. The flows about age use open instead of play and sign in
 * themselves, because the question comes right after signing in; askForAge is called before the
 * device opens. Web pages appear in an iframe, which page reaches, and back returns from them to
 * the app.
 */
import { type Device, eventually } from './Device.ts';
import { flow } from './flow.ts';
import { askForAge } from './newcomers.ts';
import { continueAs, openSettings, seesHome } from './signIn.ts';

const page = (device: Device) => device.app.frameLocator('iframe[title="Web page"]');

flow('Players in California forbid the sale of their data, and see no films from then on', async ({ play, turn }) => {
  await turn('Experiments', 'Name', { name: 'CCPA', fields: { Variant: 'InCaNoStatus' } });
  const device = await play();
  await openSettings(device);
  await device.press('My data may be sold');
  await page(device).getByText('Don’t sell it').click();
  await page(device).getByText('We’ll keep to that.').waitFor();
  await device.back();
  await device.sees('My data isn’t sold');
  await device.picture('settings');
  // The choice reaches further than the settings: with the sale forbidden, the offer of a video
  // finds none.
  await device.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=gamelist');
  await device.press('Coins for a video');
  await device.sees('No videos for now');
});

flow('Who is too young stays out, and so does whoever signs in after them', async ({ open, turn }) => {
  await askForAge(turn);
  const device = await open('Small');
  await device.press('Continue with Facebook');
  await continueAs(device, 'Maya');
  await device.sees('How old are you?');
  await device.press('10-12');
  await device.press('That’s me');
  await device.sees('See you when you’re older');
  await device.picture('closed');
  await device.restart();
  await device.sees('See you when you’re older');
  await device.press('Sign out');
  await device.press('Continue with Facebook');
  await continueAs(device, 'Greta');
  // The second player is turned away without being asked for an age, so the refusal holds for the
  // device and not just for the account.
  await device.sees('See you when you’re older');
});

flow('A new player tells their age before anything else, whatever link or restart comes between', async stage => {
  await askForAge(stage.turn);
  const device = await stage.open('Small');
  await device.press('Continue with Facebook');
  await continueAs(device, 'Hana');
  await device.sees('How old are you?');
  const link = 'https://www.lorimo.example/?qv_action=navigate&qv_screen=leaderboard';
  await device.openLink(link);
  await device.restart();
  await device.sees('How old are you?');
  await device.openLink(link);
  // The question was there before the link was opened, so seeing it at once would prove nothing;
  // after the app has settled it shows that the link didn't replace it.
  await device.settles();
  await device.sees('How old are you?');
  await device.seesNo('Who’s at your table?');
  await device.press('18+');
  await device.press('That’s me');
  // The link was held back, not dropped: it is followed once the age is given.
  await device.sees('Leaderboard');
});

flow('What a new player presses waits until it is known whether they are asked their age', async stage => {
  await askForAge(stage.turn);
  const device = await stage.open('Small');
  // Holds the answer back until letGo is called, which leaves time to press Store while it is
  // still open whether the question comes.
  const letGo = await device.holdBack('POST optimize/assignments');
  await device.press('Continue with Facebook');
  await continueAs(device, 'Hana');
  await seesHome(device);
  await device.press('Store');
  letGo();
  await device.sees('How old are you?');
  // includeHidden is needed because a role locator passes over what is hidden from accessibility,
  // as tabs beneath a dialog can be. Games still being selected means that the press on Store was
  // not carried out.
  const home = device.app.getByRole('tab', { name: 'Games', includeHidden: true });
  await eventually(() => home.getAttribute('aria-selected'), 'true');
});

flow('Whoever deletes their account is signed out, on their other device, too', async ({ play, playSecond }) => {
  const device = await play('Small');
  const other = await playSecond();
  await openSettings(device);
  await device.press('Delete my account');
  await device.sees('Leave for good?');
  await device.app.getByRole('button', { name: 'Delete my account' }).last().click();
  await page(device).getByText('Delete it for good').click();
  await page(device).getByText('It will be gone in a few days.').waitFor();
  await device.back();
  await device.sees('Your account is being deleted');
  // This device has done nothing about the deletion; after opening a link it must know of it.
  await other.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=leaderboard');
  await other.sees('Your account is being deleted');
  await other.press('Use another account');
  await other.press('Continue with Facebook');
  await continueAs(other, 'Maya');
  await other.sees('Your account is being deleted');
});
