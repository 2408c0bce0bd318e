/*
 * Shows the two ways of paging through content, one that advances by itself and one with buttons,
 * followed by rows of tabs with different badges. Both pagers draw the same list of pages through
 * one shared component, so a change to a page shows in both. The only state is the page number
 * under the first carousel, which follows what the carousel reports.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CarouselWithoutNavigation } from '@/ui/carousel/CarouselWithoutNavigation';
import { PagingSwiper } from '@/ui/carousel/PagingSwiper';
import { MultiToggleOptionButton } from '@/ui/controls/MultiToggleOptionButton';
import { MultiToggleSelector } from '@/ui/controls/MultiToggleSelector';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { editions, Fonts, NeutralColors, radii, semantic } from '@/ui/theme/tokens';
import { States } from './frame/States';

/**
 * Titles double as React keys in both pagers, so they have to differ from each other.
 */
const pages = [
  { title: 'Aufgabe', colors: editions.lrm3.hero },
  { title: 'Clubrätsel', colors: ['#6A3FB0', '#4E2C87'] },
  { title: 'Spiel des Tages', colors: ['#F59E1E', '#E0560F'] },
];

const Page = ({ title, colors }: (typeof pages)[number]) => (
  <Gradient colors={colors} end={{ x: 1, y: 0 }} style={styles.page}>
    <FittingText numberOfLines={1} maxFontSizeMultiplier={1} style={styles.title}>
      {title}
    </FittingText>
  </Gradient>
);

function Goes() {
  // Stays undefined until the carousel first reports an index, and the note then counts as if it
  // were 0. Indexes start at 0 and the note at 1: undefined gives "Seite 1", and an index of 2
  // gives "Seite 3".
  const [index, setIndex] = useState<number>();
  return (
    <View style={styles.wide}>
      <CarouselWithoutNavigation height={110} autoplayTimeout={3} onIndexChanged={setIndex} style={styles.carousel}>
        {pages.map(page => (
          <Page key={page.title} {...page} />
        ))}
      </CarouselWithoutNavigation>
      <Text style={styles.note}>Seite {(index ?? 0) + 1}</Text>
    </View>
  );
}

/**
 * Each tab tries another badge: none, a text set inline, and a blank one. The const assertion
 * keeps badgeType the literal 'inline'; without it the type would widen to string.
 */
const options = [
  { key: 'mine', title: 'Mein Club' },
  { key: 'requests', title: 'Anfragen', badgeText: 3, badgeType: 'inline' as const },
  { key: 'store', title: 'Shop', showBlankBadge: true },
];
/**
 * The key board is also the initialSelection of the second selector, so renaming it here means
 * renaming it there.
 */
const corners = [
  { key: 'chat', title: 'Chat', badgeCount: 12 },
  { key: 'board', title: 'Bestenliste', badgeCount: 1 },
];

export default function Carousels() {
  return (
    <>
      <States title="Carousel, on by itself">
        <Goes />
      </States>
      <States title="Pages with buttons" background={semantic.velvet[0]}>
        <PagingSwiper loop={false} showsButtons height={130} style={styles.wide}>
          {pages.map(page => (
            <Page key={page.title} {...page} />
          ))}
        </PagingSwiper>
      </States>
      <States title="Tabs">
        <MultiToggleSelector options={options} RenderButton={MultiToggleOptionButton} style={styles.wide} />
        <MultiToggleSelector
          options={corners}
          RenderButton={MultiToggleOptionButton}
          initialSelection="board"
          style={styles.wide}
        />
      </States>
    </>
  );
}

const styles = StyleSheet.create({
  wide: { width: '100%' },
  carousel: { borderRadius: radii.card, overflow: 'hidden' },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 44 },
  title: { ...Fonts.label4, color: NeutralColors.white },
  note: { ...Fonts.label3, marginTop: 8, color: NeutralColors.slate },
});
