// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { afterAll, expect, it } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { phone } from '../../../../tools/test/player';
import { showApp } from '../../../../tools/test/showApp';
import { EnergyType } from '../models/EnergyType';

afterAll(phone.server.close);
phone.addFeatures('solo-challenge');

const kCross = 'Close';
const give = (count: number) => phone.turn('Tickets', 'Tickets of', { name: 'Maya', fields: { 'Solo series': count } });

it('answers whether the player can and wants to play, however it is closed', async () => {
  // They would introduce themselves over the refill.
  await phone.turn('Challenges', 'A week runs', false);
  await phone.turn('Challenges', 'Events run', false);
  const { app, arrivesAt, signIn } = await showApp(phone);
  await arrivesAt('PreAuthLogin');
  await act(signIn);
  await arrivesAt('GameList');
  await app.get(DomainStoreTypes.AppLifeCycle).endColdLaunch();
  const energyUIStore = app.get(ScreenStoreTypes.Energy);
  const visit = async (leave: () => unknown) => {
    const answer = energyUIStore.showGetEnergyDialog({ energyType: EnergyType.SoloSeriesEnergy });
    await screen.findByText('Get tickets');
    // A new dialog takes no presses yet.
    await act(() => new Promise(resolve => setTimeout(resolve, 400)));
    await act(async () => {
      await leave();
    });
    return answer;
  };

  expect(await visit(() => fireEvent.click(screen.getByLabelText(kCross)))).toBe(false);
  expect(await visit(() => app.get(ScreenStoreTypes.Dialog).dismissAll())).toBe(false);

  const filled = visit(() => fireEvent.click(screen.getByLabelText('Fill up, 40 Coins')));
  const play = await screen.findByText('Let’s play');
  // Whoever has paid goes on.
  expect(screen.queryByLabelText(kCross)).toBeNull();
  await act(async () => void fireEvent.click(play));
  expect(await filled).toBe(true);

  await give(5);
  await waitFor(() => expect(app.get(DomainStoreTypes.Energy).energy(EnergyType.SoloSeriesEnergy)).toBe(5));
  const full = visit(() => fireEvent.click(screen.getByLabelText(kCross)));
  await screen.findByText('You have 5 tickets.');
  expect(screen.queryByText('Fill up')).toBeNull();
  expect(await full).toBe(false);
});
