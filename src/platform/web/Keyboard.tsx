import { TextInput } from 'react-native';
import { phone } from '../recorder.web';

type KeyboardEventName = 'keyboardDidShow' | 'keyboardDidHide' | 'keyboardWillShow' | 'keyboardWillHide';
type Listener = (event: { endCoordinates: { height: number } }) => void;

const listeners = new Map<KeyboardEventName, Set<Listener>>();
let visible = false;

/** A browser's page ends at its keyboard; `phone.keyboardHeight` lays one over it, as Android does from 15 on. */
const metrics = () => ({ height: visible ? Number(phone.keyboardHeight ?? 0) : 0 });

const emit = (...names: KeyboardEventName[]) => {
  for (const name of names) for (const listener of listeners.get(name) ?? []) listener({ endCoordinates: metrics() });
};

/** Draws that keyboard, so that pictures show what it covers. */
function drawKeys(): void {
  document.querySelector('#keys')?.remove();
  const { height } = metrics();
  if (!height) return;
  const keys = document.createElement('div');
  keys.id = 'keys';
  keys.ariaHidden = 'true';
  keys.style.cssText = `position:fixed;inset:auto 0 0;height:calc(${height}px + env(safe-area-inset-bottom));
    z-index:99999;background:#cfd3d8`;
  document.body.append(keys);
}

const takesText = (target: EventTarget | null) =>
  target instanceof HTMLTextAreaElement ||
  (target instanceof HTMLInputElement && !['checkbox', 'radio', 'range', 'file', 'button'].includes(target.type));

function change(shown: boolean): void {
  if (visible === shown) return;
  // The navigation kit asks for the field under the name that it has on the phone.
  const state = TextInput.State as unknown as Record<string, () => unknown>;
  state.currentlyFocusedInput ??= () => state.currentlyFocusedField?.();
  visible = shown;
  drawKeys();
  if (shown) {
    emit('keyboardWillShow', 'keyboardDidShow');
    // As the phone's own scroll views do, once the window has become smaller.
    if (metrics().height) setTimeout(() => document.activeElement?.scrollIntoView({ block: 'nearest' }), 100);
  } else emit('keyboardWillHide', 'keyboardDidHide');
}

// A browser doesn't tell of its keyboard: it is there while a text field has the focus.
if (typeof document !== 'undefined') {
  document.addEventListener('focusin', (event) => change(takesText(event.target)));
  document.addEventListener('focusout', (event) => {
    if (!takesText(event.relatedTarget)) change(false);
  });
  // On a phone a tap on a button leaves the keyboard where it is; here the button would take the focus.
  const controls = [
    'button',
    ...['button', 'radio', 'checkbox', 'switch', 'tab'].map((role) => `[role="${role}"]`),
  ].join();
  document.addEventListener('mousedown', (event) => {
    if (visible && (event.target as Element).closest(controls)) event.preventDefault();
  });
}

const Keyboard = {
  isVisible: () => visible,
  dismiss() {
    const field = document.activeElement;
    if (takesText(field)) (field as HTMLElement).blur();
    change(false); // a field that was taken away told nobody
  },
  addListener(name: KeyboardEventName, listener: Listener) {
    const known = listeners.get(name) ?? new Set();
    listeners.set(name, known.add(listener));
    return { remove: () => void known.delete(listener) };
  },
  removeAllListeners: (name: KeyboardEventName) => void listeners.delete(name),
  scheduleLayoutAnimation() {},
  metrics: () => (visible ? metrics() : undefined),
};
export default Keyboard;
