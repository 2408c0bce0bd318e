/** What other features bring to the games list. The list itself names none of them. */
import type { ComponentType, ReactNode, Ref } from 'react';
import type { Animated, HostInstance } from 'react-native';
import type { ExplainedNumberValueFactory } from '@/core/explained/ExplainedNumberValueFactory';
import { registry } from '@/core/slots/registry';
import { slot } from '@/core/slots/slot';
import type { GameModel } from '@/features/games';
import type { UserModel } from '@/features/players';
import { isolated } from '@/ui/errors/isolated';
import { featurePart } from '@/ui/featurePart';
import type { AvatarUser } from '@/ui/players/avatarParts';
import type { CarouselCellProps } from './carousel/carouselCells';
import type { SmallGameCellProps } from './controls/rows/SmallGameCell';
import type { FeatureRow, FeatureSection } from './models/GameListSection';
import type { GameListSectionType } from './models/GameListSectionType';

export interface FeatureCellProps {
  /** Only where the section has rows. */
  readonly row?: FeatureRow | undefined;
  readonly index: number;
}

export interface RegisteredSection {
  /** It decides where in the list the section stands. */
  readonly type: FeatureSection['type'];
  /** Observable. */
  readonly isShown: () => boolean;
  /**
   * The player can claim something, go on with something, or it ends within a day. A card between the player's games and
   * their opponents' that does not wait stands there only while no game does. Observable.
   */
  readonly isWaiting?: () => boolean;
  /** It will probably show, although what it shows is still to come: the first launch of all keeps its room. Observable. */
  readonly isLikely?: () => boolean;
  /** Without them the section is one cell. */
  readonly rows?: () => readonly FeatureRow[];
  readonly Cell: ComponentType<FeatureCellProps>;
  /** Above the rows, as high as the headers of games. */
  readonly Header?: ComponentType<object>;
  /** The height of one cell, in points. May be a getter that is observable, for a section without rows. */
  readonly height: number;
  /** The section stands below these games, on the same card. */
  readonly below?: 'YourTurn' | 'TheirTurn';
  /** Its card shows also while there are no such games. */
  readonly opensCard?: boolean;
  /** An event of `AppEvents`. Its sender gets the cell's view, to point at it. Only for a section of one cell. */
  readonly viewRequest?: string;
}

export const featureSections = registry<RegisteredSection>(
  'featureSections',
  isolated(({ type }) => `GameList-${type}`, { isShown: false, isLikely: false, rows: [] }),
);

/** Takes over the list: only the games that it accepts show, and only in the sections that it names. */
export interface GameListFilter {
  readonly providerName: string;
  /** Observable. The first filter that wants to act does. */
  readonly shouldFilterGame: () => boolean;
  /** It goes before those that came earlier. */
  readonly isUrgent?: boolean;
  readonly gameFilter?: (game: GameModel) => boolean;
  readonly gameListProvidedOrdering?: () => readonly GameListSectionType[] | undefined;
}

export const gameListFilters = registry<GameListFilter>(
  'gameListFilters',
  isolated(({ providerName }) => `GameListFilter-${providerName}`, { shouldFilterGame: false, gameFilter: true }),
);

/** Each answers whether a game has no place in the list. Observable. */
export const gameHiders = registry<(game: GameModel) => boolean>(
  'gameHiders',
  isolated(() => 'GameHider', {}),
);

interface SoloSeriesRules {
  isGameForAnyCurrentChallenge(game: GameModel): boolean;
  /** The game was begun for the player, who may not know of it yet. */
  isAutoStartGame(game: GameModel): boolean;
  canShowAutoStartGame(yourTurnGames: readonly GameModel[], game: GameModel): boolean;
}

/** Without a solo series its games do not show. */
export const soloSeriesRules = slot<SoloSeriesRules>('soloSeriesRules', {
  isGameForAnyCurrentChallenge: () => false,
  isAutoStartGame: () => false,
  canShowAutoStartGame: () => false,
});

/** An opponent as rows of the list show them. */
export type ListedOpponent = AvatarUser & { readonly displayName: string };

/** Some bots bear another name and face in each game. Answers nothing for all other opponents. Observable. */
export const botInGame = slot<(game: GameModel) => ListedOpponent | undefined>('botInGame', () => undefined);

/** How many messages of an opponent wait for the player, by the opponent's account id. Observable. */
export const unreadChatCount = slot<(accountId: number) => number>('unreadChatCount', () => 0);

/** What else is fetched anew when the player pulls the list down. */
export const pullToRefreshTasks = registry<() => Promise<unknown>>('pullToRefreshTasks');

/** How games of a special kind look while it is the player's turn. What a look lacks is drawn as usual. */
export interface YourTurnLook {
  /** Observable. The first look that applies is taken. */
  readonly appliesTo: (game: GameModel) => boolean;
  /** In points. */
  readonly height?: number;
  /** In place of the time that the game's next move has. */
  readonly Clock?: ComponentType<GameProps>;
  readonly Top?: ComponentType<GameProps>;
  readonly Middle?: ComponentType<GameProps>;
  readonly Bottom?: ComponentType<GameProps>;
  readonly Right?: ComponentType<GameProps>;
  /** Below the three others, as wide as they are. */
  readonly Footer?: ComponentType<GameProps>;
  /** Counts a press once more, for the feature itself. */
  readonly countPress?: (game: GameModel) => void;
}
export interface GameProps {
  readonly game: GameModel;
}

export const yourTurnLooks = registry<YourTurnLook>(
  'yourTurnLooks',
  isolated(() => 'YourTurnLook', { appliesTo: false }),
);

export interface HeadsUpCardProps {
  readonly scrollPosition: Animated.Value;
  /** For a view that others may point at: `HudCellItemCellRefRequest` asks for it. */
  readonly cellRef: Ref<HostInstance>;
}

/** A card that hangs over the list's upper end, such as a season's progress. Home has one at a time. */
export interface HeadsUpCard {
  /** The first that is enabled shows: 1 the season, 2 goals, 3 the drawer of rewards. */
  readonly rank: 1 | 2 | 3;
  /** Undefined while nobody knows yet: until then no card of a later rank takes the place. Observable. */
  readonly isEnabled: () => boolean | undefined;
  readonly Card: ComponentType<HeadsUpCardProps>;
  /** How much room it takes below the player's name, and how much of the list it covers, in points. */
  readonly overhang: number;
  readonly cover?: number;
  /** Observable: it has spread out over home, and lies above the floating button. */
  readonly isSpread?: () => boolean;
}

export const headsUpCards = registry<HeadsUpCard>(
  'headsUpCards',
  isolated(({ rank }) => `HeadsUpCard-${rank}`, { isEnabled: false }),
);

/** The plus over the list's lower end. */
export const FloatingButton = featurePart<object>('FloatingButton');

/** A button in the place of the plus, such as that of an event. Meanwhile the list has a row that begins a game. */
interface StandInButton {
  /** Undefined while nobody knows yet: the place stays free if the button stood there before. Observable. */
  readonly isShown: () => boolean | undefined;
  /** As large as the plus. */
  readonly Button: ComponentType<object>;
}

export const standInForPlus = slot<StandInButton | undefined>(
  'standInForPlus',
  undefined,
  isolated(() => 'StandInForPlus', { isShown: false }),
);

/** The sign of an opponent's club, beside their name. */
export const GuildListBadge = featurePart<{ readonly user: UserModel }>('GuildListBadge');

/** Begins a game against the device, also without the network. */
export const PracticeModeCell = featurePart<object>('PracticeModeCell');

export interface HomeCardProps {
  /** Without it the card is one row. */
  readonly title?: string;
  /** The colour of the stripe at its edge. */
  readonly color: string;
  /** The height of the whole card, as its section has it. */
  readonly height: number;
  /** It waits for the player, like games in which it is their turn. */
  readonly isToActOn?: boolean;
  /** Beside the title, at the edge of the card. */
  readonly rightSection?: ReactNode;
  /** A low strip below the rest, with a press of its own. */
  readonly footer?: ReactNode;
  readonly onPress?: () => unknown;
  /** Among the children is a button: those who hear the screen press that one. */
  readonly hasButton?: boolean;
  readonly children: ReactNode;
}

/** What a feature's section of one cell looks like, if it is to look like the games. */
export const HomeCard = featurePart<HomeCardProps>('HomeCard');

/** A game on a line of its own, and how much time its next move has, for other lists of games. */
export const SmallGameCell = featurePart<SmallGameCellProps>('SmallGameCell');
export const GameClock = featurePart<GameProps>('GameClock');

/** Adds to the number at the top of home what is new somewhere else. Observable. */
export const hudBadges = registry<(sum: ExplainedNumberValueFactory) => void>(
  'hudBadges',
  isolated(() => 'HudBadge', {}),
);

/** What a feature shows in the carousel: one page, or one for each of its `entries`. */
export interface CarouselPage {
  /** The experiment that orders the pages names it so, and so do the analytics. */
  readonly section: string;
  /** Observable. */
  readonly isShown: () => boolean;
  /** The ids of a feature's pages if it has several, such as one for each flash event. Observable. */
  readonly entries?: () => readonly string[];
  readonly Cell: ComponentType<CarouselCellProps>;
  /** The player is missed, as in a game against the clock: home shows no other pages. Observable. */
  readonly isUrgent?: () => boolean;
  /** What the analytics add to a view, where the section does not say it all. */
  readonly phylum?: (entryId?: string) => string | undefined;
  readonly family?: () => string | undefined;
  /** Counts a view once more, for the feature itself. */
  readonly countView?: () => void;
  /** Called each time that the page comes before the player. */
  readonly onView?: (entryId?: string) => void;
}

export const carouselPages = registry<CarouselPage>(
  'carouselPages',
  isolated(({ section }) => `FeatureCarousel-${section}`, { isShown: false, entries: [], isUrgent: false }),
);

/** The carousel gives up these sections, as they stand somewhere else, such as in the inbox. Observable. */
export const sectionsOutsideCarousel = slot<() => readonly string[]>('sectionsOutsideCarousel', () => []);

/** Told of the players who show in a list, by account id: whom the player could play next, and those of a board. */
export const listedPlayers = slot<(accountIds: readonly number[]) => unknown>('listedPlayers', () => {});

export interface HudButton {
  /** Observable. */
  readonly isShown: () => boolean;
  /** 36 points wide. */
  readonly Button: ComponentType<object>;
}

/** In place of the line below the player’s name on home. */
interface HudCaption {
  /** Observable. */
  readonly isShown: () => boolean;
  readonly Caption: ComponentType<object>;
}

/** Something below the player's name on home that says what to find behind it. */
export interface HudNote {
  /** Observable. Nothing where there is nothing to say. */
  readonly text: () => string | undefined;
  /** The player has pressed their name, and goes there. */
  readonly onPress: () => void;
}

export const hudNotes = registry<HudNote>(
  'hudNotes',
  isolated(() => 'HudNote', {}),
);

export const hudCaption = slot<HudCaption | undefined>(
  'hudCaption',
  undefined,
  isolated(() => 'HudCaption', { isShown: false }),
);

/** A button at the top of home, between the player and their coins. */
export const hudButton = slot<HudButton | undefined>(
  'hudButton',
  undefined,
  isolated(() => 'HudButton', { isShown: false }),
);
