/*
 * Draws one cell of the discover row: a coloured card with picture, name and reason, and a button
 * over its foot. The item is either a string, which names an offer such as connecting to the
 * social network, or a player. The cell works out look and texts once for both kinds and passes
 * them to smaller parts. Those that show a player's subtitle read it from the store themselves, so
 * its changes do not redraw the picture or the button.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { spokenLabel } from '@/core/text/spokenLabel';
import { SourceType, type UserModel } from '@/features/players';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { PulseAnimationWrapper } from '@/ui/controls/PulseAnimationWrapper';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { StyleCache } from '@/ui/theme/StyleCache';
import { AvatarSize, backs, FontNames, NeutralColors, radii } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import '../texts/discoverTexts';
import { DiscoverCellBackground } from '../cards/DiscoverCellBackground';
import { cellTypeOf, lookOf } from '../models/matchMakingLooks';
import type { DiscoverCandidate } from '../models/orderCandidates';

const kCellWidth = 190;
const kGap = 10;
/**
 * The width that one item takes in the carousel: 190 + 10 = 200. The gap is the cell's left
 * margin, so leaving it out here would put the carousel's positions off by 10 more with each cell.
 */
export const kDiscoverItemWidth = kCellWidth + kGap;
/**
 * The row in carouselSize is 352 high, which leaves 30 points beyond the cell.
 */
const kCellHeight = 322;
/** Below the texts. */
const kButtonRoom = 64;

interface DiscoverCellProps {
  readonly info: DiscoverCandidate;
  readonly onPress: () => void;
  readonly onCTAPress: () => void;
  readonly pulseAnimationEvent?: string | undefined;
  readonly uxcEnabled: boolean;
}

interface Offer {
  readonly picture: Picture | undefined;
  readonly title: string;
  readonly text: string;
  readonly button: string;
}

/**
 * Gives back a function, so that the texts are looked up when a cell is drawn and not while the
 * module loads. The key 'discover_pick_my_match' leads to 'discover_pick_my_match_title', and
 * likewise to the text and the button.
 */
const offerOf = (key: string, picture: Picture) => (): Offer => ({
  picture,
  title: loc(`${key}_title`),
  text: loc(`${key}_text`),
  button: loc(`${key}_button`),
});
const connect = offerOf('discover_fb_connect', Images.icon_discover_facebook);

/** The same, with what the player gets for it. */
function connectForReward(): Offer {
  // Read on each call. As DiscoverCell calls this while it renders as an observer, a change in
  // these observable fields redraws the cell.
  const { discoverCarouselText: text, icon: picture } = DependencyContainer.get(ScreenStoreTypes.IncentivizedFbConnect);
  // The spread comes first, so title and button stay those of the plain offer while picture and
  // text are replaced.
  return { ...connect(), picture, text };
}

/** Observable. */
const offers: Partial<Record<SourceType, () => Offer>> = {
  [SourceType.FacebookConnect]: connect,
  [SourceType.IncentivizedFbConnect]: connectForReward,
  [SourceType.PickMyMatch]: offerOf('discover_pick_my_match', Images.icon_discover_pick_my_match),
};

/** A suggested opponent, or another way to find one. */
export const DiscoverCell = observer(function DiscoverCell({ info, onPress, ...button }: DiscoverCellProps) {
  const isOffer = typeof info === 'string';
  // An offer's string is itself a source, so both kinds of item find their look in the same way.
  const cellType = cellTypeOf(isOffer ? info : info.source_set);
  // A source without an entry gives undefined. The optional reads below then leave picture, title
  // and text empty.
  const offer = isOffer ? offers[info]?.() : undefined;
  const name = isOffer ? offer?.title : info.displayName;
  // The spoken label adds the player's name to this, since the play buttons along the row all read
  // the same. An offer's button speaks for itself.
  const title = offer?.button ?? loc('lrm3_social_play_button');
  // The button is a sibling of Card and not inside it, so a press on it does not also count as one
  // on the card. The ground spans the whole height, and its bottom padding of 64 keeps the texts
  // clear of the button.
  return (
    <View style={[styles.cell, styleCache.getOrCreateStyle(lookOf(cellType).gradient[1]).back]}>
      <Card info={info} offer={offer} onPress={onPress}>
        <DiscoverCellBackground cellType={cellType} style={styles.ground}>
          <View style={styles.picture}>
            {isOffer ? <Image source={offer?.picture} /> : <Avatar user={info} size={AvatarSize.XLarge} />}
          </View>
          <FittingText numberOfLines={1} style={styles.name}>
            {name}
          </FittingText>
          {isOffer ? (
            <FittingText numberOfLines={2} style={styles.reason}>
              {offer?.text}
            </FittingText>
          ) : (
            <Reason user={info} />
          )}
        </DiscoverCellBackground>
      </Card>
      <View style={styles.button}>
        <CallToAction title={title} label={spokenLabel(title, !isOffer && name)} {...button} />
      </View>
    </View>
  );
});

type CardProps = Pick<DiscoverCellProps, 'info' | 'onPress'> & {
  readonly offer: Offer | undefined;
  readonly children: ReactNode;
};

/** Says what it shows. Like the reason it follows presence and the clock, and what is in it is not drawn again. */
const Card = observer(function Card({ children, info, offer, onPress }: CardProps) {
  const discoverStore = DependencyContainer.get(DomainStoreTypes.Discover);
  // For a player this is the same subtitle that Reason draws, so what is spoken and what is seen
  // agree.
  const label =
    typeof info === 'string'
      ? spokenLabel(offer?.title, offer?.text)
      : spokenLabel(info.displayName, discoverStore.getSubtitle(info));
  return (
    <BetterTouchableOpacity accessibilityLabel={label} activeOpacity={0.8} onPress={onPress}>
      {children}
    </BetterTouchableOpacity>
  );
});

/** Follows presence and the clock, so that they redraw nothing else. */
const Reason = observer(({ user }: { user: UserModel }) => {
  const discoverStore = DependencyContainer.get(DomainStoreTypes.Discover);
  return (
    <FittingText numberOfLines={2} style={styles.reason}>
      {discoverStore.getSubtitle(user)}
    </FittingText>
  );
});

type CallToActionProps = Omit<DiscoverCellProps, 'info' | 'onPress'> & {
  readonly title: string;
  /** Whom the button begins a game with, too. */
  readonly label: string;
};

/**
 * uxcEnabled chooses between the standard button and the capsule. Label, title and handler are the
 * same for both.
 */
function CallToAction({ label, title, onCTAPress, pulseAnimationEvent, uxcEnabled }: CallToActionProps) {
  const button = uxcEnabled ? (
    <StandardSecondaryButton accessibilityLabel={label} buttonSize="medium" onPress={onCTAPress}>
      {title}
    </StandardSecondaryButton>
  ) : (
    <CapsuleButton accessibilityLabel={label} title={title} onPress={onCTAPress} style={styles.capsule} />
  );
  // Without an event there is nothing to pulse for, and the button stands bare. In the row only
  // the first opponent's cell is given one.
  if (!pulseAnimationEvent) return button;
  return (
    <PulseAnimationWrapper eventKey={pulseAnimationEvent} pulseColor={NeutralColors.white}>
      {button}
    </PulseAnimationWrapper>
  );
}

/**
 * Made once for the module. Wrapping during a render would give a new component type each time,
 * and React would mount the cell afresh.
 */
export const DiscoverCellWithTooltip = withTooltip(DiscoverCell);

const styles = StyleSheet.create({
  cell: { width: kCellWidth, height: kCellHeight, marginLeft: kGap, borderRadius: radii.cell },
  ground: { height: kCellHeight, paddingBottom: kButtonRoom, borderRadius: radii.cell },
  button: { position: 'absolute', right: 0, bottom: 20, left: 0, alignItems: 'center' },
  picture: { justifyContent: 'center', height: 138, marginBottom: 2 },
  name: {
    paddingHorizontal: 12,
    fontFamily: FontNames.museo700,
    fontSize: 20,
    lineHeight: 25,
    color: NeutralColors.white,
  },
  reason: {
    minHeight: 40,
    paddingHorizontal: 12,
    textAlign: 'center',
    fontFamily: FontNames.museo500,
    fontSize: 15,
    lineHeight: 19,
    color: NeutralColors.white,
  },
  capsule: { position: 'relative', backgroundColor: NeutralColors.white },
});

/**
 * Keyed by colour, so cells with the same look can share a style. It may stand below the component
 * because it is read only when a cell renders, after the module has loaded.
 */
const styleCache = new StyleCache((color: string) =>
  StyleSheet.create({ back: { boxShadow: `0 ${backs.cardToActOn}px 0 ${color}` } }),
);
