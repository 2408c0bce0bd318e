import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { type HostInstance, StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { EnergyFeatureTaxonomy, EnergyType } from '@/features/energy';
import { StandardButtonText } from '@/ui/buttons/StandardButtonText';
import { StandardGradientButton } from '@/ui/buttons/StandardGradientButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { QuickPlayEventsStars } from '@/ui/overlay/start-of-game/QuickPlayEventsStars';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { TicketPrice } from '../cards/TicketPrice';
import { CardButtonColors, QuickPlayColors } from '../featureColours';
import type { QuickPlayGameModel } from '../models/QuickPlayGame';
import { QuickPlayEventsTaxonomy } from '../QuickPlayEventsTaxonomy';
import { playableGames } from '../slots';
import { EventListActionButtonType } from '../start/EventListActionButtonType';
import { GameCard } from './GameCard';

const { Continue, Play, Refill } = EventListActionButtonType;

const labels: Readonly<Record<EventListActionButtonType, string>> = {
  [Continue]: 'quick_play_continue',
  [Play]: 'lrm3_quick_play_event_action_button',
  [Refill]: 'quick_play_refill',
};

/** A game in the lobby: what it is, what a win brings, and the way into it. */
export const QuickPlayEventListCell = observer(function QuickPlayEventListCell({ game }: { game: QuickPlayGameModel }) {
  const isNarrow = useIsNarrow();
  const store = DependencyContainer.get(ScreenStoreTypes.QuickPlayEvents);
  const face = playableGames.find(game.gameType);
  if (!face) return null;
  return (
    <GameCard ground={face.ground} back={face.back} logo={face.logo} isNarrow={isNarrow}>
      <View style={[styles.texts, isNarrow && styles.narrowTexts]}>
        <FittingText role="heading" numberOfLines={2} style={[styles.title, isNarrow && styles.narrowTitle]}>
          {face.title()}
        </FittingText>
        <FittingText numberOfLines={isNarrow ? 3 : 2} style={styles.message}>
          {face.message()}
        </FittingText>
      </View>
      <BetterTouchableOpacity
        accessibilityLabel={loc('quick_play_rules_label')}
        onPress={() => store.showRulesDialog(game, false)}
        style={styles.help}
      >
        <Text allowFontScaling={false} style={styles.helpText}>
          ?
        </Text>
      </BetterTouchableOpacity>
      <View style={styles.foot}>
        <View style={styles.prize}>
          <FittingText numberOfLines={1} style={styles.win}>
            {loc('lrm3_quick_play_win_stars_cell_text')}
          </FittingText>
          <QuickPlayEventsStars count={game.starsOnWin} starStyle={isNarrow ? styles.smallStar : styles.star} />
        </View>
        <GameButton game={game} />
      </View>
    </GameCard>
  );
});

/** "Play" with the price, or what has to come before it. */
const GameButton = observer(function GameButton({ game }: { game: QuickPlayGameModel }) {
  const isNarrow = useIsNarrow();
  const energyStore = DependencyContainer.get(DomainStoreTypes.Energy);
  const store = DependencyContainer.get(ScreenStoreTypes.QuickPlayEvents);
  const button = store.eventListActionButtonType(game);
  const price = useRef<HostInstance>(null);
  const press = async () => {
    const { playButton } = EnergyFeatureTaxonomy;
    if (button !== Continue && !(await store.showResultsBefore(game))) return;
    if (button === Refill) return store.refillAndStartGame(playButton, game);
    const balance = energyStore.energy(EnergyType.QuickPlayEvent);
    QuickPlayEventsTaxonomy.trackPlayClicked(playButton, game.gameType, game.energyCost, balance);
    return store.startGame(game, { priceTag: () => price.current });
  };
  const label = loc(labels[button]);
  return (
    <StandardGradientButton
      buttonStyle={CardButtonColors}
      height={50}
      minWidth={isNarrow ? 100 : 122}
      maxWidth={190}
      paddingHorizontal={button === Play ? 12 : 18}
      shadowHeight={4}
      onPress={press}
      accessibilityLabel={button === Play ? `${label} ${numberText(game.energyCost)}` : label}
    >
      <View style={styles.label}>
        <StandardButtonText style={styles.labelText}>{label}</StandardButtonText>
        {button === Play && (
          <View ref={price} collapsable={false}>
            <TicketPrice price={game.energyCost} />
          </View>
        )}
      </View>
    </StandardGradientButton>
  );
});

const styles = StyleSheet.create({
  texts: { justifyContent: 'center', minHeight: 112, marginTop: 10, marginLeft: 166, marginRight: 42 },
  narrowTexts: { marginLeft: 122, marginRight: 40 },
  title: { fontFamily: FontNames.museo900, fontSize: 25, lineHeight: 27, color: NeutralColors.white },
  narrowTitle: { fontSize: 21, lineHeight: 23 },
  message: { marginTop: 6, fontFamily: FontNames.museo300, fontSize: 16, lineHeight: 20, color: NeutralColors.white },
  help: {
    position: 'absolute',
    top: 12,
    right: 12,
    alignItems: 'center',
    justifyContent: 'center',
    width: 28,
    height: 28,
    borderRadius: 14,
    backgroundColor: QuickPlayColors.help,
  },
  helpText: { fontFamily: FontNames.museo900, fontSize: 17, color: NeutralColors.white },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    marginTop: 6,
    marginBottom: 16,
    marginLeft: 18,
    marginRight: 14,
  },
  /** Beside a long word on the button many stars stand below their label. */
  prize: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  win: { fontFamily: FontNames.museo700, fontSize: 16, color: NeutralColors.white },
  star: { width: 23, height: 24, marginRight: 2 },
  smallStar: { width: 17, height: 18 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  labelText: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 20, color: CardButtonColors.fontColor },
});
