import { interaction } from './addressBook';
import { compose } from './compose';
import { messaging } from './messaging';

export default [messaging, interaction, compose];
