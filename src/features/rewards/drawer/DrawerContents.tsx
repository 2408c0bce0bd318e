/*
 * Loads the drawer's sections together and then shows them in a scrolling column, whose height it
 * reports to the owner.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { useMountEffect } from '@/ui/hooks/useMountEffect';

interface DrawerContentsProps {
  /** Called first when all sections are there. */
  onHeight: (height: number) => unknown;
}

/** The sections one below the other. */
export const DrawerContents = observer(({ onHeight }: DrawerContentsProps) => {
  const { sections } = DependencyContainer.get(ScreenStoreTypes.RewardDrawer);
  const [isLoaded, setLoaded] = useState(false);
  useMountEffect(() => {
    // A section without a load function counts as loaded at once. Waiting for all of them keeps a
    // half-filled column from reporting a height that is too small.
    void Promise.all(sections.map(async ({ Component }) => Component.load?.())).then(() => setLoaded(true));
  });
  if (!isLoaded) return null;
  return (
    <ScrollView onContentSizeChange={(_, height) => onHeight(height)}>
      {sections.map(({ kind, Component }) => (
        <Component key={kind} />
      ))}
      <View style={styles.foot} />
    </ScrollView>
  );
});

/**
 * This space belongs to the scrolled content, so the reported height includes it.
 */
const styles = StyleSheet.create({ foot: { height: 14 } });
