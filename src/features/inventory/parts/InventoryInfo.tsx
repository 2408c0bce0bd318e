/*
 * Lays out explanatory sections in one scrolling card: each has a heading, a text and a picture,
 * centred one below the other in the order given. It keeps no state.
 */
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { Picture } from '@/assets/Picture';
import { Card } from '@/ui/controls/cards';
import { ScreenBackground } from '@/ui/layout/ScreenBackground';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, FontNames, semantic, spacing } from '@/ui/theme/tokens';

interface InventoryInfoSection {
  /**
   * Doubles as the React key, so no two sections on one screen may share a title.
   */
  readonly title: string;
  /**
   * Wraps over as many lines as it needs, since the card scrolls and no height is fixed.
   */
  readonly subtitle: string;
  /**
   * Drawn 138 points high and fitted inside that box without cropping.
   */
  readonly image: Picture;
}

/** How players come by goods of a kind, and what they are good for. */
export const InventoryInfo = ({ sections }: { sections: readonly InventoryInfoSection[] }) => (
  <ScreenBackground>
    <ScrollView contentContainerStyle={styles.list}>
      <Card style={styles.card}>
        {sections.map(({ title, subtitle, image }) => (
          <View key={title} style={styles.section}>
            <FittingText role="heading" style={styles.title}>
              {title}
            </FittingText>
            <Text style={styles.subtitle}>{subtitle}</Text>
            <Image source={image} resizeMode="contain" style={styles.image} />
          </View>
        ))}
      </Card>
    </ScrollView>
  </ScreenBackground>
);

/**
 * On wide screens the column stops at 560 points and stands in the middle.
 */
const styles = StyleSheet.create({
  list: { width: '100%', maxWidth: 560, alignSelf: 'center', padding: spacing.listSide, paddingBottom: 33 },
  card: { marginTop: 0, paddingTop: 30, paddingHorizontal: 20 },
  section: { alignItems: 'center', marginBottom: 50 },
  title: { fontFamily: FontNames.museo700, fontSize: 22, lineHeight: 27, color: semantic.text, textAlign: 'center' },
  subtitle: { ...Fonts.label2, marginTop: 6, color: semantic.quietText, textAlign: 'center' },
  image: { maxWidth: '100%', height: 138, marginTop: 18 },
});
