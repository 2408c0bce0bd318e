// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { afterAll, beforeEach, expect, it } from 'vitest';
import { kStoreHeatMapProductId } from '@/core/catalogue/productIds';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import { EnergyType } from '@/features/energy/models/EnergyType';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { changeExperiment } from '@simulator/server/services/experiments';
import { lastCode, phone } from '../../tools/test/player';
import { readAloud, takeAnnouncements } from '../../tools/test/reader';
import { showApp } from '../../tools/test/showApp';

afterAll(phone.server.close);
phone.addFeatures('chat', 'club-puzzle', 'compliance', 'rewards', 'solo-challenge');
beforeEach(() => phone.reset());

const press = async (name: string) => fireEvent.click((await screen.findAllByRole('button', { name })).at(-1)!);
const fill = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });
/** Said by itself. */
const hears = (text: string) => waitFor(async () => expect(await takeAnnouncements()).toContain(text));
/** Said on the way through the screen. */
const finds = (...texts: string[]) => waitFor(() => expect(readAloud()).toEqual(expect.arrayContaining(texts)));
/** A new dialog takes no presses yet. */
const settle = () => act(() => TimeUtils.sleep(500));

it('a wrong code, a chat, a guess, a purchase and a reward are known to those who hear the screen', async () => {
  // They would introduce themselves over the chat.
  await phone.turn('Challenges', 'A week runs', false);
  await phone.turn('Challenges', 'Events run', false);
  const { app, arrivesAt, navigationService } = await showApp(phone);
  await arrivesAt('PreAuthLogin');
  await press('Continue with e-mail');
  await screen.findByLabelText('E-mail address');
  fill('E-mail address', 'maya@lorimo.test');
  await press('Next');
  const code = await waitFor(lastCode);
  await screen.findByLabelText('Digit 1 of 6');
  fill('Digit 1 of 6', String((Number(code) + 1) % 1_000_000).padStart(6, '0'));
  await hears('That’s not the code');
  // The wrong digits stay for a moment.
  await waitFor(() => expect(screen.getByLabelText<HTMLInputElement>('Digit 1 of 6').value).toBe(''));
  fill('Digit 1 of 6', code);
  await arrivesAt('GameList');

  const { Game } = DomainStoreTypes;
  const game = await waitFor(() => {
    const found = app.get(Game).games.find(({ opponent }) => opponent?.name === 'Greta');
    expect(found).toBeDefined();
    return found!;
  });
  const params = { gameId: game.id, userId: game.opponent!.id };
  await act(() => navigationService.navigate({ routeName: NavigationRouteName.Conversation, params }));
  await finds('You: There are more where that came from.', 'Greta played', 'CHART for 27');
  await phone.turn('Conversations', 'Who', 'Greta');
  await phone.turn('Conversations', 'Writes', true);
  await hears('Greta: Hello!');

  await act(() => app.get(ScreenStoreTypes.GuildsDailyPuzzle).navigateToPuzzle());
  await hears('Find the secret word');
  await settle();
  await press('Let’s go');
  await finds('C, in its place', 'A, elsewhere', 'T, not there', 'U');
  for (const letter of 'LIGHT') await press(letter);
  await hears('L, I, G, H, T');
  await press('Guess');
  await hears('light: L elsewhere, I not there, G not there, H not there, T not there');

  void app.get(ScreenStoreTypes.Energy).showGetEnergyDialog({ energyType: EnergyType.SoloSeriesEnergy });
  await hears('Get tickets');
  await settle();
  await press('Fill up, 40 Coins');
  await hears('All filled up!');

  const { MysteryBoxRewardsData, MysteryBoxRewardsDialog } = await import('@/features/rewards');
  const rewardsData = new MysteryBoxRewardsData();
  await app.get(DomainStoreTypes.MysteryBox).populateRewardsData(rewardsData, { [kStoreHeatMapProductId]: 3 });
  app
    .get(ScreenStoreTypes.Dialog)
    .show(() => <MysteryBoxRewardsDialog title="Well played" rewardsData={rewardsData} />);
  await hears('Well played');
  await finds('3 Heat maps');
});

it('a newcomer who hears the screen spells the word of the sign-up and says how old they are', async () => {
  phone.beforeStart = () => {
    changeExperiment('RegionalAgeGate', { show: true });
    changeExperiment('AgeGateTest', { enabled_final: true });
  };
  const { arrivesAt } = await showApp(phone);
  await arrivesAt('PreAuthLogin');
  await press('Continue with e-mail');
  await screen.findByLabelText('E-mail address');
  fill('E-mail address', 'kim@lorimo.test');
  await press('Next');
  for (const letter of ['P', 'A']) await press(letter);
  await hears('P, A');
  await finds('Y', 'A, letter 2 of 4', 'L', 'P, letter 1 of 4');
  for (const letter of ['L', 'Y']) await press(letter);
  await hears('That’s not the word. Your tiles are back');
  await finds('Y', 'A', 'L', 'P');
  for (const letter of 'PLAY') await press(letter);
  await hears('Have a look at your mail');
  await settle();
  await press('Let’s play');
  fireEvent.click(await screen.findByRole('radio', { name: '18+' }));
  await finds('16-17', '18+, checked');
});
