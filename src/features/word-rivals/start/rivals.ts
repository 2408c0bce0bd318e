import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { PlayableGame } from '@/features/quick-play';
import { RivalsStartColors } from '../featureColours';
import '../texts/rivalsTexts';
import { rivalsDialogs } from './WayToBoard';

const timeRule = (): string => {
  const { turnTimerMaxSeconds } = DependencyContainer.get(DomainStoreTypes.WordRivals);
  return sprintf(loc('lrm3_quick_play_events_rules_word_rivals_description_02'), turnTimerMaxSeconds);
};

const screenStore = () => DependencyContainer.get(ScreenStoreTypes.WordRivals);

/** One against one on one board, against the clock. Players choose their tiles. */
export const rivals: PlayableGame = {
  isEnabled: () => DependencyContainer.get(DomainStoreTypes.WordRivals).isEnabled,
  isRunning: () => screenStore().isGameRunning,
  isStillRunning: () => screenStore().findRunningGame(),
  tellThatItHasEnded: async () => (await rivalsDialogs()).tellThatGameIsOver(),
  open: isRematch => screenStore().openGame(isRematch),
  title: () => loc('word_rivals_title'),
  message: () => loc('word_rivals_message'),
  rules: () => ({
    headerImage: Images.qpe_logo_word_rivals,
    rules: [
      { image: Images.icon_word_rivals_rule_01, text: loc('lrm3_quick_play_events_rules_word_rivals_description_01') },
      { image: Images.icon_word_rivals_rule_02, text: timeRule() },
      { image: Images.icon_word_rivals_rule_03, text: loc('lrm3_quick_play_events_rules_word_rivals_description_03') },
    ],
  }),
  get logo() {
    return Images.qpe_logo_word_rivals;
  },
  ground: RivalsStartColors.ground,
  back: RivalsStartColors.back,
};
