import type { ComponentType } from 'react';

/** Parts of the app by themselves; the address names one. */
const parts: Record<string, () => { default: ComponentType }> = {
  charts: () => require('./charts'),
  chat: () => require('./chat'),
  requests: () => require('./requests'),
};

export default parts[location.pathname.slice(1)]!().default;
