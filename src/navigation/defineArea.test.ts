/*
 * Checks that defineArea refuses a name that already has an owner. The owners live in the module
 * and are not reset between tests, so they all build on the area registered first.
 */
import { defineArea } from './defineArea';
import type { RouteEntry } from './navigation.types';

const page: RouteEntry = { screen: () => null };
const slice = () => 1;

defineArea('first', { pages: { Home: page }, tabs: { Start: page.screen }, slices: { own: slice } });

// Home clashes as a modal too, since pages and modals are both claimed as routes; token is among
// the keys of the root state.
test.each([
  ['route "Home"', 'the area first', 'pages', { pages: { Home: page } }],
  ['route "Home"', 'the area first', 'modals', { modals: { Home: page } }],
  ['tab "Start"', 'the area first', 'tabs', { tabs: { Start: page.screen } }],
  ['slice "own"', 'the area first', 'slices', { slices: { own: slice } }],
  ['slice "token"', 'the root state', 'rootSlices', { slices: { token: slice } }],
])('the %s of %s is not taken by another area (%s)', (thing, owner, name, area) => {
  expect(() => defineArea(name, area)).toThrow(`The ${thing} belongs to ${owner}: the area ${name}`);
});

test('two areas never have one name, under which the tasks of the second would be left out', () => {
  expect(() => defineArea('first', {})).toThrow('A second area is called first');
});
