import { interaction } from './addressBook';
import { compose } from './compose';
import { messaging } from './messaging';
import { circle } from './posts';
import { shareNews } from './shareNews';

export default [messaging, interaction, circle, shareNews, compose];
