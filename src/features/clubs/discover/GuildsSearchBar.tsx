import { observer } from 'mobx-react-lite';
import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Image, Keyboard, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { spokenLabel } from '@/core/text/spokenLabel';
import { FocusedBackLayer } from '@/shell/navigation/FocusedBackLayer';
import { BadgeBubble } from '@/ui/controls/BadgeBubble';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { SearchBar, type SearchBarHandle } from '@/ui/controls/SearchBar';
import { BackButtonInterceptor } from '@/ui/platform/BackButtonInterceptor';
import { NeutralColors } from '@/ui/theme/tokens';
import { ClubSurfaceColors } from '../featureColours';
import type { GuildSearchFields } from '../models/guildSearch';
import { countFilters, GuildsSearchFilterDialog } from './GuildsSearchFilterDialog';

interface SearchBarProps {
  readonly onFocus: () => unknown;
  /** The player has left the search. */
  readonly onBackPress: () => unknown;
  readonly onSearch: (text: string | undefined) => unknown;
  readonly ref?: Ref<{ readonly askAgain: () => void }>;
}

/** Looks for clubs by name and kind. While it does, there is a way back, which the hardware's button takes, too. */
export const GuildsSearchBar = observer(function GuildsSearchBar({
  onFocus,
  onBackPress,
  onSearch,
  ref,
}: SearchBarProps) {
  const guildsUIStore = DependencyContainer.get(ScreenStoreTypes.Guilds);
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const { maxMemberCount } = DependencyContainer.get(DomainStoreTypes.Guilds);
  const field = useRef<SearchBarHandle>(null);
  const text = useRef<string>(undefined);
  const [isActive, setActive] = useState(false);
  const filters = countFilters(guildsUIStore.customSearchFields, maxMemberCount);
  const emptyField = () => field.current?.clearTextFieldAndFocus();
  useImperativeHandle(ref, () => ({ askAgain: emptyField }));

  const leave = () => {
    onBackPress();
    field.current?.clear();
    Keyboard.dismiss();
    guildsUIStore.setCustomSearchFields({});
    setActive(false);
  };
  const apply = (fields: GuildSearchFields) => {
    setActive(true);
    guildsUIStore.setCustomSearchFields(fields);
    onSearch(text.current);
  };
  const choose = () => {
    Keyboard.dismiss();
    dialogUIStore.show(() => (
      <GuildsSearchFilterDialog initialFields={guildsUIStore.customSearchFields} onApplyPressed={apply} />
    ));
  };
  const focus = () => {
    setActive(true);
    onFocus();
  };
  return (
    <View style={styles.row}>
      {(isActive || filters > 0) && <BackButton onPress={leave} />}
      <View style={styles.place}>
        <SearchBar
          ref={field}
          placeholder={loc('guilds_search_placeholder_text')}
          animateChanges
          shouldKeepFocusOnEmptyInput
          onEnter={onSearch}
          onSearchFieldFocus={focus}
          onChangeText={changed => (text.current = changed)}
          overrideOnClosePress={emptyField}
          style={styles.field}
        />
        <FilterButton count={filters} onPress={choose} />
      </View>
    </View>
  );
});

/** With the number of filters that are set. */
const FilterButton = ({ count, onPress }: { count: number; onPress: () => void }) => (
  <BetterTouchableOpacity
    accessibilityLabel={spokenLabel(
      loc('guilds_search_button_text'),
      count > 0 && loc('guilds_search_filters', { count }),
    )}
    onPress={onPress}
    style={styles.filter}
  >
    <Image source={Images.icon_clubs_filter} style={styles.sign} />
    <BadgeBubble value={count} fontSize={11} badgeKey={null} style={styles.count} />
  </BetterTouchableOpacity>
);

/** The hardware's button does the same. */
const BackButton = ({ onPress }: { onPress: () => void }) => (
  <BetterTouchableOpacity
    accessibilityLabel={loc('guilds_search_leave')}
    hitSlop={10}
    onPress={onPress}
    style={styles.back}
  >
    <Image source={Images.icon_back_off} resizeMode="contain" style={styles.arrow} />
    <FocusedBackLayer>
      <BackButtonInterceptor
        handler={() => {
          onPress();
          return true;
        }}
      />
    </FocusedBackLayer>
  </BetterTouchableOpacity>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  back: { width: 20, height: 44, alignItems: 'center', justifyContent: 'center' },
  arrow: { width: 14, height: 24, tintColor: NeutralColors.white },
  place: { flex: 1 },
  field: { height: 46, paddingRight: 46, boxShadow: `0 3px 0 ${ClubSurfaceColors.fieldBack}` },
  filter: {
    position: 'absolute',
    right: 4,
    top: 1,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  sign: { width: 22, height: 22 },
  count: { position: 'absolute', top: 2, right: 0 },
});
