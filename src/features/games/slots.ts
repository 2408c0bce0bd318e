/** The ways to play, in the three places that offer them, and how other features take part in the beginning of a game. */
import type { ComponentType, ReactElement } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import type { Picture } from '@/assets/Picture';
import type { GameCreateType } from '@/core/bridge/GameCreateType';
import type { GameType } from '@/core/bridge/GameType';
import { type Registry, registry } from '@/core/slots/registry';
import { slot } from '@/core/slots/slot';
import type { LocaleCode } from '@/core/text/LocaleCode';
import type { UserModel } from '@/features/players';
import type { GameModel } from './models/GameModel';

/** A way's place: first come the first. */
export enum CreateGameOption {
  Friends,
  SoloChallenge,
  LightningRound,
  Username,
  SmartMatch,
  PracticeMode,
  OpenPracticePartners,
}

/** The cards of the create-game list. The analytics know them by their value. */
export enum CreateGameItem {
  discover = 'discover',
  tvt = 'tvt',
  playFriends = 'playFriends',
  practiceMode = 'practiceMode',
  openPracticePartners = 'openPracticePartners',
  soloChallenge = 'soloChallenge',
}

interface WayToPlay {
  readonly optionType: CreateGameOption;
  readonly image: Picture;
  readonly primaryLabel: string;
  readonly secondaryLabel?: string | undefined;
  readonly tryFreeBannerLabel?: string | undefined;
  readonly onPress: () => unknown;
}

/** A row of the create-game screen. */
export type CreateGameRow = WayToPlay;

/** A row in the menu of home's floating button. */
export interface FabActionModel extends WayToPlay {
  /** The analytics know the action by it. */
  readonly key: string;
  readonly primaryTextStyle?: StyleProp<TextStyle>;
  readonly newBannerLabel?: string | undefined;
}

/** What a card gets that draws itself: the title above it, and where it stands, for the analytics. */
export interface CardContentProps {
  readonly title: ReactElement;
  readonly fromScreen: string;
}

/** A large card of the create-game list, or a whole `Content` of its own. */
export type CreateGameCard = { readonly item: CreateGameItem } & (
  | { readonly Content: ComponentType<CardContentProps> }
  | {
      readonly leftIconSrc: Picture;
      readonly title: string;
      readonly subtitle?: string;
      readonly ctaText: string;
      /** A picture, or the two colours of a gradient from left to right. */
      readonly background: Picture | readonly [string, string];
      readonly onPress: () => unknown;
    }
);

/** Answers nothing while the way is closed. Observable, texts included. */
type Offer<T> = () => T | undefined;

export const createGameRows = registry<Offer<CreateGameRow>>('createGameRows');
export const fabActions = registry<Offer<FabActionModel>>('fabActions');
/** Ordered by `createGameCardOrdering` of the floating button's store. */
export const createGameCards = registry<Offer<CreateGameCard>>('createGameCards');

/** The search for a player above the cards, whose results take their place. */
export interface OpponentSearch {
  /** Observable. */
  readonly isSearching: () => boolean;
  readonly SearchField: ComponentType<{ readonly onFocus: () => void }>;
  readonly Results: ComponentType;
}
export const opponentSearch = slot<OpponentSearch | undefined>('opponentSearch', undefined);

/** What is open to the player now, in its order. Observable. */
export const openWays = <T extends WayToPlay>({ all }: Registry<Offer<T>>): readonly T[] =>
  all()
    .flatMap(offer => offer() ?? [])
    .sort((one, other) => one.optionType - other.optionType);

export interface BotGameOptions {
  readonly opponentId: number;
  readonly createType: GameCreateType;
  readonly gameType?: GameType | undefined;
  readonly language?: LocaleCode | undefined;
  readonly suppressGameNavigation?: boolean | undefined;
  /** Why a silent creation has failed. */
  readonly onFailure?: ((failure: unknown) => void) | undefined;
}

/** How games against practice partners begin. All answer the new game, or nothing, and show their own dialogs. */
export interface PracticePartnerFlows {
  startCreateGameWithConfigDialogFlow(bot: UserModel): Promise<GameModel | undefined>;
  startCreateGameFlow(options: BotGameOptions): Promise<GameModel | undefined>;
  startRematchFlow(
    game: GameModel,
    createType: GameCreateType,
    gameType: GameType,
    language?: LocaleCode,
  ): Promise<GameModel | undefined>;
}

/** The practice partners' feature registers its screen store. */
export const practicePartnerFlows = slot<PracticePartnerFlows | undefined>('practicePartnerFlows', undefined);

const questions = registry<() => true | Promise<boolean>>('mayLeaveForGame');

/** Asks the player before a game opens over something that they would lose, such as their place in a match. */
export const mayLeaveForGame = {
  /** `true` while there is nothing to lose. */
  register: questions.register,
  /** `true` when nobody has anything to ask. The board holds one game: at most one question comes. */
  ask(): true | Promise<boolean> {
    for (const question of questions.all()) {
      const answer = question();
      if (answer !== true) return answer;
    }
    return true;
  },
};
