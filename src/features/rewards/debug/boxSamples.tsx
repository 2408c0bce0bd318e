/*
 * Gives the debug dialogs ready-made components, filled with sample rewards in place of real
 * claims. Most of them are the rewards dialog with a different choice of box, brand and flow;
 * Granting goes through the granting dialog instead, in its debug mode. What varies from entry to
 * entry, such as the brand, comes in as a prop.
 */
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import * as ids from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { MysteryBoxRewardsDialog } from '../boxes/MysteryBoxRewardsDialog';
import { RewardsGrantingDialog } from '../boxes/RewardsGrantingDialog';
import { sampleRewards } from '../boxes/sampleRewards';

/** Boxes and rewards as features show them. None of them claims anything. */

const goal = { title: 'Congratulations!', subtitle: 'Goal Completed' };
const context = { feature: 'DebugMysteryBoxDialog', title: 'Congratulations', subtitle: 'Goal Completed' };
const box = 'mystery_box_gold_06';
const otherBoxes = ['mystery_box_silver_05', 'mystery_box_bronze_01'];

/**
 * More than nine products, so together with the tile style they overfill a grid that shows nine.
 */
const goods = [
  ids.kMysteryBoxCoinProductId,
  ids.kStoreHeatMapProductId,
  ids.kStoreHindsightProductId,
  ids.kStoreSwapPlusProductId,
  ids.kStoreWordFinderProductId,
  ids.kStoreForesightPowerupProductId,
  ids.kSoloSeriesEnergyProductId,
  ids.kQuickPlayEventsEnergyProductId,
  ids.kGuildsCoin,
  ids.kStoreTileBoostPowerupProductId,
];
/**
 * A function, so that the samples are made when a dialog renders and not when the module loads.
 */
const manyRewards = () => sampleRewards(goods, { tileset_coral: 3 });

type Brand = () => ReactNode;
/**
 * The picture fills whatever space the dialog gives to the brand, and contain keeps its
 * proportions.
 */
const draw = (source: ImageSourcePropType) => <Image source={source} resizeMode="contain" style={styles.brand} />;
export const renderWordRivals = () => draw(Images.qpe_logo_word_rivals);
/** A picture that comes from the servers, as those of events do. */
export const renderEvent = () => {
  // Read at each call, as the container has to be ready first. The file name is appended directly,
  // so the configured value must end with a slash.
  const folder = DependencyContainer.get(DomainStoreTypes.Config).getString('CommsSampleUrl');
  return draw({ uri: `${folder}collection_harbour_logo.webp` });
};

export const KnownRewards = () => <MysteryBoxRewardsDialog {...goal} rewardsData={sampleRewards()} />;
export const Box = ({ renderBrand }: { renderBrand?: Brand }) => (
  <MysteryBoxRewardsDialog {...goal} assetName={box} rewardsData={manyRewards()} renderBrand={renderBrand} />
);
/**
 * One box is the main one and the two others are handed over beside it, all sharing a single set
 * of rewards.
 */
export const AllBoxes = () => (
  <MysteryBoxRewardsDialog
    flowType="claimAll"
    assetName={box}
    otherAssetNames={otherBoxes}
    rewardsData={manyRewards()}
  />
);
/**
 * With an empty list there is nothing to claim. The package id decides whether a box is named, so
 * leaving it out gives the flow without one.
 */
export const Granting = (props: { mysteryBoxPackageId?: string; renderBrand?: Brand }) => (
  <RewardsGrantingDialog debug rewardsClaimables={[]} contextualData={context} {...props} />
);

const styles = StyleSheet.create({ brand: { width: '100%', height: '100%' } });
