import { createContext, useContext, useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

const WidthContext = createContext<number | undefined>(undefined);

/** On tablets the lists of friends have only a part of the window. */
export const MeasuredList = ({ children }: { readonly children: ReactNode }) => {
  const [width, setWidth] = useState<number>();
  return (
    <WidthContext value={width}>
      <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.list}>
        {children}
      </View>
    </WidthContext>
  );
};

/** The width of the list around a row, in points of usual text. */
export function useRoomInList(): number {
  const { width, fontScale } = useWindowDimensions();
  return (useContext(WidthContext) ?? width) / fontScale;
}

const styles = StyleSheet.create({ list: { flex: 1 } });
