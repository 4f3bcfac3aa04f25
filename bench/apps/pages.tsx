// An area with more pages than the app has; bench/tools.ts writes the list.
import { lazyPage } from '../../src/component/lazyPage';
import type { Page } from '../../src/navigation/navigation.types';
import { addNav } from '../../src/navigation/registry';

const loaders: (() => { default: Page })[] = require('../../dist/bench/pages').default;

addNav(
  Object.fromEntries(
    loaders.map((load, place) => [
      `Bench${place}`,
      { screen: lazyPage(load), navigationOptions: { title: `第${place}页` } },
    ]),
  ),
);
