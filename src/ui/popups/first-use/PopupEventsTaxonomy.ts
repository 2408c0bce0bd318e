import { count } from '@/core/analytics/count';
import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { snakeCase } from '@/core/utils/snakeCase';
import { findBoard } from '../boardMoments';

/** What is counted of first-use popups. */
export class PopupEventsTaxonomy {
  static trackPopup(kingdom: string, phylum: string, extra: Partial<CountRecord> = {}): void {
    const { isOnGameboard } = DependencyContainer.get(ServiceTypes.Navigation);
    const gameId = isOnGameboard ? findBoard()?.attachedGameId : undefined;
    count({
      counter: 'popup_manager',
      class: Taxonomy.view,
      kingdom: snakeCase(kingdom),
      phylum: snakeCase(phylum),
      ...(gameId !== undefined && { attribute: String(gameId) }),
      ...extra,
    });
  }
}
