// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { Pressable, Text } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import type { AnalyticsStore } from '@/core/analytics/AnalyticsStore';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import { LoggingService } from '@/core/logging/LoggingService';
import type { GameStore } from '@/features/games/stores/GameStore';
import type { SettingsStore } from '@/features/settings/stores/SettingsStore';
import type { LocalNotificationIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import type { LocalNotificationStore } from '@/shell/notifications/local/LocalNotificationStore';
import type { IDialogUIStore } from '../dialog/stack/DialogUIStore';
import type { IPopupStore } from '../popups/IPopupStore';
import { buildProgressInlineNotification } from './buildProgressInlineNotification';
import { InlineNotificationContainer } from './InlineNotificationContainer';
import type { InlineNotificationOptions } from './InlineNotificationOptions';
import { InlineNotificationTaxonomy } from './InlineNotificationTaxonomy';
import { InlineNotificationUIStore } from './InlineNotificationUIStore';

const count = vi.fn();
const handleLink = vi.fn();
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
let store: InlineNotificationUIStore;

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  store = new InlineNotificationUIStore();
  DependencyContainer.override(ServiceTypes.Logging, new LoggingService())
    .override(ServiceTypes.EventEmitter, new EventEmitterService())
    .override(DomainStoreTypes.Analytics, { count } as Partial<AnalyticsStore> as AnalyticsStore)
    .override(ScreenStoreTypes.DeepLink, { handleLink })
    .override(ScreenStoreTypes.InlineNotification, store);
  render(<InlineNotificationContainer />);
  return () => vi.useRealTimers();
});

const notice = (text: string, options: Partial<InlineNotificationOptions> = {}): InlineNotificationOptions => ({
  kind: 'answer',
  uniqueIdentifier: text,
  renderContent: () => <Text>{text}</Text>,
  showClose: true,
  ...options,
});
const counted = () => count.mock.calls.map(([{ counter, kingdom }]) => `${counter} ${kingdom}`);
const seen = (...texts: string[]) => texts.filter(text => screen.queryByText(text) !== null);

it('goes on to the next notice where one can’t be drawn', async () => {
  const renderContent = () => {
    throw new Error('odd');
  };
  vi.spyOn(console, 'error').mockImplementation(() => {});
  act(() => {
    store.showInlineNotification(notice('First', { renderContent }));
    store.showInlineNotification(notice('Second'));
  });
  await pass(1000);
  expect(seen('Second')).toEqual(['Second']);
});

it('shows one notice after another, each for its time', async () => {
  act(() => {
    store.showInlineNotification(notice('First', { autoDismissTime: 1000 }));
    store.showInlineNotification(notice('Second'));
  });
  await pass(900);
  expect(seen('First', 'Second')).toEqual(['First']);
  await pass(1000);
  expect(seen('First', 'Second')).toEqual(['Second']);
  await pass(6000);
  expect(seen('First', 'Second')).toEqual([]);
  expect(counted()).toEqual(['unknown_First viewed', 'unknown_Second viewed']);
});

it('waits until a word has brought its points, and then stays for its time', async () => {
  const popups = observable({ isBoardBusy: true, looksForPopups: false });
  DependencyContainer.override(ScreenStoreTypes.Popup, popups as IPopupStore);
  const setBusy = (isBusy: boolean) => act(() => void runInAction(() => (popups.isBoardBusy = isBusy)));
  act(() => store.showInlineNotification(notice('Goal', { autoDismissTime: 1000 })));
  await pass(5000);
  expect(seen('Goal')).toEqual([]);
  setBusy(false);
  await pass(500);
  // The next word.
  setBusy(true);
  expect(seen('Goal')).toEqual(['Goal']);
  await pass(2000);
  expect(seen('Goal')).toEqual([]);
  setBusy(false);
});

it('leaves a game against the clock to itself, unless it answers the player', async () => {
  const popups = observable({ isRacing: true });
  DependencyContainer.override(ScreenStoreTypes.Popup, popups as unknown as IPopupStore);
  act(() => {
    store.showInlineNotification(notice('Invitation', { kind: 'owed' }));
    store.showInlineNotification(notice('Copied'));
  });
  await pass(1000);
  expect(seen('Invitation', 'Copied')).toEqual(['Copied']);
  await pass(10_000);
  act(() => void runInAction(() => (popups.isRacing = false)));
  await pass(1000);
  expect(seen('Invitation', 'Copied')).toEqual(['Invitation']);
});

it('waits for popups, also for the next one, unless it answers what the player does there', async () => {
  const popups = observable({ isBoardBusy: false, looksForPopups: true });
  const dialogs = observable({ isShowingDialog: false });
  DependencyContainer.override(ScreenStoreTypes.Popup, popups as IPopupStore);
  DependencyContainer.override(ScreenStoreTypes.Dialog, dialogs as IDialogUIStore);
  const change = (looksForPopups: boolean, isShowingDialog: boolean) =>
    act(() =>
      runInAction(() => {
        popups.looksForPopups = looksForPopups;
        dialogs.isShowingDialog = isShowingDialog;
      }),
    );
  act(() => store.showInlineNotification(notice('Goal')));
  await pass(1000);
  change(false, true);
  await pass(1000);
  // Between two popups.
  change(false, false);
  await pass(100);
  change(false, true);
  await pass(1000);
  expect(seen('Goal')).toEqual([]);
  change(false, false);
  await pass(500);
  expect(seen('Goal')).toEqual(['Goal']);
  await pass(6000);

  change(false, true);
  act(() => store.showInlineNotification(notice('No reward', { overDialogs: true })));
  await pass(100);
  expect(seen('No reward')).toEqual(['No reward']);
  change(false, false);
});

it('makes room for a dialog, and comes again unless it was read or pressed', async () => {
  const dialogs = observable({ isShowingDialog: false });
  DependencyContainer.override(ScreenStoreTypes.Dialog, dialogs as IDialogUIStore);
  const setDialog = (isUp: boolean) => act(() => void runInAction(() => (dialogs.isShowingDialog = isUp)));
  const onPress = () => runInAction(() => (dialogs.isShowingDialog = true));
  const cameAgain: string[] = [];
  for (const [text, time, isPressed] of [
    ['Short', 700, false],
    ['Read', 3000, false],
    ['Pressed', 700, true],
  ] as const) {
    act(() => store.showInlineNotification(notice(text, { onPress })));
    await pass(time);
    if (isPressed) act(() => void fireEvent.click(screen.getByText(text)));
    else setDialog(true);
    await pass(500);
    expect(seen(text)).toEqual([]);
    setDialog(false);
    await pass(500);
    cameAgain.push(...seen(text));
    await pass(6000);
  }
  expect(cameAgain).toEqual(['Short']);
});

it.each([
  { who: 'a beginner', isBeginner: true, isWanted: true, expected: ['answer', 'owed'] },
  { who: 'whoever wants no notices', isBeginner: false, isWanted: false, expected: ['answer', 'owed'] },
  { who: 'everybody else', isBeginner: false, isWanted: true, expected: ['answer', 'owed', 'news'] },
])('tells $who no more than they want to hear', ({ isBeginner, isWanted, expected }) => {
  DependencyContainer.override(DomainStoreTypes.Game, { isBeginner } as Partial<GameStore> as GameStore).override(
    DomainStoreTypes.Settings,
    { inlineNotifsOptIn: { value: isWanted } } as SettingsStore,
  );
  act(() => {
    for (const kind of ['answer', 'owed', 'news'] as const) store.showInlineNotification(notice(kind, { kind }));
  });
  expect(store.notifications.map(({ kind }) => kind)).toEqual(expected);
});

it('lets a newer notice of the same kind take the place, with a full time of its own', async () => {
  const show = (text: string) =>
    act(() => store.showInlineNotification(notice(text, { uniqueIdentifier: 'progress', autoDismissTime: 1000 })));
  show('1 of 2');
  await pass(900);
  show('2 of 2');
  await pass(900);
  expect(seen('1 of 2', '2 of 2')).toEqual(['2 of 2']);
  await pass(300);
  expect(seen('2 of 2')).toEqual([]);
});

it('opens what it leads to, or is closed', async () => {
  act(() => {
    store.showInlineNotification(
      notice('Join', { callToAction: 'View', onPress: 'https://lorimo.example/?qv_tab=chat' }),
    );
    store.showInlineNotification(notice('News'));
  });
  await pass(500);
  fireEvent.click(screen.getByText('Join'));
  expect(handleLink.mock.calls).toEqual([['https://lorimo.example/?qv_tab=chat']]);
  await pass(1000);
  fireEvent.click(screen.getByLabelText('Close'));
  await pass(500);
  expect(seen('Join', 'News')).toEqual([]);
  expect(counted()).toEqual([
    'unknown_Join viewed',
    'unknown_Join opened',
    'unknown_News viewed',
    'unknown_News closed',
  ]);
});

it.each([
  ['with a button of its own is none itself', true, ['Claim', 'Close']],
  ['without one is a button', false, ['Goal', 'Close']],
])('%s', async (_case, hasOwnButton, expected) => {
  const renderContent = () =>
    hasOwnButton ? <Pressable accessibilityRole="button">{<Text>Claim</Text>}</Pressable> : <Text>Goal</Text>;
  act(() => store.showInlineNotification(notice('Goal', { hasOwnButton, onPress: handleLink, renderContent })));
  await pass(500);
  expect(screen.getAllByRole('button').map(button => button.getAttribute('aria-label') ?? button.textContent)).toEqual(
    expected,
  );
});

it('gives progress its own look and an identifier of its own, where the caller has none', () => {
  const progressBarProps = { goal: 10 };
  const [one, other] = [1, 2].map(() =>
    buildProgressInlineNotification({ inlineNotifOptions: { kind: 'news' }, progressBarProps }),
  );
  expect(one!.uniqueIdentifier).not.toBe(other!.uniqueIdentifier);
  const inlineNotifOptions = {
    kind: 'news',
    uniqueIdentifier: 'flash',
    showClose: false,
    renderContent: () => 'lost',
  } as const;
  const own = buildProgressInlineNotification({ inlineNotifOptions, progressBarProps });
  expect(own).toMatchObject({ uniqueIdentifier: 'flash', showClose: false, backgroundColor: '#10284F' });
  expect(own.renderContent()).not.toBe('lost');
});

it.each([
  ['inline_goals_3_1_0', { counter: 'inline_goals' }],
  ['AchievementInlineNotification_wordsmith', { counter: 'inline_achievements', phylum: 'wordsmith' }],
  ['AchievementInlineNotification_word_smith', { counter: 'inline_achievements' }],
  ['77', { counter: 'unknown_chat:message:5' }],
  ['EmailVerification', { counter: 'unknown_EmailVerification' }],
])('counts %s with the games that wait', (id, expected) => {
  const identifier = {
    feature: 'chat',
    type: 'message',
    contentIdentifier: '5',
  } as unknown as LocalNotificationIdentifier;
  DependencyContainer.override(ScreenStoreTypes.GameList, {
    getGamesInSection: (section: string) => Array(section === 'YourTurn' ? 3 : 4).fill({}),
  }).override(DomainStoreTypes.LocalNotification, {
    getLocalNotificationIdentifier: asked => (asked === '77' ? identifier : undefined),
  } as Partial<LocalNotificationStore> as LocalNotificationStore);
  InlineNotificationTaxonomy.trackInlineNotifViewed(id);
  expect(count.mock.calls).toEqual([[{ kingdom: 'viewed', phylum: undefined, class: '7', family: '3', ...expected }]]);
});
