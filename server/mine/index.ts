/*
 * Gathers the route functions of this folder into one list.
 */
import { announcementArea } from './announcements';
import { credit } from './credit';
import { feedback } from './feedback';
import { myComments } from './myComments';
import { mine } from './profile';

export default [mine, credit, feedback, myComments, announcementArea];
