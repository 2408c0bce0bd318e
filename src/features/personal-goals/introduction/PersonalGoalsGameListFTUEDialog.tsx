import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { SoloChallengeFeatureTaxonomy } from '@/features/solo-challenge';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { withKeys } from './withKeys';
import './texts/introductionTexts';

const openGoals = () =>
  DependencyContainer.get(ScreenStoreTypes.PersonalGoals).showPersonalGoals(
    SoloChallengeFeatureTaxonomy.gamesListAutoPop,
  );

/** Tells players on home that there are goals. */
export const PersonalGoalsGameListFTUEDialog = () => (
  <StandardDialog
    title={loc('pgl_games_list_ftue_title')}
    middleContent={<Image source={Images.image_pgl_ftue} resizeMode="contain" style={styles.picture} />}
    message={withKeys(loc('pgl_games_list_ftue_message'))}
    buttonText={loc('pgl_games_list_ftue_button')}
    onPress={openGoals}
  />
);

const styles = StyleSheet.create({ picture: { alignSelf: 'center', width: 170, height: 170, marginTop: 12 } });
