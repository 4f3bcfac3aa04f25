/*
 * Renders the card for a signed-in user and checks how the points are written when they come as
 * numbers, as strings or not at all.
 */
import { render, screen } from '@testing-library/react-native';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { SignInCard } from './SignInCard';

test.each([
  [{ credit: 2, creditAll: 35.5 }, '+2.0', '35.50'],
  [{ credit: '2', creditAll: '35.5' }, '+2.0', '35.50'],
  [{}, '+0.0', '0.00'],
])('shows the points %j', (points, today, all) => {
  render(
    <PageContext.Provider value={{} as PageNavigation}>
      <SignInCard data={{ signIn: true, allDay: 12, ...points }} hint="" />
    </PageContext.Provider>,
  );
  // The backslash makes the plus sign literal in the pattern, and the end anchor lets nothing
  // follow the figure.
  expect(screen.getByText(new RegExp(`积分 \\${today}$`))).toBeTruthy();
  expect(screen.getByText(all)).toBeTruthy();
});
