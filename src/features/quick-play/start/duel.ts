import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { isQuickPlayDuelRunning, JoinPartyResult, PartyType } from '@/features/parties';
import { QuickPlayColors } from '../featureColours';
import { GameOpening, type PlayableGame } from '../slots';
import '../texts/quickPlayTexts';

const openings: Readonly<Record<JoinPartyResult, GameOpening>> = {
  [JoinPartyResult.Fail]: GameOpening.Failed,
  [JoinPartyResult.RejoinDenied]: GameOpening.Failed,
  [JoinPartyResult.Rejoin]: GameOpening.Rejoined,
  [JoinPartyResult.New]: GameOpening.Begun,
};

/** In a bad network the player does not wait longer for news of a duel that may be running. */
const kPatience = 3 * kSecondInMillis;

/** Two players race to a goal, each on a board of their own. */
export const duel: PlayableGame = {
  isRunning: isQuickPlayDuelRunning,
  isStillRunning: async () => {
    await promiseWithTimeout(DependencyContainer.get(DomainStoreTypes.Party).findDuel(), kPatience);
    return isQuickPlayDuelRunning();
  },
  open: async isRematch => {
    const parties = DependencyContainer.get(ScreenStoreTypes.Party);
    return openings[await parties.joinParty(PartyType.QuickPlayEventDuel, isRematch)];
  },
  title: () => loc('quick_play_duel_title'),
  message: () => loc('quick_play_duel_message'),
  rules: () => ({
    headerImage: Images.qpe_logo_duels,
    rules: [
      { image: Images.icon_lightning_duel_rule_01, text: loc('lrm3_quick_play_events_rules_duels_description_play') },
      { image: Images.icon_lightning_duel_rule_02, text: loc('lrm3_quick_play_events_rules_duels_description_reach') },
      { image: Images.icon_lightning_duel_rule_03, text: loc('lrm3_quick_play_events_rules_duels_description_swap') },
    ],
  }),
  get logo() {
    return Images.qpe_logo_duels;
  },
  ground: QuickPlayColors.duelGround,
  back: QuickPlayColors.duelBack,
};
