import { compareShallow, computed, type IComputedValue } from 'mobx';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import type { GameModel } from '@/features/games';
import { kHeldRoomStore } from '@/ui/layout/HeldRoomStore';
import { featureSections, soloSeriesRules, type RegisteredSection } from '../slots';
import type { FeatureRow, GameListSection } from './GameListSection';
import { gameSectionTypes, isGameSection, type GameListSectionType, type GameSectionType } from './GameListSectionType';
import { GameListConstants } from './GameListConstants';
import { gameOrder } from './gameOrder';
import { placeGame, type PlacedGame } from './placeGame';

/** More recent ends than these stand among the completed games at once. */
const kMostResults = 10;

/** From top to bottom. Of the sections in one line only the first with something to show appears. */
const builtOrder: readonly (readonly GameListSectionType[])[] = [
  ['CreateGame'],
  ['Migration'],
  ['Lrm2Sunset'],
  ['FeatureCarousel'],
  ['Results'],
  ['YourTurn'],
  ['SoloChallengeUpsell'],
  ['SoloChallengeCreateYourTurn'],
  ['FlashSoloChallengeCreateYourTurn'],
  ['Memories', 'MOTD', 'PickMyMatch'],
  ['QuickPlayEvents'],
  ['MinigameEvents'],
  ['CasualGameEvent'],
  ['DailyChallenge'],
  ['WeeklyChallenge'],
  ['TieredReferrals'],
  ['Discover'],
  ['TheirTurn'],
  ['SoloChallengeCreateTheirTurn'],
  ['CompletedGames'],
  ['ClubsDailyPuzzle'],
];

/** On a small phone the carousel and two results would take the first screen: there the next game comes first. */
const kBelowGamesOnSmallScreens: readonly GameListSectionType[] = ['FeatureCarousel', 'Results'];

const isMovedDown = ([type]: readonly GameListSectionType[]) => kBelowGamesOnSmallScreens.includes(type!);

const orderOnSmallScreens = builtOrder.flatMap(line => {
  if (isMovedDown(line)) return [];
  // The invitation to the ladder stands on the same card as the games.
  return line[0] === 'SoloChallengeUpsell' ? [line, ...builtOrder.filter(isMovedDown).toReversed()] : [line];
});

/** Of a section without rows, with the air above it. */
export const heightOfOnlyCell = ({ height, below }: RegisteredSection): number =>
  height + (below ? 0 : GameListConstants.SpacerHeight);

/** The room of a section that stood there before the app was closed, and is still to come. Observable. */
export function heldHeightOf(type: GameListSectionType): number {
  const section = featureSections.all().find(each => each.type === type);
  const likely = section?.isLikely?.() ? heightOfOnlyCell(section) : 0;
  return DependencyContainer.get(kHeldRoomStore).heldHeight(type, likely);
}

/** The room that each section needs now. Those on a card of games come with its header, and are not held. Observable. */
export const sectionRooms = (): readonly (readonly [type: GameListSectionType, height: number])[] =>
  featureSections
    .all()
    .filter(({ below, rows }) => !below && !rows)
    .map(section => [section.type, section.isShown() ? heightOfOnlyCell(section) : 0]);

type Placing = IComputedValue<PlacedGame | undefined>;
type Placed = Readonly<Record<GameSectionType, PlacedGame[]>>;

/** A game is placed anew only when something of it has changed: after a move that is one of thousands. */
const placings = new WeakMap<GameModel, Placing>();

function placingOf(game: GameModel): Placing {
  const known = placings.get(game);
  if (known) return known;
  const placing = computed(() => placeGame(game), { name: 'GameListSectionData.placing', equals: compareShallow });
  placings.set(game, placing);
  return placing;
}

/** Decides what the games list holds. What it reads is observable. */
export class GameListSectionData {
  /** A section with the same rows stays the same object, so that the list leaves it as it is. */
  private latest: ReadonlyMap<GameListSectionType, GameListSection> = new Map();
  /** The games of each section before they were sorted: as long as they are the same, so is their order. */
  private unsorted = new Map<GameSectionType, readonly PlacedGame[]>();

  forget(): void {
    this.keepOnly([]);
  }

  /** With an `ordering` only the kinds that it names show, in its order. */
  getSections(
    sectionFilter: (section: GameListSection) => boolean = () => true,
    gameFilter?: (game: GameModel) => boolean,
    ordering?: readonly GameListSectionType[],
  ): readonly GameListSection[] {
    const gameStore = DependencyContainer.get(DomainStoreTypes.Game);
    if (!gameStore.initialized) return [];
    const placed = placeAll(gameStore.games, gameFilter);
    const sections = this.getPopulatedSections(placed).filter(sectionFilter);
    if (!ordering) return sections;
    const shown: readonly GameListSectionType[] = [...ordering, 'EmptyFiller'];
    return shown.flatMap(type => sections.filter(section => section.type === type));
  }

  private getPopulatedSections(placed: Placed): GameListSection[] {
    const shown = new Map(
      featureSections.all().flatMap(section => (section.isShown() ? [[section.type, section] as const] : [])),
    );
    const isOpened = (type: GameSectionType) =>
      [...shown.values()].some(({ below, opensCard }) => opensCard && below === type);
    const order = DeviceInfoService.isSmallScreenDevice() ? orderOnSmallScreens : builtOrder;
    const sections = order.flatMap(alternatives => {
      const [type] = alternatives.filter(each =>
        isGameSection(each)
          ? placed[each].length > 0 || isOpened(each)
          : shown.has(each as never) || heldHeightOf(each) > 0,
      );
      if (!type) return [];
      return isGameSection(type)
        ? this.sectionOfGames(type, placed[type])
        : this.sectionWith(type, rowsOf(shown.get(type as never)));
    });
    const hasNoGame = gameSectionTypes.every(type => placed[type].length === 0);
    if (hasNoGame) sections.push(this.sectionWith('EmptyFiller', []));
    this.keepOnly(sections);
    return sections;
  }

  /** Lets go of what shows no longer, and so of players who have gone. */
  private keepOnly(sections: readonly GameListSection[]): void {
    this.latest = new Map(sections.map(section => [section.type, section]));
    this.unsorted = new Map([...this.unsorted].filter(([type]) => this.latest.has(type)));
  }

  private sectionOfGames(type: GameSectionType, places: readonly PlacedGame[]): GameListSection {
    const known = this.latest.get(type);
    if (known && hasSameRows(this.unsorted.get(type) ?? [], places)) return known;
    this.unsorted.set(type, places);
    return this.sectionWith(
      type,
      places.toSorted(gameOrder[type]).map(({ game }) => game),
    );
  }

  private sectionWith(type: GameListSectionType, data: readonly (GameModel | FeatureRow)[]): GameListSection {
    const known = this.latest.get(type);
    if (known && hasSameRows(known.data, data)) return known;
    return { type, key: type, data } as GameListSection;
  }
}

const hasSameRows = (a: readonly unknown[], b: readonly unknown[]): boolean =>
  a.length === b.length && a.every((row, index) => row === b[index]);

const rowsOf = (section: RegisteredSection | undefined): readonly FeatureRow[] => section?.rows?.() ?? [];

function placeAll(games: readonly GameModel[], isWanted: (game: GameModel) => boolean = () => true): Placed {
  const placed: Placed = { YourTurn: [], TheirTurn: [], Results: [], CompletedGames: [] };
  const autoStarted: PlacedGame[] = [];
  for (const game of games) {
    const place = placingOf(game).get();
    if (!place || !isWanted(game)) continue;
    const isOneTooMany = place.section === 'Results' && placed.Results.length >= kMostResults;
    const section = isOneTooMany ? 'CompletedGames' : place.section;
    (place.isAutoStarted ? autoStarted : placed[section]).push(place);
  }
  for (const place of autoStarted) {
    const yourTurnGames = placed.YourTurn.map(({ game }) => game);
    if (soloSeriesRules.get().canShowAutoStartGame(yourTurnGames, place.game)) placed.YourTurn.push(place);
  }
  return placed;
}
