/*
 * Debug actions for the season's path: claiming order, mock goals, the VIP tour and the remembered
 * progress level. They act on the season's screen store, except for the goals, whose store may be
 * absent.
 */
import { action } from 'mobx';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { tokenOf } from '@/core/container/Token';
import { AppEvents } from '@/core/events/AppEvents';
import type { SeasonDebugAction } from './SeasonDebugAction';

/**
 * `find` may give nothing, hence the `?.` at both uses.
 */
const goals = () => DependencyContainer.find(tokenOf('PersonalGoalsMockStore'));
const screens = () => DependencyContainer.get(ScreenStoreTypes.SeasonPass);

export const pathActions: readonly SeasonDebugAction[] = [
  {
    title: 'Claim in any order',
    isOn: () => screens().debugCanClaimUnlocked,
    run: action(() => (screens().debugCanClaimUnlocked = !screens().debugCanClaimUnlocked)),
  },
  {
    title: 'Mock goals',
    // Comparing with true makes a missing store read as off, not undefined.
    isOn: () => goals()?.isMockGoalsListEnabled === true,
    run: () => goals()?.toggleMockGoalsList(),
  },
  {
    title: 'Tour of the VIP side',
    run: async () => {
      // Awaited first, so the event goes out only after the tab's promise has resolved.
      await screens().showScreenWithSeasonPassTab();
      DependencyContainer.get(ServiceTypes.EventEmitter).emit(AppEvents.SeasonPassSelectTabWithFTUEDialog);
    },
  },
  { title: 'Climb the path again', run: () => screens().updatePreviousProgressLevel(0) },
];
