// @vitest-environment jsdom
import { render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { SourceType, UserModel, type CarouselItem } from '@/features/players';
import DiscoverCarousel from './DiscoverCarousel';

type CellProps = { readonly info: CarouselItem };
/**
 * An offer is a bare source string and a player an object with a name. Either serves as the text
 * and the key of a drawn cell.
 */
const nameOf = ({ info }: CellProps) => (typeof info === 'string' ? info : info.name);

// Vitest lifts this call above the imports. Using nameOf works because it is called only once a
// cell renders.
vi.mock('./DiscoverCell', () => ({
  kDiscoverItemWidth: 200,
  DiscoverCell: (props: CellProps) => <Text>{nameOf(props)}</Text>,
  DiscoverCellWithTooltip: (props: CellProps) => <Text>{`${nameOf(props)} with the tip`}</Text>,
}));
// Keeps the real module, as the test needs SourceType and UserModel, and replaces only the
// carousel, so that each item is drawn at once.
vi.mock('@/features/players', async load => ({
  ...(await load<object>()),
  PlayerCarousel: ({ data, renderItem }: { data: CarouselItem[]; renderItem: (...cell: unknown[]) => ReactElement }) =>
    data.map((item, index) => <div key={nameOf({ info: item })}>{renderItem(item, index)}</div>),
}));

it('points newcomers at an opponent, whatever else the row begins with', () => {
  const players = ['Derya', 'Théo'].map((name, index) => Object.assign(new UserModel(), { id: index + 1, name }));
  const discoverCandidates = [SourceType.IncentivizedFbConnect, ...players];
  // discoverUsers must not be empty, or the loading page would take the place of the row.
  DependencyContainer.override(DomainStoreTypes.Discover, {
    discoverCandidates,
    discoverUsers: players,
    isCarouselShown: true,
  } as never)
    .override(ScreenStoreTypes.GameList, { uxcEnabled: true } as never)
    .override(DomainStoreTypes.Analytics, { count() {} } as never);
  render(<DiscoverCarousel fromScreen="games_list" />);
  // The offer has index 0 and Derya index 1. Comparing the whole list also shows that neither the
  // offer nor Théo gets the tip.
  expect(screen.getAllByText(/with the tip/).map(({ textContent }) => textContent)).toEqual(['Derya with the tip']);
});
