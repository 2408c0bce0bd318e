import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { loc } from '@/core/text/loc';
import { afterTurnCards, AfterTurnCellType } from '@/features/after-turn';
import {
  CreateGameItem,
  CreateGameOption,
  createGameCards,
  createGameRows,
  CreateGameTaxonomy,
  fabActions,
} from '@/features/games';
import { carouselPages } from '@/features/games-list';
import { featurePart } from '@/ui/featurePart';
import { PartyType } from './models/partyWords';
import './texts/partyTexts';

export const playLightningRound = () =>
  void DependencyContainer.get(ScreenStoreTypes.Party).joinParty(PartyType.LightningRound);

const lightningRound = () => ({
  optionType: CreateGameOption.LightningRound,
  image: Images.icon_create_tvt,
  primaryLabel: loc('lrm3_tvt_feature_title'),
  secondaryLabel: loc('lrm3_tvt_feature_description'),
  tryFreeBannerLabel: loc('tvt_announcement_try_free'),
});

const LightningRoundCarouselCell = featurePart(
  'LightningRoundCarouselCell',
  () => import('./cards/LightningRoundCarouselCell'),
);

/** Observable. */
const isOffered = () =>
  DependencyContainer.get(DomainStoreTypes.Optimization)
    .getOptimization(WarmLaunchOptimizations.QualityOfService)
    .getVariable('tvt_enabled');
const whenOffered =
  <Offer>(offer: () => Offer) =>
  () =>
    isOffered() ? offer() : undefined;

/** Lightning rounds, in all places that offer ways to play. */
export function registerWaysToPlay(): void {
  carouselPages.register({ section: 'LightningRound', isShown: isOffered, Cell: LightningRoundCarouselCell });
  afterTurnCards.register({
    cellType: AfterTurnCellType.LightningRound,
    canShow: isOffered,
    load: () => import('./cards/afterTurnCard'),
  });
  createGameRows.register(
    whenOffered(() => ({
      ...lightningRound(),
      onPress() {
        playLightningRound();
        CreateGameTaxonomy.trackLightningRoundCellPress();
      },
    })),
  );
  fabActions.register(
    whenOffered(() => ({ ...lightningRound(), key: 'lightning_round', onPress: playLightningRound })),
  );
  createGameCards.register(
    whenOffered(() => ({
      item: CreateGameItem.tvt,
      leftIconSrc: Images.icon_start_lightning_rounds,
      title: loc('create_game_list_lightning_round_title'),
      subtitle: loc('create_game_list_lightning_round_subtitle'),
      ctaText: loc('create_game_flow_improvement_action_button_start'),
      background: Images.bg_tvt_feature_carousel_2,
      onPress: playLightningRound,
    })),
  );
}
