import type { ImageURISource } from 'react-native';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { LocUtils } from '@/core/text/LocUtils';
import { eventStylesFrom, type EventStyles } from '@/features/challenges';
import type { QuickPlayChallenge, QuickPlayTexts } from './QuickPlayChallenge';

/** What the experiment has chosen stands in place of everything else, also where it lacks the player's language. */
export function localizedDataOf(challenge: QuickPlayChallenge | null, key: string): QuickPlayTexts | undefined {
  const chosen = key ? challenge?.config?.override_strings?.[key] : undefined;
  return chosen ? chosen[LocUtils.getCurrentLocaleCode()] : (challenge?.localizedData ?? undefined);
}

export function stylesOf(challenge: QuickPlayChallenge | null, key: string): EventStyles {
  const { override_styles, styles } = challenge?.config ?? {};
  return eventStylesFrom((key && override_styles?.[key]) || styles);
}

const pictures = ['icon_url', 'background_url', 'coming_soon_icon_url', 'coming_soon_background_url'] as const;
type QuickPlayAssets = Readonly<Partial<Record<(typeof pictures)[number], ImageURISource>>>;

/** The event's own pictures. Those that do not come through a safe line stay away. */
export function assetsOf(challenge: QuickPlayChallenge | null, key: string): QuickPlayAssets {
  const { assets, override_assets } = challenge?.config ?? {};
  const given = Object((key && override_assets?.[key]) || assets) as Readonly<Record<string, unknown>>;
  const found = pictures.flatMap(name => {
    const uri = given[name];
    return isSecureAddress(uri) ? [[name, { uri }] as const] : [];
  });
  return Object.fromEntries(found);
}

/** A text of the event, or nothing where it has none. */
export function textOf(texts: QuickPlayTexts | undefined, name: string): string | undefined {
  const text = texts?.[name];
  return typeof text === 'string' && text ? text : undefined;
}
