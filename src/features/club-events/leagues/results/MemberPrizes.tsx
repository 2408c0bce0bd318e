import { StyleSheet } from 'react-native';
import { loc } from '@/core/text/loc';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { LeagueColors } from '../../featureColours';
import { PrizePicture } from '../rewards/PrizePicture';
import type { Prize } from '../rewards/prizes';
import type { ClubReward } from './WeekResults';

/** More do not fit beside the text. */
const kMostPrizes = 3;

function prizesOf({ coin_products = [], package_products = [], package_thumbnail }: ClubReward): readonly Prize[] {
  const goods = coin_products.map(({ product_identifier: productId, quantity }) => ({ productId, quantity }));
  const box = package_thumbnail && package_products.length > 0;
  const boxes = box ? [{ productId: package_thumbnail, thumbnail: package_thumbnail, roll_definition: {} }] : [];
  return [...boxes, ...goods].slice(0, kMostPrizes);
}

/** What the week has brought to everybody in the club. */
export const MemberPrizes = ({ reward }: { reward: ClubReward }) => (
  <Gradient colors={LeagueColors.panel} style={styles.panel}>
    <FittingText numberOfLines={2} style={styles.text}>
      {loc('guilds_eow_every_member')}
    </FittingText>
    {prizesOf(reward).map(prize => (
      <Gradient key={prize.productId} colors={LeagueColors.prize} style={styles.prize}>
        <PrizePicture prize={prize} height={42} />
      </Gradient>
    ))}
  </Gradient>
);

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    width: 342,
    height: 82,
    paddingLeft: 18,
    paddingRight: 16,
    borderRadius: 18,
    boxShadow: `0 4px 0 ${LeagueColors.panelBack}, inset 0 2px 0 #FFFFFF29`,
  },
  text: { flex: 1, fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21, color: NeutralColors.white },
  prize: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 62,
    height: 58,
    borderRadius: 15,
    boxShadow: `0 4px 0 ${LeagueColors.prizeBack}, inset 0 2px 0 ${NeutralColors.white}`,
  },
});
