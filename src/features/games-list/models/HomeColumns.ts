import { compareShallow, computed } from 'mobx';
import { featureSections } from '../slots';
import type { GameListSection } from './GameListSection';
import type { GameListSectionType } from './GameListSectionType';

interface Source {
  readonly sections: readonly GameListSection[];
}

/** Those that stand first fill the column beside all else: games that wait, or else the others. */
const leading: readonly GameListSectionType[] = ['YourTurn', 'TheirTurn', 'EmptyFiller'];

const isBelow = (type: GameListSectionType, card: GameListSectionType | undefined): boolean =>
  featureSections.all().some(section => section.type === type && section.below === card);

/** Home on a wide screen: two lists side by side, each of which scrolls alone. */
export class HomeColumns {
  readonly games: Source;
  readonly others: Source;

  constructor(private readonly home: Source) {
    const column = (isOfGames: boolean): Source => {
      const sections = computed(() => home.sections.filter(({ type }) => this.isOfGames(type) === isOfGames), {
        equals: compareShallow,
      });
      return {
        get sections() {
          return sections.get();
        },
      };
    };
    this.games = column(true);
    this.others = column(false);
  }

  private get leader(): GameListSectionType | undefined {
    return leading.find(type => this.home.sections.some(section => section.type === type));
  }

  /** Whether a kind of section stands in the column of games. Observable. */
  isOfGames(type: GameListSectionType): boolean {
    return type === this.leader || isBelow(type, this.leader);
  }
}
