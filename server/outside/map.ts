/*
 * Answers what lies at a point on the map, with invented places in one made-up city. A request
 * must carry both keys from the settings, then coordinates in range; places are added only when
 * `pois` is 1. Refusals travel in the `status` of the body, not as an HTTP error.
 */
import { Hono } from 'hono';
import { mapService } from '../../settings/sample.json';
import { randomOf } from '../core/random';

const streets = ['云杉路', '望江路', '青石巷', '学院街', '澄江大道', '滨河西路'];
const names = [
  '党群服务中心',
  '市民广场',
  '青年志愿者之家',
  '图书馆',
  '人民公园南门',
  '社区卫生服务站',
  '红色教育基地（原第一机械厂旧址陈列馆）',
  '体育中心',
  '老街茶馆',
  '产业园区3号楼',
  '中心小学',
  '公交总站',
];

function placesAround(location: string) {
  const random = randomOf(location);
  return random.some(names, 10).map((name, place) => {
    // One street serves both fields: 学院街 gives a name starting with 学院 and an address on 学院街.
    const street = random.pick(streets);
    return {
      uid: `place-${location}-${place}`,
      name: name.startsWith('红色') ? name : street.replace(/大道|路|巷|街/, '') + name,
      addr: `云川省澄江市临江区${street}${random.int(1, 280)}号${random.chance(0.2) ? '（地铁2号线望江站B出口向北步行300米，沿河边绿道可达）' : ''}`,
    };
  });
}

/** The outside map service. It knows only places within the country. */
export function mapServer(): Hono {
  const app = new Hono();
  app.get('/geocoder/v2/', (c) => {
    const { ak, mcode, location = '', pois } = c.req.query();
    if (ak !== mapService.accessKey || mcode !== mapService.securityCode) {
      return c.json({ status: 200, message: '应用不存在，请检查访问密钥' });
    }
    const [latitude = NaN, longitude = NaN] = location.split(',').map(Number);
    // The negated test also refuses NaN: an empty `location` gives latitude 0 and longitude NaN.
    if (!(Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180)) return c.json({ status: 2, message: '参数错误' });
    const isKnown = latitude > 18 && latitude < 54 && longitude > 73 && longitude < 136;
    return c.json({
      status: 0,
      result: {
        addressComponent: { city: isKnown ? '澄江市' : '' },
        ...(isKnown && pois === '1' && { pois: placesAround(location) }),
      },
    });
  });
  return app;
}
