import { settings } from '../core/settings';
import { lazyPage } from '../navigation/lazyPage';
import { addNav } from '../navigation/registry';

// No customer's build has these pages.
if (__DEV__ || settings.sampleHint) {
  addNav({
    'dev/components': {
      screen: lazyPage(() => require('./ComponentsPage')),
      navigationOptions: ({ navigation }) => ({ title: navigation.state.params.section ?? '组件' }),
    },
  });
}
