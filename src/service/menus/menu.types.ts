import type { ImageSourcePropType } from 'react-native';
import type { RouteName } from '~/navigation/routes';

/** A function of the app: where it opens, and by which server resources and topic codes it is known. */
export interface MenuEntry {
  title: string;
  link?: RouteName;
  paths: string[];
  /** The entry's identity for badges, aliases and tab jumps. */
  menuKey: string;
  icon?: ImageSourcePropType;
  params?: Record<string, any>;
  /** Opens an outside app or page. */
  isThirdApp?: boolean;
  id?: string;
  /** The user can't take it off the home page. */
  fixed?: boolean;
}

export interface MenuGroup {
  title: string;
  children: MenuEntry[];
}

/** A node of the tree in which the server says what the user may use. */
export interface ServerResource {
  id?: string;
  resName?: string;
  resPath: string;
  icon?: string;
  isThirdApp?: boolean;
  fixed?: boolean;
  children?: ServerResource[];
}

/** Menu key to the customer's own name for it. */
export type MenuAliasMap = Record<string, string>;

declare module '~/store/state' {
  interface RootState {
    /** The top level of what the server lets the user do. */
    menus: ServerResource[];
    learnMenus: MenuEntry[];
    groupMenus: MenuGroup[];
    interactionMenus: MenuEntry[];
    myMenus: MenuEntry[];
    serviceMenus: MenuEntry[];
    menuAlias: MenuAliasMap;
  }
}
