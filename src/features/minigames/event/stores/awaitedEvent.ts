import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { whenListed } from '@/ui/popups/whenTold';
import type { MinigameEvent } from '../../models/MinigameEvent';

/** The event to which a link or a notice leads. Nothing where there is none, nor for players who have gone on meanwhile. */
export async function awaitedEvent(find: () => MinigameEvent | undefined): Promise<MinigameEvent | undefined> {
  const { listed } = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
  return (await whenListed(listed, () => find() !== undefined)) ? find() : undefined;
}
