import type { NavigationContainerRef } from '@react-navigation/native';

/** On the phone the navigation kit listens to the back key itself. */
export const useBackKey = (_container: { current: NavigationContainerRef<{}> | null }): void => {};
