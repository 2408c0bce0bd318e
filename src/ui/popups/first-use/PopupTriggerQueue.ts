import { when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import { celebrations } from '../celebrations';
import { PopupGroup } from '../PopupGroup';
import { hasContentAbove, queueOpener } from '../queueOpener';
import type { PopupContentKey } from './PopupContentKey';
import { belongsToBoard, PopupEventsLocalConfig } from './PopupEventsLocalConfig';
import { popupContents } from './popupContents';
import type { PopupEventsUIStore } from './PopupEventsUIStore';
import { gameboardTriggers, PopupTriggerKey } from './PopupTriggerKey';

/** For this reason all other popups are held; first-use popups pass. */
export const kPopupEventsReason = 'Popup events';

/** The moments that have come. Each waits until nothing else is on screen, then brings one popup at most. */
export class PopupTriggerQueue {
  private readonly waiting = new Set<PopupTriggerKey>();
  private last: Promise<unknown> = Promise.resolve();
  private hasEnded = false;

  constructor(private readonly store: PopupEventsUIStore) {}

  add(trigger: PopupTriggerKey): void {
    if (this.waiting.has(trigger)) return;
    this.waiting.add(trigger);
    this.last = this.last.then(() => this.handle(trigger)).catch(logFailure);
  }

  /** For another player: whatever waits does not come. */
  end(): void {
    this.hasEnded = true;
  }

  private async handle(trigger: PopupTriggerKey): Promise<void> {
    await when(isScreenFree);
    this.waiting.delete(trigger);
    if (!this.isNow(trigger)) return;
    if (trigger === PopupTriggerKey.OnAfterTurn && celebrations.all().some(isDue => isDue())) return;
    const key = await this.choose(trigger);
    if (!this.isNow(trigger)) return;
    // Another popup was quicker.
    if (key && !isScreenFree()) return this.handle(trigger);
    if (key) this.show(trigger, key);
    this.store.greetings.endMoment(trigger);
  }

  /** Whether the player is still where the moment has its meaning. */
  private isNow(trigger: PopupTriggerKey): boolean {
    const { currentRoute, isOnGameboard } = DependencyContainer.get(ServiceTypes.Navigation);
    if (this.hasEnded) return false;
    if (gameboardTriggers.has(trigger)) return isOnGameboard;
    return trigger === PopupTriggerKey.OnSeasonPassRollover || currentRoute === 'GameList';
  }

  /** The most important popup that its limits, its feature and, for one of the board's, the board allow. */
  private async choose(trigger: PopupTriggerKey): Promise<PopupContentKey | undefined> {
    const { isRNPopupEventsEnabled, isGameboardPopupEventsEnabled } = DependencyContainer.get(
      DomainStoreTypes.PopupEvents,
    );
    const isOnBoard = isGameboardPopupEventsEnabled && gameboardTriggers.has(trigger);
    const isHandled = (key: PopupContentKey) => (belongsToBoard(key) ? isOnBoard : isRNPopupEventsEnabled);
    const mayCome = (key: PopupContentKey) => popupStore().mayInterrupt(groupOf(key));
    const ready = this.store.getPopupsReadyToShow(trigger, TimeUtils.serverTime);
    const keys = ready.filter(key => isHandled(key) && mayCome(key));
    const [wanted, allowed] = await Promise.all([
      PopupEventsLocalConfig.getPopupsToShow([...new Set(keys)]),
      this.store.gameboardPopupQuery.ask(keys.filter(belongsToBoard)),
    ]);
    return wanted.find(key => !belongsToBoard(key) || allowed.includes(key));
  }

  private show(trigger: PopupTriggerKey, key: PopupContentKey): void {
    queueOpener({
      uniqueKey: key,
      group: groupOf(key),
      passes: kPopupEventsReason,
      // Or the native board would hold back the very popup that it is asked for.
      allowOtherPopups: belongsToBoard(key),
      open: () => {
        this.store.recordShowing(trigger, key);
        return PopupEventsLocalConfig.showPopup(key);
      },
    });
  }
}

const groupOf = (key: PopupContentKey) => popupContents.find(key)?.group ?? PopupGroup.Owed;

const popupStore = () => DependencyContainer.get(ScreenStoreTypes.Popup);

const isScreenFree = () => !hasContentAbove() && popupStore().canShow({ passes: kPopupEventsReason });

const logFailure = (error: unknown): void =>
  DependencyContainer.get(ServiceTypes.Logging).error('PopupTriggerQueue', error);
