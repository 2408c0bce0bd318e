/*
 * Collects the full-screen overlays and the vector animations used in them. Overlays are kept in a
 * table by name and opened through the dialog store, either by a button or once on mount from the
 * query string, and both ways go through the same `open` function. The animations play directly on
 * the page instead: some loop, one waits for a press, and one is pointed at a missing file to show
 * the failure path. Captions there are state, so a caption that changes proves that the callback
 * has run.
 */
import { type ReactNode, useRef, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { OverlayContentButtonsOne, OverlayContentButtonsTwo } from '@/ui/overlay/generic/overlayContentButtons';
import { OverlayContentHeaderTitleOnly } from '@/ui/overlay/generic/OverlayContentHeaderTitleOnly';
import { OverlayContentHeaderTitleSecondary } from '@/ui/overlay/generic/OverlayContentHeaderTitleSecondary';
import { OverlayGeneric } from '@/ui/overlay/generic/OverlayGeneric';
import { RaysLightLottieData, RaysLottieData } from '@/ui/overlay/lottie/raysAnimations';
import { animation, fill, kFramesASecond, layer, moving, rectangle } from '@/ui/overlay/lottie/shapes';
import type { LottieHandle } from '@/ui/overlay/LottiePlayerProps';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { OverlayPaginatedSlides } from '@/ui/overlay/slides/OverlayPaginatedSlides';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { Fonts, semantic } from '@/ui/theme/tokens';
import { Openers } from './frame/Openers';
import { say } from './frame/say';
import { State, States } from './frame/States';

/** A tile that turns once. */
const tile = animation([100, 100], kFramesASecond, [
  layer([50, 50], [rectangle([0, 0], [60, 60], 16), fill(semantic.reward)], {
    r: moving([
      [0, [0]],
      [kFramesASecond - 1, [180]],
    ]),
  }),
]);

/**
 * The width is fixed and `contain` keeps the proportions, so images of any shape fit the box
 * without being cropped. Callers with less room pass a smaller height, such as 130 in the slides
 * or 70 for the logo.
 */
const picture = (source: (typeof Images)[keyof typeof Images], height = 180) => (
  <Image source={source} resizeMode="contain" style={{ width: 260, height }} />
);

/**
 * A function, so that `say` picks the language when an overlay is drawn. Each call returns a new
 * array.
 */
const pages = () => [
  {
    content: () => picture(Images.image_dialog_rematch, 130),
    slideBodyText: say('Find words in the letters that fall.', 'Finde Wörter in den Buchstaben, die herunterfallen.'),
  },
  {
    // The second slide has the longest text and is the only one with a subtext, so paging through
    // shows whether the layout copes with slides of unequal length.
    content: () => picture(Images.icon_super_charge, 130),
    slideBodyText: say(
      'Each word wins a heart back. Long ones win two.',
      'Jedes Wort bringt dir ein Herz zurück. Lange Wörter bringen dir sogar zwei Herzen auf einmal.',
    ),
    subtext: say('It gets better', 'Es wird noch besser'),
  },
  {
    content: () => picture(Images.icon_coin_small, 130),
    slideBodyText: say('Reach the end, and the box is yours.', 'Komm bis ans Ende, und die Schatzkiste gehört dir.'),
  },
];

/**
 * The keys are the button labels and also the names accepted by the `open` query parameter, so
 * renaming one breaks saved addresses. The values are functions that the store receives uncalled;
 * the elements are not created until an overlay is drawn. The entries run from a full standard
 * overlay through ones with parts left out to layouts put together by hand from `OverlayGeneric`.
 */
const overlays: Record<string, () => ReactNode> = {
  won: () => (
    <StandardOverlay
      bannerText={say('Weekly best', 'Bestleistung der Woche')}
      title={say('Look what was inside!', 'Schau, was drin war!')}
      subtext={say('Daily mystery box', 'Tägliche Überraschungskiste')}
      middleContent={picture(Images.image_dialog_rematch)}
      message={say('Everything is in your inventory.', 'Alles liegt schon in deinem Inventar bereit.')}
      buttonText={say('Collect', 'Einsammeln')}
      secondaryButtonText={say('See my inventory', 'Inventar ansehen')}
      animationOverrides={[kMiddleContentStandardScaleAnimation]}
    />
  ),
  'three pages': () => (
    <StandardOverlay
      title={say('Letters from the deep', 'Buchstaben aus der Tiefsee')}
      middleContent={<OverlayPaginatedSlides slides={pages()} contentHeight={200} />}
      buttonText={say('Dive in', 'Abtauchen')}
      animationOverrides={[kMiddleContentStandardScaleAnimation]}
    />
  ),
  'one page': () => (
    <StandardOverlay
      title={say('A new summit', 'Ein neuer Gipfel')}
      middleContent={<OverlayPaginatedSlides slides={pages().slice(0, 1)} contentHeight={200} />}
      buttonText="OK"
    />
  ),
  'picture only': () => <StandardOverlay middleContent={picture(Images.image_dialog_rematch)} />,
  // No button text is given here, unlike in most of the other standard overlays; `onPress` and
  // `forceFlow` are passed instead.
  forced: () => (
    <StandardOverlay
      logoContent={picture(Images.icon_super_charge, 70)}
      subtitle={say('Seven in a row', 'Sieben Siege in Folge')}
      message={say('One button leads on.', 'Nur ein Knopf führt weiter.')}
      onPress={() => {}}
      forceFlow
    />
  ),
  'own colours': () => (
    <StandardOverlay
      title={say('Season of Tides', 'Saison der Wellen')}
      message={say('Not open yet.', 'Noch nicht geöffnet.')}
      backgroundGradientProps={{ colors: ['#1A8074', '#10284F'] }}
      buttonText={say('Open', 'Öffnen')}
      buttonProps={{ disabled: true }}
    />
  ),
  'own layout': () => (
    <OverlayGeneric>
      <OverlayContentHeaderTitleSecondary
        titleText={say('Coral tiles', 'Korallensteine')}
        titleTextSecondary={say('Five new ones', 'Fünf neue Steine für dich')}
        animationConfig={{ duration: 200 }}
      />
      <View style={styles.middle}>{picture(Images.image_dialog_rematch)}</View>
      <OverlayContentButtonsTwo
        buttonTopProps={{ buttonText: say('Play with them', 'Gleich damit spielen') }}
        buttonBottomProps={{ buttonText: say('Later', 'Später') }}
        animationConfig={{ delay: 300, duration: 300 }}
      />
    </OverlayGeneric>
  ),
  'own layout, short': () => (
    <OverlayGeneric>
      <OverlayContentHeaderTitleOnly titleText={say('Well played!', 'Gut gespielt!')} />
      <OverlayContentButtonsOne
        buttonProps={{ buttonText: say('Go on', 'Weiter') }}
        animationConfig={{ delay: 300, duration: 300 }}
      />
    </OverlayGeneric>
  ),
};

/** Each opens through the dialog store; `&open=won` opens one at once. */
export default function Overlays() {
  const dialogStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  // Hands over the function itself, not its result. `void` drops whatever `show` returns, so
  // callers cannot wait for the overlay to close.
  const open = (name: string) => void dialogStore.show(overlays[name]!);
  // Runs on mount only, so later renders do not open the overlay a second time.
  useMountEffect(() => {
    // The parameter is decoded, so `open=three%20pages` and `open=three+pages` both give "three
    // pages".
    const name = new URLSearchParams(location.search).get('open');
    // A missing parameter gives null and `open=` gives an empty string; both leave the page as it
    // is.
    if (name) open(name);
  });
  return (
    <>
      <States title="Overlays">
        <Openers names={Object.keys(overlays)} onOpen={open} />
      </States>
      <Players />
      <States title="Rays" background={semantic.velvet[1]}>
        <OverlayLottie source={RaysLottieData} loop style={styles.rays} />
        <OverlayLottie source={RaysLightLottieData} loop style={styles.rays} />
      </States>
    </>
  );
}

function Players() {
  // Gives the Play text a way to start the second animation, which does not start by itself
  // because of `autoPlayDisabled`. Until then it is given a progress of 0.25, a quarter of the way
  // through.
  const player = useRef<LottieHandle>(null);
  // Caption of the animation started by hand. It turns to "finished" when the first run ends and
  // stays so, since nothing sets it back.
  const [news, setNews] = useState('not played');
  // Caption of the animation with the missing source. It reads "loads" until `onError` is called,
  // so the change shows that the error was reported and not swallowed.
  const [failure, setFailure] = useState('loads');
  return (
    <States title="Vector animations">
      <State name="loops">
        <OverlayLottie source={tile} loop style={styles.animation} />
      </State>
      <State name={news}>
        <OverlayLottie
          ref={player}
          source={tile}
          autoPlayDisabled
          progress={0.25}
          style={styles.animation}
          onAnimationFinish={() => setNews('finished')}
        />
        <Text accessibilityRole="button" style={styles.play} onPress={() => player.current?.play()}>
          Play
        </Text>
      </State>
      <State name={failure}>
        <OverlayLottie
          source={{ uri: '/simulator/none.json' }}
          style={styles.animation}
          onError={() => setFailure('cannot be loaded')}
        />
      </State>
    </States>
  );
}

/**
 * `play` uses the font token as it is, since it adds nothing to it. `animation` matches the 100 by
 * 100 canvas of `tile`, so the tile is drawn at its own scale.
 */
const styles = StyleSheet.create({
  animation: { width: 100, height: 100 },
  rays: { width: 150, height: 150 },
  play: Fonts.smallCtaBold,
  middle: { alignItems: 'center' },
});
