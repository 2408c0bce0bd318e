// @vitest-environment jsdom
import { act, render } from '@testing-library/react';
import { afterAll, expect, it } from 'vitest';
import { ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { phone } from '../../../../../tools/test/player';
import { pass, turn } from '../../../../../tools/test/playInMemory';
import { play } from '../../../../../tools/test/players';

// The in-memory server outlives the single test, so it is closed at the end of the file.
afterAll(phone.server.close);

it('takes away what it celebrates and explains when the player leaves the club on another device', async () => {
  const { app } = await play();
  const { DialogHost } = await import('@/ui/dialog/stack/DialogHost');
  const { GuildsJoinWelcomeOverlay, GuildsPromotionCelebrationOverlay } = await import('./celebrations');
  const { GuildsCommunityGuidelineFTUE, GuildsMoreInfoTooltipFTUE } = await import('./tips');
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  const { getByText } = render(<DialogHost />);
  // Puts four dialogs on the stack at once. The order of this list is the order of the answers
  // below, so a false in third place would point to the guidelines.
  const shown = [
    GuildsJoinWelcomeOverlay,
    GuildsPromotionCelebrationOverlay,
    GuildsCommunityGuidelineFTUE,
    GuildsMoreInfoTooltipFTUE,
  ].map(Content => dialogs.show(() => <Content />));
  const stillThere = () => shown.map(dialog => dialogs.dialogsOnScreen.includes(dialog));
  await act(() => pass(kSecondInMillis));
  // getByText throws when the text is missing, so this line is a check of its own: the welcome has
  // really been drawn, with the club's name in it.
  getByText('The Ink Club is glad to have you.');
  expect(stillThere()).toEqual([true, true, true, true]);
  // Maya leaves through the server and not through this app, which then gets five seconds to learn
  // of it.
  await act(async () => {
    await turn('Clubs', 'Who', 'Maya');
    await turn('Clubs', 'Leaves', null);
    await pass(5 * kSecondInMillis);
  });
  expect(stillThere()).toEqual([false, false, false, false]);
});
