import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { kStoreCoinProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText, percentText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { getPackageImage, getProductImage, type PackageModel } from '@/features/economy';
import { kDialogTitleTopMarginWithTopOverflow, kDialogTopOverflowContentMaxHeight } from '@/ui/dialog/dialogConstants';
import type { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { kSectionBottomMargin } from '@/ui/dialog/standard/DialogTextSection';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { MainColors } from '@/ui/theme/tokens';
import { StoreOfferCell } from '../cells/StoreOfferCell';
import type { OnBuyPackage } from '../cells/StorePackageCell';
import { StoreWideCell } from '../cells/StoreWideCell';
import { coinMinistoreExtras } from '../slots';
import { type CoinMinistoreSource, type MinistoreContext, StoreTaxonomy } from '../StoreTaxonomy';

/** A package has a name, too. */
export type Wanted = PackageModel | { readonly coin_cost: number };

export interface MiniStoreDialogProps {
  readonly packages: readonly PackageModel[];
  /** Answers whether it has been bought: then the small store has done its work. */
  readonly onBuyPackage: (packageModel: PackageModel) => unknown;
  readonly onCancel?: (() => unknown) | null | undefined;
  /** In place of what the product is called and does. */
  readonly title?: string | undefined;
  readonly message?: string | null | undefined;
  readonly inventoryBarType: InventoryBarType;
  readonly productId?: string | null | undefined;
  readonly premiumSource?: CoinMinistoreSource | null | undefined;
  readonly context?: string | undefined;
  readonly isPremiumMiniStore: boolean;
  readonly ministoreContext: MinistoreContext;
  /** What the player wanted when the coins ran out. */
  readonly missingFor?: Wanted | undefined;
}

const countIn = ({ package_products }: PackageModel) => package_products[0]?.quantity ?? 0;

/** Up to three packs of one thing, over whatever the player is doing. */
export default observer(function MiniStoreDialog(props: MiniStoreDialogProps) {
  const { packages, onBuyPackage, onCancel, inventoryBarType, context, ministoreContext, premiumSource } = props;
  const controller = useDialogController();
  const productId = props.productId ?? packages[0]?.firstProduct?.product_identifier ?? '';
  const isForCoins = productId === kStoreCoinProductId;
  const texts = useTexts(productId, props.missingFor);
  useMountEffect(() => {
    if (isForCoins) StoreTaxonomy.trackCoinMinistoreViewed(premiumSource ?? undefined, context);
  });

  async function buy(packageModel: PackageModel): Promise<void> {
    StoreTaxonomy.trackMinistoreBuyClicked(packageModel.package_identifier, productId, ministoreContext);
    if (await onBuyPackage(packageModel)) void controller?.dismiss();
  }

  const isForPackage = isForCoins || props.title !== undefined;
  const art = isForPackage ? getPackageImage(packages.at(-1)?.thumbnail_image) : getProductImage(productId);
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="MiniStoreDialog"
      topOverflowContent={art && <Image source={art} resizeMode="contain" style={styles.art} />}
      title={props.title ?? texts.title}
      message={props.title === undefined ? texts.message : props.message}
      inventoryBarType={inventoryBarType}
      onClosePress={() => onCancel?.()}
      headerSectionOverrides={{ style: styles.header }}
      middleContentStyle={styles.middle}
      middleContent={
        <View style={styles.list}>
          {packages.map((each, index) => (
            <View key={each.package_identifier} style={index > 0 && styles.below}>
              <StoreWideCell
                package={each}
                note={<Note package={each} packages={packages} missingFor={props.missingFor} />}
                onBuyButtonPressed={buy}
              />
            </View>
          ))}
          {props.isPremiumMiniStore && <PremiumOffer onBuyButtonPressed={buy} />}
          {isForCoins && <OtherWays />}
        </View>
      }
    />
  );
});

/** Other features' ways to coins, for players to whom no pack appeals. */
const OtherWays = observer(() =>
  coinMinistoreExtras
    .all()
    .filter(({ isShown }) => isShown())
    .map(({ id, Content }) => (
      <View key={id} style={styles.below}>
        <Content />
      </View>
    )),
);

/** More than coins. */
const PremiumOffer = observer(({ onBuyButtonPressed }: { onBuyButtonPressed: OnBuyPackage }) => {
  const storeScreenStore = DependencyContainer.get(ScreenStoreTypes.Store);
  const { premiumCoinOffer: offer } = storeScreenStore;
  if (!offer) return null;
  // In one list with the packs it is told apart by its looks.
  if (storeScreenStore.isOptimizedStoreEnabled) {
    return (
      <View style={[styles.below, styles.bundle]}>
        <StoreOfferCell isInMinistore package={offer} onBuyButtonPressed={onBuyButtonPressed} />
      </View>
    );
  }
  return (
    <View style={styles.below}>
      <StoreWideCell
        package={offer}
        note={storeScreenStore.descriptionForPackage(offer, true)}
        onBuyButtonPressed={onBuyButtonPressed}
      />
    </View>
  );
});

/** Players who lack coins for something read how many, and what they are for. */
function useTexts(productId: string, missingFor: Wanted | undefined) {
  const storeScreenStore = DependencyContainer.get(ScreenStoreTypes.Store);
  const { coinBalance } = DependencyContainer.get(DomainStoreTypes.Economy);
  if (productId !== kStoreCoinProductId) {
    return { title: loc(productId), message: storeScreenStore.getDescriptionForProduct(productId) };
  }
  const cost = missingFor?.coin_cost ?? 0;
  if (!missingFor || cost <= coinBalance) {
    return { title: loc('ministore_coins_title'), message: storeScreenStore.getDescriptionForProduct(productId) };
  }
  const name = 'package_products' in missingFor ? storeScreenStore.nameForPackage(missingFor) : '';
  const count = cost - coinBalance;
  return {
    title: sprintf(loc('ministore_coins_missing', { count }), numberText(count)),
    message: name
      ? sprintf(loc('ministore_coins_purpose'), name, numberText(cost))
      : storeScreenStore.getDescriptionForProduct(productId),
  };
}

interface NoteProps {
  package: PackageModel;
  packages: readonly PackageModel[];
  missingFor?: Wanted | undefined;
}

/** The first pack that is enough says so; the others say what they save. */
const Note = observer(({ package: packageModel, packages, missingFor }: NoteProps) => {
  const { coinBalance } = DependencyContainer.get(DomainStoreTypes.Economy);
  const { coin_cost = 0, isIAP, usd_cost = 0 } = packageModel;
  if (!isIAP)
    return sprintf(loc('ministore_each'), numberText(Math.round(coin_cost / Math.max(1, countIn(packageModel)))));
  const missing = (missingFor?.coin_cost ?? 0) - coinBalance;
  if (missing > 0 && packages.find(each => countIn(each) >= missing) === packageModel) return loc('ministore_enough');
  const [first] = packages;
  if (!first?.usd_cost || !usd_cost) return null;
  const gain = countIn(packageModel) / usd_cost / (countIn(first) / first.usd_cost) - 1;
  const percent = Math.floor(gain * 100);
  return percent > 0 ? sprintf(loc('ministore_more'), percentText(percent)) : null;
});

const styles = StyleSheet.create({
  art: { width: 130, height: 116 },
  /** As other dialogs have it, but the rows begin right below. */
  header: {
    marginTop: -kDialogTopOverflowContentMaxHeight / 2,
    paddingTop: kDialogTopOverflowContentMaxHeight / 2 + kDialogTitleTopMarginWithTopOverflow,
    paddingBottom: 20,
  },
  /** The rows go on to the end of the card: no buttons follow, whose margin stands there all the same. */
  middle: { marginTop: 0, marginBottom: 8 - kSectionBottomMargin, marginHorizontal: 0 },
  list: { width: '100%' },
  below: { borderTopWidth: 1, borderColor: MainColors.cellDivider },
  bundle: { paddingHorizontal: 12, paddingTop: 12 },
});
