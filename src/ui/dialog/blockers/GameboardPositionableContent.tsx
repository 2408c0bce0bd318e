import { type DimensionValue, View, type ViewProps } from 'react-native';

/** A part of the board, as fractions (0 to 1) of the view that holds it. */
export interface BoardPositionProps {
  top?: number;
  bottom?: number;
  left?: number;
  width?: number;
  height?: number;
}

const percent = (fraction: number | undefined): DimensionValue | undefined =>
  fraction === undefined ? undefined : `${fraction * 100}%`;

/** Places content over a part of the board. */
export const GameboardPositionableContent = ({
  top,
  bottom,
  left,
  width,
  height,
  style,
  ...viewProps
}: BoardPositionProps & ViewProps) => {
  const place = {
    top: percent(top),
    bottom: percent(bottom),
    left: percent(left),
    width: percent(width),
    height: percent(height),
  };
  return <View {...viewProps} style={[{ position: 'absolute' }, place, style]} />;
};
