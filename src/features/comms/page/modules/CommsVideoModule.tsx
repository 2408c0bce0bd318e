/*
 * Plays a module's film across the page width and reports how it is watched. The player is mounted
 * at zero height, and its load event brings the size, which sets the height and completes the
 * module. A phase of new, playing or ended decides which button, poster and controls are shown.
 * The hook keeps that phase and passes the player's reports on to one FilmViewing, which does the
 * counting.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import { NeutralColors } from '@/ui/theme/tokens';
import { FilmPlayer } from '@/ui/video/FilmPlayer';
import type { FilmPlayerHandle, FilmSize } from '@/ui/video/FilmPlayerProps';
import { CommsColors } from '../../featureColours';
import { CommsChannelEntryModel } from '../../models/CommsChannelEntryModel';
import { VideoModuleDefaults } from '../../models/commsChannelScreenDefaults';
import type { CommsModuleProps } from '../../models/CommsModule';
import { fieldsOf } from '../../models/fieldsOf';
import { usePageWidth } from '../usePageWidth';
import { FilmViewing } from './FilmViewing';
import { shiftOf } from './shiftOf';

/** A film as wide as the page. One without an address, or that does not say its size, keeps the page waiting. */
export const CommsVideoModule = observer(function CommsVideoModule({ module, moduleLoadComplete }: CommsModuleProps) {
  const { optimizeMediaServiceUri } = DependencyContainer.get(ScreenStoreTypes.Comms);
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  const width = usePageWidth();
  const fields = fieldsOf(VideoModuleDefaults, module);
  const { autoplay, controls, posterURI, repeat, showPosterOnEnd } = fields;
  /** The film's height for each point of its width. */
  const [ratio, setRatio] = useState<number>();
  // What is left in reports goes straight onto the player as props, so a value added to the hook's
  // result must be taken out here unless the player should receive it.
  const { phase, player, replay, viewing, ...reports } = useViewing(module.moduleId, fields);

  const uri = CommsChannelEntryModel.getConfigLocalization(module, 'source') || fields.source;
  // This return has to stay below the hooks above, since React needs the same hooks in the same
  // order on every render.
  if (!isSecureAddress(uri)) return null;

  const load = (film: FilmSize) => {
    // A missing or zero size would make the ratio useless, so the film is logged and the module is
    // not reported complete.
    if (!film.width || !film.height) {
      loggingService.error('CommsVideoModule', 'onLoad: no video size data provided, unable to scale.');
      return;
    }
    // FilmViewing marks the first three quarters only while its duration is above zero, so they
    // depend on this line.
    viewing.duration = film.duration;
    // A film of 1920 by 1080 gives 0.5625, which makes it about 219 high on a 390-point page.
    setRatio(film.height / film.width);
    moduleLoadComplete();
  };
  const hasEnded = phase === 'ended';
  // The poster lies over the player, which is made transparent but stays mounted, so that the
  // replay button still has a player to call.
  const hasPoster = hasEnded && showPosterOnEnd === true;
  // The height is zero until the film has loaded. The player must be rendered all the same,
  // because its own load event supplies the ratio.
  const size = { width, height: width * (ratio ?? 0) };
  return (
    <View style={[size, shiftOf(module)]}>
      <FilmPlayer
        ref={player}
        uri={uri}
        muted={fields.startVolume === 0}
        paused={autoplay !== true}
        repeat={repeat === true}
        // Until the film plays, it is a picture with one button.
        controls={controls === true && phase !== 'new'}
        {...reports}
        onLoad={load}
        onError={error => loggingService.error(`CommsVideoModule ${uri}`, error)}
        style={[size, hasPoster && styles.hidden]}
      />
      {hasPoster && isSecureAddress(posterURI) && (
        <RemoteImage uri={optimizeMediaServiceUri(posterURI)} style={[styles.poster, size]} />
      )}
      {phase === 'new' && autoplay !== true && ratio !== undefined && (
        <FilmButton isAgain={false} onPress={() => player.current?.play()} />
      )}
      {hasEnded && (!controls || showPosterOnEnd === true) && <FilmButton isAgain onPress={replay} />}
    </View>
  );
});

/** How far the player has watched. Spread the reports onto the film's player. */
function useViewing(moduleId: string, { autoplay, repeat }: Record<'autoplay' | 'repeat', boolean | null>) {
  const { displayedFeatureId } = DependencyContainer.get(ScreenStoreTypes.Comms);
  // The initializer runs once per mount, so the counts survive re-renders. The feature, module and
  // autoplay values are those of the first render; later changes do not reach this object.
  const [viewing] = useState(() => new FilmViewing(displayedFeatureId, moduleId, autoplay === true));
  const player = useRef<FilmPlayerHandle>(null);
  const [phase, setPhase] = useState<'ended' | 'new' | 'playing'>('new');
  return {
    phase,
    player,
    viewing,
    // The counter is reset before the player restarts. Its time is then zero, so a rate report
    // that arrives ahead of new progress is ignored and the replay counts as one play.
    replay: () => {
      viewing.replay();
      setPhase('playing');
      player.current?.replay();
    },
    onReady: () => viewing.begin(),
    // A report at time zero is passed to the counter but leaves the phase new, so the play button
    // stays until the film has really moved. Progress does not leave the ended phase; replay does.
    onProgress: (time: number) => {
      viewing.progress(time);
      if (time > 0 && phase === 'new') setPhase('playing');
    },
    onRateChange: (rate?: number) => viewing.changeRate(rate),
    // Each end is passed on, but the counter marks the fourth quarter once per showing. A
    // repeating film stays in its phase, so neither the poster nor the replay button appears
    // between rounds.
    onEnd: () => {
      viewing.end();
      if (!repeat) setPhase('ended');
    },
  };
}

/** The whole film can be touched. */
const FilmButton = observer(({ isAgain, onPress }: { readonly isAgain: boolean; readonly onPress: () => void }) => (
  <BetterTouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={loc(isAgain ? 'comms_video_play_again' : 'comms_video_play')}
    onPress={onPress}
    style={styles.touch}
  >
    {isAgain ? (
      <Image source={Images.video_replay} style={styles.replay} />
    ) : (
      <View style={styles.plate}>
        <Image source={Images.icon_play_film} style={styles.play} />
      </View>
    )}
  </BetterTouchableOpacity>
));

/**
 * The hidden style uses opacity rather than removing the player, and the touch style covers the
 * whole film, so a press beside the icon counts too.
 */
const styles = StyleSheet.create({
  hidden: { opacity: 0 },
  poster: { position: 'absolute', resizeMode: 'cover' },
  touch: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  replay: { width: 100, height: 100 },
  plate: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2.5,
    borderColor: NeutralColors.white,
    borderRadius: 30,
    backgroundColor: CommsColors.plateOverPicture,
  },
  play: { width: 27, height: 27, marginLeft: 4 },
});
