/*
 * Draws four cards of sample goals below a panel whose buttons change the conditions they are
 * shown under. The buttons either write to the shared circumstances object or emit an event
 * through the container's emitter, and the observer draws again when something it read has
 * changed. The samples are bound when the module loads, before the first render asks for them.
 */
import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { Image, StyleSheet, View, type HostInstance } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import type { PersonalChallengeModel } from '@/features/challenges';
import { registerEconomyControls } from '@/features/economy/controls/registerControls';
import { getHighlightGoalEventForCellIndex } from '@/features/personal-goals/links/cellEvents';
import { PersonalGoalsChallengeItem } from '@/features/personal-goals/cells/PersonalGoalsChallengeItem';
import { PointsFlight } from '@/features/season-pass';
import { radii, spacing } from '@/ui/theme/tokens';
import { Openers } from './frame/Openers';
import {
  allKinds,
  bindGoals,
  circumstances,
  dailyGoals,
  premiumGoals,
  seasons,
  weeklyChain,
} from './frame/sampleGoals';
import { States } from './frame/States';

bindGoals();
registerEconomyControls();

/**
 * The action groups all given fields into one change, so observers do not run between two of them.
 * Fields that are not given keep their value.
 */
const change = (to: Partial<typeof circumstances>) => runInAction(() => void Object.assign(circumstances, to));

const Card = ({ challenge }: { challenge: PersonalChallengeModel }) => (
  <View style={styles.card}>
    <PersonalGoalsChallengeItem challenge={challenge} />
  </View>
);

/** Goals in every status. Their keys fly to the one at the top. */
const Goals = observer(() => {
  const events = DependencyContainer.get(ServiceTypes.EventEmitter);
  const target = useRef<HostInstance>(null);
  // The functions are handed over uncalled, so React runs them for the first render and keeps the
  // results. Later renders show the same challenges, and daily.id still fits the card when the
  // highlight event is emitted.
  const [daily] = useState(dailyGoals);
  const [chain] = useState(weeklyChain);
  const [premium] = useState(premiumGoals);
  const [kinds] = useState(allKinds);
  const actions: Record<string, () => void> = {
    'the next goal': () => events.emit(getHighlightGoalEventForCellIndex(daily.id, 1)),
    'buy the pass': () => {
      // The pass is set before the event goes out, so listeners of the unlock animation already
      // find hasPass true.
      change({ hasPass: true });
      events.emit(AppEvents.ShowPremiumGoalUnlockAnimation);
    },
    'the pass ends': () => change({ hasPass: false }),
    'no surprise': () => change({ isMystery: !circumstances.isMystery }),
  };
  return (
    <>
      <States title="Season">
        <Image ref={target} source={Images.icon_pgl_doober_small} />
        <PointsFlight target={target} />
        <Openers names={Object.keys(seasons)} onOpen={name => change({ season: seasons[name] })} />
        <Openers names={Object.keys(actions)} onOpen={name => actions[name]!()} />
      </States>
      <Card challenge={daily} />
      <Card challenge={chain} />
      <Card challenge={premium} />
      <Card challenge={kinds} />
    </>
  );
});
/**
 * The gallery loads the default export of a page, so the wrapped component has to be this one.
 */
export default Goals;

const styles = StyleSheet.create({
  card: { marginBottom: spacing.cardGap, borderRadius: radii.card, overflow: 'hidden' },
});
