/*
 * Opens the two dialogs that a card in the list can lead to, one with its reached tiers and one
 * that explains the legacy mark. Both go through the dialog store, so they can be called from
 * plain handlers outside any component.
 */
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { AchievementTaxonomy } from '../AchievementTaxonomy';
import { AchievementCardModel } from '../models/AchievementCardModel';
import { AchievementCard } from './AchievementCard';
import { AchievementTierCarousel } from './AchievementTierCarousel';

/**
 * Looked up at each call, not when the module loads, so the container can be filled or overridden
 * later.
 */
const dialogUIStore = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

/** Those of an achievement that are not in progress, the highest first. */
const reachedTiersOf = ({ achievement }: AchievementCardModel): AchievementCardModel[] =>
  achievement.tiers
    .map(tier => new AchievementCardModel(tier, achievement))
    .filter(({ isInProgress }) => !isInProgress)
    .sort((a, b) => b.achievementTier.index - a.achievementTier.index);

export function showTiers(model: AchievementCardModel): void {
  // Worked out once, before the dialog opens, so it keeps these cards while it is up. Of tiers 1
  // to 3 with 3 in progress, it shows 2 and then 1.
  const tiers = reachedTiersOf(model);
  dialogUIStore().show(() => <AchievementTierCarousel tiers={tiers} />);
  // Undefined when nobody is logged in. The tap is tracked all the same.
  const level = DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.level;
  AchievementTaxonomy.trackAchievementListTierClicked(level, model);
}

/** Why a card is marked as retired. */
export function explainLegacy(model: AchievementCardModel): void {
  // The card in here has the legacy mark but no press handlers, unlike the one in the list.
  dialogUIStore().show(() => (
    <StandardOverlay
      title={loc('lrm3_achievement_legacy_title')}
      message={loc('lrm3_achievement_legacy_description')}
      buttonText={loc('lrm3_achievement_legacy_got_it')}
      middleContent={
        <View style={styles.card}>
          <AchievementCard shouldShowLegacyInfoButton model={model} />
        </View>
      }
    />
  ));
}

const styles = StyleSheet.create({ card: { width: 174 } });
