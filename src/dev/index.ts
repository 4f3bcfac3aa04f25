/*
 * Registers a component sample page while the module loads, in development or when the settings
 * carry a sample hint. The title is the requested section, else a fixed label.
 */
import { page } from '../component/lazyPage';
import { settings } from '../core/settings';
import { defineArea } from '../navigation/defineArea';

// No customer's build has these pages.
if (__DEV__ || settings.sampleHint) {
  defineArea('dev', {
    pages: {
      'dev/components': page(
        () => require('./ComponentsPage'),
        ({ navigation }) => ({ title: navigation.state.params.section ?? '组件' }),
      ),
    },
  });
}

declare module '../navigation/routes' {
  interface Routes {
    'dev/components': { section?: string };
  }
}
