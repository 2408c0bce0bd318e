import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import type { WebParameters } from '../WebMessage';

export class OptimizationWebMessageRequestCommand {
  static getOptimization = ({ optimization }: WebParameters): unknown => {
    if (typeof optimization !== 'string' || !optimization) return null;
    return DependencyContainer.get(DomainStoreTypes.Optimization).getOptimization(optimization);
  };
}
