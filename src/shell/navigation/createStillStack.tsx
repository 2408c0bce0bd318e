import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import {
  type ComponentType,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useReducer,
  useState,
} from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { motionTiming } from '@/ui/animation/easings';
import { MainColors } from '@/ui/theme/tokens';

type State = StackNavigationState<ParamListBase>;
type NoOptions = Record<string, never>;
type StillStackProps = StackRouterOptions &
  DefaultNavigatorOptions<ParamListBase, string | undefined, State, NoOptions, EventMapBase, unknown>;

/** A screen as it was drawn last. */
interface Scene {
  readonly key: string;
  readonly content: ReactNode;
}

/**
 * Screens over each other that have neither headers nor a way to come in. All of them are drawn at each step of the player,
 * also at those inside of one: the stack library would draw thirty components more for each.
 */
function StillStack(props: StillStackProps): ReactNode {
  const { state, descriptors, render } = useNavigationBuilder<
    State,
    StackRouterOptions,
    Record<string, never>,
    NoOptions,
    EventMapBase
  >(StackRouter, props);
  const scenes = state.routes.map(({ key }) => ({ key, content: descriptors[key]!.render() }));
  const { replaced, forget } = useReplaced(scenes[0]!);
  return render(
    <View style={styles.stack}>
      {scenes.map(({ key, content }, place) => (
        <Layer key={key} isOnTop={place === state.index}>
          {content}
        </Layer>
      ))}
      {replaced && (
        <Layer key={replaced.key} isOnTop={false} onGone={forget}>
          {replaced.content}
        </Layer>
      )}
    </View>,
  );
}

/** Remembers the lowest screen once another one has taken its place: it fades away over that. */
class Replacement {
  private replaced: Scene | undefined;

  constructor(private lowest: Scene) {}

  /** What still stands over the lowest screen. */
  over = (lowest: Scene) => (lowest.key === this.lowest.key ? this.replaced : this.lowest);

  handleDrawn(lowest: Scene): void {
    this.replaced = this.over(lowest);
    this.lowest = lowest;
  }

  forget(): void {
    this.replaced = undefined;
  }
}

function useReplaced(lowest: Scene) {
  const [replacement] = useState(() => new Replacement(lowest));
  const [, drawAgain] = useReducer((times: number) => times + 1, 0);
  useLayoutEffect(() => replacement.handleDrawn(lowest));
  const forget = () => {
    replacement.forget();
    drawAgain();
  };
  return { replaced: replacement.over(lowest), forget };
}

interface LayerProps {
  readonly isOnTop: boolean;
  /** Lets it fade away. */
  readonly onGone?: () => void;
  readonly children: ReactNode;
}

function Layer({ isOnTop, onGone, children }: LayerProps) {
  const [opacity] = useState(() => new Animated.Value(1));
  const isGoing = onGone !== undefined;
  const fadeAway = useEffectEvent(() => {
    if (isGoing) Animated.timing(opacity, { toValue: 0, ...motionTiming('fade') }).start(onGone);
  });
  useEffect(() => fadeAway(), [isGoing]);
  return (
    <Animated.View
      aria-hidden={!isOnTop}
      collapsable={false}
      pointerEvents={isOnTop ? 'box-none' : 'none'}
      style={[StyleSheet.absoluteFill, { opacity }]}
    >
      {children}
    </Animated.View>
  );
}

interface StillScreenProps {
  readonly name: string;
  readonly component: ComponentType;
}

export const createStillStack: () => {
  readonly Navigator: ComponentType<Pick<StillStackProps, 'children'>>;
  readonly Screen: ComponentType<StillScreenProps>;
} = createNavigatorFactory(StillStack);

const styles = StyleSheet.create({ stack: { flex: 1, backgroundColor: MainColors.screenBackground } });
