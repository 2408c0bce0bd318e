import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, type ComponentType } from 'react';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { slot } from '@/core/slots/slot';
import { loadedWithTexts } from '@/core/text/translations';

type Loader<Props> = () => Promise<{ readonly default: ComponentType<Props> }>;

/**
 * A part of a control that loads when it is first drawn; until then nothing stands in its place. Where another feature
 * draws it, that one calls `AchievementEmblem.register(() => import('./AchievementEmblem'))` as it begins. `ownCode` is for
 * a part of the feature's own.
 */
export function featurePart<Props extends object>(name: string, ownCode?: Loader<Props>) {
  const loader = slot<Loader<Props> | undefined>(name, ownCode);
  const drawn = observable.box<ComponentType<Props>>(undefined, { deep: false });
  let loading: Promise<void> | undefined;

  async function fetchPart(loadPart: Loader<Props>): Promise<void> {
    try {
      const { default: Loaded } = await loadedWithTexts(loadPart());
      runInAction(() => drawn.set(Loaded));
    } catch (error) {
      loading = undefined;
      DependencyContainer.get(ServiceTypes.Logging).error(`${name} load`, error);
    }
  }

  async function load(): Promise<void> {
    const loadPart = loader.get();
    if (loadPart) await (loading ??= fetchPart(loadPart));
  }

  const Part = observer(function Part(props: Props) {
    const Drawn = drawn.get();
    const loadPart = loader.get();
    useEffect(() => void load(), [loadPart]);
    return Drawn ? <Drawn {...props} /> : null;
  });
  return Object.assign(Part, {
    register: loader.register,
    /** For an owner that must not move before the part can be drawn. Settles also when it cannot be had. */
    load,
    /** For an owner that would draw something around it. Observable. */
    isRegistered: () => loader.get() !== undefined,
  });
}
