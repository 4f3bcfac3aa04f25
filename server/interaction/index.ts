/*
 * Gathers the route functions of the interaction area into one list, exported as the default.
 */
import { interaction } from './addressBook';
import { circle } from './circle';
import { compose } from './compose';
import { messaging } from './messaging';
import { shareNews } from './shareNews';
import { voting } from './votes';

export default [messaging, interaction, circle, shareNews, compose, voting];
