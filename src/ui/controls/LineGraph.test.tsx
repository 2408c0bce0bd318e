// @vitest-environment jsdom
import { render } from '@testing-library/react';
import { expect, it } from 'vitest';
import { LineGraph } from './LineGraph';

/** The labels, and the points of each line. */
function draw(props: Parameters<typeof LineGraph>[0]) {
  const { container } = render(<LineGraph {...props} />);
  const lines = Array.from(container.querySelectorAll('polyline'), line => line.getAttribute('points'));
  return { labels: container.textContent, lines };
}

it.each([
  ['nothing', { data1: [] }, '1.00.50.0', ['5,50 52.5,50 100,50 147.5,50 195,50']],
  ['a series that is short', { data1: [3, 5] }, '6.04.02.0', ['5,37.5 52.5,12.5 100,75 147.5,75 195,75']],
  [
    'a threshold above',
    { data1: [10, -4], data2: [19, 19], maxLength: 2 },
    '20.010.00.0',
    ['5,25 195,50', '5,2.5 195,2.5'],
  ],
  ['one point', { data1: [7], maxLength: 1 }, '8.07.06.0', ['5,25']],
])('draws %s', (_what, props, labels, lines) => {
  expect(draw(props)).toEqual({ labels, lines });
});
