import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { sanitizeColor } from '@/core/utils/colours';
import { getPackageImage, type PackageModel } from '@/features/economy';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { useDependency } from '@/ui/hooks/useDependency';
import { Gradient } from '@/ui/layout/Gradient';
import { Rays } from '@/ui/layout/Rays';
import { FittingText } from '@/ui/platform/FittingText';
import { AccentColors, FontNames, NeutralColors, radii } from '@/ui/theme/tokens';
import { DynamicThumbnail } from '@/ui/tooltip/anchors/DynamicWrappedThumbnail';
import { StoreCellOfferContent } from './StoreCellOfferContent';
import type { OnBuyPackage } from './StorePackageCell';

const kMostContents = 6;

interface StoreOfferCellProps {
  package: PackageModel;
  onBuyButtonPressed: OnBuyPackage;
}

/** A bundle or an offer, with all that is in it in sight. */
export const StoreOfferCell = observer(({ package: packageModel, onBuyButtonPressed }: StoreOfferCellProps) => {
  const storeScreenStore = useDependency(ScreenStoreTypes.Store);
  const economyStore = useDependency(DomainStoreTypes.Economy);
  const offer = useDependency(DomainStoreTypes.Offers).getOffer(packageModel.package_identifier);
  const color = sanitizeColor(offer?.localizedStoreTextColor, NeutralColors.white, 'StoreOfferCell');
  const contents = packageModel.package_products
    .filter(({ product, quantity }) => quantity > 0 && !economyStore.isProductCooldown(product.product_identifier))
    .slice(0, kMostContents);
  const art = storeScreenStore.uriForThumbnail(packageModel) ?? getPackageImage(packageModel.thumbnail_image);
  return (
    <View style={styles.card}>
      <Gradient colors={['#1D70C1', '#4A3EA5', '#6B3396']} end={{ x: 1, y: 0.7 }} style={styles.ground}>
        <View style={styles.rays}>
          <Rays radius={260} count={18} />
        </View>
      </Gradient>
      <View style={styles.left}>
        <FittingText numberOfLines={1} role="heading" style={[styles.title, { color }]}>
          {storeScreenStore.nameForPackage(packageModel)}
        </FittingText>
        {offer && offer.endTime !== null ? (
          <TimeLeft end={offer.endTime} />
        ) : (
          <FittingText numberOfLines={2} adjustsFontSizeToFit={false} style={[styles.description, { color }]}>
            {storeScreenStore.descriptionForPackage(packageModel, false)}
          </FittingText>
        )}
        <View style={styles.contents}>
          {contents.map(each => (
            <Content key={each.product.product_identifier} content={new StoreCellOfferContent(each)} />
          ))}
        </View>
      </View>
      <View style={styles.right}>
        <Image source={art} resizeMode="contain" style={styles.art} />
        <StandardSecondaryButton
          buttonSize="small"
          disableUpperCasing
          onPress={() => void onBuyButtonPressed(packageModel)}
        >
          {packageModel.localizedCost ?? storeScreenStore.buyButtonTextForPackage(packageModel)}
        </StandardSecondaryButton>
      </View>
    </View>
  );
});

/** Nothing else is drawn again as it counts down. */
const TimeLeft = observer(({ end }: { end: number }) => {
  const left = end - TimeUtils.serverNow(1000);
  const isShort = left < kMinuteInMillis * 60;
  return (
    <View style={styles.time}>
      <Image source={Images.icon_clock_normal} style={styles.clock} />
      <Text style={styles.timeText}>
        {isShort ? TimeUtils.getCountdownTimeText(Math.max(0, left)) : TimeUtils.getLocalizedTimeRemainingText(left)}
      </Text>
    </View>
  );
});

const Content = observer(({ content }: { content: StoreCellOfferContent }) => (
  <View style={styles.content}>
    <DynamicThumbnail assetUrl={content.packageModel.product.product_identifier} style={styles.picture} />
    {content.badgeText && (
      <View style={styles.badge}>
        <Text style={styles.count}>{content.badgeText}</Text>
      </View>
    )}
  </View>
));

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    width: '100%',
    maxWidth: 450,
    minHeight: 200,
    alignSelf: 'center',
    marginBottom: 18,
    padding: 14,
    borderRadius: radii.card,
    boxShadow: '0 4px 0 #23195C',
  },
  ground: { ...StyleSheet.absoluteFill, overflow: 'hidden', borderRadius: radii.card },
  rays: { position: 'absolute', right: 80, top: 70, opacity: 0.5 },
  left: { flex: 1.25 },
  title: { fontFamily: FontNames.museo900, fontSize: 24, lineHeight: 28 },
  description: { fontFamily: FontNames.museo500, fontSize: 15, lineHeight: 19, minHeight: 22, marginTop: 2 },
  time: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 5,
    height: 24,
    marginTop: 5,
    paddingHorizontal: 9,
    borderRadius: 12,
    backgroundColor: 'rgba(24,12,60,0.62)',
  },
  clock: { width: 14, height: 14, tintColor: NeutralColors.white },
  timeText: { fontFamily: FontNames.museo700, fontSize: 14, color: NeutralColors.white },
  contents: { flexDirection: 'row', flexWrap: 'wrap', gap: 7, marginTop: 'auto', paddingTop: 10, maxWidth: 190 },
  content: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 54,
    height: 42,
    borderRadius: 11,
    backgroundColor: 'rgba(255,255,255,0.17)',
  },
  picture: { width: 34, height: 32 },
  badge: {
    position: 'absolute',
    right: -3,
    bottom: -4,
    minWidth: 20,
    height: 20,
    paddingHorizontal: 5,
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 10,
    borderColor: NeutralColors.white,
    backgroundColor: AccentColors.azure,
  },
  count: {
    fontFamily: FontNames.museo700,
    fontSize: 12,
    lineHeight: 16,
    textAlign: 'center',
    color: NeutralColors.white,
  },
  right: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', gap: 8 },
  art: { flex: 1, width: 140, maxWidth: '100%', minHeight: 110 },
});
