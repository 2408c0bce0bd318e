/*
 * Takes a device through the ways into the game and out of it: the social network, a code by
 * e-mail, a password, and the cases in which a player is refused or has to wait. The flows begin
 * with open, where nobody is signed in yet, and leave the common steps to the helpers of
 * signIn.ts. A code is read from the mails that the device has received, so one must have been
 * sent before lastCode is called. Where a check could come too early, eventually repeats it.
 */
import { doesNotMatch, notDeepEqual } from 'node:assert/strict';
import { eventually, type Device } from './Device.ts';
import { flow } from './flow.ts';
import {
  continueAs,
  enterAddress,
  lastCode,
  openSettings,
  seesHome,
  signIn,
  signInByCode,
  signOut,
  typeCode,
  wordToSpell,
} from './signIn.ts';
import { tracesOf } from './tracesOf.ts';

const kStart = 'Your letters';

/**
 * A locator is looked up when it is used, so the same call also finds the splash that a restart
 * brings.
 */
const splash = (device: Device) => device.app.locator('#native-splash');

flow('A player signs in with the social network, stays signed in and signs out', async ({ open }) => {
  const device = await open();
  await device.sees(kStart);
  // The splash has to be gone from the page before the picture is taken, or it could cover the
  // screen.
  await splash(device).waitFor({ state: 'detached' });
  await device.picture('start');
  await signIn(device);
  await device.sees('Maya');
  await device.picture('home');
  await device.restart();
  await seesHome(device);
  await device.sees('Maya');
  await splash(device).waitFor({ state: 'detached' });
  await signOut(device);
  await device.sees(kStart);
  // A second restart shows that the sign-out lasts, just as the first one showed it for the
  // sign-in.
  await device.restart();
  await device.sees(kStart);
  await device.seesNo('Maya');
});

flow('A change of mind leaves the first screen as it was', async ({ open }) => {
  const device = await open('Small');
  await device.press('Continue with Facebook');
  await device.press('Cancel');
  await device.press('Continue with Apple');
  await continueAs(device, 'Leo');
  await seesHome(device);
  await device.sees('Leo');
});

flow('A new address becomes a player who spells a word', async ({ open }) => {
  const device = await open('Small');
  await enterAddress(device, 'kim@lorimo.test');
  const letters = await wordToSpell(device);
  // toReversed makes a copy, so the loop below still has the letters in the word's own order. For
  // C, A, T the presses are T, A, C and then C, A, T.
  for (const letter of letters.toReversed()) await device.press(letter);
  await device.picture('riddle');
  for (const letter of letters) await device.press(letter);
  await device.sees('Have a look at your mail');
  await device.sees('kim@lorimo.test');
  await device.picture('welcome');
  await device.press('Let’s play');
  await device.seesNo('Have a look at your mail');
  await device.sees('Kim');
});

flow('An e-mailed code signs in, also after a wrong one', async ({ open }) => {
  const device = await open('Small');
  await enterAddress(device, 'maya@lorimo');
  // The address lacks its ending, so Next leads no further, and the whole address is typed into
  // the same field.
  await device.sees('Is the address complete?');
  await device.type('E-mail address', 'maya@lorimo.test');
  await device.pressAgain('Next', 'We’ve sent six digits');
  const code = await lastCode(device);
  // The wrong code must differ from the real one: it is 000000, unless that is the very code that
  // was sent, and then it is 111111.
  await typeCode(device, code === '000000' ? '111111' : '000000');
  await device.sees('That’s not the code');
  await device.picture('wrong-code');
  // The message has to be gone before the next try. typeCode then waits until the first digit has
  // the focus.
  await device.seesNo('That’s not the code');
  await typeCode(device, code);
  await seesHome(device);
  await device.sees('Maya');
});

flow('A code can be pasted, sent anew, and runs out', async ({ open }) => {
  const device = await open();
  await enterAddress(device, 'greta@lorimo.test');
  const first = device.app.getByLabel('Digit 1 of 6');
  await first.waitFor();
  // The count starts at 2 because enterAddress has already caused the first mail. Four rounds
  // follow, which end with 2, 3, 4 and 5 mails. Waiting for the count in each round also makes
  // sure that the fifth mail has arrived before lastCode reads the last one.
  for (let codes = 2; codes <= 5; codes++) {
    await device.press('Send a new code');
    await device.sees('A new code is on its way');
    await device.press('OK');
    await eventually(async () => (await device.received('e-mail')).length, codes);
    await device.seesNo('A new code is on its way');
  }
  // The sixth code is refused, so the fifth is the one to paste.
  await device.press('Send a new code');
  await device.sees('That was the last code for now');
  const code = await lastCode(device);
  // Fills the whole code into the field of the first digit, with a gap in the middle, as a paste
  // might bring it: 123456 becomes 123 456.
  await first.fill(`${code.slice(0, 3)} ${code.slice(3)}`);
  await seesHome(device);
});

flow('A password signs in, also after a wrong one', async ({ open }) => {
  const device = await open();
  await enterAddress(device, 'leo@lorimo.test');
  await device.press('I have a password');
  await device.type('Password', 'swordfish');
  await device.press('Start playing');
  await device.sees('That password doesn’t fit');
  await device.picture('wrong-password');
  await device.type('Password', 'wordsmith');
  await device.press('Start playing');
  await seesHome(device);
  await device.sees('Leo');
});

flow('An address that no mail reaches leads back to its field', async ({ open }) => {
  const device = await open('Small');
  await enterAddress(device, 'kim@nowhere.test');
  for (const letter of await wordToSpell(device)) await device.press(letter);
  await device.press('Let’s play');
  // The address has to be given a second time: at the first it belonged to a new player, who was
  // let in without a code.
  await signOut(device);
  await enterAddress(device, 'kim@nowhere.test');
  await device.sees('Our mail doesn’t reach this address');
  await device.picture('unreachable');
  await device.type('E-mail address', 'maya@lorimo.test');
  await device.seesNo('Our mail doesn’t reach this address');
  await device.pressAgain('Next', 'We’ve sent six digits');
});

flow('A failed sign-in can be tried again at once', async ({ open }) => {
  const device = await open();
  await device.press('Continue with Facebook');
  await device.press('Let it fail');
  await device.sees('Oops!');
  await device.press('OK');
  await device.seesNo('Oops!');
  // The window of the network succeeds this time, and the game's server refuses the session
  // instead. The fault must be set before the press that leads to the request, and it counts for
  // one request, so that signIn below gets through.
  await device.server('PUT', 'faults', { route: 'POST hubix/sessions/create', status: 400, times: 1 });
  await device.press('Continue with Facebook');
  await continueAs(device, 'Maya');
  await device.sees('Oops!');
  await device.press('OK');
  await device.seesNo('Oops!');
  await signIn(device);
  await device.restart();
  await device.sees('Maya');
});

flow('Without a network the way in says so, and waits', async ({ open }) => {
  const device = await open('Small');
  await device.press('Continue with e-mail');
  await device.type('E-mail address', 'maya@lorimo.test');
  // The network goes while the address is typed but not yet sent, so the notice has to come
  // without a press on Next.
  await device.set('Network', 'Offline');
  await device.sees('Otto can’t reach the network');
  await device.picture('offline');
  await device.back();
  await device.sees(kStart);
  await device.sees('You’re offline');
  await device.picture('offline-start');
  await device.set('Network', 'Online');
  await device.seesNo('You’re offline');
  await signIn(device);
});

flow('The next player finds nothing of the last one', async ({ open }) => {
  const device = await open();
  // The word boundaries let 9101 match where it stands alone, as in "id":9101, but not within a
  // longer number such as 91012. Upper and lower case count as the same.
  const traces = /maya|\b9101\b|\b5101\b/i;
  await signIn(device);
  await device.sees('Maya');
  // Proves that the search finds something while Maya is signed in. Without this, the empty
  // results below would also come from a search that never finds anything.
  notDeepEqual(await tracesOf(device, traces), []);
  await signOut(device);
  await device.sees(kStart);
  // Counted after the first screen is back, so that slice leaves out what was sent for Maya
  // herself. With 40 entries here, the check below begins at the 41st.
  const before = (await device.received()).length;
  // She has never met Maya.
  await signInByCode(device, 'noor@lorimo.test');
  await device.sees('Noor');
  const sent = (await device.received()).slice(before);
  doesNotMatch(JSON.stringify(sent), traces);
  // What the device keeps is written a moment later.
  await eventually(() => tracesOf(device, traces), []);
  // The app now starts from what the device has kept, so a trace that was stored could come back
  // here.
  await device.restart();
  await device.sees('Noor');
  await eventually(() => tracesOf(device, traces), []);
});

flow('A banned player learns of it and stays out', async ({ open }) => {
  const device = await open('Small');
  await device.press('Continue with Facebook');
  await continueAs(device, 'Anton');
  await device.sees('Your account is closed');
  await device.picture('dialog');
  await device.press('I see');
  await device.seesNo('Your account is closed');
  await signInByCode(device, 'anton@lorimo.test');
  await device.sees('Your account is closed');
  await device.press('I see');
  // The ban holds for the account and not for the device: back on the first screen, Maya can sign
  // in.
  await device.press('Continue with e-mail');
  await device.back();
  await signIn(device);
});

/**
 * For each address, the title of the dialog that turns the player away, and the text that leads on
 * from it.
 */
const turnedAway = {
  'elif@lorimo.test': ['Your account is paused', 'Talk to us'],
  'pierre@lorimo.test': ['Your account is being deleted', 'Check status'],
} as const;
// Makes one flow for each address. The title in the flow's name tells them apart.
for (const [address, [title, way]] of Object.entries(turnedAway)) {
  flow(`A player stays out, and somebody else plays: ${title}`, async ({ open }) => {
    const device = await open();
    await signInByCode(device, address);
    await device.sees(title);
    await device.picture('dialog');
    // The text may stand on the page more than once, and a click on several matches would fail, so
    // the last one is taken.
    await device.app.getByText(way).last().click();
    await device.back();
    // Coming back from that way must not let the player in: the dialog is still there, until
    // another account is chosen.
    await device.sees(title);
    await device.press('Use another account');
    await device.seesNo(title);
    await signIn(device, 'Greta');
  });
}

/** A signed-in player picks an account at the social network. */
async function connectAs(device: Device, name: string): Promise<void> {
  // The settings must be open already. What follows the choice depends on the account, so the
  // caller checks it.
  await device.press('Facebook');
  await continueAs(device, name);
}

flow('A player connects to the social network and disconnects, and hears why it refuses', async ({ open }) => {
  const device = await open();
  await signInByCode(device, 'greta@lorimo.test');
  await seesHome(device);
  await openSettings(device);

  // Three picks with three answers: Maya's account belongs to another player, Hana's is not the
  // one that was connected before, and Greta's is accepted.
  await connectAs(device, 'Maya');
  await device.sees('belongs to Maya');
  await device.picture('held');
  await device.press('No, thanks');
  await device.seesNo('belongs to Maya');

  await connectAs(device, 'Hana');
  await device.sees('You’ve connected another Facebook account before');
  await device.press('OK');
  await device.seesNo('You’ve connected another Facebook account before');

  await connectAs(device, 'Greta');
  await device.press('Take the coins');
  // Without exact, the search would ignore case and accept a part of a text, such as the one in
  // "You've connected another Facebook account before".
  await device.app.getByText('Connected', { exact: true }).waitFor();
  await device.press('Facebook');
  await device.press('Disconnect');
  await device.seesNo('Connected');
});

flow('The owner of an account at the social network takes over from the player who picked it', async ({ open }) => {
  const device = await open('Small');
  await signInByCode(device, 'leo@lorimo.test');
  await seesHome(device);
  await openSettings(device);
  await connectAs(device, 'Maya');
  await device.press('Switch');
  // Switch leads out to the first screen and signs nobody in by itself, so the network is asked
  // once more.
  await device.press('Continue with Facebook');
  await continueAs(device, 'Maya');
  await seesHome(device);
  await device.sees('Maya');
});
