/*
 * Puts the animation components on one page so that they can be started by hand and compared. The
 * views in the first section share a single active flag, which one button turns on and off. The
 * timeline and the shake are started differently: each keeps a handle in a ref and calls it on a
 * press, without any state of its own. The last sections show content fitted into boxes of
 * different widths and a masked screen with a hand that plays by itself.
 */
import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AnimatedElement } from '@/ui/animation/AnimatedElement';
import { elasticOutStrict } from '@/ui/animation/easings';
import { FadeInView, FadeOutView } from '@/ui/animation/fadeViews';
import { InGameEventsAnimatedCellContainer } from '@/ui/animation/InGameEventsAnimatedCellContainer';
import { MoveToOffsetView } from '@/ui/animation/MoveToOffsetView';
import { ShakeAnimation, type ShakeAnimationHandle } from '@/ui/animation/ShakeAnimation';
import { SlideInView } from '@/ui/animation/SlideInView';
import { AnimationCoordinator } from '@/ui/animation/timeline/AnimationCoordinator';
import type { AnimationSet } from '@/ui/animation/timeline/TimelineEvent';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { ZoomOutView } from '@/ui/animation/ZoomOutView';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { FittingView } from '@/ui/layout/FittingView';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, Fonts, NeutralColors, semantic, tiles } from '@/ui/theme/tokens';
import { AnimatedFTUEHand } from '@/ui/tour/AnimatedFTUEHand';
import { MaskedScreenWithComponents } from '@/ui/tour/MaskedScreenWithComponents';
import { samplePlayers } from './frame/samplePlayers';
import { State, States } from './frame/States';

const Tile = ({ children }: { children: string }) => (
  <View style={styles.tile}>
    <Text style={styles.letter}>{children}</Text>
  </View>
);

/**
 * Shared by several of the views below, so a change here shifts them together and keeps them
 * comparable.
 */
const config = { delay: 200, duration: 600 };
/**
 * The key serves as caption and as React key. The values are functions because the flag changes
 * while the page is open, and each render draws the views with the current one.
 */
const views: Record<string, (isActive: boolean) => ReactNode> = {
  FadeInView: isActive => (
    <FadeInView shouldResetIfInactive isActive={isActive} animationConfig={config}>
      <Tile>F</Tile>
    </FadeInView>
  ),
  // The spread keeps the common delay and duration and adds an end value of 0.2, so the tile stays
  // faintly visible instead of vanishing.
  FadeOutView: isActive => (
    <FadeOutView shouldResetIfInactive isActive={isActive} animationConfig={{ ...config, toValue: 0.2 }}>
      <Tile>A</Tile>
    </FadeOutView>
  ),
  ZoomInView: isActive => (
    <ZoomInView shouldResetIfInactive isActive={isActive} spring animationConfig={config}>
      <Tile>Z</Tile>
    </ZoomInView>
  ),
  ZoomOutView: isActive => (
    <ZoomOutView shouldResetIfInactive isActive={isActive} animationConfig={config}>
      <Tile>O</Tile>
    </ZoomOutView>
  ),
  // Has its own timing, because the elastic easing comes with a longer duration of 900 ms. The
  // target lies 12 to the right and 14 up, as y grows downwards.
  MoveToOffsetView: isActive => (
    <MoveToOffsetView
      shouldResetIfInactive
      isActive={isActive}
      animationConfig={{ delay: 200, duration: 900, easing: elasticOutStrict(0.8, 0.55), toValue: { x: 12, y: -14 } }}
    >
      <Tile>M</Tile>
    </MoveToOffsetView>
  ),
  // No timing is passed, so this one runs on the component's own defaults.
  SlideInView: isActive => (
    <SlideInView shouldResetIfInactive isActive={isActive} spring fromBelow>
      <Tile>S</Tile>
    </SlideInView>
  ),
  // This container is given no active flag, so the tile is mounted and unmounted instead. Inactive
  // yields `false`, which React draws as nothing, and the next activation mounts a fresh
  // container.
  InGameEventsAnimatedCellContainer: isActive =>
    isActive && (
      <InGameEventsAnimatedCellContainer index={0}>
        <Tile>C</Tile>
      </InGameEventsAnimatedCellContainer>
    ),
};

/**
 * Targets must match the `name` of an `AnimatedElement` in `Timeline`, and `other` must match the
 * name of an event in this set. The avatar is pushed 30 to the left after 200 ms and brought back
 * 30 to the right once that is over, so it ends where it began. The clones state only what
 * differs: the name follows with a delay of 250, 50 ms behind the avatar, and its return has to
 * name `nameBump`, or it would wait for the avatar's bump. The tile grows from 0 to full size
 * after 600 ms, then bounces.
 */
const nudge: AnimationSet = {
  name: 'nudge',
  events: [
    {
      name: 'avatarBump',
      target: 'avatar',
      type: 'moveBy',
      delay: 200,
      duration: 200,
      easing: 'sin',
      easingConfig: { in: true },
      extraData: { direction: { x: -1 }, amount: 30 },
    },
    {
      name: 'avatarBumpReturn',
      target: 'avatar',
      type: 'moveBy',
      duration: 300,
      easing: 'back',
      easingConfig: { out: true, value: 6 },
      extraData: { direction: { x: 1 }, amount: 30 },
      trigger: 'afterOther',
      other: 'avatarBump',
    },
    { name: 'nameBump', clone: 'avatarBump', target: 'name', delay: 250 },
    { name: 'nameBumpReturn', clone: 'avatarBumpReturn', target: 'name', other: 'nameBump' },
    {
      name: 'show',
      target: 'tile',
      type: 'scale',
      duration: 300,
      delay: 600,
      extraData: { startScale: 0, endScale: 1 },
    },
    {
      name: 'bounce',
      target: 'tile',
      type: 'scaleBounce',
      duration: 160,
      extraData: { bounceScale: 1.3 },
      trigger: 'afterOther',
      other: 'show',
    },
  ],
};

function Timeline() {
  // Holds the start function that the coordinator hands over through `setPlay`. A ref suffices,
  // since nothing drawn depends on it, and storing it causes no new render. Until it has been
  // handed over, the optional call makes a press do nothing.
  const play = useRef<(name: string) => void>(undefined);
  return (
    <AnimationCoordinator animationSets={[nudge]} setPlay={start => (play.current = start)}>
      <View style={styles.row}>
        <AnimatedElement name="avatar">
          <Avatar user={samplePlayers[1]} size={AvatarSize.Medium} />
        </AnimatedElement>
        <AnimatedElement name="name">
          <Text style={styles.name}>Greta</Text>
        </AnimatedElement>
        <AnimatedElement name="tile">
          <Tile>!</Tile>
        </AnimatedElement>
        <StandardSecondaryButton buttonSize="small" onPress={() => play.current?.('nudge')}>
          Anstupsen
        </StandardSecondaryButton>
      </View>
    </AnimationCoordinator>
  );
}

function Shake() {
  // The button sits inside the element it shakes and reaches it through this handle, which is null
  // until the component has mounted.
  const shake = useRef<ShakeAnimationHandle>(null);
  return (
    <ShakeAnimation ref={shake} scaleAndOpacityConfig={{ duration: 100, toOpacity: 0.6, toScale: 0.9 }}>
      <StandardPrimaryButton buttonSize="medium" onPress={() => shake.current?.startAnimation()}>
        Geht nicht
      </StandardPrimaryButton>
    </ShakeAnimation>
  );
}

export default function Movements() {
  // One flag for the whole first section, so the views start together. Turning it off passes
  // `isActive={false}` to them along with `shouldResetIfInactive`, so that the next press can show
  // the movement again.
  const [isActive, setActive] = useState(false);
  return (
    <>
      <States title="Views that move">
        {Object.entries(views).map(([name, draw]) => (
          <State key={name} name={name}>
            {draw(isActive)}
          </State>
        ))}
        <StandardPrimaryButton buttonSize="medium" onPress={() => setActive(!isActive)}>
          {isActive ? 'Zurück' : 'Los'}
        </StandardPrimaryButton>
      </States>
      <States title="Timeline">
        <Timeline />
      </States>
      <States title="Shake">
        <Shake />
      </States>
      <States title="Fits its box">
        <FittingView style={styles.box} contentStyle={styles.content}>
          <Text style={styles.name}>Vierhundert Punkte breit</Text>
        </FittingView>
        <FittingView style={styles.smallBox} contentStyle={styles.content}>
          <Text style={styles.name}>Vierhundert Punkte breit</Text>
        </FittingView>
      </States>
      <View style={styles.screen}>
        <Text style={styles.behind}>Hinter der Maske liegt er.</Text>
        <MaskedScreenWithComponents style={styles.mask}>
          <StandardPrimaryButton buttonSize="large">Spielen</StandardPrimaryButton>
          <AnimatedFTUEHand autoPlay delay={300} style={styles.hand} />
        </MaskedScreenWithComponents>
      </View>
    </>
  );
}

/**
 * The fitted content is 400 wide on purpose: in the box of 180 it has to shrink to 180 / 400 =
 * 0.45 to fit, while the other box takes the full width of the page. `mask` only centres what is
 * laid over the screen, and the negative top margin of `hand` pulls it up onto the button.
 */
const styles = StyleSheet.create({
  tile: {
    width: 48,
    height: 48,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tiles.own.bottom,
    boxShadow: `0 4px 0 ${tiles.own.back}`,
  },
  letter: { ...Fonts.label4, color: tiles.own.letter },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 14, maxWidth: '100%' },
  name: { ...Fonts.label4, color: NeutralColors.quillInk },
  box: { width: '100%', height: 60, borderRadius: 12, backgroundColor: semantic.tray },
  smallBox: { width: 180, height: 60, borderRadius: 12, backgroundColor: semantic.tray },
  content: { width: 400, height: 60, alignItems: 'center', justifyContent: 'center' },
  screen: { height: 200, borderRadius: 16, overflow: 'hidden', backgroundColor: NeutralColors.white },
  behind: { ...Fonts.body, padding: 16 },
  mask: { alignItems: 'center', justifyContent: 'center' },
  hand: { marginTop: -12, marginLeft: 60 },
});
