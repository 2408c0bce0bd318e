import { useRoute } from '@react-navigation/native';
import { observable, runInAction } from 'mobx';
import { useEffect } from 'react';
import { getDeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { profileTabs } from '../slots';
import { TabbedProfileScreenTab } from '../TabbedProfileScreenTab';

interface TabbedProfileParams {
  /** Set by links; it comes before `initialTab`. */
  readonly tabKey?: string;
  readonly initialTab?: TabbedProfileScreenTab;
}

/** What players have chosen, by the key of the profile's route. */
const chosenTabs = observable.map<string, string>();

/** The pages beside the profile itself. Observable. */
export const otherTabs = () => profileTabs.all().filter(({ isShown }) => isShown());

/** Which tab is open: the header draws the tabs, the screen draws the page. Observable. */
export function useProfileTabs() {
  const route = useRoute();
  const params: TabbedProfileParams = route.params ?? {};
  const others = otherTabs();
  const opened = getDeepLinkInfo(route).tabKey ?? params.tabKey ?? params.initialTab;
  const tab = chosenTabs.get(route.key) ?? opened;
  return {
    others,
    /** 0 is the profile. */
    index: others.findIndex(other => other.tab === tab) + 1,
    choose: (next: string = TabbedProfileScreenTab.Profile) => runInAction(() => chosenTabs.set(route.key, next)),
  };
}

/** For the screen itself, with which the choice goes. */
export function useForgottenTab(): void {
  const { key } = useRoute();
  useEffect(() => () => void runInAction(() => chosenTabs.delete(key)), [key]);
}
