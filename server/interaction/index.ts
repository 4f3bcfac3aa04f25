import { interaction } from './addressBook';
import { messaging } from './messaging';
import { voting } from './votes';

export default [messaging, interaction, voting];
