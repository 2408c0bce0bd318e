/*
 * A single row that opens the VIP offer on a tap anywhere on it. It keeps no state and does not
 * look at the player's pass, so the parent decides when it is shown. The origin it is given goes
 * to openOffer unchanged and tells from which place the player came.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { SeasonSaleColors } from '../../featureColours';
import { kVipUnlockCellHeight } from '../../slots';
import type { PassOrigin } from '../../taxonomy/words';
import '../texts/saleTexts';
import { openOffer } from './openOffer';

/** The way to the VIP side in one line. */
const SeasonPassVipUnlockCell = observer(function SeasonPassVipUnlockCell({ origin }: { origin: PassOrigin }) {
  return (
    <BetterTouchableOpacity onPress={() => openOffer(origin)} style={styles.cell}>
      <Image source={Images.icon_vip_crown} style={styles.crown} />
      <FittingText numberOfLines={1} style={styles.text}>
        {loc('season_pass_vip_purchase_message')}
      </FittingText>
      <Image source={Images.icon_pagination_arrow_right} resizeMode="contain" style={styles.arrow} />
    </BetterTouchableOpacity>
  );
});
export default SeasonPassVipUnlockCell;

/**
 * A background takes one colour, so the row uses the first of the upgrade banner's gradient. The
 * text takes the free width and pushes the arrow to the right edge, and the tint paints the arrow
 * white whatever its own colour.
 */
const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: kVipUnlockCellHeight,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: SeasonSaleColors.banner[0],
  },
  crown: { width: 26, height: 26 },
  text: { flex: 1, fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 20, color: NeutralColors.white },
  arrow: { width: 10, height: 16, tintColor: NeutralColors.white },
});
