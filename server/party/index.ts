import { channels } from './channels';
import { checkups } from './checkups';
import { managers } from './managers';
import { menus } from './menus';

export default [menus, channels, checkups, managers];
