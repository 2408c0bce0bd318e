import { afterAll, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { phone } from '../../../../tools/test/player';
import { pass, skip } from '../../../../tools/test/playInMemory';
import { changePlayer, playAs } from '../../../../tools/test/players';

afterAll(phone.server.close);

const begin = async () => {
  const played = await playAs('Maya');
  const store = played.app.get(ScreenStoreTypes.PlayerSafety);
  const isDue = () => ({
    restricted: store.shouldShowChatRestrictedDialog,
    restored: store.shouldShowChatRestoredDialog,
    tooltip: store.shouldShowChatReenabledTooltip,
  });
  /** The panel changes Maya, and she returns to the app. */
  const flag = async (isSuspicious: boolean) => {
    changePlayer('Maya', { 'Suspicious since now': isSuspicious });
    played.setForeground(false);
    await skip(kMinuteInMillis);
    played.setForeground(true);
    await pass(3000);
  };
  return { ...played, store, isDue, flag };
};
const nothing = { restricted: false, restored: false, tooltip: false };

it('closes chats but for friends while the server doubts the player, and says once that they are back', async () => {
  const { app, flag, isDue, store, userStore } = await begin();
  const [jonas, friend] = [userStore.getUserByPlid(9102)!, { isFacebookFriend: true } as never];
  expect([isDue(), store.isChatRestrictedForOpponent(jonas)]).toEqual([nothing, jonas.isFacebookFriend && false]);
  await flag(true);
  expect(isDue()).toEqual({ ...nothing, restricted: true });
  expect(store.isChatRestrictedForOpponent(friend)).toBe(false);
  expect(store.isChatRestrictedForOpponent({ isFacebookFriend: false } as never)).toBe(true);
  store.markPlayerHasSeenChatRestrictedDialog();
  const chats = app.get(DomainStoreTypes.Conversation);
  chats.setGuidelinesDialogFlag(true);
  await flag(false);
  expect(isDue().tooltip).toBe(true);
  expect(chats.hasShownCommunityGuidelinesDialog).toBe(false);
  store.markPlayerHasSeenChatRestoredDialog();
  store.markPlayerHasSeenChatReenabledTooltip();
  expect(isDue()).toEqual(nothing);
  await flag(true);
  expect(isDue()).toEqual({ ...nothing, restricted: true });
});

it('counts what it has learnt last, whatever the clocks say', async () => {
  const { store } = await begin();
  const seconds = Math.floor(TimeUtils.serverTime / 1000);
  store.checkForSuspiciousness(seconds - 100);
  store.markPlayerHasSeenChatRestrictedDialog();
  store.checkForSuspiciousness(undefined);
  expect(store.lastTransitionedToNonSuspiciousState).toBe(0);
  store.checkForSuspiciousness(null);
  // The server had doubted the player again before this device heard of the end.
  store.checkForSuspiciousness(seconds - 50);
  const { lastTransitionedToNonSuspiciousState: end, lastTransitionedToSuspiciousState: mark } = store;
  expect(mark).toBeGreaterThan(end);
  expect(store.shouldShowChatReenabledTooltip).toBe(false);
  store.checkForSuspiciousness(seconds - 50);
  expect(store.lastTransitionedToSuspiciousState).toBe(mark);
  store.checkForSuspiciousness(null);
  expect(store.shouldShowChatReenabledTooltip).toBe(true);
});

it('offers to block whose games the player declines twice within the hour', async () => {
  const { app } = await begin();
  const gameStore = app.get(DomainStoreTypes.Game);
  const queue = vi.spyOn(app.get(ScreenStoreTypes.Popup), 'queueDynamicPopup').mockReturnValue();
  const eventEmitter = app.get(ServiceTypes.EventEmitter);
  const game = gameStore.getActiveGames(({ isRematch, opponent }) => !isRematch && opponent?.isBot === false)[0]!;
  const say = (answer: 'Accepted' | 'Declined', gameId = game.id) => eventEmitter.emit(`OnPlayer${answer}`, { gameId });
  say('Declined');
  say('Accepted');
  say('Declined');
  await skip(kHourInMillis + 1000);
  say('Declined');
  say('Declined', -77);
  expect(queue).not.toHaveBeenCalled();
  say('Declined');
  expect(queue).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ uniqueKey: 'BlockUserDialog' }));
});
