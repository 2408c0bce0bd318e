import { action } from 'mobx';
import { inject, ScreenStoreTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { IncentivizedNotificationUIStore } from './IncentivizedNotificationUIStore';
import { IncentivizedNotificationTaxonomy as taxonomy } from './IncentivizedNotificationTaxonomy';
import { loadDialogs } from './loadDialogs';
import { AuthorizationStatus, IncentivizedNotificationType } from './optInStatuses';
import type { PushPermission } from './PushPermission';

const { Denied, NotDetermined } = AuthorizationStatus;
const { WithReward } = IncentivizedNotificationType;

/** Shows our own prompt, the soft one, and what it leads to: the system's question, the hard one, or its settings. */
export class PermissionPrompts {
  /** From the moment it shows to the end of all that it leads to. */
  private isSoftPromptOpen = false;

  constructor(
    private readonly store: IncentivizedNotificationUIStore,
    private readonly permission: PushPermission,
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
  ) {}

  /** Settles when the prompt is gone. What it has led to may go on. */
  async showSoftPrompt(type: IncentivizedNotificationType): Promise<void> {
    this.beginSoftPrompt();
    const coins = type === WithReward ? this.store.coinAmount : undefined;
    let isFollowed = false;
    try {
      const { IncentivizedNotificationDialog } = await loadDialogs();
      const prompt = this.dialogUIStore.show(() => (
        <IncentivizedNotificationDialog
          incentivizedType={type}
          coinCount={this.store.coinAmount}
          onShow={() => taxonomy.trackSoftPrompt('viewed', coins)}
          onCtaPressed={() => {
            isFollowed = true;
            return this.askForPermission(type, coins);
          }}
          acceptIncentivizedOffer={this.store.acceptIncentivizedOffer}
          congratsDialogOnShow={this.store.congratsDialogOnShow}
          onDismiss={() => isFollowed || taxonomy.trackSoftPrompt('dismiss', coins)}
          onFlowCompleted={this.endSoftPrompt}
        />
      ));
      await prompt.whenDismissed;
    } finally {
      // A dialog that never gets on screen reports nothing, and other popups wait for its end.
      if (!isFollowed) this.endSoftPrompt();
    }
  }

  @action private beginSoftPrompt(): void {
    this.store.lastShown = TimeUtils.serverTime;
    this.isSoftPromptOpen = true;
    this.store.isShowingDialog = true;
  }

  readonly endSoftPrompt = (): void => {
    this.isSoftPromptOpen = false;
    this.store.markShowingDialogStatus(false);
  };

  /** Answers what the system says in the end. */
  async askForPermission(type: IncentivizedNotificationType, coins?: number): Promise<AuthorizationStatus | undefined> {
    const status = await this.permission.fetchStatus();
    if (status === Denied) {
      const noteDebt = () => type === WithReward && this.store.markUserAcceptedDialogWithRewardStatus(true);
      return this.permission.askInSettings(noteDebt, coins);
    }
    const answer = status === NotDetermined ? await this.showHardPrompt(true, coins) : undefined;
    return answer ?? this.permission.fetchStatus();
  }

  async showHardPrompt(isFromSoftPrompt: boolean, coins?: number): Promise<AuthorizationStatus | undefined> {
    this.store.markShowingDialogStatus(true);
    const status = await this.permission.ask(isFromSoftPrompt, coins);
    this.store.markShowingDialogStatus(this.isSoftPromptOpen);
    return status;
  }
}
