import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { registerExperimentDefaults } from '@/core/experiments/ExperimentDefaults';
import { experimentDefaults } from './experimentDefaults';
import { StickersStore } from './stores/StickersStore';
import { StickersUIStore } from './stores/StickersUIStore';

export { Sticker } from './controls/Sticker';
export type { StickerModel } from './models/StickerModel';
export { StickersUtils } from './models/StickersUtils';
export type { StickersStore } from './stores/StickersStore';

/** Pictures that players send each other, in chats and with a move. */
export function registerStickers(): void {
  registerExperimentDefaults(experimentDefaults);
  DependencyContainer.bind(DomainStoreTypes.Stickers, StickersStore).bind(ScreenStoreTypes.Stickers, StickersUIStore);
}
