import { computed } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** What a chat shows beside the messages. */
export class ChatUIStore extends InjectableBase {
  constructor(private readonly optimizationStore = inject(DomainStoreTypes.Optimization)) {
    super(ScreenStoreTypes.Chat);
    this.awaitDependenciesAndInit();
  }

  @computed get optimization() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.StickersInChat);
  }

  /** The words that both have played stand between the messages. */
  get moveMessagesEnabled(): boolean {
    return this.initialized && Boolean(this.optimization.getVariable('move_messages_enabled'));
  }

  get stickerMessagesEnabled(): boolean {
    return this.initialized && Boolean(this.optimization.getVariable('sticker_messages_enabled'));
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    ChatUIStore: ChatUIStore;
  }
}
