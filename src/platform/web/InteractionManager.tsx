type Task = (() => void) | { run?: () => void; gen?: () => Promise<unknown> };

/**
 * As on the phone, work that may wait is done next. react-native-web would put it off until the browser is idle, which
 * it is not while a finger scrolls: lists would run out of rows.
 */
const InteractionManager = {
  Events: { interactionStart: 'interactionStart', interactionComplete: 'interactionComplete' },
  runAfterInteractions(task?: Task) {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const done = new Promise<unknown>((resolve) => {
      timer = setTimeout(() => resolve(typeof task === 'function' ? task() : (task?.run ?? task?.gen)?.()));
    });
    // oxlint-disable-next-line unicorn/no-thenable -- the phone's answer is one
    return { then: done.then.bind(done), done: done.then.bind(done), cancel: () => clearTimeout(timer) };
  },
  createInteractionHandle: () => -1,
  clearInteractionHandle() {},
  addListener: () => ({ remove() {} }),
  setDeadline() {},
};
export default InteractionManager;
