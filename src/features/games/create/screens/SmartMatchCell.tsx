import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { GenericSelectableCell } from '@/ui/controls/GenericSelectableCell';
import '../texts/createGameTexts';
import type { SmartMatchCellProps } from '../../SmartMatchCell';
import { describeSearches } from '../describeSearches';

export default observer(function SmartMatchCell({
  createType,
  onPressed,
  suppressStartGame = false,
  includeDivider = true,
  style,
}: SmartMatchCellProps) {
  const smartMatchUIStore = DependencyContainer.get(ScreenStoreTypes.SmartMatch);
  const { numGamesMatchMaking } = smartMatchUIStore;
  return (
    <GenericSelectableCell
      image={Images.icon_create_smartmatch}
      title={loc('lrm2_smart_match_collection_view_cell_title')}
      subtitle={describeSearches(numGamesMatchMaking)}
      includeDivider={includeDivider}
      style={style}
      onPress={() => {
        onPressed?.(numGamesMatchMaking);
        if (!suppressStartGame) void smartMatchUIStore.showSmartMatch(createType);
      }}
    />
  );
});
