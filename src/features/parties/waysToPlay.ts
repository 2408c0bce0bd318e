import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import {
  CreateGameItem,
  CreateGameOption,
  createGameCards,
  createGameRows,
  CreateGameTaxonomy,
  fabActions,
} from '@/features/games';
import { PartyType } from './models/partyWords';
import './texts/partyTexts';

const play = () => void DependencyContainer.get(ScreenStoreTypes.Party).joinParty(PartyType.LightningRound);

const lightningRound = () => ({
  optionType: CreateGameOption.LightningRound,
  image: Images.icon_create_tvt,
  primaryLabel: loc('lrm3_tvt_feature_title'),
  secondaryLabel: loc('lrm3_tvt_feature_description'),
  tryFreeBannerLabel: loc('tvt_announcement_try_free'),
});

/** Lightning rounds, in all places that offer ways to play. */
export function registerWaysToPlay(): void {
  createGameRows.register(() => ({
    ...lightningRound(),
    onPress() {
      play();
      CreateGameTaxonomy.trackLightningRoundCellPress();
    },
  }));
  fabActions.register(() => ({ ...lightningRound(), key: 'lightning_round', onPress: play }));
  createGameCards.register(() => ({
    item: CreateGameItem.tvt,
    leftIconSrc: Images.icon_start_lightning_rounds,
    title: loc('create_game_list_lightning_round_title'),
    subtitle: loc('create_game_list_lightning_round_subtitle'),
    ctaText: loc('create_game_flow_improvement_action_button_start'),
    background: Images.bg_tvt_feature_carousel_2,
    onPress: play,
  }));
}
