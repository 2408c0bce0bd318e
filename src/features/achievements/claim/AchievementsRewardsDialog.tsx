/*
 * Shows claimed rewards as a run of up to three dialogs within one entry of the dialog stack.
 * `sectionsOf` picks the kinds that have content, and the component keeps the index of the one on
 * screen. Closing an inner dialog calls `goOn`, which moves to the next section or, after the
 * last, dismisses the whole. For tile styles and frames, a single item is named in the title, and
 * several are named in their captions.
 */
import { useState } from 'react';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { InventoryTaxonomy } from '@/features/economy';
import { MysteryBoxRewardsDialog } from '@/features/rewards';
import { FrameRewards, TilesetRewards } from '@/features/rewards/later';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import '../map/texts/mapTexts';
import '../texts/achievementTexts';
import { hasGoods, type LevelRewards } from './readLevelRewards';

export const AchievementsRewardsSection = {
  MysteryBoxes: 'mysteryBoxes',
  TileStyles: 'tileStyles',
  ProfileFrames: 'profileFrames',
} as const;
/**
 * Derived from the object above, so a new entry there widens the type by itself.
 */
export type AchievementsRewardsSection = (typeof AchievementsRewardsSection)[keyof typeof AchievementsRewardsSection];

const { MysteryBoxes, ProfileFrames, TileStyles } = AchievementsRewardsSection;

/** In the order in which they show. What has no content is left out. */
export const sectionsOf = (rewards: LevelRewards): readonly AchievementsRewardsSection[] => [
  ...(hasGoods(rewards) ? [MysteryBoxes] : []),
  ...(rewards.tilesets.length > 0 ? [TileStyles] : []),
  ...(rewards.frames.length > 0 ? [ProfileFrames] : []),
];

/**
 * An unknown level gives an empty string, which `captioned` drops together with its separator.
 */
const levelOf = ({ grantingLevel }: { readonly grantingLevel: number | undefined }): string =>
  grantingLevel === undefined ? '' : sprintf(loc('lrm3_achievements_level'), String(grantingLevel));

function nameOfTileset(tilesetId: string): string {
  const tilesets = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  return tilesets.nameOfTileset(tilesetId);
}

/** “Profile frame Gilded · Level 30” */
const captioned = (text: string, level: string): string => [text, level].filter(Boolean).join(' · ');

/** What levels have brought: first what was in boxes, then tile styles and frames, which can be used at once. */
export function AchievementsRewardsDialog({ rewards }: { rewards: LevelRewards }) {
  const controller = useDialogController();
  // Fixed at the first render, so that `place` keeps counting in the same list while the player
  // moves on.
  const [sections] = useState(() => sectionsOf(rewards));
  const [place, setPlace] = useState(0);
  // With two sections, the first call moves from 0 to 1; at the second, 1 + 1 is no longer below
  // 2, and the dialog is dismissed.
  const goOn = () => {
    if (place + 1 < sections.length) setPlace(place + 1);
    else void controller?.dismiss();
  };
  const { boxes, frames, goods, tilesets } = rewards;
  switch (sections[place]) {
    // The first picture is the main one, and the rest are passed beside it. `boxes` can be empty
    // here, as goods may come without a box; the subtitle is then the one for a single box.
    case MysteryBoxes:
      return (
        <MysteryBoxRewardsDialog
          suppressTileUnlockedDialog
          rewardsData={goods}
          assetName={boxes[0]}
          otherAssetNames={boxes.slice(1)}
          title={loc('lrm3_achievement_level_up_reward_congratulations')}
          subtitle={loc(
            boxes.length > 1
              ? 'lrm3_achievement_mysterybox_rewards_claim_all_subtitle'
              : 'lrm3_achievement_mysterybox_reward_subtitle',
          )}
          onDismiss={goOn}
        />
      );
    // `sectionsOf` lists this section only when there is a tile set, which is what makes
    // `tilesets[0]!` hold.
    case TileStyles:
      return (
        <TilesetRewards
          title={
            tilesets.length > 1
              ? loc('lrm3_achievement_tile_style_rewards_claim_all_subtitle')
              : sprintf(loc('lrm3_custom_tiles_completion_tileset_rarity'), nameOfTileset(tilesets[0]!.tilesetId))
          }
          tilesets={tilesets}
          captionOf={tileset =>
            captioned(tilesets.length > 1 ? nameOfTileset(tileset.tilesetId) : '', levelOf(tileset))
          }
          useText={loc('lrm3_achievement_use_tiles')}
          place={InventoryTaxonomy.achievementsDialog}
          onDismiss={goOn}
        />
      );
    // Stands for the profile frames. An index without a section would land here too, and
    // `frames[0]!` needs a frame, so the component must be given rewards with at least one
    // section.
    default:
      return (
        <FrameRewards
          title={
            frames.length > 1
              ? loc('lrm3_achievement_profile_frame_rewards_claim_all_subtitle')
              : sprintf(loc('lrm3_achievement_profile_frame_reward_subtitle'), frames[0]!.product.localizedProductName)
          }
          frames={frames}
          captionOf={frame => captioned(frames.length > 1 ? frame.product.localizedProductName : '', levelOf(frame))}
          place={InventoryTaxonomy.achievementsDialog}
          feature={Taxonomy.achievements}
          onDismiss={goOn}
        />
      );
  }
}
