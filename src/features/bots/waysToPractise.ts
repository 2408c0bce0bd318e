import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import {
  CreateGameItem,
  CreateGameOption,
  createGameCards,
  createGameRows,
  CreateGameTaxonomy,
  fabActions,
} from '@/features/games';
import { AccentColors } from '@/ui/theme/tokens';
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

const challengePartner = () => {
  void DependencyContainer.get(ScreenStoreTypes.OpenPracticePartners).startCreateOpenPracticePartnersFlow();
  CreateGameTaxonomy.trackPracticePartnerCellPress(true);
};

const withPartner = () => ({
  optionType: CreateGameOption.OpenPracticePartners,
  image: Images.icon_create_practicepartner,
  primaryLabel: loc('create_game_table_section_button_open_practice_partners_cell_title'),
  secondaryLabel: loc('create_game_table_section_button_open_practice_partners_cell_description'),
});

const practiceGradient = [AccentColors.verdigris, AccentColors.leaf] as const;
const cardOf = (title: string, subtitle: string) => ({
  title: loc(title),
  subtitle: loc(subtitle),
  ctaText: loc('create_game_flow_improvement_action_button_start'),
  background: practiceGradient,
});

/** Either the server's bots or the device's own stand among the ways to play, never both. */
const isWithPartners = () => DependencyContainer.find(DomainStoreTypes.OpenPracticePartners)?.showOnCreateGameList;
const unlessWithPartners =
  <Way>(offer: () => Way) =>
  () =>
    isWithPartners() ? undefined : offer();
const onlyWithPartners =
  <Way>(offer: () => Way) =>
  () =>
    isWithPartners() ? offer() : undefined;

/** In all places that offer ways to play. */
export function registerWaysToPractise(): void {
  createGameRows.register(
    unlessWithPartners(() => ({
      ...alone(),
      onPress() {
        void practise(PracticeModeSource.GamesList);
        CreateGameTaxonomy.trackPracticeModeCellPress();
      },
    })),
    onlyWithPartners(() => ({ ...withPartner(), onPress: challengePartner })),
  );
  fabActions.register(
    unlessWithPartners(() => ({
      ...alone(),
      key: 'practice_mode',
      onPress: () => void practise(PracticeModeSource.Fab),
    })),
    onlyWithPartners(() => ({ ...withPartner(), key: 'open_practice_partners', onPress: challengePartner })),
  );
  createGameCards.register(
    unlessWithPartners(() => ({
      ...cardOf('create_game_solo_play_dialog_title', 'create_game_solo_play_dialog_message'),
      item: CreateGameItem.practiceMode,
      leftIconSrc: Images.icon_start_practice_mode,
      onPress: () => void practise(PracticeModeSource.Fab),
    })),
    onlyWithPartners(() => ({
      ...cardOf('create_game_list_practice_partner_title', 'open_practice_partners_confirm_dialog_message'),
      item: CreateGameItem.openPracticePartners,
      leftIconSrc: Images.icon_start_practice_partner,
      onPress: challengePartner,
    })),
  );
}
