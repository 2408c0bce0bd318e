/*
 * Lets banner and section slide in by growing a wrapper from 0 to their measured height. The
 * content is laid out absolutely at first, so it can be measured while the wrapper is still
 * closed.
 */
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { between } from '@/ui/animation/between';
import { useTransition } from '@/ui/animation/useTransition';
import { motion } from '@/ui/theme/tokens';
import type { CollectionModel } from '../models/CollectionModel';
import { CollectionExcessTokensBanner } from './CollectionExcessTokensBanner';
import { ExcessTokensSection } from './ExcessTokensSection';

/** Coins left over: they slide in below the prize, and move the cards down. */
export function Leftovers({ collection }: { collection: CollectionModel }) {
  // 0 stands for not yet measured; the transition starts with the first height above it.
  const [height, setHeight] = useState(0);
  // Once true, the animated styles and the measuring stop, and later changes in size follow the
  // normal layout.
  const [isThere, setThere] = useState(false);
  // The native driver cannot animate height, so this runs in JavaScript.
  const progress = useTransition(
    { isActive: height > 0, callback: () => setThere(true) },
    { duration: motion.reorder.duration, useNativeDriver: false },
  );
  return (
    <Animated.View style={!isThere && { height: between(progress, 0, height), opacity: progress }}>
      <View
        onLayout={({ nativeEvent }) => !isThere && setHeight(nativeEvent.layout.height)}
        style={!isThere && styles.coming}
      >
        <CollectionExcessTokensBanner collection={collection} />
        <ExcessTokensSection collection={collection} />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ coming: { position: 'absolute', right: 0, bottom: 0, left: 0 } });
