import { StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { AppInfoService } from '@/core/build/AppInfoService';
import { isAndroid } from '@/core/build/isAndroid';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import { HeaderRightButton } from '@/ui/controls/HeaderRightButton';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { layout } from '@/ui/theme/tokens';
import { AchievementsHud, ConversationHeader } from './featureParts';
import { paramsOf, standardHeaderStyle, type HeaderOptions } from './HeaderOptions';
import './texts/headerTexts';

/** A tablet's chat draws its header itself. */
export const ConversationNavigationOptions: HeaderOptions = screen => ({
  gestureEnabled: false,
  headerShown: !DeviceInfoService.usesTabletUI(),
  header: () => <ConversationHeader userId={paramsOf(screen).userId ?? 0} />,
});

export const DictionaryScreenOptions: HeaderOptions = screen => ({
  title: loc('dictionary_root_vc_title'),
  headerStyle: standardHeaderStyle(),
  headerRight: () => (
    <HeaderRightButton
      accessibilityLabel={loc('header_words_played')}
      icon_off={Images.icon_word_list_off}
      icon_on={Images.icon_word_list_on}
      iconStyle={styles.icon}
      onPress={() => paramsOf(screen).wordListClicked?.()}
    />
  ),
});

/** The player's own heads-up display stands in the title's place, as wide as the header. */
export const AchievementsListNavigationOptions: HeaderOptions = () => ({
  headerTitleContainerStyle: styles.wide,
  headerTitle: () => <AchievementsTitle />,
});

/** Where the way back ends. */
const kLeft = 44;

function AchievementsTitle() {
  const colour = SkuUtils.getColours().MainColors.headerBackground;
  return (
    <AchievementsHud
      hideCoinBalance
      hideBadge
      disableInteraction
      showInfoButton
      style={[styles.hud, DeviceInfoService.usesTabletUI() && styles.hudInColumn]}
      avatarStyle={styles.avatar}
      {...(AppInfoService.isLorimo2() && { hudHeaderGradientStartColor: colour, hudHeaderGradientEndColor: colour })}
    />
  );
}

const styles = StyleSheet.create({
  wide: { ...StyleSheet.absoluteFill, alignItems: 'stretch' },
  icon: { width: 25, height: 25 },
  hud: { flex: 1, marginLeft: kLeft },
  hudInColumn: { width: layout.kTabletSecondaryScreenWidth - kLeft },
  avatar: { marginLeft: isAndroid() ? 0 : 13 },
});
