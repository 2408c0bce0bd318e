import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { CarouselCellLayout, type CarouselCellProps, GameListConstants, pressOnCell } from '@/features/games-list';
import { CarouselLine, useIsCarouselLine } from '@/features/games-list/later';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { ProgressBarWithReward } from '@/ui/progress/ProgressBarWithReward';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { FontNames, NeutralColors, radii, spacing } from '@/ui/theme/tokens';
import { InGameEventsCellFooter } from '../cells/InGameEventsCellFooter';
import { EventCell, EventProgress } from '../slots';
import { CasualGameEventColors, CasualGameEventGradients, CasualGameEventPlate } from './featureColours';
import type { CasualGameEvent } from './models/CasualGameEvent';
import { CasualGameEventState } from './models/CasualGameEventState';

type EventProps = CarouselCellProps & { readonly event: CasualGameEvent };

const open = (event: CasualGameEvent) =>
  DependencyContainer.get(ScreenStoreTypes.CasualGameEvent).showInfoDialog(event);

/** A casual game event on the Events tab, and in the carousel on home. */
export default observer(function CasualGameEventCarouselCell(props: CarouselCellProps) {
  const { runningChallenges } = DependencyContainer.get(DomainStoreTypes.CasualGameEvent);
  const event = runningChallenges.find(({ id }) => String(id) === props.entryId);
  if (!event) return null;
  const Cell = props.layout === CarouselCellLayout.EventsTab ? EventOnTab : EventOnHome;
  return <Cell {...props} event={event} />;
});

const EventOnTab = observer(function EventOnTab({ event, ...props }: EventProps) {
  const { challengeModel, goal, isCompleted, localizedData, logoImageSource, progress } = event;
  const { isBonusPuzzleEnabled } = DependencyContainer.get(DomainStoreTypes.CasualGameEvent);
  return (
    <EventCell
      title={localizedData.title ?? ''}
      description={DependencyContainer.get(ScreenStoreTypes.CasualGameEvent).cellMessageText(event)}
      picture={event.pictureOf('cell_image') ?? logoImageSource}
      plate={CasualGameEventPlate}
      challengeModel={challengeModel}
      isCompleted={isCompleted && !isBonusPuzzleEnabled}
      onPress={pressOnCell(props, () => open(event))}
    >
      {progress > 0 && !isCompleted && <EventProgress progress={progress} goal={goal} />}
    </EventCell>
  );
});

/** What the player can do now. */
function actionOf(event: CasualGameEvent): string | undefined {
  const { BasicUnlocked, BonusForSale, BonusUnlocked, Completed, Locked, UnlockForSale } = CasualGameEventState;
  const { actionButtonText, localizedData } = event;
  const texts = {
    [BasicUnlocked]: actionButtonText,
    [BonusForSale]: localizedData.action_button_unlock,
    [BonusUnlocked]: localizedData.action_button_bonus,
    [UnlockForSale]: localizedData.action_button_unlock,
    [Completed]: undefined,
    [Locked]: undefined,
  };
  return texts[DependencyContainer.get(DomainStoreTypes.CasualGameEvent).casualGameEventState(event)];
}

const EventOnHome = observer(function EventOnHome({ event, ...props }: EventProps) {
  const { challengeModel, config, goal, localizedData, logoImageSource, progress } = event;
  const isBonus = DependencyContainer.get(DomainStoreTypes.CasualGameEvent).isInBonusState(event);
  const background = isBonus ? event.cellBonusBackgroundImageSource : event.cellBackgroundImageSource;
  const { styles: own } = config;
  const gradient = isBonus
    ? CasualGameEventGradients.bonus
    : (own.background_gradient ?? CasualGameEventGradients.standard);
  const message = DependencyContainer.get(ScreenStoreTypes.CasualGameEvent).cellMessageText(event);
  if (useIsCarouselLine()) {
    return (
      <CarouselLine
        title={localizedData.title}
        description={message}
        picture={logoImageSource}
        colors={gradient}
        onPress={pressOnCell(props, () => open(event))}
      />
    );
  }
  return (
    <View style={styles.card}>
      <BetterTouchableHighlight
        debounceDuration={250}
        underlayColor={NeutralColors.black + HexOpacity(0.2)}
        onPress={pressOnCell(props, () => open(event))}
        style={styles.touchable}
      >
        <Gradient useAngle angle={118} colors={gradient} style={styles.ground}>
          {background && <Image source={background} style={styles.background} />}
          {logoImageSource && <Image source={logoImageSource} style={styles.logo} />}
          <InGameEventsCellFooter
            challengeModel={challengeModel}
            style={styles.time}
            textStyle={config.styles.time_remaining}
          />
          <FittingText role="heading" numberOfLines={1} style={[styles.title, own.title]}>
            {localizedData.title}
          </FittingText>
          <FittingText numberOfLines={1} style={[styles.message, own.message]}>
            {message}
          </FittingText>
          <View style={styles.foot}>
            {!isBonus && (
              <ProgressBarWithReward progress={progress} goal={goal} containerStyle={styles.bar} style={styles.track} />
            )}
            <Action event={event} isBonus={isBonus} />
          </View>
        </Gradient>
      </BetterTouchableHighlight>
    </View>
  );
});

const Action = observer(function Action({ event, isBonus }: { event: CasualGameEvent; isBonus: boolean }) {
  const { styles: own } = event.config;
  const [fill, text] = isBonus
    ? [own.action_button_bonus_fill, own.action_button_bonus_text]
    : [own.action_button_fill, own.action_button_text];
  const action = actionOf(event);
  if (!action) return null;
  return (
    <View style={[styles.bubble, fill]}>
      <FittingText
        numberOfLines={1}
        maxFontSizeMultiplier={1}
        style={[styles.action, isBonus && styles.bonusAction, text]}
      >
        {action}
      </FittingText>
    </View>
  );
});

/** What stands on the left keeps clear of the picture. */
const kPicture = 128;

const styles = StyleSheet.create({
  card: {
    height: GameListConstants.FeatureCarouselHeight,
    marginHorizontal: spacing.listSide,
    borderRadius: radii.panel,
  },
  touchable: { flex: 1, borderRadius: radii.panel, overflow: 'hidden' },
  ground: { flex: 1, paddingHorizontal: 16, paddingVertical: 10 },
  background: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', resizeMode: 'cover' },
  logo: { position: 'absolute', right: 12, top: 14, width: kPicture - 8, height: 106, resizeMode: 'contain' },
  time: { alignSelf: 'flex-start' },
  title: {
    marginTop: 2,
    marginRight: kPicture,
    fontFamily: FontNames.museo900,
    fontSize: 22,
    lineHeight: 26,
    color: NeutralColors.white,
  },
  message: {
    marginRight: kPicture,
    fontFamily: FontNames.museo300,
    fontSize: 15,
    lineHeight: 18,
    color: NeutralColors.white,
  },
  foot: {
    position: 'absolute',
    left: 16,
    right: kPicture + 16,
    bottom: 25,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
  },
  bar: { flex: 1 },
  track: { backgroundColor: NeutralColors.black + HexOpacity(0.35) },
  bubble: { paddingHorizontal: 12, paddingVertical: 3, borderRadius: 14, backgroundColor: NeutralColors.white },
  action: { fontFamily: FontNames.museo500, fontSize: 14, color: CasualGameEventColors.playNowColor },
  bonusAction: { color: CasualGameEventColors.bonusColor },
});
