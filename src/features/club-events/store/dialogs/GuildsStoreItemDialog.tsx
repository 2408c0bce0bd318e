/*
 * Shows one store item in a dialog whose texts, hint and buttons depend on what the player has
 * reached and owns. showStoreItem puts OpenItem on the dialog stack, and OpenItem works out
 * unlocked and purchased and hands them on with the item as one ShownItem. From that object
 * textsOf derives the lines of the head, hintFor what is missing, and buttonsFor the buttons. The
 * 'inventory' context changes the wording, drops the hint and the inventory bar, and hides the
 * lock.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { BoxPreviewLine } from '@/features/rewards';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { DialogTheme } from '@/ui/dialog/standard/DialogTheme';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ImageBackground } from '@/ui/pictures/ImageBackground';
import { FittingText } from '@/ui/platform/FittingText';
import { AvatarSize, FontNames, NeutralColors, radii, semantic } from '@/ui/theme/tokens';
import { LeagueColors } from '../../featureColours';
import { leagueName } from '../../leagues/leagueLooks';
import { GuildsLeaderboardTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardTaxonomy';
import { GuildsStoreItemThumbnail, LockPosition } from '../controls/GuildsStoreItemThumbnail';
import { inventoryBarFor } from '../models/inventoryBar';
import { canWear, isForClubCoins, isItemOwned, purseFor } from '../models/itemKinds';
import { originOfItem, titleOfItem } from '../models/itemTexts';
import { tiersUntil } from '../models/leagueShelf';
import type { StoreItem } from '../models/storeItems';
import '../texts/storeTexts';
import { buttonsFor, type ShownItem, type SurfacingContext } from './itemButtons';
import { WornInGame } from './WornInGame';

/**
 * The lines under the title, in order. An undefined entry is allowed, as Head filters it out
 * before drawing.
 */
function textsOf({ item, purchased, surfacingContext, unlocked }: ShownItem): readonly (string | undefined)[] {
  const league = leagueName(item.league);
  if (surfacingContext === 'inventory') {
    // Gives guilds_store_item_dialog_subtitle_unlocked_inventory or the same with locked. A search
    // for either whole key does not find this use, so keep both among the texts.
    const key = `guilds_store_item_dialog_subtitle_${unlocked ? 'unlocked' : 'locked'}_inventory`;
    return [originOfItem(item.itemData), sprintf(loc(key), league)];
  }
  const key = unlocked ? 'guilds_store_item_dialog_subtitle' : 'guilds_store_item_dialog_subtitle_locked_store';
  return [sprintf(loc(key), league), purchased ? `✓ ${loc('guilds_store_cell_purchased')}` : undefined];
}

/** What the player lacks. */
function hintFor({ item, purchased, surfacingContext, unlocked }: ShownItem): string | undefined {
  const { itemData, league } = item;
  if (purchased || surfacingContext === 'inventory') return undefined;
  // The league comes before the coins: while it is locked, a shortfall in coins is not mentioned,
  // and a tier count of 0 or less gives no hint.
  const tiers = tiersUntil(league);
  if (!unlocked)
    return tiers > 0 ? sprintf(loc('guilds_store_tiers_to_go', { count: tiers }), numberText(tiers)) : undefined;
  // With a cost of 500 and 320 in the purse, 180 is missing and shown. With 500 or more in the
  // purse the result is 0 or below and there is no hint, nor is there one for things not priced in
  // club coins.
  const missing = itemData.cost - purseFor(itemData);
  if (missing <= 0 || !isForClubCoins(itemData)) return undefined;
  return sprintf(loc('guilds_store_coins_missing'), numberText(missing));
}

/** One thing from the clubs' store, and what the player can do with it now. */
export const GuildsStoreItemDialog = observer(function GuildsStoreItemDialog(shown: ShownItem) {
  const { item, surfacingContext } = shown;
  const { itemData } = item;
  const { product_identifier: id } = itemData;
  // The dismissal is tracked in the cleanup, so it does not depend on which button or gesture
  // closed the dialog.
  useMountEffect(() => {
    GuildsLeaderboardTaxonomy.trackStoreItemDialogView(id);
    return () => GuildsLeaderboardTaxonomy.trackStoreItemDialogDismiss(id);
  });
  const hint = hintFor(shown);
  // An item without a roll definition gets an empty list, which leaves the preview block out.
  const preview = itemData.roll_definition?.roll_preview ?? [];
  return (
    <StandardDialog
      debugBreadcrumbName="GuildsStoreItemDialog"
      inventoryBarType={surfacingContext === 'inventory' ? InventoryBarType.None : inventoryBarFor(itemData)}
      topTheme={DialogTheme.Dark}
      topOverflowContent={<Ribbon />}
      topOverflowContentHeight={kRibbonHeight}
      titleTopMargin={-kRibbonHeight / 2 - 1}
      middleContent={
        <View style={styles.whole}>
          <Head {...shown} />
          <GuildsStoreItemThumbnail
            item={itemData}
            unlocked={shown.unlocked || surfacingContext === 'inventory'}
            purchased={shown.purchased}
            lockPosition={LockPosition.BottomRight}
            avatarSize={AvatarSize.XLarge}
            tileSize={120}
            style={styles.picture}
            itemImageContainerStyle={styles.place}
            showQuantity
          />
          {canWear(itemData) && <WornInGame item={itemData} />}
          {preview.length > 0 && (
            <View style={styles.preview}>
              {preview.map(row => (
                <BoxPreviewLine key={row.name} preview={row} hideDivider style={styles.row} />
              ))}
            </View>
          )}
          {hint && (
            <FittingText numberOfLines={2} style={styles.hint}>
              {hint}
            </FittingText>
          )}
        </View>
      }
      {...buttonsFor(shown)}
    />
  );
});

/**
 * Each line serves as its own key, so the lines that textsOf returns for one item have to differ
 * from one another.
 */
const Head = observer((shown: ShownItem) => (
  <ImageBackground source={Images.bg_clubs_purple_tiles_large} style={styles.head} imageStyle={styles.ground}>
    <FittingText role="heading" numberOfLines={2} style={styles.title}>
      {titleOfItem(shown.item.itemData)}
    </FittingText>
    {textsOf(shown)
      .filter(Boolean)
      .map(line => (
        <FittingText key={line} numberOfLines={1} style={styles.subtitle}>
          {line}
        </FittingText>
      ))}
  </ImageBackground>
));

const Ribbon = () => (
  <View style={styles.ribbon}>
    <Image source={Images.ribbon_clubs_store_orange} resizeMode="stretch" style={StyleSheet.absoluteFill} />
    <FittingText numberOfLines={1} maxFontSizeMultiplier={1.1} style={styles.ribbonText}>
      {loc('guilds_store_item_dialog_banner_text')}
    </FittingText>
  </View>
);

/** It follows what becomes of the thing while it is open. */
const OpenItem = observer(function OpenItem(props: Pick<ShownItem, 'item' | 'surfacingContext'>) {
  const { item } = props;
  // Read here in the observer and not in showStoreItem, so that reaching a league or buying the
  // thing redraws the open dialog. Values passed in at opening would stay as they were.
  const unlocked = DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard).hasUnlockedLeague(item.league);
  return <GuildsStoreItemDialog {...props} unlocked={unlocked} purchased={isItemOwned(item.itemData)} />;
});

/**
 * Returns the controller of the new dialog, so the caller can act on it while it is open.
 */
export const showStoreItem = (item: StoreItem, surfacingContext: SurfacingContext): ContentSurfacingController =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <OpenItem item={item} surfacingContext={surfacingContext} />
  ));

/**
 * Has to stand above styles, which reads it as the module loads; the components further up read it
 * later, when they render. The title's top margin comes to -40 / 2 - 1 = -21, a point more than
 * half the ribbon.
 */
const kRibbonHeight = 40;
/**
 * The place box is this high and is pulled up by 98 into the head's bottom padding of 112. That
 * leaves 14 points free below the texts and lets 138 - 98 = 40 points hang out under the head, so
 * change these numbers together.
 */
const kPictureSize = 138;

const styles = StyleSheet.create({
  whole: { alignSelf: 'stretch', alignItems: 'center' },
  head: {
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: 3,
    paddingTop: 44,
    paddingHorizontal: 40,
    paddingBottom: 112,
  },
  ground: { borderTopLeftRadius: radii.dialog, borderTopRightRadius: radii.dialog },
  title: {
    fontFamily: FontNames.museo700,
    fontSize: 24,
    lineHeight: 29,
    color: NeutralColors.white,
    textAlign: 'center',
  },
  subtitle: { fontFamily: FontNames.museo300, fontSize: 17, lineHeight: 22, color: NeutralColors.white },
  place: { minWidth: kPictureSize, height: kPictureSize, marginTop: -98 },
  picture: { width: 130, height: 130 },
  preview: { gap: 2, paddingTop: 8 },
  row: { height: 34, justifyContent: 'flex-start' },
  hint: {
    marginTop: 12,
    marginHorizontal: 20,
    fontFamily: FontNames.museo300,
    fontSize: 16,
    lineHeight: 20,
    color: semantic.quietText,
    textAlign: 'center',
  },
  ribbon: { width: 204, height: kRibbonHeight, alignItems: 'center', paddingTop: 6, paddingHorizontal: 22 },
  ribbonText: { fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 24, color: LeagueColors.ribbonInk },
});
