import { observable, runInAction } from 'mobx';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { useMountEffect } from '@/ui/hooks/useMountEffect';

const lists = observable.box(0);
const add = (count: number) => runInAction(() => lists.set(lists.get() + count));

const { PersonalGoalsScreen, TabbedPersonalGoalsSeasonPassScreen } = NavigationRouteName;
const screens: readonly unknown[] = [PersonalGoalsScreen, TabbedPersonalGoalsSeasonPassScreen];

/** For a list of goals, as long as it is there. */
export function useGoalsInView(): void {
  useMountEffect(() => {
    add(1);
    return () => add(-1);
  });
}

/** Whether the player looks at their goals, on the plain screen or on the season's first tab. Observable. */
export const areGoalsInView = (): boolean =>
  lists.get() > 0 && screens.includes(DependencyContainer.get(ServiceTypes.Navigation).currentRoute);
