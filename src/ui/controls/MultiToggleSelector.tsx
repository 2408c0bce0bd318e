import {
  useCallback,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
  type ComponentType,
  type Ref,
  type RefObject,
} from 'react';
import { FlatList, StyleSheet, View, type StyleProp, type ViewStyle, type ListViewToken } from 'react-native';
import { MainColors, ShadowStyles } from '../theme/tokens';

/** Whatever else an option holds is handed to its button. */
interface MultiToggleOption {
  /** The option's position when absent: "0", "1" and so on. */
  key?: string;
  title?: string;
  /** Runs after the option became selected. */
  onPress?: () => unknown;
  style?: StyleProp<ViewStyle>;
  /** For tooltip wrappers around the button; spread onto it first. */
  tooltipProps?: object;
}

/** What a button gets that draws one option, besides the option's own fields. */
export interface MultiToggleButtonProps {
  title?: string;
  isSelected: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  isFirst?: boolean;
  isLast?: boolean;
}

export interface MultiToggleSelectorHandle {
  /** Selects without running the option's `onPress`; `onDrawn` is called once the new selection is drawn. */
  selectItem(key: string, onDrawn?: () => void): void;
}

interface MultiToggleSelectorProps<Option extends MultiToggleOption> {
  options: readonly Option[];
  RenderButton: ComponentType<Option & MultiToggleButtonProps>;
  /** Read once. */
  initialSelection?: string | undefined;
  shouldScroll?: boolean | undefined;
  contentStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<MultiToggleSelectorHandle> | undefined;
}

type Visible = { readonly first: number; readonly last: number };

/** Brings options that are cut off at an edge fully into view. */
function useWholeOptions<Option>(list: RefObject<FlatList<Option> | null>) {
  const visible = useRef<Visible>(undefined);
  /** The list wants the same function for as long as it lives. */
  const noteVisible = useCallback(({ viewableItems }: { viewableItems: ListViewToken[] }) => {
    const indexes = viewableItems.map(({ index }) => index ?? 0);
    visible.current = indexes.length ? { first: Math.min(...indexes), last: Math.max(...indexes) } : undefined;
  }, []);
  const showWhole = (index: number) => {
    if (!visible.current) return;
    if (index === visible.current.first) list.current?.scrollToIndex({ index, viewPosition: 0 });
    else if (index === visible.current.last) list.current?.scrollToIndex({ index, viewPosition: 1 });
  };
  return { noteVisible, showWhole };
}

/** A bar of options of which exactly one is selected. */
export function MultiToggleSelector<Option extends MultiToggleOption>({
  options,
  RenderButton,
  initialSelection,
  shouldScroll = false,
  contentStyle,
  style,
  ref,
}: MultiToggleSelectorProps<Option>) {
  const [selection, setSelection] = useState<{ key: string; onDrawn?: (() => void) | undefined }>({
    key: initialSelection ?? options[0]?.key ?? '0',
  });
  const list = useRef<FlatList<Option>>(null);
  const { noteVisible, showWhole } = useWholeOptions(list);
  const frame = useRef(0);
  const keyOf = (option: Option, index: number) => option.key ?? String(index);

  useEffect(() => {
    selection.onDrawn?.();
  }, [selection]);
  useEffect(() => () => cancelAnimationFrame(frame.current), []);

  const selectItem = (key: string, onDrawn?: () => void) => {
    setSelection({ key, onDrawn });
    showWhole(options.findIndex((option, index) => keyOf(option, index) === key));
  };
  useImperativeHandle(ref, () => ({ selectItem }));

  const press = (option: Option, key: string) => {
    if (key === selection.key) return;
    selectItem(key);
    frame.current = requestAnimationFrame(() => void option.onPress?.());
  };
  const renderOption = (option: Option, index: number) => {
    const key = keyOf(option, index);
    return (
      <RenderButton
        isFirst={index === 0}
        isLast={index === options.length - 1}
        {...option.tooltipProps}
        {...option}
        key={key}
        style={[contentStyle, option.style]}
        isSelected={key === selection.key}
        onPress={() => press(option, key)}
      />
    );
  };

  if (!shouldScroll) return <View style={[styles.bar, style]}>{options.map(renderOption)}</View>;
  return (
    <FlatList
      ref={list}
      horizontal
      data={options}
      extraData={selection}
      keyExtractor={keyOf}
      renderItem={({ item, index }) => renderOption(item, index)}
      onViewableItemsChanged={noteVisible}
      showsHorizontalScrollIndicator={false}
      style={[styles.bar, styles.list, style]}
    />
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: 50, backgroundColor: MainColors.cardBackground, ...ShadowStyles.header },
  list: { flexGrow: 0 },
});
