import { interaction } from './addressBook';
import { messaging } from './messaging';

export default [messaging, interaction];
