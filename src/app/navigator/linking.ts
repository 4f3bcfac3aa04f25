import type { LinkingOptions } from '@react-navigation/native';

/** Pages have addresses in the browser only. */
export const linking = (_kindOf: (name: string) => 'card' | 'modal' | undefined): LinkingOptions<{}> | undefined =>
  undefined;

export const forgetAddress = (): void => {};
