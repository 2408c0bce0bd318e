import { StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import { HeaderRightButton } from '@/ui/controls/HeaderRightButton';
import { ConversationHeader } from './featureParts';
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

/** The screen goes on below it, in its colours. */
export const AchievementsListNavigationOptions: HeaderOptions = () => ({
  title: loc('achievements_title'),
  headerStyle: { boxShadow: 'none' },
});

const styles = StyleSheet.create({ icon: { width: 25, height: 25 } });
