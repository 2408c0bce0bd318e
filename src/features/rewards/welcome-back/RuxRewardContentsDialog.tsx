/*
 * Leads the player through the contents of an opened gift, with a BoxFlow that holds the current
 * page and the rewards. The dialog starts the flow on mount and ends it on unmount; taps and
 * finished animations both move it on through advance. Page picks what to draw from the state of
 * the flow, and its last page closes the dialog through onFinish.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { BoxFlow, BoxPage } from '../boxes/BoxFlow';
import { BoxPicture } from '../boxes/BoxPicture';
import { boxSize } from '../boxes/MysteryBoxAnimation';
import { MysteryBoxRewardsBoxFooter } from '../boxes/MysteryBoxRewardsBoxFooter';
import { MysteryBoxRewardsDooberPage } from '../boxes/pages/MysteryBoxRewardsDooberPage';
import { MysteryBoxRewardsGrid } from '../boxes/pages/MysteryBoxRewardsGrid';
import { RewardsOverlay } from '../boxes/RewardsOverlay';
import { MysteryBoxRewardsConclusionPage } from '../summary/MysteryBoxRewardsConclusionPage';
import type { MysteryBoxRewardsData } from '../models/MysteryBoxRewardsData';

export const kMysteryBoxAssetName = 'mystery_box_bronze_04';
export const kUniqueRuxRewardContentsKey = 'Dialog.RuxRewardContents';

/**
 * Made once outside the components, so the page gets the same function at each render.
 */
const renderFooter = () => <MysteryBoxRewardsBoxFooter mysteryBoxAssetName={kMysteryBoxAssetName} />;

/** What was in the gift: all of it, then what fills something up, then all of it to collect. A tap goes on. */
export const RuxRewardContentsDialog = observer(({ rewardsData }: { rewardsData: MysteryBoxRewardsData }) => {
  const controller = useDialogController();
  // The initialiser runs once a mount, so renders share one flow and its page is kept. The
  // callback is empty because closing is left to the button of the conclusion page.
  const [flow] = useState(() => new BoxFlow({ rewardsData }, () => {}));
  useMountEffect(() => {
    void flow.start();
    return () => flow.end();
  });
  return (
    <RewardsOverlay onTap={() => flow.advance()}>
      <Page flow={flow} onFinish={() => void controller?.dismiss()} />
    </RewardsOverlay>
  );
});

const OpeningBox = () => {
  const size = boxSize(useWindowDimensions().height);
  return <BoxPicture assetName={kMysteryBoxAssetName} phase="open" style={[styles.box, { height: size }]} />;
};

const Page = observer(({ flow, onFinish }: { flow: BoxFlow; onFinish: () => unknown }) => {
  const { page, rewards, currentSpecialReward } = flow;
  // Keeps the page of this render, so an animation that finishes late still names the page it
  // belongs to. A tap names none.
  const onAnimationFinished = () => flow.advance(page);
  if (!rewards) return null;
  // The pages up to the grid share one layout, so the grid and the opening box stay mounted
  // between them.
  if (page <= BoxPage.Grid) {
    return (
      <View style={styles.page}>
        <View style={styles.page}>
          <MysteryBoxRewardsGrid
            rewardsData={rewards}
            onAnimationFinished={onAnimationFinished}
            noNormalRewardAction={onAnimationFinished}
          />
        </View>
        <OpeningBox />
      </View>
    );
  }
  // The key gives each special reward a component of its own. Without it, two in a row would share
  // one, with whatever state the first had left.
  return currentSpecialReward ? (
    <MysteryBoxRewardsDooberPage
      key={page}
      reward={currentSpecialReward}
      onAnimationFinished={onAnimationFinished}
      renderFooter={renderFooter}
    />
  ) : (
    <MysteryBoxRewardsConclusionPage mysteryBoxRewardData={rewards} onPress={onFinish} />
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', pointerEvents: 'none' },
  /** On the first page the box stands where the later ones have it. */
  box: { alignSelf: 'center', aspectRatio: 1, marginBottom: 40 },
});
