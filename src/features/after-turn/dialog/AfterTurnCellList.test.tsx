// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { Text } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import { LoggingService } from '@/core/logging/LoggingService';
import type { AfterTurnCellProps, AfterTurnPressResult } from '../slots';
import type { ShownCellData } from '../models/AfterTurnCellData';
import { AfterTurnCellType, AfterTurnNavigationSource } from '../models/AfterTurnCellType';
import { AfterTurnBaseCell } from './AfterTurnBaseCell';
import { AfterTurnCellList } from './AfterTurnCellList';

/**
 * Each call of onCellPress lands here with the function that resolves its promise, so a test
 * decides when the store answers. Until then the card counts as busy.
 */
const pressed: { cell: ShownCellData; answer: (result: AfterTurnPressResult) => void }[] = [];
const events = new EventEmitterService(new LoggingService(undefined, false));

/** The card that offers something that is no longer there. */
const goneOffer = observable.box<string>();

const Cell = (props: AfterTurnCellProps) => (
  <AfterTurnBaseCell {...props} stripeColor="gold">
    <Text>{`Picture of ${props.model.title}`}</Text>
  </AfterTurnBaseCell>
);

/**
 * The indexes run from 0 for Ada to 3 for Dot, and the slide events below are told apart by them.
 */
const cells = ['Ada', 'Bo', 'Cleo', 'Dot'].map((title, index) => ({
  cellType: AfterTurnCellType.Invite,
  buttonText: `Play ${title}`,
  title,
  index,
}));

beforeEach(() => {
  vi.useFakeTimers();
  pressed.length = 0;
  // The overrides must be in place before the render at the end, because the components fetch
  // their stores from the container while rendering.
  DependencyContainer.override(ServiceTypes.EventEmitter, events)
    .override(ServiceTypes.Logging, new LoggingService(undefined, false))
    .override(ScreenStoreTypes.AfterTurn, {
      cardOf: () => ({ build: () => [], press: () => {}, Cell }),
      isCardOver: ({ title }) => title === goneOffer.get(),
      onCellPress: cell => new Promise(answer => pressed.push({ cell, answer })),
    });
  render(<AfterTurnCellList cellData={cells} navigationSource={AfterTurnNavigationSource.Debug} />);
});

/**
 * Advancing inside act lets promises, timers and the React updates they cause settle before the
 * next check.
 */
const wait = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
const press = async (text: string) => {
  fireEvent.click(screen.getByText(text));
  // Longer than the last of the four cards needs to come in: 4 × 200 + 900 = 1700 ms.
  await wait(2000);
};
/**
 * Resolves the latest press, so a press must have been recorded before. The 1000 ms outlast the
 * fade of 500 ms, after which the card is out of the list.
 */
const answer = async (result: AfterTurnPressResult) => {
  pressed.at(-1)!.answer(result);
  await wait(1000);
};

it('does one thing at a time, whether the card or its button was pressed', async () => {
  // The first press is still unanswered when the second comes, so only one call is recorded. An
  // answer that keeps the card makes it ready for another.
  await press('Play Bo');
  await press('Picture of Bo');
  expect(pressed.map(({ cell }) => cell.title)).toEqual(['Bo']);
  await answer({ shouldRemoveCell: false });
  await press('Picture of Bo');
  expect(pressed.map(({ cell }) => cell.title)).toEqual(['Bo', 'Bo']);
});

it('takes out the cards that have served, and only those behind them move up', async () => {
  const emit = vi.spyOn(events, 'emit');
  // Taking the calls out with splice means that each check sees only the events since the one
  // before. Other events do not match and drop out. Once Bo (1) has gone, 2 and 3 move; once Cleo
  // (2) has gone, only 3 does.
  const moved = () =>
    emit.mock.calls.splice(0).flatMap(([event]) => /AfterTurnCardSlideKey_(\d)/.exec(event)?.[1] ?? []);
  await press('Play Bo');
  await answer({ shouldRemoveCell: true });
  expect([screen.queryByText('Bo'), moved()]).toEqual([null, ['2', '3']]);
  await press('Play Cleo');
  await answer({ shouldRemoveCell: true });
  expect([screen.queryByText('Cleo'), moved()]).toEqual([null, ['3']]);
  expect(screen.queryByText('Ada')).not.toBeNull();
});

it('lets a card go by itself once its offer has gone', async () => {
  await wait(2000);
  // No press here: the change of the observable alone has to redraw the card and start its fade.
  act(() => runInAction(() => goneOffer.set('Bo')));
  await wait(2000);
  expect([screen.queryByText('Bo'), screen.queryByText('Ada') !== null]).toEqual([null, true]);
});
