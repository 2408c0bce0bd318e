import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { MinigameEventsLandingScreenCollectionsBanner as Banner } from '@/features/collections/overlays/MinigameEventsLandingScreenCollectionsBanner';
import { AccentColors, MainColors } from '@/ui/theme/tokens';
import { say } from './frame/say';
import { State, States } from './frame/States';

const gem = (size: number) => (
  <Image key={size} source={Images.icon_level_gem} resizeMode="contain" style={{ width: size, height: size }} />
);

// Only the id '901' is known, compared as text: a number would get undefined. The cast to never
// skips type checking, so a further field that the banner reads has to be added by hand.
DependencyContainer.override(DomainStoreTypes.Collections, {
  getCollectionById: id =>
    id === '901' ? ({ capstone: {}, localizedCollectionName: say('Orbit', 'Umlaufbahn') } as never) : undefined,
}).override(ScreenStoreTypes.Collections, {
  collectionItemPreview: (_item, size) => gem(size),
  collectionItemPreviews: ({ previewSize = 50 }) => ({ elements: [gem(previewSize), gem(previewSize)], ids: [] }),
});

const grounds = { dark: AccentColors.navy, light: MainColors.screenBackground };

/** What pages of events show of the collection for which they pay coins. */
export default function Collections() {
  // Object.entries types its keys as plain strings, hence the cast back to a theme below. Two
  // grounds times two modes make four banners.
  return Object.entries(grounds).map(([theme, background]) => (
    <States key={theme} title={theme} background={background}>
      {[false, true].map(compressedMode => (
        <State key={String(compressedMode)}>
          <View style={styles.room}>
            <Banner
              minigameEvent={{ theme: theme as keyof typeof grounds }}
              collectionId={901}
              compressedMode={compressedMode}
            />
          </View>
        </State>
      ))}
    </States>
  ));
}

const styles = StyleSheet.create({ room: { marginBottom: 60 } });
