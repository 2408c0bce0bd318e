import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { GenericVerticalCarouselCell, pressOnCell, type CarouselCellProps } from '@/features/games-list';
import { useDependency } from '@/ui/hooks/useDependency';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';
import '../texts/friendsTexts';
import { ConnectPill } from './ConnectPill';
import { IncentivizedFbConnectTaxonomy } from './IncentivizedFbConnectTaxonomy';

const kSurfacingPoint = 'feature_carousel';

/** The offer among what home has to tell. */
export default observer(function IncentivizedFbConnectCarouselCell(props: CarouselCellProps) {
  const offer = useDependency(ScreenStoreTypes.IncentivizedFbConnect);
  useMountEffect(() => IncentivizedFbConnectTaxonomy.trackView(kSurfacingPoint));
  return (
    <GenericVerticalCarouselCell
      headerTitle={loc('lrm3_social_fbconnect_header')}
      layout={props.layout}
      onPress={pressOnCell(props, () => void offer.connectToFacebook(kSurfacingPoint))}
    >
      <View style={styles.row}>
        <View style={styles.texts}>
          <FittingText numberOfLines={1} minimumFontScale={0.5} style={styles.title}>
            {offer.widgetTitle}
          </FittingText>
          <FittingText numberOfLines={2} minimumFontScale={0.7} style={styles.subtitle}>
            {offer.widgetSubtitle}
          </FittingText>
          <ConnectPill title={loc('new_react_dialog_fb_connect_btn_text')} />
        </View>
        <Image source={offer.icon} resizeMode="contain" style={styles.picture} />
      </View>
    </GenericVerticalCarouselCell>
  );
});

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { flex: 1, gap: 6 },
  title: { textAlign: 'left', fontFamily: FontNames.museo700, fontSize: 19, color: NeutralColors.white },
  subtitle: { ...Fonts.label3, textAlign: 'left', color: NeutralColors.white },
  picture: { width: 96, height: 86 },
});
