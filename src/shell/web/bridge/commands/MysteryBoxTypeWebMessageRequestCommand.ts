import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import type { WebParameters } from '../WebMessage';

export class MysteryBoxTypeWebMessageRequestCommand {
  static getMysteryBoxType = ({ packageName }: WebParameters): unknown =>
    DependencyContainer.get(DomainStoreTypes.MysteryBox).getMysteryBoxAssetName(packageName);
}
