import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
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
      <TileWord word={loc('placeholder_hud_word')} side={28} />
      <FittingText numberOfLines={2} style={styles.note}>
        {loc('placeholder_hud_note')}
      </FittingText>
    </Gradient>
  );
});

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    height: 66,
    marginTop: -34,
    marginHorizontal: spacing.listSide,
    paddingHorizontal: 14,
    borderRadius: radii.panel,
  },
  note: { flex: 1, fontFamily: FontNames.museo500, fontSize: 15, lineHeight: 18, color: NeutralColors.white },
});
