import { compareShallow, computed } from 'mobx';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kHeldRoomStore } from '@/ui/layout/HeldRoomStore';
import { featureSections, type RegisteredSection } from '../slots';
import { GameListConstants } from './GameListConstants';
import type { GameListSectionType } from './GameListSectionType';
import { isGameWaiting } from './placings';

/** Somebody to play with. */
const nextGame: readonly GameListSectionType[] = ['Memories', 'MOTD', 'PickMyMatch'];

/** Between the player's games and their opponents'. Of the sections in one line only the first with something to show appears. */
export const cardOrder: readonly (readonly GameListSectionType[])[] = [
  ['SoloChallengeCreateYourTurn'],
  ['FlashSoloChallengeCreateYourTurn'],
  nextGame,
  ['QuickPlayEvents'],
  ['MinigameEvents'],
  ['CasualGameEvent'],
  ['DailyChallenge'],
  ['WeeklyChallenge'],
  ['TieredReferrals'],
];

const sectionOf = (type: GameListSectionType): RegisteredSection | undefined =>
  featureSections.all().find(each => each.type === type);

/** The height of a section without rows, with the air above it. */
export const heightOfOnlyCell = ({ height, below }: RegisteredSection): number =>
  height + (below ? 0 : GameListConstants.SpacerHeight);

/** The room of a section that stood there before the app was closed, and is still to come. Observable. */
export function heldHeightOf(type: GameListSectionType): number {
  const section = sectionOf(type);
  const likely = section?.isLikely?.() ? heightOfOnlyCell(section) : 0;
  return DependencyContainer.get(kHeldRoomStore).heldHeight(type, likely);
}

const chosenCards = computed(
  (): readonly GameListSectionType[] => {
    const isShown = (type: GameListSectionType) => sectionOf(type)?.isShown() === true;
    const { firstWeek } = DependencyContainer.get(DomainStoreTypes.Game);
    const cards = (firstWeek.hasMet('Cards') ? cardOrder : [nextGame]).flatMap(
      line => line.find(type => isShown(type) || heldHeightOf(type) > 0) ?? [],
    );
    // What is still to come waited before the app was closed.
    const waits = (type: GameListSectionType) => !isShown(type) || sectionOf(type)?.isWaiting?.() === true;
    const others = isGameWaiting() ? [] : cards.filter(type => !waits(type));
    const more = (['SecondCard', 'ThirdCard'] as const).filter(card => firstWeek.hasMet(card));
    return [...cards.filter(waits), ...others].slice(0, 1 + more.length);
  },
  { equals: compareShallow },
);

/**
 * Home has room for three: those that wait for the player, and others only while no game does. Newcomers have one, and
 * beginners only whom to play next. Observable.
 */
export const isCardChosen = (type: GameListSectionType): boolean => chosenCards.get().includes(type);

export const isCard = (type: GameListSectionType): boolean => cardOrder.some(line => line.includes(type));

/** The room that each section needs now. Those on a card of games come with its header, and are not held. Observable. */
export const sectionRooms = (): readonly (readonly [type: GameListSectionType, height: number])[] =>
  featureSections
    .all()
    .filter(({ below, rows }) => !below && !rows)
    .map(section => {
      const stands = section.isShown() && (!isCard(section.type) || isCardChosen(section.type));
      return [section.type, stands ? heightOfOnlyCell(section) : 0];
    });
