import { observer } from 'mobx-react-lite';
import { Image, type ImageStyle, type StyleProp, StyleSheet, useWindowDimensions, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { CarouselCellLayout, type CarouselCellProps, GameListConstants, pressOnCell } from '@/features/games-list';
import { CarouselLine, useIsCarouselLine } from '@/features/games-list/later';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { NewBadge } from '@/ui/controls/NewBadge';
import { Gradient } from '@/ui/layout/Gradient';
import { Rays } from '@/ui/layout/Rays';
import { FittingText } from '@/ui/platform/FittingText';
import { ProgressBarWithReward } from '@/ui/progress/ProgressBarWithReward';
import { HexOpacity, shadeColor } from '@/ui/theme/colourHelpers';
import { StyleCache } from '@/ui/theme/StyleCache';
import { FontNames, NeutralColors, radii, spacing } from '@/ui/theme/tokens';
import { InGameEventsCellFooter } from '../cells/InGameEventsCellFooter';
import { useIsFirstOfKind, useIsNewEvent } from '../cells/eventPlace';
import { EventColors, FlashEventGradient } from '../featureColours';
import { EventCell, EventProgress } from '../slots';
import type { FlashEventChallenge } from './FlashEventChallenge';
import { FlashEventsTaxonomy } from './FlashEventsTaxonomy';
import { RewardContents } from './RewardContents';

function open(event: FlashEventChallenge): void {
  const { currentRoute, isOnGameList } = DependencyContainer.get(ServiceTypes.Navigation);
  if (isOnGameList) FlashEventsTaxonomy.trackClickFeatureCarouselCell(event.challengeModel);
  else if (currentRoute === NavigationRouteName.InGameEvents) FlashEventsTaxonomy.trackClickEventsTabBanner();
  void DependencyContainer.get(ScreenStoreTypes.FlashEvent).showInfoDialog(event);
}

/** A flash event in its own colours. The first one on the tab is large, and so are those in the carousel. */
export default observer(function FlashEventCarouselCell(props: CarouselCellProps) {
  const { currentVisibleChallenges } = DependencyContainer.get(DomainStoreTypes.FlashEvent);
  const event = currentVisibleChallenges.find(({ challengeModel }) => String(challengeModel.id) === props.entryId);
  const isFirstOfKind = useIsFirstOfKind();
  const isLine = useIsCarouselLine();
  if (!event) return null;
  const isSmall = props.layout === CarouselCellLayout.EventsTab && !isFirstOfKind;
  const Cell = isSmall ? SmallFlashEvent : isLine ? FlashEventLine : FlashEventCard;
  return <Cell {...props} event={event} />;
});

type FlashEventCellProps = CarouselCellProps & { readonly event: FlashEventChallenge };

const SmallFlashEvent = observer(function SmallFlashEvent(props: FlashEventCellProps) {
  const { challengeModel, config, goal, localizedData, logoImageSource, message, progress } = props.event;
  return (
    <EventCell
      title={localizedData.title ?? ''}
      description={message}
      picture={logoImageSource}
      plate={config.styles.background_gradient ?? FlashEventGradient}
      challengeModel={challengeModel}
      isCompleted={challengeModel.isCompleted}
      onPress={pressOnCell(props, () => open(props.event))}
    >
      <EventProgress progress={progress} goal={goal} />
    </EventCell>
  );
});

/** Where the carousel is low. */
const FlashEventLine = observer(function FlashEventLine(props: FlashEventCellProps) {
  const { config, localizedData, logoImageSource, message } = props.event;
  return (
    <CarouselLine
      title={localizedData.title}
      description={message}
      picture={logoImageSource}
      colors={config.styles.background_gradient ?? FlashEventGradient}
      onPress={pressOnCell(props, () => open(props.event))}
    />
  );
});

const FlashEventCard = observer(function FlashEventCard(props: FlashEventCellProps) {
  const { event, layout } = props;
  const { challengeModel, config, message } = event;
  const isNew = useIsNewEvent();
  const isOnTab = layout === CarouselCellLayout.EventsTab;
  const { width } = useWindowDimensions();
  const hasRoomToGrow = isOnTab && width > kSmallPhone;
  const isHigh = isOnTab && DependencyContainer.get(ScreenStoreTypes.Tablet).hasWideHome;
  const { styles: own } = config;
  const gradient = own.background_gradient ?? FlashEventGradient;
  const { shouldShowRewardContents: showsContents } = DependencyContainer.get(ScreenStoreTypes.FlashEvent);
  return (
    <View
      style={
        isOnTab
          ? [styles.cardOnTab, isHigh && styles.highCard, backs.getOrCreateStyle(gradient[0]!).back]
          : styles.cardInCarousel
      }
    >
      <BetterTouchableHighlight
        debounceDuration={250}
        underlayColor={NeutralColors.black + HexOpacity(0.2)}
        onPress={pressOnCell(props, () => open(event))}
        style={styles.touchable}
      >
        <Gradient
          useAngle
          angle={118}
          colors={gradient}
          style={[styles.ground, isOnTab && styles.groundOnTab, isHigh && styles.highGround]}
        >
          <FlashEventPictures
            event={event}
            logoStyle={[
              styles.logo,
              !isOnTab && styles.smallLogo,
              isHigh && styles.highLogo,
              showsContents && styles.logoAboveProgress,
            ]}
          />
          <View style={styles.row}>
            {isNew && <NewBadge style={styles.new} />}
            <InGameEventsCellFooter
              challengeModel={challengeModel}
              style={styles.time}
              textStyle={own.time_remaining}
            />
          </View>
          <FlashEventTitle event={event} isLarge={isOnTab} />
          <FittingText
            numberOfLines={showsContents ? 1 : 2}
            minimumFontScale={0.75}
            // In the carousel and on the smallest phones two lines fit above the bar as long as they do not grow.
            maxFontSizeMultiplier={hasRoomToGrow ? GameListConstants.LargestText : 1}
            style={[styles.message, !isOnTab && styles.smallMessage, own.message]}
          >
            {message}
          </FittingText>
          <FlashEventRewards event={event} isHigh={isHigh} />
        </Gradient>
      </BetterTouchableHighlight>
    </View>
  );
});

/** How far the player is, and what there is to win: a box, or all that it holds. */
const FlashEventRewards = observer(function FlashEventRewards(props: { event: FlashEventChallenge; isHigh: boolean }) {
  const { event, isHigh } = props;
  const store = DependencyContainer.get(ScreenStoreTypes.FlashEvent);
  const { shouldShowRewardContents: showsContents } = store;
  const { styles: own } = event.config;
  return (
    <>
      {showsContents && <RewardContents products={store.getPackageProducts(event)} />}
      <ProgressBarWithReward
        progress={event.progress}
        goal={event.goal}
        mysteryBoxPackage={showsContents ? null : store.getMysteryBoxRewardPackage(event)}
        rewardImageSource={showsContents ? undefined : event.rewardImageSource}
        progressBarFillColor={own.progress_bar_fill?.backgroundColor}
        progressBarFillRightColor={own.progress_bar_fill_right?.backgroundColor}
        containerStyle={[
          showsContents ? styles.progressBelowLogo : styles.progress,
          isHigh && !showsContents && styles.highProgress,
        ]}
        style={[styles.bar, own.progress_bar_container]}
      />
    </>
  );
});

interface FlashEventPicturesProps {
  readonly event: FlashEventChallenge;
  readonly logoStyle: StyleProp<ImageStyle>;
}

const FlashEventPictures = observer(function FlashEventPictures({ event, logoStyle }: FlashEventPicturesProps) {
  const { cellBackgroundImageSource, logoImageSource } = event;
  return (
    <>
      <View style={styles.glow}>
        <Rays radius={kRays} count={18} opacity={0.16} />
      </View>
      {cellBackgroundImageSource && <Image source={cellBackgroundImageSource} style={styles.background} />}
      {logoImageSource && <Image source={logoImageSource} style={logoStyle} />}
    </>
  );
});

/** On its ribbon, if the event has brought one. */
function FlashEventTitle({ event, isLarge }: { event: FlashEventChallenge; isLarge: boolean }) {
  const { config, localizedData, ribbonIconSource, ribbonImageSource } = event;
  return (
    <View style={[styles.ribbon, !isLarge && styles.besideSmallLogo, ribbonImageSource && styles.ribbonWithImage]}>
      {ribbonImageSource && <Image source={ribbonImageSource} style={styles.ribbonImage} />}
      {ribbonIconSource && <Image source={ribbonIconSource} style={styles.ribbonIcon} />}
      <FittingText
        role="heading"
        numberOfLines={1}
        minimumFontScale={0.6}
        maxFontSizeMultiplier={1}
        style={[styles.title, !isLarge && styles.smallTitle, config.styles.title]}
      >
        {localizedData.title}
      </FittingText>
    </View>
  );
}

const [kHeight, kRays] = [172, 350];
const kSmallPhone = 330;
/** What stands on the left keeps clear of the picture. */
const kPicture = 148;
const kSmallPicture = 118;

const card = { marginHorizontal: spacing.listSide, borderRadius: radii.panel } as const;

/** A card stands on a darker shade of its own colour. */
const backs = new StyleCache((colour: string) =>
  StyleSheet.create({ back: { boxShadow: `0 5px 0 ${shadeColor(colour, -35)}` } }),
);

const styles = StyleSheet.create({
  cardOnTab: { height: kHeight, borderRadius: radii.panel },
  /** As wide as a tablet's page. */
  highCard: { height: 224 },
  highGround: { paddingHorizontal: 28, paddingVertical: 28 },
  highLogo: { right: 32, top: 20, width: 230, height: 184 },
  cardInCarousel: { ...card, height: GameListConstants.FeatureCarouselHeight },
  touchable: { flex: 1, borderRadius: radii.panel, overflow: 'hidden' },
  ground: { flex: 1, paddingHorizontal: 16, paddingVertical: 10 },
  groundOnTab: { paddingVertical: 15, boxShadow: 'inset 0 2px 0 rgba(255,255,255,0.28)' },
  glow: { position: 'absolute', left: '78%', top: '46%', margin: -kRays, width: 2 * kRays, height: 2 * kRays },
  background: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', resizeMode: 'cover' },
  logo: { position: 'absolute', right: 10, top: 18, width: kPicture, height: 136, resizeMode: 'contain' },
  smallLogo: { top: 12, width: kSmallPicture, height: 108 },
  besideSmallLogo: { marginRight: kSmallPicture },
  logoAboveProgress: { top: 10, height: '62%' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 7, height: 18 },
  new: { minWidth: 44 },
  time: { height: 18 },
  ribbon: { flexDirection: 'row', alignItems: 'center', marginRight: kPicture },
  ribbonWithImage: { height: 30, marginTop: 6, marginLeft: -16, paddingLeft: 16, paddingRight: 20 },
  ribbonImage: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', resizeMode: 'stretch' },
  ribbonIcon: { width: 20, height: 20, marginRight: 6 },
  title: {
    flexShrink: 1,
    marginTop: 9,
    fontFamily: FontNames.museo900,
    fontSize: 30,
    lineHeight: 36,
    color: NeutralColors.white,
  },
  smallTitle: { marginTop: 4, fontSize: 22, lineHeight: 27 },
  message: {
    marginTop: 2,
    marginRight: kPicture - 6,
    fontFamily: FontNames.museo300,
    fontSize: 16,
    lineHeight: 20,
    color: NeutralColors.white,
  },
  smallMessage: { marginTop: 0, marginRight: kSmallPicture, fontSize: 15, lineHeight: 18 },
  progress: { position: 'absolute', left: 16, bottom: 26, width: '47%', maxWidth: 190 },
  highProgress: { left: 28, bottom: 40, maxWidth: 300 },
  progressBelowLogo: { position: 'absolute', right: 17, bottom: 24, width: 104 },
  bar: { backgroundColor: EventColors.track },
});
