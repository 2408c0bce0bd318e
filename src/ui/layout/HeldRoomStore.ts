import { action, computed, observable, runInAction, when } from 'mobx';
import { useEffect } from 'react';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes, token } from '@/core/container';
import { map, serialisable } from '@/core/model';
import { kSecondInMillis } from '@/core/time/TimeConstants';

/** After the launch. What has not come by then stays away. */
const kPatience = 8 * kSecondInMillis;

/**
 * Remembers what stood on the first screen and how high it was. At the next launch its room is there from the first
 * frame, although much of it comes later: nothing moves under the player's finger.
 */
export class HeldRoomStore extends InjectableBase {
  /** By name, in points. */
  @serialisable(map()) @observable accessor heights = new Map<string, number>();
  /** Whoever played last on this device had to answer something before they could use home. */
  @serialisable(undefined, { deviceOwned: true }) @observable accessor isQuestionOpen = false;
  @observable accessor isHolding = true;
  /** This device has never shown home to the player: nobody knows yet what will stand there. */
  isFirst = false;

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
  ) {
    super(kHeldRoomStore);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.isFirst = this.heights.size === 0;
    void this.appLifeCycleStore.whenColdLaunched.then(() => setTimeout(this.release, kPatience));
  }

  override forgetPlayer(): void {
    this.isFirst = true;
  }

  private readonly release = (): void => runInAction(() => void (this.isHolding = false));

  /** The room that waits for something: 0 once the launch is long over. `likely` is for the very first launch. Observable. */
  heldHeight(name: string, likely = 0): number {
    const height = () => (this.isHolding ? (this.heights.get(name) ?? (this.isFirst ? likely : 0)) : 0);
    // When all room is released, only what has waited in vain is drawn again.
    return computed(height).get();
  }

  @action noteQuestion(isOpen: boolean): void {
    this.isQuestionOpen = isOpen;
  }

  /** Call it whenever the height or `isHolding` has changed: what is not there yet may still come during a launch. */
  @action note(name: string, height: number): void {
    if (height > 0) this.heights.set(name, height);
    else if (!this.isHolding) this.heights.delete(name);
  }
}

export const kHeldRoomStore = token<HeldRoomStore>('HeldRoomStore');

/** The height of something that comes after the first frame, or of the room that waits for it. For observers. */
export function useHeldRoom(name: string, height: number, likely?: number): number {
  const store = DependencyContainer.get(kHeldRoomStore);
  useEffect(
    () =>
      when(
        () => height > 0 || !store.isHolding,
        () => store.note(name, height),
      ),
    [store, name, height],
  );
  return height || store.heldHeight(name, likely);
}
