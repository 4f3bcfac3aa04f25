/** Something was posted: every open timeline loads anew. */
export const TRIGGER_REFRESH_REDLIST = '@@interaction/TRIGGER_REFRESH_REDLIST';
