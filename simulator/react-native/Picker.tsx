/*
 * Offers the browser's drop-down picker and a scrolling wheel. The wheel's scroll position decides
 * the selection: a click only scrolls, and `turn` reports the row that arrives in the middle.
 */
import type { PickerIOS as Wheel } from '@react-native-picker/picker';
import {
  Children,
  type ComponentProps,
  isValidElement,
  type ReactElement,
  useEffectEvent,
  useLayoutEffect,
  useRef,
} from 'react';
import { View } from 'react-native-web';
import './picker.css';

/** Its version for the browser is a list that drops down, as on Android. */
export { default as Picker } from '@react-native-picker/picker/dist/module/Picker.web';

type Item = { readonly value?: string | number; readonly label?: string };
/**
 * Height of a row in pixels, by which positions and indexes are converted; it has to match the
 * rows as drawn.
 */
const kRow = 36;

/** The wheel of one platform: whatever stands in the middle is selected. */
export function PickerIOS({ children, selectedValue, onValueChange, style }: ComponentProps<typeof Wheel>) {
  const wheel = useRef<HTMLDivElement>(null);
  const items = Children.toArray(children)
    .filter(child => isValidElement(child))
    .map(child => (child as ReactElement<Item>).props);
  const selected = items.findIndex(({ value }) => value === selectedValue);
  const begin = useEffectEvent(() => {
    if (wheel.current) wheel.current.scrollTop = selected * kRow;
  });
  // Later the player turns it.
  useLayoutEffect(() => begin(), []);
  const turn = () => {
    // Rounds to the nearest row: 50 pixels give row 1, 55 give row 2.
    const index = Math.round(wheel.current!.scrollTop / kRow);
    const value = items[index]?.value;
    // The scroll to the first selection ends here too, and must not count as a change.
    if (value !== undefined && index !== selected) onValueChange?.(value, index);
  };
  return (
    <View style={style}>
      <div ref={wheel} className="wheel" role="listbox" tabIndex={0} onScroll={turn}>
        {items.map(({ value, label }, index) => (
          <div
            key={value}
            role="option"
            aria-selected={index === selected}
            onClick={() => wheel.current!.scrollTo({ top: index * kRow, behavior: 'smooth' })}
          >
            {label}
          </div>
        ))}
      </div>
    </View>
  );
}
// Draws nothing: `PickerIOS` reads the props of these children and draws the rows itself.
PickerIOS.Item = (_item: Item) => null;
