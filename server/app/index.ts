import { launch } from './launch';
import { resources } from './resources';

export default [resources, launch];
