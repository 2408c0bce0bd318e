/*
 * Plays whole visits to the profile form against a simulated server. The helper open signs a
 * player in, loads the form and returns ways to leave it and to press buttons of the dialog on
 * top; no component is mounted. Tests change the form, let time pass, then compare form, stores
 * and server. Requests are started without waiting, then given time with pass, and only afterwards
 * awaited where their result matters. Faults set by a test are undone by mend, which also runs
 * after each one.
 */
import type { ReactElement } from 'react';
import { afterAll, afterEach, expect, it, vi } from 'vitest';
import { ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { vessikErrorDataOf } from '@/net/identity/VessikError';
import { controls } from '@simulator/server/control';
import { playerCalled } from '@simulator/server/players';
import { lastCode, phone } from '../../../../tools/test/player';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { countOf, disturb, mend, playAs } from '../../../../tools/test/players';
import { EditProfileImageSource } from '../picture/EditProfileImageSource';

afterAll(phone.server.close);
afterEach(mend);

const kSave = 'PUT networkaccount/profiles';
/**
 * The server does the work but its answer never arrives, unlike disturb with 503, after which
 * nothing is saved.
 */
const loseAnswer = (route: string) => controls['PUT faults']!({ body: { route, status: 0, isDone: true } });

/** The form as it opens for Maya, and what she does with it. */
async function open({ address = 'verified' } = {}) {
  const played = await playAs('Maya');
  // Sets the state of the account at the identity service before the form reads it.
  turn('Identity', 'Maya’s address', address);
  // The account was asked for when she came.
  await pass(2 * kMinuteInMillis);
  const { EditProfileForm } = await import('./EditProfileForm');
  const form = new EditProfileForm();
  void form.load();
  await pass(kSecondInMillis);
  const navigation = played.app.get(ServiceTypes.Navigation);
  const dialogUIStore = played.app.get(ScreenStoreTypes.Dialog);
  const shown = () => {
    // The last one is on top. Without an open dialog the next line throws, so a press also proves
    // that a dialog was there.
    const controller = dialogUIStore.dialogsOnScreen.at(-1)!;
    // Calling render gives the element without drawing it, and its props hold the handlers that
    // press needs.
    return { controller, props: (controller.render() as ReactElement<Record<string, () => unknown>>).props };
  };
  return {
    ...played,
    form,
    model: form.editProfileModel,
    // Looked up at each call, so that a test sees the server's present data.
    server: () => playerCalled('Maya')!,
    isAsked: () => dialogUIStore.isShowingDialog,
    /** She goes back. */
    leave: async (dismissAll = false) => {
      // Not awaited, because leaving may stop at a dialog that the test has yet to answer.
      void form.leaving.handleBackButton(dismissAll, navigation);
      await pass(kSecondInMillis);
    },
    /** Presses a button of the dialog on top, by its handler. */
    press: async (handler: string) => {
      const { controller, props } = shown();
      // A name the dialog does not have does nothing, as for a dialog whose button merely closes
      // it.
      props[handler]?.();
      // Closing is left to the dialog for this one handler; for the others the helper closes it.
      if (handler !== 'onYesPressed') void controller.dismiss();
      await pass(kMinuteInMillis);
    },
  };
}

it('saves what she has changed, and nothing else', async () => {
  const { form, leave, model, press, profileStore, server, userStore } = await open();
  // The age is text in the form, while the saved profile below has the number 41.
  expect([model.username, model.countryCode, model.zip, model.age]).toEqual(['Maya', 'PT', '1100-148', '30']);
  // Nothing has been changed yet, so she could go without being asked.
  expect(form.leaving.isFree).toBe(true);

  form.handleUsernameChange('maya_words');
  form.handleCountryChange('US');
  // The Portuguese code 1100-148 no longer fits once the country is the US.
  expect(form.checks.validateZip(model.zip).isValid).toBe(false);
  // Typed with a hyphen in the wrong place, it is saved as 94107.
  form.handleZipCodeChange('94-107');
  model.set('age', '41');
  // Meanwhile her other phone has another first name for her.
  profileStore.mergeProfileResponse({ plid: 9101, firstName: 'Maja' });
  await leave();
  await press('onYesPressed');
  // The server still has Maya, though the store has Maja by now: a first name she did not touch is
  // not sent.
  expect(server()).toMatchObject({ name: 'maya_words', firstName: 'Maya' });
  expect(userStore.loggedInUser).toMatchObject({
    name: 'maya_words',
    profile: { age: 41, location: { countryCode: 'US', zip: '94107' } },
  });
  expect(form.leaving.isFree).toBe(true);
});

it('says which name is taken until she types, and lets her drop her changes', async () => {
  const { form, isAsked, leave, press, server } = await open();
  form.handleUsernameChange('Gret');
  // This name fails before any save is tried. The next one passes here, and only the server can
  // refuse it.
  expect(form.checks.validateUsername('Gret').isValid).toBe(false);
  form.handleUsernameChange('greta');
  await leave();
  await press('onYesPressed');
  const reason = 'rn_edit_profile_username_in_use';
  expect(form.checks.validateUsername('greta')).toEqual({ isValid: false, errorMessage: reason });
  // Nothing was saved, and no dialog is open, since the row itself gives the reason.
  expect([server().name, isAsked()]).toEqual(['Maya', false]);

  // She may correct it, or go.
  await leave();
  await press('onPress');
  // After this button she is still in the form with her changes.
  expect(form.leaving.isFree).toBe(false);
  form.handleUsernameChange('greta2');
  // The refusal belonged to the name greta, so another name is valid again.
  expect(form.checks.validateFields()).toBe(true);
  await leave();
  await press('onNoPressed');
  // Her changes are gone, so nothing holds her, and the server never got greta2.
  expect([server().name, form.leaving.isFree]).toEqual(['Maya', true]);
});

it('believes the server alone about what is saved', async () => {
  const { form, isAsked, leave, model, press, userStore } = await open();
  disturb(kSave, 503);
  model.set('lastName', 'Duarte');
  await leave();
  await press('onYesPressed');
  // After the 503 a dialog tells her, the change stays unsaved, and the store keeps the old empty
  // name.
  expect([isAsked(), form.leaving.isFree, userStore.loggedInUser!.profile!.lastName]).toEqual([true, false, '']);
  await press('onPress');

  mend();
  loseAnswer(kSave);
  await leave();
  await press('onYesPressed');
  // Here the save did happen, so the form is free and the store has the new name, without a
  // dialog.
  expect([isAsked(), form.leaving.isFree, userStore.loggedInUser!.profile!.lastName]).toEqual([false, true, 'Duarte']);
});

it('has a new picture where only the answer got lost', async () => {
  const { server, userStore } = await open();
  const { changePicture } = await import('../picture/changePicture');
  const kPicture = 'POST networkaccount/picture';
  const { profile } = userStore.loggedInUser!;
  const change = async () => {
    // Both outcomes become words at once, so a rejection is handled before time passes.
    const outcome = changePicture(EditProfileImageSource.Facebook, () => {}).then(
      () => 'new',
      () => 'old',
    );
    await pass(kMinuteInMillis);
    // The profile object was taken before the change, so this also proves that the same object is
    // updated.
    return [await outcome, profile!.image.includes('player_maya')];
  };
  // Starting from another picture makes player_maya in the address a sign of the new one.
  server().picture = 'player_hana.webp';
  void userStore.fetchUserProfiles([9101], true);
  await pass(kSecondInMillis);
  disturb(kPicture, 503);
  expect(await change()).toEqual(['old', false]);
  mend();
  loseAnswer(kPicture);
  // The upload succeeded on the server, so the lost answer must not count as a failure.
  expect(await change()).toEqual(['new', true]);
});

it('takes a new address only with the code that was sent there, six of them a visit', async () => {
  const { form, identityStore, isAsked, leave, press } = await open({ address: 'another one in the profile' });
  const { emailChange } = form;
  const email = () => identityStore.vessikUserData.user_account!.email;
  // The form shows the account's address and not the one in the profile, and the difference does
  // not count as her change.
  expect([form.editProfileModel.email, form.leaving.isFree]).toEqual(['maya@lorimo.test', true]);

  form.handleEmailChange('greta@lorimo.test');
  await leave();
  await press('onYesPressed');
  // A taken address stops the whole save: no request for the profile was made.
  expect([emailChange.emailState, countOf(kSave)]).toEqual(['taken', 0]);

  // The space at the end must not reach the account, as the result below shows.
  form.handleEmailChange('maya.new@lorimo.test ');
  await leave();
  await press('onYesPressed');
  expect(isAsked()).toBe(true);
  await press('onPress');
  // Stands in for the code screen, which would ask for the first code. This is request one of the
  // visit.
  const answer = emailChange.codes.requestUpdateEmail(false);
  await pass(kSecondInMillis);
  await answer;
  // The expectation is attached before time passes, so the rejection does not go unhandled.
  const wrong = expect(emailChange.codes.onConfirmAuthCode('wrong')).rejects.toThrow();
  await pass(kMinuteInMillis);
  await wrong;
  expect(email()!.id).toBe('maya@lorimo.test');
  void emailChange.codes.onConfirmAuthCode(lastCode());
  await pass(kMinuteInMillis);
  // Only the right code changes the account, and then the form has nothing left to save.
  expect([email(), form.leaving.isFree]).toEqual([{ id: 'maya.new@lorimo.test', verified: true }, true]);

  form.handleEmailChange('maya.newer@lorimo.test');
  // With the one above these make seven requests, so the last is over the limit of six.
  const requests = Array.from({ length: 6 }, () => emailChange.codes.requestUpdateEmail(true).catch(() => 'denied'));
  await pass(kMinuteInMillis);
  // A granted request resolves to undefined, which the filter removes; one refusal is left.
  expect((await Promise.all(requests)).filter(Boolean)).toEqual(['denied']);
  const asked = phone.server.world.entries.filter(({ title }) => title.endsWith('/email/update'));
  // The server saw six requests: the seventh was refused on the phone, and the row says that the
  // attempts are used up.
  expect([asked.length, emailChange.isExhausted]).toEqual([6, true]);
});

it('keeps the old address where she sends no code, and has saved the rest', async () => {
  const { app, form, identityStore, leave, press, server } = await open();
  const goBack = vi.spyOn(app.get(ServiceTypes.Navigation), 'navigateBack');
  form.handleEmailChange('maya.new@lorimo.test');
  form.editProfileModel.set('lastName', 'Duarte');
  await leave();
  await press('onYesPressed');
  // The rest is saved at once, but she stays, because the dialog about the code is still open.
  expect([server().lastName, goBack.mock.calls.length]).toEqual(['Duarte', 0]);
  // Declining the code lets her leave with the old address.
  await press('onPressSecondary');
  expect(goBack).toHaveBeenCalledOnce();
  expect(identityStore.vessikUserData.user_account!.email!.id).toBe('maya@lorimo.test');
});

it('tells of a new address also where the dialogs go with the form, as on tablets', async () => {
  const { app, form, isAsked, leave, press } = await open();
  // Without the identity service the address is saved with the profile and needs no code.
  vi.spyOn(app.get(ScreenStoreTypes.VantrelIdentity), 'updateEmailEnabled', 'get').mockReturnValue(false);
  form.handleEmailChange('maya.new@lorimo.test');
  // Leaving takes all dialogs with it here, so the one about the address must come afterwards to
  // be seen.
  await leave(true);
  await press('onYesPressed');
  expect(isAsked()).toBe(true);
});

it('lets her take back what is saved already, whatever her other phone has changed', async () => {
  const { form, isAsked, leave, model, press, profileStore, server } = await open();
  const { codes } = form.emailChange;
  model.set('lastName', 'Duarte');
  form.handleEmailChange('maya.new@nowhere.test');
  await leave();
  await press('onYesPressed');
  await press('onPress');
  // The last name is saved, and the dialog has given way to the code screen.
  expect([server().lastName, isAsked()]).toEqual(['Duarte', false]);
  // Turns the refusal into its data, from which the next step takes the category, as the code
  // screen would.
  const refused = codes.requestUpdateEmail(false).catch(vessikErrorDataOf);
  await pass(kSecondInMillis);
  codes.onUpdateEmailError((await refused)!.category!);
  // The player is told in a dialog, and the address cannot be saved as it is.
  expect([isAsked(), form.emailChange.isRefused]).toEqual([true, true]);
  await press('onPress');

  profileStore.mergeProfileResponse({ plid: 9101, username: 'maya_words' });
  model.set('lastName', '');
  form.handleEmailChange('maya@lorimo.test');
  // Duarte is what is saved now, so an empty last name is a change. The address equals the
  // account's again, so it is none, and the refusal no longer blocks the form. The name from the
  // other phone does not show up as hers.
  expect([form.changedFields, form.checks.validateFields()]).toEqual([{ lastName: '' }, true]);
});

it('gives an account without an address the one with which she leaves, unless it is somebody else’s', async () => {
  const { form, identityStore, leave, press } = await open({ address: 'none' });
  form.handleEmailChange('greta@lorimo.test');
  await leave();
  await press('onYesPressed');
  // The address belongs to somebody else, so she is kept in the form.
  expect([form.emailChange.emailState, form.leaving.isFree]).toEqual(['taken', false]);
  form.handleEmailChange('maya.new@lorimo.test');
  await leave();
  await press('onYesPressed');
  // Attached without any code, so it is in the account but not yet verified.
  const email = { id: 'maya.new@lorimo.test', verified: false };
  expect([identityStore.vessikUserData.user_account!.email, form.leaving.isFree]).toEqual([email, true]);
});

it('adds an address to an account without one, and notices when its link was followed', async () => {
  const { form, identityStore, press } = await open({ address: 'none' });
  const { emailChange } = form;
  expect([form.editProfileModel.email, form.leaving.isFree]).toEqual(['', true]);
  const verify = async (address: string) => {
    form.handleEmailChange(address);
    // Started but not awaited, as it needs time to pass before it can finish.
    void emailChange.onVerifyEmailButtonPressed();
    await pass(kSecondInMillis);
  };
  await verify('greta@lorimo.test');
  expect(emailChange.emailState).toBe('taken');
  await verify('maya.new@lorimo.test');
  // One press both attached the address and sent the link. The address is saved by then, so the
  // form is free.
  expect([emailChange.emailState, form.leaving.isFree]).toEqual(['attached', true]);
  await press('onPress');
  // The link is followed outside the app, so the form learns of it only by asking again.
  turn('Identity', 'Follow the link', null);
  void emailChange.checkVerification();
  await pass(kSecondInMillis);
  // Null clears the notice about the link, and the account now counts as verified.
  expect([emailChange.emailState, identityStore.vessikUserData.user_account!.email!.verified]).toEqual([null, true]);
});
