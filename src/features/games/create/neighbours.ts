/** What starting a game asks of features that may be missing: looked up whenever it is needed. */
import type { GameCreateType } from '@/core/bridge/GameCreateType';
import type { GameType } from '@/core/bridge/GameType';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import type { Token } from '@/core/container/Token';
import type { LocaleCode } from '@/core/text/LocaleCode';
import type { GameModel } from '../models/GameModel';
import type { BotGameOptions } from '../practicePartnerFlows';

type NewGame = Promise<GameModel | undefined>;

interface Rematches {
  startRematchFlow(game: GameModel, createType: GameCreateType, gameType: GameType, language: LocaleCode): NewGame;
}

interface PracticePartners {
  isAvailablePracticePartnerId(playerId: number): boolean;
}

interface OpenPracticePartnerFlows extends Rematches {
  startCreateOpenPracticePartnersFlow(createType?: GameCreateType, isFromFab?: boolean, botId?: number): NewGame;
  startCreateGameFlow(options: BotGameOptions): NewGame;
}

interface Celebribots extends Rematches {
  isActiveCelebribotGame(game: GameModel): boolean;
}

interface MatchOfTheDay {
  recordGameCreate(): unknown;
}

const find = <Neighbour>(token: Token<unknown>) => DependencyContainer.find(token) as Partial<Neighbour> | undefined;

export const practicePartners = () => find<PracticePartners>(DomainStoreTypes.PracticePartners);
export const openPracticePartners = () => find<PracticePartners>(DomainStoreTypes.OpenPracticePartners);
export const openPracticePartnerFlows = () => find<OpenPracticePartnerFlows>(ScreenStoreTypes.OpenPracticePartners);
export const celebribots = () => find<Celebribots>(DomainStoreTypes.Celebribots);
export const matchOfTheDay = () => find<MatchOfTheDay>(DomainStoreTypes.MatchOfTheDay);
