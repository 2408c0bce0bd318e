/*
 * Draws one source of trophies as a card with a picture, texts, a button and a grid of steps that
 * can be unfolded. The card and its button share one press handler: it follows the source's own
 * action while that is open, and otherwise emits an event that the button's tooltip listens for.
 * The event's name is made once in the card and handed down, so that sender and listener agree.
 * Whether the steps are unfolded is local state and does not touch the card's data.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { TrophySourcesType } from '@/features/clubs';
import { ClubSurfaceColors } from '@/features/clubs/later';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { FittingText } from '@/ui/platform/FittingText';
import { AccentColors, FontNames, MainColors, NeutralColors, radii } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { GuildsLeaderboardTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardTaxonomy';
import type { TrophyCardData } from './cardData';
import { kStepsAtFirst, TrophySteps } from './TrophySteps';
import { WayPicture } from './WayPicture';

/**
 * The picture and the event use type, while the button and the steps use data.type, so both must
 * name the same source.
 */
interface TrophyCardProps {
  data: TrophyCardData;
  type: TrophySourcesType;
  /** Its place on the screen. */
  index: number;
}

/** One way to earn trophies, with its steps. A press anywhere leads there. */
export const GuildsTrophyCard = observer(function GuildsTrophyCard({ data, type, index }: TrophyCardProps) {
  const { footerOverride, isCtaDisabled, note, onCtaPress, title, trophyInfoData: steps } = data;
  // Source and index together keep the name unique among the cards, so a press opens the tooltip
  // of its own card and no other.
  const event = `${AppEvents.ShowGuildsTrophySourcesTooltip}${type}${index}`;
  // A disabled card still reacts: instead of leading on, it asks the tooltip to say why.
  const press = () => {
    if (isCtaDisabled) DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(event, {});
    else onCtaPress();
  };
  // With accessible set to false the card is not read as one element, so a screen reader can reach
  // the heading and the buttons inside. Those inner buttons take their own presses, and the card's
  // handler does not run a second time.
  return (
    <BetterTouchableOpacity activeOpacity={1} accessible={false} onPress={press} style={styles.card}>
      <View style={styles.top}>
        <WayPicture source={type} />
        <View style={styles.texts}>
          <FittingText role="heading" numberOfLines={2} minimumFontScale={0.8} style={styles.title}>
            {title}
          </FittingText>
          <FittingText numberOfLines={2} maxFontSizeMultiplier={1.2} style={styles.note}>
            {note}
          </FittingText>
        </View>
        {footerOverride}
        <Cta data={data} event={event} onPress={press} />
      </View>
      {steps.length > 0 && <Steps data={data} />}
    </BetterTouchableOpacity>
  );
});

interface CtaProps {
  readonly data: TrophyCardData;
  readonly event: string;
  readonly onPress: () => void;
}

/**
 * Chooses the button's look from two facts. Enabled gives open; disabled gives closed for watching
 * to earn, and done for any other source. The tooltip's text falls back to an empty string, as
 * data may carry none.
 */
const Cta = ({ data: { ctaTitle, isCtaDisabled, title, tooltipText, type }, event, onPress }: CtaProps) => (
  <ButtonWithTooltip
    event={event}
    tooltipText={tooltipText ?? ''}
    tooltipPosition="above"
    arrowAlignment="right"
    useStandardTooltip
    useDynamicPositioning
    tooltipMinScreenMargin={16}
    onTooltipShown={() => {
      // Other sources show their tooltip without reporting it.
      if (type === TrophySourcesType.TrophySourceWatchToEarn) GuildsLeaderboardTaxonomy.trackWatchToEarnTooltipShown();
    }}
    text={ctaTitle}
    spoken={`${ctaTitle}: ${title}`}
    look={!isCtaDisabled ? 'open' : type === TrophySourcesType.TrophySourceWatchToEarn ? 'closed' : 'done'}
    onPress={onPress}
  />
);

/**
 * What the plain button needs, apart from the tooltip's own settings.
 */
interface ButtonProps {
  readonly text: string;
  /**
   * Holds the card's title too, since the same button text can stand on several cards. In the done
   * look, which shows just a check mark, these are the sole words.
   */
  readonly spoken: string;
  /** Closed for now, or all is earned. A press says why. */
  readonly look: 'open' | 'closed' | 'done';
  /**
   * Called in every look, also when closed or done.
   */
  readonly onPress: () => void;
}

/**
 * The closed and done looks are not marked as disabled, because a disabled control would swallow
 * the press that has to open the tooltip.
 */
const Button = ({ look, onPress, spoken, text }: ButtonProps) =>
  look === 'open' ? (
    <StandardSecondaryButton buttonSize="small" disableUpperCasing accessibilityLabel={spoken} onPress={onPress}>
      {text}
    </StandardSecondaryButton>
  ) : (
    <BetterTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={spoken}
      onPress={onPress}
      style={look === 'closed' ? styles.closed : styles.done}
    >
      {look === 'closed' ? (
        <FittingText numberOfLines={1} style={styles.closedText}>
          {text}
        </FittingText>
      ) : (
        <Image source={Images.icon_checkmark_without_container} style={styles.check} />
      )}
    </BetterTouchableOpacity>
  );
/**
 * Wrapped once at module level. Wrapping it inside Cta would make a new component type on each
 * render, and React would mount the button anew and lose its state.
 */
const ButtonWithTooltip = withTooltip(Button);

/** The first row of steps, and the others on demand. */
const Steps = ({ data: { trophyInfoData: steps, type } }: { readonly data: TrophyCardData }) => {
  // Each card keeps its own, and starts folded again when it is mounted anew.
  const [isContentExpanded, setExpanded] = useState(false);
  function toggle(): void {
    // Reports unfolding but not folding. The value is still the one from before the press, as the
    // new state arrives with the next render.
    if (!isContentExpanded) GuildsLeaderboardTaxonomy.trackTrophyScreenViewMoreClicked(type);
    setExpanded(!isContentExpanded);
  }
  // Folded, the grid gets the first kStepsAtFirst steps. With exactly that many there is nothing
  // to unfold, so the toggle is left out.
  return (
    <>
      <TrophySteps steps={isContentExpanded ? steps : steps.slice(0, kStepsAtFirst)} />
      {steps.length > kStepsAtFirst && (
        <BetterTouchableOpacity accessibilityRole="button" debounceDuration={0} onPress={toggle} style={styles.more}>
          <FittingText numberOfLines={1} style={styles.moreText}>
            {loc(isContentExpanded ? 'guilds_trophy_card_view_less' : 'guilds_trophy_card_view_more')}
          </FittingText>
          <Image source={Images.icon_chevron_off} style={[styles.chevron, isContentExpanded && styles.up]} />
        </BetterTouchableOpacity>
      )}
    </>
  );
};

/**
 * Height of the closed look; half of it, 16, as the radius gives fully round ends.
 */
const kButton = 32;

/**
 * The check mark of 24 sits in a box of 44 to be easier to hit, and that still fits the top row's
 * minimum of 49. The toggle is 44 high as well, and its margin of -10 takes back most of the
 * card's padding of 12, leaving 2 below it.
 */
const styles = StyleSheet.create({
  card: {
    padding: 12,
    borderRadius: radii.card,
    backgroundColor: MainColors.cardBackground,
    boxShadow: `0 3px 0 ${ClubSurfaceColors.cardBack}, 0 6px 14px rgba(44,33,70,0.08)`,
  },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 49 },
  texts: { flex: 1, minWidth: 0 },
  title: { fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 21, color: NeutralColors.quillInk },
  note: { fontFamily: FontNames.museo300, fontSize: 14, lineHeight: 18, color: NeutralColors.slate },
  closed: {
    minWidth: 64,
    height: kButton,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: kButton / 2,
    backgroundColor: ClubSurfaceColors.flat,
  },
  closedText: { fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 19, color: NeutralColors.slate },
  done: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  check: { width: 24, height: 24, resizeMode: 'contain', tintColor: AccentColors.leaf },
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 6,
    minHeight: 44,
    marginBottom: -10,
    paddingHorizontal: 16,
  },
  moreText: { fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 19, color: ClubSurfaceColors.link },
  chevron: { width: 12, height: 12, resizeMode: 'contain', tintColor: ClubSurfaceColors.link },
  up: { transform: [{ rotate: '180deg' }] },
});
