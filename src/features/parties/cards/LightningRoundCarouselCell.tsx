/*
 * Fills the carousel cell that has its picture on the right with the texts and images of lightning
 * rounds. A press goes through pressOnCell, which gets the cell's own props together with
 * playLightningRound.
 */
import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { type CarouselCellProps, pressOnCell } from '@/features/games-list';
import { RightImageCarouselCell } from '@/features/games-list/later';
import '../texts/partyTexts';
import { playLightningRound } from '../waysToPlay';

/** Lightning rounds in the carousel of home. */
export default observer(function LightningRoundCarouselCell(props: CarouselCellProps) {
  // The layout comes from the carousel; the texts and pictures are fixed here.
  return (
    <RightImageCarouselCell
      headerTitle={loc('lrm3_tvt_feature_title')}
      title={loc('atux_lightning_round_subtitle')}
      description={loc('lightning_round_carousel_description')}
      image={Images.icon_atux_lightning_round}
      backgroundImage={Images.bg_tvt_feature_carousel_2}
      layout={props.layout}
      onPress={pressOnCell(props, playLightningRound)}
    />
  );
});
