import { useState } from 'react';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { TileWord } from '@/ui/controls/TileWord';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { OverlayPrimaryButton, OverlayTextButton } from '@/ui/overlay/standard/overlayButtons';
import { useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import '../texts/rewardTexts';
import { kWayOut, LooksStage, type LooksStageProps, useLeave } from './LooksStage';

export interface TilesetReward {
  readonly tilesetId: string;
}

interface TilesetRewardsProps<Tileset extends TilesetReward> extends Pick<
  LooksStageProps<Tileset>,
  'captionOf' | 'Stage' | 'title'
> {
  tilesets: readonly Tileset[];
  /** The text of the button that puts them on. */
  useText: string;
  /** The dialog’s name in the analytics. */
  place: string;
  /** In place of closing the dialog. */
  onDismiss?: (() => unknown) | undefined;
}

/** It is a word in all languages of the game. */
const kWord = 'WOW';

/** The tile styles that the player has won. One of them can be used at once. */
export function TilesetRewards<Tileset extends TilesetReward>(props: TilesetRewardsProps<Tileset>) {
  const { onDismiss, place, tilesets, useText, ...stage } = props;
  const [index, setIndex] = useState(0);
  const leave = useLeave(onDismiss);
  const tilesUIStore = DependencyContainer.get(ScreenStoreTypes.CustomTiles);
  // Home would celebrate them once more.
  useMountEffect(() => tilesets.forEach(({ tilesetId }) => tilesUIStore.markCelebrated(tilesetId)));
  const use = () => {
    const tileset = tilesets[index];
    if (tileset) tilesUIStore.onTurnOnPressed(tileset.tilesetId, place);
    leave();
  };
  useHardwareBack(() => {
    leave();
    return true;
  });
  return (
    <LooksStage
      {...stage}
      items={tilesets}
      draw={({ tilesetId }) => <TileWord word={kWord} tileSize={84} tilesetId={tilesetId} />}
      onIndexChanged={setIndex}
    >
      <OverlayPrimaryButton keepOpenOnPress text={useText} onPress={use} />
      <OverlayTextButton keepOpenOnPress style={kWayOut} text={loc('lrm3_achievement_not_now')} onPress={leave} />
    </LooksStage>
  );
}
