import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kDefaultProfileFrameId } from '@/features/economy';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { play as playGame } from '../../../../tools/test/players';
import { disturb, phone } from '../../../../tools/test/player';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const [laurel, stargazer, wordsmith] = ['profile_frame_laurel', 'profile_frame_stargazer', 'profile_frame_wordsmith'];

async function play(name = 'Maya') {
  const stores = await playGame(name);
  const player = stores.app.get(DomainStoreTypes.User).loggedInUser!;
  return { ...stores, player, frames: stores.app.get(ScreenStoreTypes.ProfileFrames) };
}

it('lists the frames of the player, the newest first and the way to wear none last', async () => {
  const { frames } = await play();
  const names = frames.ownedProfileFrames.map(({ localizedProductName }) => localizedProductName);
  expect(names).toEqual(['Wordsmith', 'Stargazer', 'Anchor', 'Laurel', 'Plum', 'No frame']);
  turn('Economy', 'Product', 'profile_frame_tide');
  turn('Economy', 'Give it', null);
  await pass(1000);
  expect(frames.ownedProfileFrames[0]?.localizedProductName).toBe('Tide');
});

it('counts none as new that was there before the player', async () => {
  expect((await play('Hana')).frames.unseenCount).toBe(0);
});

it('shows a frame at once, and the one before when the server refuses, and says so', async () => {
  const { app, frames, player } = await play();
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  expect(frames.isWorn(kDefaultProfileFrameId)).toBe(true);
  const choice = frames.equipProfileFrameWithProductId(laurel);
  expect(player.profileFrameImage).toBe('profile_frame_laurel_lrm3');
  await pass(1000);
  expect([await choice, frames.wornFrameId, dialogs.dialogsOnScreen.length]).toEqual([true, laurel, 0]);

  turn('Network accounts', 'The next profile', 'is refused');
  const refused = frames.equipProfileFrameWithProductId(stargazer);
  expect(frames.wornFrameId).toBe(stargazer);
  await pass(1000);
  expect([await refused, frames.wornFrameId, dialogs.dialogsOnScreen.length]).toEqual([false, laurel, 1]);

  const stranger = frames.equipProfileFrameWithProductId('profile_frame_crystal');
  await pass(1000);
  expect([await stranger, frames.wornFrameId]).toEqual([false, laurel]);

  void frames.toggleProfileFrame(kDefaultProfileFrameId, 'default');
  await pass(1000);
  expect([frames.wornFrameId, player.profileFrameImage]).toEqual([kDefaultProfileFrameId, undefined]);
});

it('shows the frame that the server has when its answer got lost', async () => {
  const { app, frames } = await play();
  const service = app.get(ServiceTypes.NetworkAccount);
  const save = service.updateProfile.bind(service);
  vi.spyOn(service, 'updateProfile').mockImplementationOnce(async data => {
    await save(data);
    await new Promise(resolve => setTimeout(resolve, 1000));
    throw new Error('The answer got lost');
  });
  const choice = frames.equipProfileFrameWithProductId(laurel);
  await pass(3000);
  const { isShowingDialog } = app.get(ScreenStoreTypes.Dialog);
  expect([await choice, frames.wornFrameId, isShowingDialog]).toEqual([true, laurel, false]);
});

it('keeps the last of several choices, however the others end', async () => {
  const { frames } = await play();
  disturb({ route: 'PUT networkaccount/profiles', delay: 500, times: 1 });
  void frames.equipProfileFrameWithProductId(laurel);
  void frames.equipProfileFrameWithProductId(stargazer);
  void frames.equipProfileFrameWithProductId(wordsmith);
  expect(frames.wornFrameId).toBe(wordsmith);
  await pass(600);
  expect(frames.wornFrameId).toBe(wordsmith);
  await pass(2000);
  expect(frames.wornFrameId).toBe(wordsmith);
});

it('wears what the player puts on on another device, unless they have just chosen here', async () => {
  const { frames, player, app } = await play();
  const putOnElsewhere = (profile_frame_id: string) =>
    app.get(ServiceTypes.NetworkAccount).updateProfile({ profile: { profile_frame_id } });
  void putOnElsewhere(laurel);
  await pass(1000);
  expect([frames.wornFrameId, player.profileFrameImage]).toEqual([laurel, 'profile_frame_laurel_lrm3']);

  disturb({ route: 'PUT networkaccount/profiles', delay: 1000, times: 1 });
  void frames.equipProfileFrameWithProductId(wordsmith);
  // The delay is for the player's own choice, which is on its way by now.
  await pass(10);
  void putOnElsewhere(stargazer);
  await pass(500);
  expect(frames.wornFrameId).toBe(wordsmith);
  await pass(2000);
  expect(frames.wornFrameId).toBe(wordsmith);
});
