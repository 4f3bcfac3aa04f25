import { letterRoutes } from './letters';
import { transfers } from './transfers';

export default [transfers, letterRoutes];
