import { interaction } from './addressBook';
import { circle } from './circle';
import { messaging } from './messaging';
import { shareNews } from './shareNews';

export default [messaging, interaction, circle, shareNews];
