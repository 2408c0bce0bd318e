import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, radii, spacing } from '@/ui/theme/tokens';
import './texts/homeTexts';
import { TileWord } from './TileWord';

/** Velvet over the lower edge of the header, where the heads-up display will be. */
export const HeadsUpCard = observer(function HeadsUpCard() {
  const { velvet, velvetBack } = SkuUtils.getColours();
  const boxShadow = `0 4px 0 ${velvetBack}, 0 10px 18px #2C214647, inset 0 2px 0 #FFFFFF29`;
  return (
    <Gradient colors={velvet} style={[styles.card, { boxShadow }]}>
      <View style={styles.texts}>
        <TileWord word={loc('placeholder_hud_word')} side={24} />
        <FittingText numberOfLines={1} style={styles.note}>
          {loc('placeholder_hud_note')}
        </FittingText>
      </View>
      <Image source={Images.mystery_box_gold_06} style={styles.box} />
    </Gradient>
  );
});

const kHeight = 70;
/** How far the card hangs below the header. */
export const kHanging = 36;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    height: kHeight,
    marginTop: kHanging - kHeight,
    marginBottom: -kHanging,
    marginHorizontal: spacing.listSide,
    paddingLeft: 14,
    paddingRight: 10,
    borderRadius: radii.panel,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: 7 },
  note: { fontFamily: FontNames.museo500, fontSize: 15, lineHeight: 18, color: NeutralColors.white },
  box: { width: 60, height: 55 },
});
