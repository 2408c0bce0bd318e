/*
 * Makes a reward pressable, so that a tooltip tells what it is good for. A press emits an event
 * whose name is unique to the mounted reward, and the tooltip wrapper is given the same name. The
 * mounted rewards also stand in a map shared by the module. When a press lands outside an open
 * tooltip, that map is searched for the reward under the finger, which then explains itself.
 */
import { type ReactNode, type Ref, type RefObject, useId, useImperativeHandle, useRef } from 'react';
import { type HostInstance, type NativeTouchEvent, View } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useLatest } from '@/ui/hooks/useLatest';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import type { AnchorHandle } from '@/ui/tooltip/anchors/AnchorHandle';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { kAtOnce } from '@/ui/tooltip/kAtOnce';
import { MysteryBoxTaxonomy } from '../boxes/MysteryBoxTaxonomy';
import { explainReward } from './explainReward';

interface RewardAnchorProps {
  id: string;
  onPress: () => unknown;
  children?: ReactNode;
  ref?: Ref<AnchorHandle> | undefined;
}

interface Explained {
  readonly place: RefObject<HostInstance | null>;
  readonly explain: () => unknown;
}

/** The rewards on screen. */
const explained = new Map<string, Explained>();

/** A press on another reward closes this tooltip. That reward's own tooltip then opens. */
async function explainNext(lastId: string, { pageX, pageY }: NativeTouchEvent): Promise<void> {
  // Rewards are measured one after the other, and the first that contains the press ends the
  // search. A press on none of them opens nothing.
  for (const [id, { place, explain }] of explained) {
    // The press may also have closed what they stand in.
    if (id === lastId || !place.current) continue;
    const { x, y, width, height } = await measureInWindowAsync(place.current);
    // Both edges count: a reward at x 100 with a width of 80 takes presses from 100 to 180.
    if (pageX >= x && pageX <= x + width && pageY >= y && pageY <= y + height) return void explain();
  }
}

const RewardAnchor = ({ id, onPress, children, ref }: RewardAnchorProps) => {
  const place = useRef<HostInstance>(null);
  // The map entry is made once, on mount, while `onPress` is new with each render. Reading it
  // through this ref explains the reward with its current text.
  const latestPress = useLatest(onPress);
  // Does nothing, because here the tooltip is opened by the emitted event and not through the
  // handle.
  useImperativeHandle(ref, () => ({ executeTooltip: () => {} }));
  useMountEffect(() => {
    explained.set(id, { place, explain: () => latestPress.current() });
    return () => explained.delete(id);
  });
  return (
    <BetterTouchableOpacity activeOpacity={1} debounceDuration={300} onPress={onPress}>
      <View ref={place} collapsable={false}>
        {children}
      </View>
    </BetterTouchableOpacity>
  );
};

const RewardAnchorWithTooltip = withTooltip(RewardAnchor);

interface ExplainedRewardProps {
  productIdentifier: string;
  count?: number | undefined;
  /** In place of what the app says of the product. */
  text?: string | undefined;
  /** How the reward is drawn. */
  children?: ReactNode;
}

/** A reward that says what it is good for when it is pressed. */
export const ExplainedReward = ({
  productIdentifier,
  count = 1,
  text = explainReward(productIdentifier, count),
  children,
}: ExplainedRewardProps) => {
  // Serves as event name, as key in the map and as the id to skip in `explainNext`. Two rewards of
  // the same product still get different names.
  const event = `RewardTooltip ${useId()}`;
  const explain = () => {
    // An empty text is not replaced by the default, which stands in for `undefined` only. Such a
    // reward ignores the press and tracks nothing.
    if (!text) return;
    MysteryBoxTaxonomy.trackClickToShowRewardTooltip(productIdentifier, true);
    DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(event, kAtOnce);
  };
  return (
    <RewardAnchorWithTooltip
      event={event}
      tooltipText={text}
      tooltipPosition="above"
      arrowAlignment="center"
      tooltipMinScreenMargin={16}
      onPressElsewhere={press => explainNext(event, press)}
      id={event}
      onPress={explain}
    >
      {children}
    </RewardAnchorWithTooltip>
  );
};
export default ExplainedReward;
