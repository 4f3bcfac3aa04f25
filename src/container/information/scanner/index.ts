/*
 * Adds the scanner's three pages to the navigation when imported; each page's `require` sits in a
 * function that is handed to `lazyPage`.
 */
import { lazyPage } from '../../../navigation/lazyPage';
import { addNav } from '../../../navigation/registry';

addNav({
  QRCode: {
    screen: lazyPage(() => require('./pages/QRCode')),
    navigationOptions: { header: null },
    fullScreen: true,
  },
  QRCodeText: { screen: lazyPage(() => require('./pages/QRCodeText')), navigationOptions: { title: '扫描结果' } },
  QRResult: { screen: lazyPage(() => require('./pages/QRResult')), navigationOptions: { title: '扫码结果' } },
});
