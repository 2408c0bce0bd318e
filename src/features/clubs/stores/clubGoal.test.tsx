// @vitest-environment jsdom
import { render } from '@testing-library/react';
import { afterAll, it } from 'vitest';
import { controls } from '@simulator/server/control';
import { ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { phone } from '../../../../tools/test/player';
import { play } from '../../../../tools/test/players';
import { pass, turn } from '../../../../tools/test/playInMemory';

afterAll(phone.server.close);

it('tells at home of the day’s goal for members, with a way there also during a season', async () => {
  phone.addFeatures('personal-goals', 'season-pass');
  await phone.reset();
  controls['POST reset']!({ body: {} });
  turn('Goals', 'Maya’s progress', 'season');
  turn('Experiments', 'Name', { name: 'GuildsSharedGoals', fields: { Enabled: false } });
  const { app } = await play();
  app.get(ServiceTypes.Navigation).setCurrentNavigationRoute(NavigationRouteName.GameList);
  await pass(kSecondInMillis);
  const notice = app.get(ScreenStoreTypes.InlineNotification).currentNotification!;
  const { getByRole, getByText } = render(notice.renderContent());
  getByText('Today’s club goal');
  getByRole('button', { name: 'Go: Make 3 moves with club mates' });
});
