import { useEffect, useState } from 'react';
import type { ViewabilityConfigCallbackPair } from 'react-native';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import type { GameListSectionType } from '../models/GameListSectionType';
import type { DrawnSection } from './ListLayout';

/** In milliseconds: a list that moves tells nothing. */
const kDebounce = 300;

type Change = Parameters<ViewabilityConfigCallbackPair['onViewableItemsChanged']>[0];

const viewabilityConfig = { itemVisiblePercentThreshold: 100, minimumViewTime: 200 };

/** What each of the lists that stand side by side has on screen. */
export type VisibleSections = Map<object, readonly GameListSectionType[]>;

/** Tells everybody which kinds of sections are on screen, one for each piece that is wholly visible. */
export function useVisibleSections(visible: VisibleSections = new Map()) {
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  const gameListStore = DependencyContainer.get(ScreenStoreTypes.GameList);
  const [watch] = useState(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const publish = (items: Change['viewableItems']) => {
      visible.set(
        publish,
        items.flatMap(({ section }) => (section ? (section as DrawnSection).type : [])),
      );
      const types = [...visible.values()].flat();
      gameListStore.setVisibleTypes(types);
      eventEmitterService.emitWithType(AppEvents.GameListViewableItemsChanged, types, true);
    };
    const stop = () => clearTimeout(timer);
    const onViewableItemsChanged = ({ viewableItems }: Change) => {
      stop();
      timer = setTimeout(publish, kDebounce, viewableItems);
    };
    return { stop, props: { viewabilityConfig, onViewableItemsChanged } };
  });
  useEffect(() => watch.stop, [watch]);
  return watch.props;
}
