import { interaction } from './addressBook';
import { circle } from './circle';
import { messaging } from './messaging';
import { shareNews } from './shareNews';
import { voting } from './votes';

export default [messaging, interaction, circle, shareNews, voting];
