// @vitest-environment jsdom
import { render } from '@testing-library/react';
import { createRef } from 'react';
import { expect, it, vi } from 'vitest';
import { WebView } from './WebView';

const kPage = 'https://web.lorimo.example';

it('hears only its own document and answers nobody but the page that is there', () => {
  const view = createRef<{ postMessage(text: string): void; goBack(): void }>();
  const heard: string[] = [];
  const { container } = render(
    <WebView
      ref={view}
      source={{ uri: `${kPage}/purse` }}
      onNavigationStateChange={({ url }) => heard.push(`at ${url}`)}
      onMessage={({ nativeEvent }) => heard.push(`${nativeEvent.data} from ${nativeEvent.url}`)}
    />,
  );
  const frame = container.querySelector('iframe')!.contentWindow!;
  const posted = vi.spyOn(frame, 'postMessage').mockReturnValue();
  const receive = (data: string, origin: string, source: Window) =>
    window.dispatchEvent(new MessageEvent('message', { data, origin, source }));

  receive('hello', kPage, frame);
  receive('I am the frame', kPage, window);
  view.current!.postMessage('coins');
  receive('me too', 'https://evil.example', frame);
  view.current!.postMessage('for whom?');

  expect(heard).toEqual([
    `at ${kPage}/purse`,
    `hello from ${kPage}`,
    'at https://evil.example',
    'me too from https://evil.example',
  ]);
  expect(posted.mock.calls).toEqual([
    ['coins', kPage],
    ['for whom?', 'https://evil.example'],
  ]);
});

it('runs no script that stands in an address', () => {
  const { container } = render(<WebView source={{ uri: 'javascript:alert(1)' }} />);
  expect(container.querySelector('iframe')).toBeNull();
});
