import { observer } from 'mobx-react-lite';
import { Image, type ImageSourcePropType, StyleSheet, Text } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { FadeInView } from '@/ui/animation/fadeViews';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { nextGame } from '../models/nextGame';
import '../texts/gamesListTexts';
import { WaitingGame } from './WaitingGame';

const kCrossFade = { duration: 200 };

/** Beside home on a tablet: the first game that waits for the player, or how to begin one. */
export default observer(function NextGame() {
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const game = nextGame();
  return (
    <FadeInView key={isOnline ? game?.id : 'offline'} animationConfig={kCrossFade} style={styles.stage}>
      {isOnline ? game ? <WaitingGame game={game} /> : <NewGame /> : <Practice />}
    </FadeInView>
  );
});

const NewGame = observer(function NewGame() {
  const { length: awaited } = DependencyContainer.get(DomainStoreTypes.Game).runningGames;
  return (
    <Invitation
      picture={Images.icon_onboardingv2_authentication_dialog}
      title={loc(awaited > 0 ? 'gamelist_stage_thinking' : 'gamelist_stage_no_games')}
      button={loc('gamelist_stage_new_game')}
      onPress={() => void DependencyContainer.get(ScreenStoreTypes.CreateGame).navigateToCreateGameScreen()}
    />
  );
});

const Practice = () => (
  <Invitation
    picture={Images.image_game_ready}
    title={loc('gamelist_stage_offline')}
    button={loc('gamelist_stage_practise')}
    onPress={() => void DependencyContainer.get(ScreenStoreTypes.PracticeMode).startCreatePracticeModeFlow()}
  />
);

interface InvitationProps {
  picture: ImageSourcePropType;
  title: string;
  button: string;
  onPress: () => void;
}

const Invitation = ({ picture, title, button, onPress }: InvitationProps) => (
  <>
    <Image source={picture} resizeMode="contain" style={styles.otto} />
    <FittingText numberOfLines={2} style={styles.title}>
      {title}
    </FittingText>
    <StandardPrimaryButton buttonSize="large" onPress={onPress} style={styles.button}>
      <Text>{button}</Text>
    </StandardPrimaryButton>
  </>
);

const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 29 },
  otto: { width: 180, height: 148 },
  title: {
    marginTop: 14,
    fontFamily: FontNames.museo700,
    fontSize: 24,
    lineHeight: 28,
    color: NeutralColors.white,
    textAlign: 'center',
  },
  button: { marginTop: 20 },
});
