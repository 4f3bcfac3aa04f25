import { configure } from '@testing-library/react-native';
import 'react-native-gesture-handler/jestSetup';

configure({ asyncUtilTimeout: 10_000 }); // the first, uncached run is slow

// Nothing is laid out here: all views lie at the same place.
Object.assign(require('@react-native/jest-preset/jest/MockNativeMethods').default, {
  getBoundingClientRect: () => ({ x: 0, y: 0, width: 100 }),
});

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
// Charts are drawn in the browser and in the stand-in host; here it is enough what they are given.
jest.mock('../src/component/charts/ChartView', () => ({ __esModule: true, default: 'ChartView' }));

// The host's own modules, as far as nearly every test needs them; a test replaces what it looks at.
jest.mock('../src/platform/deviceInfo', () => ({
  deviceInfo: { appVersion: '2.1.0', buildNumber: '933', packageId: 'org.pavona.app', systemVersion: '14' },
  scriptAddress: () => '',
}));
jest.mock('../src/platform/random', () => ({
  randomBytes: (count: number) => Uint8Array.from(require('node:crypto').randomBytes(count) as Buffer),
}));
