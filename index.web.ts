import './src/app/start';
import { registerRootComponent } from 'expo'; // fast refresh and the page's root element
import App from './src/app/App';

registerRootComponent(App);
