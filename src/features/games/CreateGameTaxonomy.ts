import { countFlow } from '@/core/analytics/count';
import type { CountWords } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

const { clicked, friends, gameCreation, offline, online, smartMatch, username, view } = Taxonomy;

const words = {
  fastSoloSeries: 'fast_solo_series',
  gameCreationConfirmation: 'game_creation_confirmation',
  openPracticePartner: 'open_practice_partners',
  practicePartner: 'practice_partners',
  soloPlay: 'solo_play',
  teamVsTeam: 'team_vs_team',
};

const countCreation = (fields: CountWords): void => countFlow({ kingdom: gameCreation, ...fields });

const isOnline = () => DependencyContainer.get(DomainStoreTypes.Connectivity).isOnline;

/** Which way to play is chosen, and what is decided in the dialog before a game. */
export class CreateGameTaxonomy {
  static trackFriendsCellPress = (value: number) => countCreation({ phylum: friends, class: clicked, value });
  static trackSoloChallengeCellPress = (genus: string | null) =>
    countCreation({ class: words.fastSoloSeries, family: clicked, genus });
  static trackLightningRoundCellPress = () => countCreation({ phylum: words.teamVsTeam, class: clicked });
  static trackUsernameCellPress = () => countCreation({ phylum: username, class: clicked });
  static trackSmartMatchGameListCellPress = (value: number) =>
    countCreation({ phylum: smartMatch, class: clicked, value });
  static trackPracticeModeCellPress = () =>
    countCreation({ phylum: words.soloPlay, class: clicked, genus: isOnline() ? online : offline });
  static trackPracticePartnerCellPress = (isOpen: boolean) =>
    countCreation({ phylum: isOpen ? words.openPracticePartner : words.practicePartner, class: clicked });

  static trackCreateGameDialogViewed = (
    createType: string,
    opponentId: number | undefined,
    isOpponentOnline: boolean,
  ) =>
    countCreation({
      kingdom: words.gameCreationConfirmation,
      phylum: createType,
      family: view,
      value: String(isOpponentOnline),
      attribute: String(opponentId),
    });

  static trackCreateGameDialogButtonPress = (
    createType: string,
    hasPlayed: boolean,
    language: string,
    opponentId: number | undefined,
  ) =>
    countCreation({
      kingdom: words.gameCreationConfirmation,
      phylum: createType,
      family: String(hasPlayed),
      genus: language,
      attribute: String(opponentId),
    });
}
