// The app itself with more pages than it has; bench/run.ts writes the list.
import App from '../../src/app/App';
import { lazyPage } from '../../src/navigation/lazyPage';
import type { Page } from '../../src/navigation/navigation.types';
import { addNav } from '../../src/navigation/registry';
import loaders from '../../dist/bench/pages';

addNav(
  Object.fromEntries(
    (loaders as (() => { default: Page })[]).map((load, place) => [
      `Bench${place}`,
      { screen: lazyPage(load), navigationOptions: { title: `第${place}页` } },
    ]),
  ),
);

export default App;
