/*
 * Turns the status of a goal into a button with a word, a price and a look. The status is first
 * cut down to a way of paying, offerOf picks the word and the price for it, and the component lays
 * them out. An occupied goal keeps its word and price but gets flat, muted colours. The same offer
 * also supplies the spoken label.
 */
import { observer } from 'mobx-react-lite';
import { Image, type HostInstance, type ImageStyle, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import {
  kSoloChallengeTokenProductId,
  kSoloSeriesEnergyProductId,
  kStoreCoinProductId,
} from '@/core/catalogue/productIds';
import { countedText } from '@/core/text/countedText';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { spokenLabel } from '@/core/text/spokenLabel';
import { StandardButtonText } from '@/ui/buttons/StandardButtonText';
import { StandardGradientButton, standardButtonColours } from '@/ui/buttons/StandardGradientButton';
import { buttons, FontNames } from '@/ui/theme/tokens';
import { OccupiedButtonColors } from '../featureColours';
import { botOf, configOf, type SoloGoal, tokenCostOf } from '../models/goals';
import { SoloChallengeCtaStatus as Status, type SoloPayment } from '../models/SoloChallengeCtaStatus';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';

/** Leaves the bot's name its room. */
const kNarrowPadding = 8;

interface SoloChallengeButtonProps {
  ctaStatus: Status;
  goal: SoloGoal;
  /**
   * Handed on for occupied goals too, so the caller has to deal with a press on one.
   */
  onPress: () => unknown;
  /** In place of "Play", where the game is free. */
  freePlayTextOverride?: string | undefined;
  isLarge?: boolean;
  /** Receives the picture of what the game costs: tickets fly to it. */
  setIconRef?: (view: HostInstance | null) => void;
}

/**
 * All fields are optional: a free game has none of them, and a film has only its icon.
 */
interface Price {
  readonly icon?: Picture;
  readonly text?: string | undefined;
  /** The same with its currency: "40 coins". */
  readonly spoken?: string | undefined;
}

interface Offer extends Price {
  readonly title: string;
  readonly isPale: boolean;
}

/**
 * A missing amount counts as 0, and 0 gives an empty price, so neither an icon nor a "0" appears.
 * An amount of 40 gives the icon, the text "40" and the spoken form with its currency.
 */
const priceOf = (icon: Picture, productId: string, amount = 0): Price =>
  amount > 0 ? { icon, text: numberText(amount), spoken: countedText(productId, amount) } : {};

/**
 * Keyed by every way of paying, so a new one does not compile until it has its price here.
 */
const prices: Record<SoloPayment, (goal: SoloGoal) => Price> = {
  Free: () => ({}),
  Pay: goal => priceOf(Images.icon_coin_small, kStoreCoinProductId, goal.bypass_attempt_wait_coin_cost),
  Tokens: goal => priceOf(Images.icon_sc_token, kSoloChallengeTokenProductId, tokenCostOf(goal)),
  Energy: goal => priceOf(Images.sc_ticket_small, kSoloSeriesEnergyProductId, configOf(goal).energy_cost),
  WatchToEarn: () => ({ icon: Images.icon_watch_to_earn }),
};

/** What stands on the button. It is pale where the player tries again. */
function offerOf(goal: SoloGoal, payment: SoloPayment | 'Continue', freePlayText: string | undefined): Offer {
  // Has to come before the lookup, since prices has no entry for it.
  if (payment === 'Continue') return { title: loc('lrm3_solo_series_button_continue'), isPale: false };
  const wasTried = goal.attempt_meta !== undefined;
  const price = prices[payment](goal);
  // The caller's words win even over a replay, and the button stays strong although the goal was
  // tried.
  if (payment === 'Free' && freePlayText) return { ...price, title: freePlayText, isPale: false };
  // A film keeps the word "play" after a first try, though the button turns pale like other
  // replays. A tried goal that costs tokens says "replay" and is pale.
  const isReplay = wasTried && payment !== 'WatchToEarn';
  return {
    ...price,
    title: loc(isReplay ? 'lrm3_solo_series_button_replay' : 'lrm3_solo_series_button_play'),
    isPale: wasTried,
  };
}

/** What a press on a goal does, and what it costs. There is none where nothing can be played. */
export const SoloChallengeButton = observer(function SoloChallengeButton({
  ctaStatus,
  goal,
  onPress,
  freePlayTextOverride,
  isLarge = false,
  setIconRef,
}: SoloChallengeButtonProps) {
  const isNarrow = useIsNarrow();
  // Stands after the hook, because hooks must run on each render in the same order. It also keeps
  // these two statuses away from offerOf, which has no price for them.
  if (ctaStatus === Status.Locked || ctaStatus === Status.MasteryCompleted) return null;
  const isOccupied = ctaStatus.endsWith('Occupied');
  // Drops the ending, so that "PayOccupied" would become "Pay". The cast is not checked: a new
  // status must reduce to a key of prices or to "Continue", or be turned away above, else the
  // lookup in offerOf finds no function to call.
  const payment = ctaStatus.replace('Occupied', '') as SoloPayment | 'Continue';
  const { icon, isPale, spoken, text, title } = offerOf(goal, payment, freePlayTextOverride);
  const look = isPale
    ? ({ buttonType: 'Secondary', buttonTheme: 'merlot' } as const)
    : ({ buttonType: 'Primary', buttonTheme: 'denim' } as const);
  const buttonStyle = isOccupied ? OccupiedButtonColors : undefined;
  // Asked with the same look and style as the button itself, so the words and the tinted film
  // picture match its ground, occupied or not.
  const { fontColor: color } = standardButtonColours({ ...look, buttonStyle });
  const { fontSize, height, padding, shadowHeight } = buttons.text[isLarge ? 'medium' : 'small'];
  // A film's picture stands before the word.
  const isFilm = payment === 'WatchToEarn';
  // The ref sits on a wrapper around the picture, and without an icon there is no wrapper, so the
  // ref is never set. Only the film picture takes the colour of the words; coins, tokens and
  // tickets keep their own.
  const picture = icon && (
    <View ref={setIconRef}>
      <Image
        source={icon}
        resizeMode="contain"
        style={[
          isFilm ? styles.film : styles.icon,
          isFilm && ({ tintColor: color } satisfies ImageStyle),
          isOccupied && styles.pale,
        ]}
      />
    </View>
  );
  // The price is spoken with its currency, since the picture beside the number says nothing to a
  // screen reader.
  return (
    <StandardGradientButton
      {...look}
      buttonStyle={buttonStyle}
      height={height}
      minWidth={isNarrow ? 80 : 92}
      maxWidth={160}
      paddingHorizontal={isNarrow ? kNarrowPadding : padding}
      shadowHeight={isOccupied ? 0 : shadowHeight}
      onPress={onPress}
      accessibilityLabel={spokenLabel(title, botOf(goal).bot_name, spoken)}
    >
      <View style={styles.label}>
        {isFilm && picture}
        <StandardButtonText style={[styles.text, { color, fontSize }]}>{title}</StandardButtonText>
        {!isFilm && picture}
        {text && <StandardButtonText style={[styles.text, { color, fontSize }]}>{text}</StandardButtonText>}
      </View>
    </StandardGradientButton>
  );
});

const styles = StyleSheet.create({
  label: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  text: { flexShrink: 1, fontFamily: FontNames.museo700 },
  icon: { width: 22, height: 20 },
  film: { width: 20, height: 16 },
  pale: { opacity: 0.75 },
});
