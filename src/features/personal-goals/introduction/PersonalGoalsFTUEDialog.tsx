import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { withKeys } from './withKeys';
import './texts/introductionTexts';

export const PersonalGoalsFTUEDialogId = 'Dialog.PersonalGoalsFTUE';

/** What goals are good for. */
export const PersonalGoalsFTUEDialog = () => (
  <StandardOverlay
    subtitle={loc('pgl_ftue_intro_one')}
    title={loc('pgl_ftue_intro_two')}
    middleContent={<Image source={Images.image_pgl_ftue} resizeMode="contain" style={styles.picture} />}
    message={withKeys(loc('pgl_ftue_message'))}
    animationOverrides={[kMiddleContentStandardScaleAnimation]}
    buttonText={loc('pgl_ftue_button')}
  />
);

const styles = StyleSheet.create({ picture: { width: 280, height: 280 } });
