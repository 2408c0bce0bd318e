import { StyleSheet, Text } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { loc } from '@/core/text/loc';
import {
  CreateGameItem,
  CreateGameOption,
  createGameCards,
  createGameRows,
  CreateGameTaxonomy,
  fabActions,
} from '@/features/games';
import { AccentColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { PracticeModeSource } from './practice/PracticeModeTaxonomy';
import './texts/botTexts';

const practise = (source: string) =>
  DependencyContainer.get(ScreenStoreTypes.PracticeMode).startCreatePracticeModeFlow(null, source);

const alone = () => ({
  optionType: CreateGameOption.PracticeMode,
  image: Images.icon_create_soloplay,
  primaryLabel: loc('lrm2_solo_play_cell_view_title'),
  secondaryLabel: loc('lrm2_solo_play_cell_view_description'),
});

const practiceGradient = ['#1A8074', AccentColors.leaf] as const;
const cardOf = (title: string, subtitle: string) => ({
  title: loc(title),
  subtitleComponent: <Text style={styles.subtitle}>{loc(subtitle)}</Text>,
  ctaText: loc('create_game_flow_improvement_action_button_start'),
  background: practiceGradient,
});

/** Against the device, in all places that offer ways to play. */
export function registerWaysToPractise(): void {
  createGameRows.register(() => ({
    ...alone(),
    onPress() {
      void practise(PracticeModeSource.GamesList);
      CreateGameTaxonomy.trackPracticeModeCellPress();
    },
  }));
  fabActions.register(() => ({
    ...alone(),
    key: 'practice_mode',
    onPress: () => void practise(PracticeModeSource.Fab),
  }));
  createGameCards.register(() => ({
    ...cardOf('create_game_solo_play_dialog_title', 'create_game_solo_play_dialog_message'),
    item: CreateGameItem.practiceMode,
    leftIconSrc: Images.icon_start_practice_mode,
    onPress: () => void practise(PracticeModeSource.Fab),
  }));
}

const styles = StyleSheet.create({
  subtitle: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 18, color: NeutralColors.white },
});
