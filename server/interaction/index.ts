import { interaction } from './addressBook';
import { circle } from './circle';
import { compose } from './compose';
import { messaging } from './messaging';
import { shareNews } from './shareNews';

export default [messaging, interaction, circle, shareNews, compose];
