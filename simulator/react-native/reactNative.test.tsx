// @vitest-environment jsdom
import { createStackNavigator } from '@react-navigation/stack';
import { NavigationContainer } from '@react-navigation/native';
import { createAsyncStorage } from '@react-native-async-storage/async-storage';
import { render, screen, fireEvent } from '@testing-library/react';
import { createRef } from 'react';
import {
  Animated,
  BackHandler,
  type HostInstance,
  Image,
  NativeEventEmitter,
  StatusBar,
  Text,
  UIManager,
  View,
  type ViewProps,
} from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import Svg, { Circle } from 'react-native-svg';
import { expect, it, vi } from 'vitest';
import { sendEvent } from '../native/sendEvent';

it('carries the libraries that are made for devices', async () => {
  const Stack = createStackNavigator<{ Home: undefined }>();
  const Home = () => (
    <Svg>
      <Circle r={4} />
    </Svg>
  );
  render(
    <GestureHandlerRootView>
      <SafeAreaProvider>
        <Text>Hello</Text>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Home" component={Home} />
          </Stack.Navigator>
        </NavigationContainer>
      </SafeAreaProvider>
    </GestureHandlerRootView>,
  );
  expect(screen.getByText('Hello')).toBeTruthy();
  expect(createAsyncStorage('test')).toBeTruthy();
});

it('keeps the element of a picture that changes, or a button that changes its picture loses the press', () => {
  const picture = (uri: string) => <Image source={{ uri }} style={{ width: 20, height: 20 }} />;
  const { container, rerender } = render(picture('https://a/off.png'));
  const element = container.querySelector('img')!;
  fireEvent.error(element);
  rerender(picture('https://a/on.png'));
  expect(container.querySelector('img')).toBe(element);
  expect(element.src).toBe('https://a/on.png');
});

it('draws a picture as one element, also one that takes on a colour, unless a ground shows behind it', () => {
  const source = { uri: `${location.origin}/star.webp`, width: 20, height: 20 };
  const elements = (style: object) => {
    const { container, unmount } = render(<Image source={source} style={style} />);
    const tags = [...container.querySelectorAll('*')].map(({ tagName }) => tagName);
    unmount();
    return tags;
  };
  expect(elements({})).toEqual(['IMG']);
  expect(elements({ tintColor: '#f00' })).toEqual(['IMG']);
  expect(elements({ tintColor: '#f00', backgroundColor: '#fff' }).length).toBeGreaterThan(1);
});

it('draws the status bar as the last component wants it that is still there', () => {
  const style = () => document.documentElement.dataset.barStyle;
  render(<StatusBar barStyle="light-content" />);
  const page = render(<StatusBar barStyle="dark-content" />);
  expect(style()).toBe('dark-content');
  page.unmount();
  expect(style()).toBe('light-content');
});

it('brings native events and the back button', () => {
  const heard = vi.fn();
  const subscription = new NativeEventEmitter().addListener('Rotated', heard);
  sendEvent('Rotated', { angle: 90 });
  subscription.remove();
  sendEvent('Rotated', { angle: 180 });
  expect(heard.mock.calls).toEqual([[{ angle: 90 }]]);

  const under = vi.fn(() => true);
  const top = vi.fn(() => true);
  BackHandler.addEventListener('hardwareBackPress', under);
  const taker = BackHandler.addEventListener('hardwareBackPress', top);
  fireEvent.keyDown(document, { key: 'Escape' });
  taker.remove();
  fireEvent.keyDown(document, { key: 'Escape' });
  expect([top.mock.calls.length, under.mock.calls.length]).toEqual([1, 1]);
});

it('moves views without drawing them, and forgets that once another value moves them', () => {
  const [first, second] = [new Animated.Value(0), new Animated.Value(0)];
  const Box = vi.fn((props: ViewProps) => <View {...props} testID="box" />);
  const AnimatedBox = Animated.createAnimatedComponent(Box);
  const { rerender } = render(<AnimatedBox style={{ opacity: first }} />);
  const { style } = screen.getByTestId('box');
  first.setValue(1);
  expect([style.opacity, Box.mock.calls.length]).toEqual(['1', 1]);
  rerender(<AnimatedBox style={{ opacity: second }} />);
  expect(style.opacity).toBe('0');
});

it('tells a layout without the scale around it, and measures what is drawn', async () => {
  // As in a dialog that springs in at half its size.
  vi.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockReturnValue(200);
  vi.spyOn(HTMLElement.prototype, 'getBoundingClientRect').mockReturnValue(new DOMRect(50, 0, 100, 10));
  const view = createRef<HostInstance>();
  render(<View ref={view} />);
  const node = view.current as unknown as HTMLElement;
  const layout = await new Promise(done => UIManager.measure(node as never, (_x, _y, width) => done(width)));
  const drawn = await new Promise(done => view.current!.measure((_x, _y, width) => done(width)));
  expect([layout, drawn]).toEqual([200, 100]);
  vi.restoreAllMocks();
});

it('draws a list’s next rows while the browser is busy', async () => {
  vi.stubGlobal('requestIdleCallback', () => 0);
  vi.resetModules();
  await import('./index');
  const { default: Batchinator } = await import('react-native-web/dist/vendor/react-native/Batchinator/index.js');
  const drawRows = vi.fn<() => void>();
  new Batchinator(drawRows, 0).schedule();
  await vi.waitFor(() => expect(drawRows).toHaveBeenCalledOnce());
  vi.unstubAllGlobals();
});
