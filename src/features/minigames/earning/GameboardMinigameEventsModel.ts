/*
 * Maps each kind of point to a picture address, joining the events of one store with the image
 * sources of the other in a value that MobX computes.
 */
import { computed } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, UtilTypes } from '@/core/container';

/** What the native board draws on tiles that carry points. */
export class GameboardMinigameEventsModel extends InjectableBase {
  constructor(
    private readonly minigameEventsStore = inject(DomainStoreTypes.MinigameEvents),
    private readonly minigameEventsUIStore = inject(ScreenStoreTypes.MinigameEvents),
  ) {
    super(UtilTypes.GameboardMinigameEventsModel);
    this.awaitDependenciesAndInit();
  }

  /** By kind of point, the address of its picture. */
  @computed get serializedModel(): { readonly pictures: Readonly<Record<string, string>> } {
    // An event without a doober id or a picture adds an empty list and so drops out. Where events
    // share an id, Object.fromEntries keeps the address of the last one.
    const pictures = this.minigameEventsStore.minigameEvents.flatMap(({ challengeId, eventDooberId }) => {
      const { uri } = this.minigameEventsUIStore.getEventPointImageSource(challengeId);
      return eventDooberId && uri ? [[eventDooberId, uri] as const] : [];
    });
    return { pictures: Object.fromEntries(pictures) };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardMinigameEventsModel: GameboardMinigameEventsModel;
  }
}
