import { expect, it } from 'vitest';
import { eventStylesFrom } from './eventStyles';

it('lets colours and measures through, and nothing that could cover the app', () => {
  const styles = eventStylesFrom({
    title: { color: '#ffffff', fontSize: 22, position: 'absolute', transform: [{ scale: 99 }] },
    progress_bar_fill: { backgroundColor: 'url(x)', borderRadius: 4000 },
    root: { width: 9999 },
    background_gradient: ['#000000', '#ffffff'],
  });
  expect(styles).toEqual({
    title: { color: '#ffffff', fontSize: 22 },
    progress_bar_fill: {},
    background_gradient: ['#000000', '#ffffff'],
  });
  expect([eventStylesFrom(undefined), eventStylesFrom({ background_gradient: ['#000000'] })]).toEqual([{}, {}]);
});
