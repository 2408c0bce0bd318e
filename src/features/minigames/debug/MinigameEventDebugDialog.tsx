/*
 * Shows a dialog with rows of debug buttons above a selectable text dump of the minigame event
 * state. `commands` builds the rows as pairs of a label and its buttons, `report` flattens the
 * stores into lines, and the component renders both. A button calls a store method or one of the
 * flag helpers. Only the mock toggles write a message back, through the component's state setter.
 * As the component is an observer, observable values read while the dump is built redraw it when
 * they change.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { ChallengeModel } from '@/features/challenges';
import { DebugDialogUtils } from '@/debug/controls/DebugDialogUtils';
import { debugMenuStyles } from '@/debug/menu/debugMenuStyles';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { AccentColors, FontNames } from '@/ui/theme/tokens';
import * as flags from './clearFlags';

/**
 * Joins the steps into one press handler that runs them in the given order. A step that throws
 * keeps the later ones from running.
 */
const all =
  (...steps: readonly (() => void)[]) =>
  () => {
    for (const step of steps) step();
  };

/**
 * Dates go through `String`, so an absent one prints as `null` or `undefined` instead of breaking
 * the dump.
 */
const describe = ({ ended_at, id, started_at, timeLeft, type }: ChallengeModel): string[] => [
  `<${id} - ${type}>`,
  `start: ${String(started_at)}`,
  `end: ${String(ended_at)}`,
  `timeLeft: ${timeLeft}`,
];
/**
 * Gives two lines for each record, the second one empty, so that records stay apart once the dump
 * is joined. A map holding 5 with { a: 1 } becomes `5: {"a":1}` followed by an empty line.
 */
const recordsOf = (records: ReadonlyMap<unknown, object>): string[] =>
  [...records].flatMap(([key, record]) => [`${String(key)}: ${JSON.stringify(record)}`, '']);

/** Observable. */
function report(): readonly string[] {
  // These reads have to happen while the observer renders. Lines computed once outside the render
  // would not follow later changes.
  const { minigameEvents, minigameResourceEvent } = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
  const { minigameEventData, minigameEventTypeData } = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const mock = DependencyContainer.get(DomainStoreTypes.MinigameEventsMock);
  // Headings are printed even when their section has no data. Without a resource event, for
  // instance, its heading is followed directly by the next one.
  return [
    '--[Mock Controls]--',
    `Mock Data Enabled: ${mock.isMockDataEnabled}`,
    '--[Resource Challenge Data]--',
    ...(minigameResourceEvent ? describe(minigameResourceEvent.challengeModel) : []),
    '--[Minigame Challenge Data]--',
    ...minigameEvents.flatMap(({ challengeModel, stageGameIds }) => [
      ...describe(challengeModel),
      `stages: ${stageGameIds.length}`,
      '',
    ]),
    '--[Event Data]--',
    ...recordsOf(minigameEventData),
    '--[Event Type Data]--',
    ...recordsOf(minigameEventTypeData),
    '--[Next Raw Response Data]--',
    JSON.stringify(mock.nextMinigameEventMockResponse, null, 1),
  ];
}

/** Each with its buttons. */
function commands(report: (update: string) => void) {
  // Inside this function `report` is the callback passed in, which hides the module's function of
  // the same name. Calling it replaces the message under the buttons and does not build the dump.
  const minigameEventsStore = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
  const minigameEventsUIStore = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  // The outer call fixes the direction and the inner function is the press handler, so the mock
  // store is looked up only on a press. With true, the message asks for a restart to `refresh
  // mock` data, with false to `restore real` data.
  const toggleMock = (isOn: boolean) => () => {
    DependencyContainer.get(DomainStoreTypes.MinigameEventsMock).toggleMock(isOn);
    report(`*Please restart app to ${isOn ? 'refresh mock' : 'restore real'} data*\n`);
  };
  // Called below without the store in front of it, so the method must not depend on getting `this`
  // from the call. It takes milliseconds: 'Now' passes minus one second, '10s' ten seconds.
  const { debugUpdateAllMinigameEventEndTimes: endIn } = minigameEventsStore;
  // `as const` keeps the pair a tuple, so the component can take label and buttons apart with
  // their own types.
  const clear = (label: string, ...steps: readonly (() => void)[]) =>
    [label, [{ text: 'Clear', onPress: all(...steps) }]] as const;
  return [
    [
      'Toggle Mock (reset)',
      [
        { text: 'Enable', onPress: toggleMock(true) },
        { text: 'Disable', onPress: toggleMock(false) },
      ],
    ],
    [
      'Expire All Minigame Events',
      [
        { text: 'Now', onPress: () => endIn(-kSecondInMillis) },
        { text: '10s', onPress: () => endIn(10 * kSecondInMillis) },
      ],
    ],
    clear(
      'Clear All Flag Data',
      () => minigameEventsUIStore.debugClearMinigameEventsData(),
      () => minigameEventsUIStore.debugClearMinigameEventsTypeData(),
    ),
    clear('Clear Landing Page FTUE', flags.debugClearHasEarnedEventPoints, flags.debugClearLandingPageFTUETooltips),
    clear('Clear Gameboard FTUE Tooltips', flags.debugClearGameboardFTUETooltips),
    clear('Clear Collection Tooltip', flags.debugClearCollectionsFTUE),
    clear('Clear all ATUX buythrough cooldowns', flags.debugClearAtuxBuythroughCooldown),
    clear(
      'Clear Event Dialog and Intro FTUE Flags',
      flags.debugClearStartDialogSurfaceFlags,
      flags.debugClearIntroFTUE,
    ),
    [
      'Set Landing Page SC FTUE Flag',
      [1, 2].map(state => ({ text: String(state), onPress: () => flags.debugSetSoloChallengeFTUEState(state) })),
    ],
    clear('Clear Seen Stage', flags.debugClearSeenStage),
  ] as const;
}

/** The state of all events, their end, and what the app has told the player. */
export const MinigameEventDebugDialog = observer(function MinigameEventDebugDialog() {
  // Stays undefined until a mock toggle is pressed, and then holds just the latest message. It is
  // local state, so it is gone once the dialog unmounts.
  const [updates, setUpdates] = useState<string>();
  return (
    <StandardDialog
      title="Minigame Debug"
      titleTopMargin={0}
      middleContent={
        <ScrollView style={styles.list}>
          {commands(setUpdates).map(([label, buttons]) => DebugDialogUtils.buildRowTextButtons(label, buttons, label))}
          {updates !== undefined && <Text style={[debugMenuStyles.cellBodyText, styles.updates]}>{updates}</Text>}
          <Text selectable style={debugMenuStyles.cellBodyText}>
            {report().join('\n')}
          </Text>
        </ScrollView>
      }
    />
  );
});

/**
 * The fixed height bounds the list, so a long dump scrolls inside the dialog instead of stretching
 * it.
 */
const styles = StyleSheet.create({
  list: { height: 480, marginHorizontal: 10 },
  updates: { fontFamily: FontNames.museo700, color: AccentColors.scarlet },
});
