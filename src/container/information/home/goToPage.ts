type Jump = (menuKey: string) => void;

let current: Jump | undefined;

/** Switches the home page to the tab of a menu key; does nothing when no shown tab has it. */
export const goToPage = (menuKey: string): void => current?.(menuKey);

/** The shown home page says here how it switches; answers what ends that. */
export function onGoToPage(jump: Jump): () => void {
  current = jump;
  return () => {
    if (current === jump) current = undefined;
  };
}
