// Which pages a page leads to, and what it opens them with.
import { fibersOf, type ViewNode } from './standIn.ts';
import type { Params, Phone } from './visit.ts';

interface Way {
  name: string;
  params?: Params;
}

/** All rows of a list lead to pages of the same kinds. */
const rowsPressed = 2;
/** What a press has uncovered, such as the choices of a sheet, is pressed too. */
const rounds = 3;

function isPressed(view: ViewNode): boolean {
  if (!view.props.onClick) return false;
  const cell = [...fibersOf(view)].find(({ memoizedProps }) => memoizedProps?.cellKey !== undefined);
  return !cell || cell.index < rowsPressed;
}

/** The views of a page, and those that lie over it. */
export function viewsFrom(phone: Phone, page: unknown): ViewNode[] {
  const below = new Set();
  const isOfPage = (view: ViewNode) => {
    for (const fiber of fibersOf(view)) {
      if (below.has(fiber)) return false;
      if (fiber.memoizedProps?.navigation === page) return true;
      below.add(fiber);
    }
    return false;
  };
  const views = phone.views();
  return views.slice(views.findIndex(isOfPage));
}

/** Presses everything on the top page. Whatever that would open or close is noted, and stays as it is. */
export async function waysFrom(phone: Phone): Promise<Way[]> {
  const top = phone.topPage();
  const ways: Way[] = [];
  const note = (name: string, params?: Params) => ways.push({ name, params }) > 0; // as if it had opened
  const stay = () => {};
  const noting = {
    navigate: note,
    push: note,
    replace: note,
    reset: (pages: Way[]) => void ways.push(...pages),
    goBack: stay,
    pop: stay,
    closeFrom: stay,
  };
  const handles = [top, phone.appStore().getState().nav];
  const own = handles.map((handle) => Object.fromEntries(Object.keys(noting).map((name) => [name, handle[name]])));
  for (const handle of handles) Object.assign(handle, noting);

  const pressed = new Set<unknown>();
  for (let round = 0; round < rounds; round++) {
    for (const view of viewsFrom(phone, top).filter((one) => isPressed(one) && !pressed.has(one.handle))) {
      pressed.add(view.handle);
      const before = ways.length;
      phone.click(view);
      if (ways.length > before) await phone.settle(210); // some answer only once in so long
    }
    await phone.settle(210);
  }
  handles.forEach((handle, at) => Object.assign(handle, own[at]));
  return ways;
}
