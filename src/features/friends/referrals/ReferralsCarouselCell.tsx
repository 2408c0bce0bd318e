import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { loadedWithTexts } from '@/core/text/translations';
import { GenericVerticalCarouselCell, pressOnCell, type CarouselCellProps } from '@/features/games-list';
import { useDependency } from '@/ui/hooks/useDependency';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';
import { ReferralState } from './ReferralState';
import './texts/referralTexts';

/** Invited players are led into play, the others invite. */
async function act(): Promise<void> {
  const { referralState } = DependencyContainer.get(DomainStoreTypes.Referral);
  if (referralState === ReferralState.ReferralStateRecipient) {
    DependencyContainer.get(ScreenStoreTypes.Referral).handleReferralRecipientClick();
    return;
  }
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const { default: ReferralSenderDialog } = await loadedWithTexts(import('./dialogs/ReferralSenderDialog'));
  if (!dialogUIStore.isShowingDialog) dialogUIStore.show(() => <ReferralSenderDialog />);
}

/** The plain invitation, or how far an invited player has come. */
export default observer(function ReferralsCarouselCell(props: CarouselCellProps) {
  const { mysteryBoxImage, widgetSubtitle, widgetTitle } = useDependency(ScreenStoreTypes.Referral);
  return (
    <GenericVerticalCarouselCell
      headerTitle={loc('referrals_widget_announcements')}
      layout={props.layout}
      backgroundImage={Images.bg_referals_widget}
      onPress={pressOnCell(props, () => void act())}
    >
      <View style={styles.row}>
        <View style={styles.texts}>
          <FittingText numberOfLines={1} minimumFontScale={0.2} style={styles.title}>
            {widgetTitle}
          </FittingText>
          <FittingText numberOfLines={2} minimumFontScale={0.7} style={styles.subtitle}>
            {widgetSubtitle}
          </FittingText>
        </View>
        <Image source={mysteryBoxImage} resizeMode="contain" style={styles.box} />
      </View>
    </GenericVerticalCarouselCell>
  );
});

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { flex: 1, gap: 6 },
  title: { textAlign: 'left', fontFamily: FontNames.museo700, fontSize: 20, color: NeutralColors.white },
  subtitle: { ...Fonts.label3, textAlign: 'left', color: NeutralColors.white },
  box: { width: 96, height: 86 },
});
