/*
 * Runs the start module, then registers the wrapped App under the name app.
 */
import './src/app/start';
import { AppRegistry } from 'react-native';
import App from './src/app/App';
import { wrapRoot } from './src/platform/hotUpdate';

AppRegistry.registerComponent('app', () => wrapRoot(App));
