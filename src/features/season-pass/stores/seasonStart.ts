import { when } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { compareVersions } from '@/core/rules/RulesService';
import { LocUtils } from '@/core/text/LocUtils';
import type { PersonalDooberEventChallengeModel } from '../models/PersonalDooberEventChallengeModel';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';
import { SeasonPassDisabledReason as Reason } from '../taxonomy/words';
import type { SeasonPassStore } from './SeasonPassStore';

/** A season that names no version runs on all of them. */
export function isVersionSupported(season: PersonalDooberEventChallengeModel | null): boolean {
  const lowest = season?.seasonPassConfig?.minimum_version_supported;
  return !lowest || compareVersions(AppInfoService.appVersion(), String(lowest)) >= 0;
}

/** The server has told in this launch which season runs, if any does. Never while developers try a sample. */
export const isSeasonListed = (): boolean =>
  DependencyContainer.find(DomainStoreTypes.PersonalGoals)?.told.list.isKnown === true &&
  !DependencyContainer.get(DomainStoreTypes.SeasonPassMock).isEnabled;

/** Whether the servers have said in this launch all that a season depends on: the goals, the experiment and the list. */
export function isSeasonDecided(isSwitchedOn: boolean): boolean {
  const goals = DependencyContainer.find(DomainStoreTypes.PersonalGoals);
  if (DependencyContainer.get(DomainStoreTypes.SeasonPassMock).isEnabled) return true;
  if (!goals?.hasFetchedNativeOptimization) return false;
  if (!goals.isEnabled) return true;
  return isSwitchedOn
    ? goals.told.list.isKnown
    : DependencyContainer.get(DomainStoreTypes.Optimization).isAvailableFromNetwork;
}

/** Tells the servers once a launch whether the player has a season, and why not. */
export async function reportEnablement(store: SeasonPassStore): Promise<void> {
  const optimizationStore = DependencyContainer.get(DomainStoreTypes.Optimization);
  await when(
    () =>
      store.initialized &&
      optimizationStore.isAvailableFromNetwork &&
      optimizationStore.getOptimization(ColdLaunchOptimizations.SeasonPass).getVariable('enabled'),
  );
  SeasonPassTaxonomy.trackEnabled(store.isEnabled, ...reasonOf(store));
}

function reasonOf(store: SeasonPassStore): [Reason?, string?] {
  if (!store.isEnabled) {
    if (DependencyContainer.find(DomainStoreTypes.PersonalGoals)?.isEnabled) return [];
    return LocUtils.isEnglishLocale()
      ? [Reason.PGLDisabled]
      : [Reason.PGLDisabledLocale, LocUtils.getCurrentLocaleCode()];
  }
  if (store.hasActiveChallenge) {
    return store.isMinimumVersionSupported() ? [] : [Reason.MinimumVersion, AppInfoService.appVersion()];
  }
  return [Reason.InvalidSeasonConfig, store.currentSeasonPassChallenge ? 'data_is_invalid' : 'no_challenge_exists'];
}

/** The native part has said whether the player has goals, if there is one. */
export const whenGoalsKnown = (): Promise<void> =>
  when(
    () => {
      const goals = DependencyContainer.find(DomainStoreTypes.PersonalGoals);
      return (
        !goals || goals.hasFetchedNativeOptimization || !DependencyContainer.get(DomainStoreTypes.User).loggedInUser
      );
    },
    { name: 'SeasonPassStore.provideAttributes' },
  );
