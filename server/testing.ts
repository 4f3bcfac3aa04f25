// For Jest: `import { startServer } from '../server/testing'`, before anything that keeps a fetch of its own.
import './core/nodeGlobals';

export { startServer } from './index';
