import { observer } from 'mobx-react-lite';
import type { StyleProp, ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { GenericSelectableCell } from '@/ui/controls/GenericSelectableCell';
import '../texts/botTexts';
import { PracticeModeSource } from './PracticeModeTaxonomy';

interface PracticeModeCellProps {
  readonly style?: StyleProp<ViewStyle>;
  readonly includeDivider?: boolean;
}

/** Begins a practice game, with or without a network. */
export default observer(function PracticeModeCell({ style, includeDivider = false }: PracticeModeCellProps) {
  const start = () =>
    DependencyContainer.get(ScreenStoreTypes.PracticeMode).startCreatePracticeModeFlow(
      null,
      PracticeModeSource.CreateScreen,
    );
  return (
    <GenericSelectableCell
      style={style}
      includeDivider={includeDivider}
      title={loc('lrm2_solo_play_cell_view_title')}
      subtitle={loc('create_game_table_section_button_solo_play_cell_description')}
      image={Images.icon_fab_soloplay}
      onPress={() => void start()}
    />
  );
});
