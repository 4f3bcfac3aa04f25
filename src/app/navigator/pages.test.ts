/*
 * Registers the pages of all areas, then checks that no name in comingPages is registered as a
 * card or modal page too.
 */
import { comingPages } from '../../navigation/comingPages';
import { getModalPage, getNav } from '../../navigation/registry';
import { startSession } from '../../container/mine/session';

startSession(); // stands before the areas, as when the app starts
// A require, because an import would be hoisted above startSession.
require('../../container');

test('no page is still to come that an area has registered: take its line out of comingPages', () => {
  const registered = { ...getNav(), ...getModalPage() };
  expect(Object.keys(comingPages).filter((name) => name in registered)).toEqual([]);
});
