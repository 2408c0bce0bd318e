import { DependencyContainer } from '@/core/container';
import { kHeldRoomStore } from '@/ui/layout/HeldRoomStore';
import { featureSections, type RegisteredSection } from '../slots';
import { GameListConstants } from './GameListConstants';
import type { GameListSectionType } from './GameListSectionType';

/** Of a section without rows, with the air above it. */
export const heightOfOnlyCell = ({ height, below }: RegisteredSection): number =>
  height + (below ? 0 : GameListConstants.SpacerHeight);

/** The section stood there before the app was closed, and its feature is still to come. Observable. */
export const isHeld = (type: GameListSectionType): boolean =>
  DependencyContainer.get(kHeldRoomStore).heldHeight(type) > 0;

/** The room that each section needs now. Those on a card of games come with its header, and are not held. Observable. */
export const sectionRooms = (): readonly (readonly [type: GameListSectionType, height: number])[] =>
  featureSections
    .all()
    .filter(({ below, rows }) => !below && !rows)
    .map(section => [section.type, section.isShown() ? heightOfOnlyCell(section) : 0]);
