/*
 * Registers two entries that lead to the ladder, a row and a card, among the ways to create a
 * game. What is registered is a function that answers with the entry while there is a current
 * challenge and with undefined otherwise, so the choice is made when that function is called, not
 * at registration. Both entries navigate through the same helper, but only the row counts its
 * press here.
 */
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import {
  CreateGameItem,
  CreateGameOption,
  createGameCards,
  createGameRows,
  CreateGameTaxonomy,
} from '@/features/games';
import { AccentColors } from '@/ui/theme/tokens';
import './texts/soloChallengeTexts';

/**
 * Looked up at each call, so importing this module asks nothing of the container.
 */
const ladders = () => DependencyContainer.get(DomainStoreTypes.SoloChallenge);
const isOpen = () => ladders().currentChallenge !== null;
const climb = () => DependencyContainer.get(ScreenStoreTypes.SoloChallenge).navigateToLadder();

/** The ladder among the other ways to play. */
export function registerWaysToClimb(): void {
  createGameRows.register(() =>
    isOpen()
      ? {
          optionType: CreateGameOption.SoloChallenge,
          image: Images.icon_create_solo_series,
          primaryLabel: loc('lrm3_solo_series'),
          secondaryLabel: loc('solo_series_way_description'),
          onPress() {
            climb();
            CreateGameTaxonomy.trackSoloChallengeCellPress(ladders().getEventAndLevelString());
          },
        }
      : undefined,
  );
  createGameCards.register(() =>
    isOpen()
      ? {
          item: CreateGameItem.soloChallenge,
          leftIconSrc: Images.icon_start_solo_series,
          title: loc('lrm3_solo_series'),
          subtitle: loc('solo_series_way_description'),
          ctaText: loc('solo_series_way_start'),
          background: [AccentColors.aubergine, AccentColors.merlot],
          onPress: climb,
        }
      : undefined,
  );
}
