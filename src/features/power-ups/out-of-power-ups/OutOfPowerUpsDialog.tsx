import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { DialogGameboardContainer } from '@/ui/dialog/blockers/DialogGameboardContainer';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { FontNames, MainColors, NeutralColors } from '@/ui/theme/tokens';
import { DynamicThumbnail } from '@/ui/tooltip/anchors/DynamicWrappedThumbnail';
import '../texts/powerUpTexts';

interface OutOfPowerUpsDialogProps {
  productId: string;
  onBuyPressed: () => unknown;
  onClosePressed: () => unknown;
}

const kArt = 90;

/** Offers more of a power-up that has run out. */
export const OutOfPowerUpsDialog = observer(function OutOfPowerUpsDialog(props: OutOfPowerUpsDialogProps) {
  const { productId, onBuyPressed, onClosePressed } = props;
  return (
    <DialogGameboardContainer>
      <StandardDialog
        title={loc(productId)}
        message={sprintf(loc('out_of_power_ups_upsell_message'), loc(productId, { count: 2 }))}
        topOverflowContentHeight={kArt}
        topOverflowContent={
          <View style={styles.art}>
            <DynamicThumbnail assetUrl={productId} context="MysteryBoxRewards" style={styles.picture} />
            <View style={styles.rim}>
              <View style={styles.badge}>
                <Text allowFontScaling={false} style={styles.plus}>
                  +
                </Text>
              </View>
            </View>
          </View>
        }
        buttonText={loc('store_buy')}
        onPress={onBuyPressed}
        onClosePress={onClosePressed}
      />
    </DialogGameboardContainer>
  );
});

const disc = (size: number) =>
  ({ alignItems: 'center', justifyContent: 'center', width: size, height: size, borderRadius: size / 2 }) as const;

const styles = StyleSheet.create({
  art: { width: kArt, height: kArt },
  picture: { width: kArt, height: kArt },
  rim: { ...disc(27), position: 'absolute', right: 0, bottom: 0, backgroundColor: NeutralColors.white },
  badge: { ...disc(23), backgroundColor: MainColors.tabBadge },
  plus: { fontFamily: FontNames.museo700, fontSize: 20, lineHeight: 23, color: NeutralColors.white },
});
