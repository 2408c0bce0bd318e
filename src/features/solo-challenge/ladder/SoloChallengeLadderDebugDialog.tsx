/*
 * Gives developers a dialog with a list of actions for the ladder, and carries out the one that is
 * pressed. showLadderDebugDialog reads the current sequence and hands the dialog to the dialog
 * store; the rows come from the actions table. One action resets, on the spot, what the player has
 * already been shown. The others go through leaveAndOverride, which leaves the ladder, waits, and
 * then writes a field of the solo challenge domain store.
 */
import { runInAction } from 'mobx';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { DebugMenuCell } from '@/debug/menu/DebugMenuCell';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import type { SoloChallengeSequence } from '../models/SoloChallengeSequence';
import type { SoloChallengeStore } from '../stores/SoloChallengeStore';

interface SoloChallengeLadderDebugDialogProps {
  challengeSequence: SoloChallengeSequence | null;
}

/**
 * Picked from the store's own type, so a field renamed there no longer compiles here. Partial lets
 * an action name one field and leave the rest alone.
 */
type Overrides = Partial<
  Pick<
    SoloChallengeStore,
    'debugOverrideShouldUseChallengeSequence' | 'debugOverrideShouldShowTabs' | 'debugOverrideSequenceType'
  >
>;

/**
 * Reads the route at the moment of the call, so leaveAndOverride learns where the player is after
 * its wait, not before it.
 */
const isOnLadder = () =>
  DependencyContainer.get(ServiceTypes.Navigation).currentRoute === NavigationRouteName.SoloChallengeLadder;

const leaveSoloChallengeLadderScreen = () =>
  DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.GameList });

/** The next visit to the ladder goes by them. A ladder that is open again by then stays as it is. */
async function leaveAndOverride(overrides: Overrides): Promise<void> {
  // The navigation is not awaited. The second of sleep below gives it time to leave the ladder.
  void leaveSoloChallengeLadderScreen();
  await TimeUtils.sleep(kSecondInMillis);
  // If the ladder is still the current route, the overrides are dropped without a message.
  // Object.assign writes just the keys it was given, so an override from an earlier press of
  // another row survives.
  if (!isOnLadder())
    runInAction(() => Object.assign(DependencyContainer.get(DomainStoreTypes.SoloChallenge), overrides));
}

function resetIntroductions(): void {
  const { progress } = DependencyContainer.get(ScreenStoreTypes.SoloChallenge);
  // A single action, so observers react once, to the finished reset.
  runInAction(() => {
    progress.challengeIdLadderIntroPlayedFor = 0;
    progress.hasSeenInfo = false;
    progress.hasSeenMasteryIntro = false;
    progress.hasSeenMasteryRewardsIntro = false;
    progress.hasSeenPrestigeFTUE = false;
    progress.hasSeenPrestigeLadderUnlockFTUE = false;
    // Setting a key that the map already holds adds no entry, so looping over the live keys comes
    // to an end.
    for (const id of progress.goalIdCompletionAnimPlayedForChallengeId.keys())
      progress.goalIdCompletionAnimPlayedForChallengeId.set(id, -1);
  });
}

/**
 * The title is the row's label and also its React key. Rows appear in the order written here.
 */
const actions: Readonly<Record<string, () => unknown>> = {
  'Play Introductions Again': resetIntroductions,
  'Use Sequences': () => leaveAndOverride({ debugOverrideShouldUseChallengeSequence: true }),
  'Use No Sequences': () => leaveAndOverride({ debugOverrideShouldUseChallengeSequence: false }),
  'Show Tabs': () => leaveAndOverride({ debugOverrideShouldShowTabs: true }),
  'Hide Tabs': () => leaveAndOverride({ debugOverrideShouldShowTabs: false }),
  'Show Standard Sequence': () => leaveAndOverride({ debugOverrideSequenceType: 'standard' }),
  'Show Flash Sequence': () => leaveAndOverride({ debugOverrideSequenceType: 'flash' }),
};

/** For developers: a long press on the ladder's head opens it. */
const SoloChallengeLadderDebugDialog = ({ challengeSequence }: SoloChallengeLadderDebugDialogProps) => (
  <StandardDialog
    title="Ladder"
    message={challengeSequence ? `Sequence ${challengeSequence.challengeModel.id}` : 'No sequence'}
    middleContent={
      <View style={styles.list}>
        {Object.entries(actions).map(([title, run]) => (
          <DebugMenuCell key={title} title={title} onPress={run} />
        ))}
      </View>
    }
  />
);

export function showLadderDebugDialog(): void {
  // Read once, on opening: the message keeps this sequence's id even if the store moves on while
  // the dialog is up.
  const { currentChallengeSequence } = DependencyContainer.get(DomainStoreTypes.SoloChallenge);
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <SoloChallengeLadderDebugDialog challengeSequence={currentChallengeSequence} />
  ));
}

const styles = StyleSheet.create({ list: { alignSelf: 'stretch' } });
