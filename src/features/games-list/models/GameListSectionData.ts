import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { reportUnshown } from '@/core/slots/reportUnshown';
import type { GameModel } from '@/features/games';
import { featureSections, soloSeriesRules, type RegisteredSection } from '../slots';
import type { FeatureRow, GameListSection } from './GameListSection';
import { gameSectionTypes, isGameSection, type GameListSectionType, type GameSectionType } from './GameListSectionType';
import { gameOrder } from './gameOrder';
import { cardOrder, heldHeightOf, isCard, isCardChosen } from './homeCards';
import type { PlacedGame } from './placeGame';
import { placeOf } from './placings';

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
  ...cardOrder,
  ['TheirTurn'],
  ['SoloChallengeCreateTheirTurn'],
  ['Discover'],
  ['CompletedGames'],
  ['ClubsDailyPuzzle'],
];

const placedTypes = new Set(builtOrder.flat());

type Placed = Readonly<Record<GameSectionType, PlacedGame[]>>;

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
    // Callers that name the sections also say how many there are.
    if (!ordering) return sections.filter(({ type }) => !isCard(type) || isCardChosen(type));
    // Without the plus there is still a way to a new game.
    const shown: readonly GameListSectionType[] = ['CreateGame', ...ordering, 'EmptyFiller'];
    return shown.flatMap(type => sections.filter(section => section.type === type));
  }

  private getPopulatedSections(placed: Placed): GameListSection[] {
    for (const { type } of featureSections.all()) {
      if (!placedTypes.has(type)) reportUnshown(`Section ${type}`, 'It has no place in `homeCards.ts`');
    }
    const shown = new Map(
      featureSections.all().flatMap(section => (section.isShown() ? [[section.type, section] as const] : [])),
    );
    const isOpened = (type: GameSectionType) =>
      [...shown.values()].some(({ below, opensCard }) => opensCard && below === type);
    const sections = builtOrder.flatMap(alternatives => {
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
    const place = placeOf(game);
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
