const { PI } = Math;
/** Krasovsky's ellipsoid: its longer half axis in metres, and its eccentricity squared. */
const a = 6378245;
const ee = 0.006693421622965943;
/** PI for 3000 steps to the half circle, in degrees. */
const xPI = 52.35987755982988;

/** Two of the waves by which GCJ-02 is shifted against WGS-84. */
const waves = (first: number, firstAngle: number, second: number, secondAngle: number): number =>
  (2 * (first * Math.sin(firstAngle) + second * Math.sin(secondAngle))) / 3;

function toGCJ02(lat: number, lon: number): [number, number] {
  const x = lon - 105;
  const y = lat - 35;
  const both = waves(20, 6 * x * PI, 20, 2 * x * PI);
  const dLat =
    2 * x -
    100 +
    3 * y +
    0.2 * y * y +
    0.1 * x * y +
    0.2 * Math.sqrt(Math.abs(x)) +
    both +
    waves(20, y * PI, 40, (y / 3) * PI) +
    waves(160, (y / 12) * PI, 320, (y * PI) / 30);
  const dLon =
    300 +
    x +
    2 * y +
    0.1 * x * x +
    0.1 * x * y +
    0.1 * Math.sqrt(Math.abs(x)) +
    both +
    waves(20, x * PI, 40, (x / 3) * PI) +
    waves(150, (x / 12) * PI, 300, (x / 30) * PI);
  const r = (lat / 180) * PI;
  const m = 1 - ee * Math.sin(r) * Math.sin(r);
  const s = Math.sqrt(m);
  return [lat + (180 * dLat) / (((a * (1 - ee)) / (m * s)) * PI), lon + (180 * dLon) / ((a / s) * Math.cos(r) * PI)];
}

function toBD09(lat: number, lon: number): [number, number] {
  const z = Math.sqrt(lon * lon + lat * lat) + 0.00002 * Math.sin(lat * xPI);
  const angle = Math.atan2(lat, lon) + 0.000003 * Math.cos(lon * xPI);
  return [z * Math.sin(angle) + 0.006, z * Math.cos(angle) + 0.0065];
}

/**
 * A position of the phone (WGS-84) as the map service counts it (BD-09): latitude and longitude. Positions abroad are
 * shifted too, though the service's maps are not.
 */
export const getRealLocation = (latitude: number, longitude: number): [latitude: number, longitude: number] =>
  toBD09(...toGCJ02(latitude, longitude));
