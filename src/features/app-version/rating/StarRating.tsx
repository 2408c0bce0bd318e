import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Star } from './Star';

const kRatings = [1, 2, 3, 4, 5];

/** Five stars from the left. The last one that was touched stays lit, and all before it. */
export function StarRating({ onPress }: { readonly onPress: (rating: number) => unknown }) {
  const [chosen, setChosen] = useState(0);
  const rate = (rating: number) => () => {
    setChosen(rating);
    onPress(rating);
  };
  return (
    <View style={styles.row}>
      {kRatings.map(rating => (
        <Star key={rating} isSelected={rating <= chosen} accessibilityLabel={`${rating} / 5`} onPress={rate(rating)} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'center' } });
