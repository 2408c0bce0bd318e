import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { MemberMenuFTUE } from './MemberMenuFTUE';

/** How long the tour waits for the tooltip at the pencil. Nobody tells the tour when that tooltip is refused. */
export const kEditTooltipPatience = 10 * kSecondInMillis;
/** The page stands still for a moment before something is explained. */
const kPause = kSecondInMillis;

/** Founders are alone at first, and on a slow line the others come later. */
function isAnybodyElseShown(): boolean {
  const { currentGuild, getGuildMembers } = DependencyContainer.get(DomainStoreTypes.Guilds);
  return getGuildMembers(currentGuild).some(({ isCurrentUser }) => !isCurrentUser);
}

/** Explains the page of the player's club on the first visits, as long as the player looks at it. */
export class InfoTour {
  private visits = 0;
  private hasMembers = true;

  /** Whether the members are on screen. */
  noteMembers(areShown: boolean): void {
    this.hasMembers = areShown;
  }

  async begin(): Promise<void> {
    const visit = ++this.visits;
    const isOn = () => visit === this.visits;
    await TimeUtils.sleep(kPause);
    const { isCurrentGuildLeader } = DependencyContainer.get(DomainStoreTypes.Guilds);
    const store = DependencyContainer.get(ScreenStoreTypes.Guilds);
    if (isOn() && isCurrentGuildLeader && store.isNews('hasSeenEditTooltip')) {
      await promiseWithTimeout(this.pointAtPencil(isOn), kEditTooltipPatience);
      await TimeUtils.sleep(kPause);
    }
    const dialogs = DependencyContainer.get(ScreenStoreTypes.Dialog);
    const canGoOn = isOn() && this.hasMembers && isAnybodyElseShown() && !dialogs.isShowingDialog;
    if (!canGoOn || !store.isDue('hasSeenContextMenuFTUE')) return;
    store.see('hasSeenContextMenuFTUE');
    dialogs.show(() => <MemberMenuFTUE />, { blockerType: BlockerType.None });
  }

  /** What is still to come waits for the next visit. */
  end(): void {
    this.visits += 1;
  }

  private pointAtPencil(canShowTooltip: () => boolean): Promise<void> {
    return new Promise(onDismiss =>
      DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(AppEvents.ShowGuildEditTooltip, {
        bypassPopupStore: true,
        canShowTooltip,
        onDismiss: () => onDismiss(),
      }),
    );
  }
}
