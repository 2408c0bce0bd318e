/*
 * Reports the match of the day as seen once its section is among the visible types of the games
 * list, and asks by an event for a tooltip for returning players. Store values are read while
 * rendering and handed to effects, and a ref keeps an open question from being asked twice.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { RecommendationSurfacingPoint } from '@/features/after-turn';
import type { UserModel } from '@/features/players';
import { RuxTaxonomy } from '@/features/rewards';

/** Asks for the tooltip that greets players who come back. */
export const kReturnTooltip = 'ShowMatchOfTheDayTooltip';

/** Counts that the match was seen, and greets players who come back. For observers. */
export function useFirstSight(match: UserModel | undefined): void {
  const isSeen = DependencyContainer.get(ScreenStoreTypes.GameList).visibleTypes.includes('MOTD');
  const plid = match?.vantrel_account_id;
  // Scrolling away and back counts again, as `isSeen` turns false and then true. Without a match
  // nothing is counted.
  useEffect(() => {
    if (!isSeen || !plid) return;
    const recommendations = DependencyContainer.find(ScreenStoreTypes.RecommendationsTracking);
    recommendations?.track(RecommendationSurfacingPoint.MotdGamesList, [plid]);
  }, [isSeen, plid]);
  useWelcome(isSeen);
}

function useWelcome(isSeen: boolean): void {
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  const { isPlayerReturning } = DependencyContainer.get(DomainStoreTypes.MatchOfTheDay);
  const ruxStore = DependencyContainer.find(DomainStoreTypes.ReturnUserExperience);
  const isAsked = useRef(false);
  // Held back, the tooltip would come when the card may have moved away.
  const isHeld = DependencyContainer.get(ScreenStoreTypes.Popup).arePopupsSuppressed;
  const isAwaited = isPlayerReturning && ruxStore?.shouldShowMotdTooltip === true;
  const isDue = isSeen && !isHeld && isAwaited;
  // Counted even while the card is out of sight.
  useEffect(() => {
    if (isAwaited) RuxTaxonomy.trackIsOnGameList();
  }, [isAwaited]);
  const explain = useEffectEvent(() => {
    if (!isDue || isAsked.current) return;
    isAsked.current = true;
    RuxTaxonomy.trackMotdSectionFound();
    eventEmitterService.emit(kReturnTooltip, {
      onShow: () => {
        ruxStore?.setLastSeenRuxMotd(Date.now());
        RuxTaxonomy.trackRuxMotdViewed();
      },
      // A later rise of `isDue` may ask again. The dismissal itself does not, since changing a ref
      // starts no render.
      onDismiss: () => (isAsked.current = false),
    });
  });
  useEffect(() => explain(), [isDue]);
}
