import { component } from './pickers';
import { storage } from './storage';

export default [storage, component];
