import { computedStruct } from 'mobx';
import { DependencyContainer, DomainStoreTypes, InjectableBase, UtilTypes } from '@/core/container';

const findStore = () => DependencyContainer.find(DomainStoreTypes.Stickers);

/** The stickers that players can put on each other's words. */
export class GameboardStickersModel extends InjectableBase {
  constructor() {
    super(UtilTypes.GameboardStickersModel);
    this.awaitDependenciesAndInit();
  }

  @computedStruct get allStickers(): readonly object[] {
    return (findStore()?.allStickers ?? []).map(({ stickerId, imageUrl }) => ({ stickerId, stickerImage: imageUrl }));
  }

  @computedStruct get serializedModel(): object {
    const store = findStore();
    return {
      enabled: store?.enabled ?? false,
      ftueDelaySeconds: store?.ftueDelaySeconds ?? 0,
      reminderPromptMoveThreshold: store?.reminderPromptMoveThreshold ?? 0,
      shouldShowFtue: store?.shouldShowFtue ?? false,
      shouldShowReminderPrompt: store?.shouldShowReminderPrompt ?? false,
      stickers: this.allStickers,
    };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardStickersModel: GameboardStickersModel;
  }
}
