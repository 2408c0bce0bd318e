/*
 * Counts what happens around games with famous bots. Creation and answers share one phylum but go
 * to different kingdoms, and the two answers differ only in their class.
 */
import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import type { GameModel } from '@/features/games';
import type { PracticePartnersGameContext } from '../partners/PracticePartnersTaxonomy';

const CelebribotsFeatureTaxonomy = {
  celebrityPracticePartners: 'celebrity_practice_partners',
  clickedAccept: 'clicked_accept',
  clickedDecline: 'clicked_decline',
} as const;

const { celebrityPracticePartners: phylum, clickedAccept, clickedDecline } = CelebribotsFeatureTaxonomy;

/**
 * The game's id travels as genus and the opponent's as value, which is an empty string if the game
 * has no opponent.
 */
const trackAnswer = (answer: string, { create_type, id, opponent }: GameModel) =>
  countFlow({
    kingdom: Taxonomy.versus_screen,
    phylum,
    class: answer,
    family: String(create_type),
    genus: String(id),
    value: String(opponent?.id ?? ''),
  });

/** Games against famous bots: why they begin, and what players say to an invitation. */
export class CelebribotsTaxonomy {
  /**
   * Family and genus are left out entirely when missing or empty, while a missing game id is still
   * sent, as an empty attribute.
   */
  static trackCreateCelebribotsGame = (
    botId: number,
    gameId: number | undefined,
    reason: PracticePartnersGameContext,
    family?: string,
    genus?: string,
  ) =>
    countFlow({
      kingdom: Taxonomy.gameCreation,
      phylum,
      class: reason,
      ...(family && { family }),
      ...(genus && { genus }),
      value: botId,
      attribute: String(gameId ?? ''),
    });

  static trackAcceptCelebribotsGame = (game: GameModel) => trackAnswer(clickedAccept, game);
  static trackDeclineCelebribotsGame = (game: GameModel) => trackAnswer(clickedDecline, game);
}
