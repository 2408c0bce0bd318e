import { runInAction } from 'mobx';
import type { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { nativeModule } from '@/core/native/nativeModule';
import { valuesOf } from '@/core/utils/isObject';
import { isPersonalGoalsSection } from '../models/PersonalGoalsSection';
import type { NativeGoalSwitches, RNPGLBridge } from '../RNPGLBridge';
import type { PersonalGoalsStore } from './PersonalGoalsStore';

/** Asks the native part what it has decided about the player's goals. Fails when the native part does. */
export async function learnSwitches(store: PersonalGoalsStore): Promise<void> {
  const isSamePlayer = samePlayer();
  const bridge = nativeModule<RNPGLBridge>('RNPGLBridge');
  const switches = await bridge?.getOptimization?.();
  if (!isSamePlayer()) return;
  runInAction(() => {
    if (bridge) takeSwitches(store, switches ?? {});
    store.told.switches.take();
  });
}

function takeSwitches(store: PersonalGoalsStore, switches: NativeGoalSwitches): void {
  const { isEnabled = false, sectionIndexOrder, gbReminderDeeplinkExclusion } = switches;
  if (isEnabled !== store.isPGLEnabledObservable.value) store.isPGLEnabledObservable.set(isEnabled);
  store.sectionIndexOrder = valuesOf(sectionIndexOrder).filter(isPersonalGoalsSection);
  store.levelUpReward = switches.levelUpRewardData ?? '';
  store.gbReminderTooltipFeature = switches.gbReminderTooltipFeature ?? false;
  store.gbReminderTooltipDeeplink = switches.gbReminderTooltipDeeplink ?? false;
  store.gbReminderTooltipPostmove = switches.gbReminderTooltipPostmove ?? false;
  store.gbReminderDeeplinkExclusionList = valuesOf(gbReminderDeeplinkExclusion) as readonly ChallengeGoalType[];
}
