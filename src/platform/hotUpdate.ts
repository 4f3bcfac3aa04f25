import type { ComponentType } from 'react';

/** The hot-update service would check by itself at every start; the app makes its own checks. */
export const wrapRoot = (root: ComponentType): ComponentType => root;
