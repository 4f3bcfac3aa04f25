/*
 * Checks the conversion against fixed figures, and elsewhere only that it stays close to its
 * input.
 */
import { getRealLocation } from './getRealLocation';

// At 35, 105 both offsets are 0 and so is each sine in toGCJ02; only the constants -100 and 300
// shift the position there.
it.each([
  ['in the capital', 39.9, 116.4, 39.907734, 116.412628],
  ['where the waves have no height', 35, 105, 35.005404, 105.009667],
])('counts a position as the map service does: %s', (_where, latitude, longitude, realLatitude, realLongitude) => {
  const [shownLatitude, shownLongitude] = getRealLocation(latitude, longitude);
  expect(shownLatitude).toBeCloseTo(realLatitude, 6);
  expect(shownLongitude).toBeCloseTo(realLongitude, 6);
});

// West of 105 the offset x is negative; without Math.abs its square root would be NaN, which fails
// the bound.
it.each([
  ['south-west of the middle', 22, 100],
  ['abroad', -33.9, 18.4],
])('answers a position near by everywhere: %s', (_where, latitude, longitude) => {
  const [realLatitude, realLongitude] = getRealLocation(latitude, longitude);
  expect(Math.hypot(realLatitude - latitude, realLongitude - longitude)).toBeLessThan(0.1);
});
