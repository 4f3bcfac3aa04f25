import { createContext } from 'react';

/** Whether the tab that something stands in is the one that its page shows. */
export const InView = createContext(true);
