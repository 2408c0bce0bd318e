/*
 * Shows one tile set in an overlay: header, rarity, big tile and name, then the progress or the
 * date since which it is owned, and the buttons last. The outer dialog finds the set's static data
 * by the id in the player's data and passes both down with the options. From there
 * showTileDesperateBuy governs the header, banner, message, buttons and which view is tracked,
 * while userData.completed chooses between progress and ownership. The parts that show the
 * player's data are observers, so paint that arrives while the dialog is open shows at once.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { ScreenSize } from '@/core/device/ScreenSize';
import { loc } from '@/core/text/loc';
import { LocUtils } from '@/core/text/LocUtils';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { kDefaultTilesetId } from '@/features/board';
import { FadeInView } from '@/ui/animation/fadeViews';
import { DialogInventoryBar, hasBar, inventoryBarOverlap, InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { OverlayGeneric } from '@/ui/overlay/generic/OverlayGeneric';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import { FittingText } from '@/ui/platform/FittingText';
import { CountdownClock } from '@/ui/progress/CountdownClock';
import { isHexColour } from '@/core/utils/colours';
import { shadeColor } from '@/ui/theme/colourHelpers';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import './texts/tileDialogTexts';
import { TileInfoDialogBackground } from '../controls/TileInfoDialogBackground';
import { TileLetter } from '../controls/TileLetter';
import type { CustomTileModel } from '../models/CustomTileModel';
import type { CustomTileUserDataModel } from '../models/CustomTileUserDataModel';
import { TilesTaxonomy } from '../TilesTaxonomy';
import { featuredTileAnimation } from './tileAnimations';
import { TileInfoButtons } from './TileInfoButtons';

export interface TileInfoDialogOptions {
  /** The set's own header may show. */
  readonly showHeaderImage?: boolean;
  /**
   * Adds a text button that leads to the inventory. It has no effect while the rest is on offer,
   * because the offer brings its own pair of buttons.
   */
  readonly showInventoryButton?: boolean;
  /** The dialog offers the rest of the set for coins. */
  readonly showTileDesperateBuy?: boolean;
}

interface CustomTilesInfoDialogProps {
  userData: CustomTileUserDataModel;
  dialogOptions?: TileInfoDialogOptions;
  /**
   * Which balance shows along with the dialog. It is not derived from showTileDesperateBuy, so a
   * caller that offers the rest for coins has to set both.
   */
  inventoryBarType?: InventoryBarType;
}

/** In milliseconds: what is below comes in later. */
const kCustomTileInfoDialogCenterAnimationDelay = 300;
const kCustomTileInfoDialogMessageAnimationDelay = 600;
const kCustomTileInfoDialogButtonAnimationDelay = 800;
const kCustomTileInfoDialogAnimationDurations = 300;
const kBigTile = 132;
/** On the lowest phones all of it has to fit below the balance. */
const kLowWindow = 680;
const kLowTile = 84;

/**
 * The delays are shorter than delay plus duration, so neighbouring parts overlap: the message
 * fades in from 600 to 900 and the buttons from 800 to 1100.
 */
const entry = (delay: number) => ({ delay, duration: kCustomTileInfoDialogAnimationDurations });

/** The set's colours, as far as they are any. */
function coloursOf({ themed_background_color: theme }: CustomTileModel) {
  // Anything that is not a hex colour counts as no theme. That way shadeColor is only given a
  // colour it can work on, and the background and the texts fall back together.
  const themeColor = isHexColour(theme) ? theme : undefined;
  return {
    themeColor,
    font: themeColor ? shadeColor(themeColor, -60) : NeutralColors.black,
    title: themeColor ? NeutralColors.white : NeutralColors.darkGray,
  };
}

/**
 * TileInfo spreads these into Header, Message, OwnedSince and the buttons, so a field added here
 * reaches them without further changes. BigTile and Progress name what they take.
 */
interface PartProps {
  tileset: CustomTileModel;
  userData: CustomTileUserDataModel;
  options: TileInfoDialogOptions;
}

/** The view is counted when the dialog appears, whether or not a picture can be had. */
function useOpening({ tileset, userData, options }: PartProps): void {
  useMountEffect(() => {
    const { featureSource, tileset_id } = tileset;
    // An offer is tracked as a view of its own kind, not in addition to the usual one.
    if (!options.showTileDesperateBuy) return TilesTaxonomy.trackTileInfoDialogViewed(tileset_id, featureSource);
    // The amount of paint missing at this moment goes with the event. The offer is then marked as
    // acknowledged in the player's data.
    const missing = DependencyContainer.get(DomainStoreTypes.CustomTiles).getPaintRemainingForTileset(tileset_id);
    TilesTaxonomy.trackTileInfoDesperateBuyViewed(tileset_id, missing, featureSource);
    return userData.setAcknowledgeTileDesperateBuy(true);
  });
}

/** Everything about one tile set, and the one thing that fits what the player has of it. */
export const CustomTilesInfoDialog = observer(function CustomTilesInfoDialog({
  userData,
  dialogOptions = {},
  inventoryBarType = InventoryBarType.None,
}: CustomTilesInfoDialogProps) {
  const tileset = DependencyContainer.get(DomainStoreTypes.CustomTiles).getStaticDataForTileset(userData.tileset_id);
  // Without static data nothing is drawn, neither the stage nor the balance. The view is not
  // counted either, since useOpening runs in TileInfo, which mounts only when there is a set.
  if (!tileset) return null;
  return (
    <>
      <OverlayGeneric style={styles.stage}>
        <View style={hasBar(inventoryBarType) && { paddingTop: inventoryBarOverlap() }}>
          <TileInfo tileset={tileset} userData={userData} options={dialogOptions} />
        </View>
      </OverlayGeneric>
      <DialogInventoryBar inventoryBarType={inventoryBarType} />
      <DialogBackButtonHandler />
    </>
  );
});

const TileInfo = observer(function TileInfo(props: PartProps) {
  const { options, tileset, userData } = props;
  const customTilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  // The title has a colour of its own, white on a themed background. The name and everything below
  // it share the font colour, which is handed down as a prop.
  const { font, themeColor, title } = coloursOf(tileset);
  useOpening(props);
  return (
    <TileInfoDialogBackground themeColor={themeColor}>
      <Header {...props} color={title} />
      <FittingText role="heading" numberOfLines={1} style={[styles.title, { color: title }]}>
        {customTilesStore.getRarityTitleForTileset(tileset.tileset_id)}
      </FittingText>
      <BigTile tileset={tileset} />
      <FittingText numberOfLines={1} style={[styles.name, { color: font }]}>
        {customTilesStore.getNameForTileset(tileset)}
      </FittingText>
      <FadeInView isActive animationConfig={entry(kCustomTileInfoDialogMessageAnimationDelay)} style={styles.block}>
        {!userData.completed && <Progress userData={userData} color={font} />}
        {options.showTileDesperateBuy && (
          <View style={styles.banner}>
            <Image source={Images.banner_tile_desperate_buy} style={StyleSheet.absoluteFill} resizeMode="stretch" />
            <FittingText numberOfLines={1} style={styles.bannerText}>
              {loc('tile_desperate_buy_banner')}
            </FittingText>
          </View>
        )}
        {userData.completed ? <OwnedSince {...props} color={font} /> : <Message {...props} color={font} />}
      </FadeInView>
      <FadeInView isActive animationConfig={entry(kCustomTileInfoDialogButtonAnimationDelay)} style={styles.block}>
        <TileInfoButtons {...props} color={font} />
      </FadeInView>
    </TileInfoDialogBackground>
  );
});

function Header({ options, tileset, color }: PartProps & { color: string }) {
  // The first match wins: an offer has no header, then comes the set's own picture if the caller
  // allows it, then its title. A set with a picture but without showHeaderImage therefore falls
  // through to the title.
  if (options.showTileDesperateBuy) return null;
  if (options.showHeaderImage && tileset.header_image) {
    return <RemoteImage uri={tileset.header_image} resizeMode="contain" style={styles.header} />;
  }
  // The general rewards picture is the last resort, and a feature-earned set goes without even
  // that.
  const { isFeatureEarnedTile, localizedHeaderTitle } = tileset;
  if (localizedHeaderTitle) return <Text style={[styles.headerTitle, { color }]}>{localizedHeaderTitle}</Text>;
  return isFeatureEarnedTile ? null : (
    <Image source={Images.header_tile_rewards} resizeMode="contain" style={styles.header} />
  );
}

const BigTile = observer(function BigTile({ tileset }: { tileset: CustomTileModel }) {
  const { isFeatureEarnedTile, tileset_id } = tileset;
  const name = DependencyContainer.get(DomainStoreTypes.CustomTiles).getNameForTileset(tileset);
  // The same looping animation is laid over the tile twice, 300 ms apart, so that the two are out
  // of step. Each delay is also the React key and must stay distinct.
  const delays = [kCustomTileInfoDialogCenterAnimationDelay, kCustomTileInfoDialogMessageAnimationDelay];
  // Read on each render. A window of 679 gets the tile of 84 and one of 680 the tile of 132. The
  // stage around it is 1.3 times as high, so about 109 or 172.
  const side = ScreenSize.windowHeight() < kLowWindow ? kLowTile : kBigTile;
  return (
    <View style={[styles.centre, { height: side * 1.3 }]}>
      {isFeatureEarnedTile && <Image source={Images.image_tile_glow} style={styles.glow} />}
      <TileLetter customTilesetId={tileset_id} letter={name[0]} tileSize={side} />
      {isFeatureEarnedTile &&
        delays.map(delay => (
          <OverlayLottie key={delay} loop delay={delay} source={featuredTileAnimation} style={styles.lights} />
        ))}
    </View>
  );
});

const Progress = observer(function Progress({ userData, color }: { userData: CustomTileUserDataModel; color: string }) {
  // Read from the model during render, which is what makes the observer follow new paint. With 34
  // of 100 the line reads "34 /100", and the test looks for exactly that text.
  const { collection_progress, collection_target, tileset_id } = userData;
  const paint = DependencyContainer.get(DomainStoreTypes.CustomTiles).getTilesetDooberURL(tileset_id);
  return (
    <View style={styles.progress}>
      <RemoteImage uri={paint} style={styles.paint} />
      <Text style={[styles.count, { color }]}>{`${collection_progress} /${collection_target}`}</Text>
    </View>
  );
});

const Message = observer(function Message({ options, tileset, color }: PartProps & { color: string }) {
  // Challenges may be absent from the container, hence find and the optional calls. The set then
  // simply has no event.
  const challenges = DependencyContainer.find(DomainStoreTypes.Challenges);
  const event = challenges?.getChallengeForFeatureEarnedTileset(tileset.tileset_id);
  // Needed for both the text and the clock: a set without an end is neither called over nor given
  // a countdown, whatever isExpired says.
  const hasEnd = tileset.expires_at !== '';
  // An offer outranks the event's own words, and those outrank the general texts. The || also
  // passes over an event text that is empty, where ?? would show a blank line. The clock below
  // does not depend on this choice and can stand under an offer too.
  const message = options.showTileDesperateBuy
    ? loc('tile_desperate_buy_message')
    : event?.localizedConfigData?.feature_earned_tileset_message ||
      loc(hasEnd && tileset.isExpired ? 'tile_over_description' : 'tile_featured_info_description');
  return (
    <>
      <Text style={[styles.message, { color }]}>{message}</Text>
      {hasEnd && !tileset.isExpired && (
        <CountdownClock
          title={loc('lrm3_game_event_web_view_title')}
          timeRemaining={tileset.timeRemaining}
          imageStyle={[styles.clock, { tintColor: color }]}
          textStyle={[styles.time, { color }]}
          style={styles.timeRow}
        />
      )}
    </>
  );
});

/** Players have had the usual tiles since their first day. */
const OwnedSince = observer(function OwnedSince({ tileset, userData, color }: PartProps & { color: string }) {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  // Keeps the start date from the first render, so the line stays as it is if the user changes or
  // goes away while the dialog is open. A date that is missing at first is not picked up later:
  // the line stays out.
  const [start] = useState(loggedInUser?.startDate);
  if (!start) return null;
  // completed_at counts seconds and Date takes milliseconds: a value of 1 becomes 1000. The
  // default set does not use completed_at at all.
  const since = tileset.tileset_id === kDefaultTilesetId ? start : new Date(userData.completed_at * kSecondInMillis);
  const text = sprintf(loc('inventory_owned_since'), LocUtils.getFormattedDate(since));
  return <Text style={[styles.message, { color }]}>{text}</Text>;
});

/**
 * The glow and the lights are absolute, so they may be larger than the tile's stage without
 * changing the layout, and the lights let touches through.
 */
const styles = StyleSheet.create({
  stage: { alignItems: 'center', justifyContent: 'center' },
  header: { width: 210, height: 92, marginBottom: 8 },
  headerTitle: { marginBottom: 4, fontFamily: FontNames.museo500, fontSize: 16, lineHeight: 20, textAlign: 'center' },
  title: { fontFamily: FontNames.museo700, fontSize: 25, lineHeight: 30, textAlign: 'center', paddingHorizontal: 20 },
  centre: { alignItems: 'center', justifyContent: 'center' },
  glow: { position: 'absolute', width: 240, height: 240 },
  lights: { position: 'absolute', width: 170, height: 170, pointerEvents: 'none' },
  name: { fontFamily: FontNames.museo700, fontSize: 23, lineHeight: 28, textAlign: 'center' },
  block: { alignSelf: 'stretch', alignItems: 'center' },
  progress: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 6 },
  paint: { width: 28, height: 28 },
  count: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 24 },
  banner: { alignItems: 'center', justifyContent: 'center', width: 270, height: 34, marginTop: 8 },
  bannerText: {
    marginBottom: 3,
    fontFamily: FontNames.museo700,
    fontSize: 16,
    lineHeight: 20,
    color: NeutralColors.white,
  },
  message: { marginTop: 8, fontFamily: FontNames.museo300, fontSize: 17, lineHeight: 22, textAlign: 'center' },
  timeRow: { marginTop: 8 },
  clock: { width: 16, height: 16 },
  time: { fontFamily: FontNames.museo500, fontSize: 16, lineHeight: 20 },
});
