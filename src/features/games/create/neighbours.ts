/** What starting a game asks of features that may be missing: looked up whenever it is needed. */
import type { GameCreateType } from '@/core/bridge/GameCreateType';
import type { GameType } from '@/core/bridge/GameType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { LocaleCode } from '@/core/text/LocaleCode';
import type { GameModel } from '../models/GameModel';

type NewGame = Promise<GameModel | undefined>;

interface Rematches {
  startRematchFlow(game: GameModel, createType: GameCreateType, gameType: GameType, language: LocaleCode): NewGame;
}

interface Celebribots extends Rematches {
  isActiveCelebribotGame(game: GameModel): boolean;
}

interface MatchOfTheDay {
  recordGameCreate(): unknown;
}

export const practicePartners = () => DependencyContainer.find(DomainStoreTypes.PracticePartners);
export const openPracticePartners = () => DependencyContainer.find(DomainStoreTypes.OpenPracticePartners);
export const openPracticePartnerFlows = () => DependencyContainer.find(ScreenStoreTypes.OpenPracticePartners);
export const celebribots = () => DependencyContainer.find(DomainStoreTypes.Celebribots);
export const matchOfTheDay = () => DependencyContainer.find(DomainStoreTypes.MatchOfTheDay);

declare module '@/core/container/Token' {
  interface Expected {
    gameCreation: { CelebribotsStore: Celebribots; MatchOfTheDayStore: MatchOfTheDay };
  }
}
