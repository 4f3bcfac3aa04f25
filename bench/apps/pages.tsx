// The app itself with more pages than it has; bench/run.ts writes the list.
import App from '../../src/app/App';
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

export default App;
