/*
 * Renders RewardCounts over a mocked api, once with an organisation's id and once with none, and
 * checks the first figure, the number of requests and whether a tap navigates.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { countRewards } from './api';
import { RewardCounts } from './RewardCounts';

jest.mock('./api', () => ({ countRewards: jest.fn(async () => ({ REWARDS: 3 })) }));
const navigation = { navigate: jest.fn(), isOpen: () => true } as unknown as jest.Mocked<PageNavigation>;

test.each([
  ['org-12', '3'],
  [undefined, '--'],
])('the rewards of %s: %s', async (orgId, count) => {
  render(
    <PageContext.Provider value={navigation}>
      <RewardCounts orgId={orgId} />
    </PageContext.Provider>,
  );
  // Lets the mocked answer arrive and render before the tap.
  await act(async () => {});
  fireEvent.press(screen.getByText('获奖次数'));
  await act(async () => {});
  expect(screen.getAllByText(/^(\d+|--)$/)[0]).toHaveTextContent(count);
  // servers take no id for everybody's
  expect(countRewards).toHaveBeenCalledTimes(orgId ? 1 : 0);
  expect(navigation.navigate).toHaveBeenCalledTimes(orgId ? 1 : 0);
});

// Jest runs this before each case although it stands last; without it the call of the first case
// would break the zero expected in the second.
beforeEach(() => jest.clearAllMocks());
