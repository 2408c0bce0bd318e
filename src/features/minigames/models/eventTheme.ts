/*
 * Turns the loosely typed styles of an event's configuration into a complete theme of colours,
 * gradients and named effects. eventThemeFrom is the way in: it looks the styles object up in a
 * cache and calls build only on a miss. build reads raw values through one helper, and colours
 * also pass through sanitizeColor with a fallback from the feature's own palette, so screens need
 * no defaults of their own.
 */
import { sanitizeColor } from '@/core/utils/colours';
import { isObject } from '@/core/utils/isObject';
import { MinigameEventsThemeColors as usual, MinigameEventsWordHuntColors as board } from '../featureColours';
import { MinigameEventTheme } from './minigameNames';

const kTag = 'MinigameEvent';

interface ThemeGradient {
  readonly start: string;
  readonly end: string;
}

function build(styles: Readonly<Record<string, unknown>>) {
  // Null counts as not given, so the defaults apply to it too. Other values become text: the
  // number 0 arrives as "0".
  const text = (key: string): string | undefined => {
    const given = styles[key];
    return given === undefined || given === null ? undefined : String(given);
  };
  const colour = (key: string, fallback: string): string => sanitizeColor(text(key), fallback, kTag);
  // Each end falls back by itself, so one bad end gives a mix of a configured and a usual colour.
  const gradient = (start: string, end: string, fallback: readonly [string, string]): ThemeGradient => ({
    start: colour(start, fallback[0]),
    end: colour(end, fallback[1]),
  });
  return {
    theme: text('theme') === MinigameEventTheme.Light ? MinigameEventTheme.Light : MinigameEventTheme.Dark,
    backgroundGradient: gradient('background_gradient_start', 'background_gradient_end', usual.backgroundGradient),
    /** The ribbon of a won board: "pink", "green" or "default". */
    claimRewardBannerAnimation: text('claim_reward_banner_animation') ?? 'default',
    ctaColor: colour('cta_color', usual.ctaColor),
    ctaTextColor: colour('cta_text_color', usual.ctaTextColor),
    dialogBorderColor: colour('dialog_stroke_color', usual.dialogBorderColor),
    dooberMeterContainerBorder: colour('doober_meter_container_stroke', usual.dooberMeterContainerBorder),
    dooberMeterContainerGradient: gradient(
      'doober_meter_container_start',
      'doober_meter_container_end',
      usual.dooberMeterContainerGradient,
    ),
    dooberProgressGradient: gradient('doober_progress_start', 'doober_progress_end', usual.dooberProgressGradient),
    gameboardBottomColor: colour('gameboard_bottom_color', board.gameboardBottomColor),
    gameboardTopColor: colour('gameboard_top_color', board.gameboardTopColor),
    gameboardTopShadowColor: colour('gameboard_top_dropshadow_color', board.gameboardTopShadowColor),
    mainColor: colour('main_color', usual.mainColor),
    mainColorGradient: gradient('main_gradient_start', 'main_gradient_end', usual.mainColorGradient),
    stageFrameGradient: gradient('stage_frame_start', 'stage_frame_end', usual.stageFrameGradient),
    tileContainerColor: colour('tile_container_color', board.tileContainerColor),
    tileFlipEffect: text('tile_flip_effect') ?? 'default',
  };
}

export type MinigameEventThemeConfig = ReturnType<typeof build>;

/**
 * Keyed by the object itself, not its content: an equal copy is built again, and a change made
 * inside the same object goes unnoticed. Weak keys let a theme go with its configuration.
 */
const built = new WeakMap<object, MinigameEventThemeConfig>();
/**
 * One shared object, so that events without styles hit the cache as well.
 */
const noStyles = {};

/** What an event looks like. Worked out, and its faults reported, once for each configuration that arrives. */
export function eventThemeFrom(given: unknown): MinigameEventThemeConfig {
  const styles = isObject(given) ? given : noStyles;
  let theme = built.get(styles);
  if (!theme) built.set(styles, (theme = build(styles)));
  return theme;
}
