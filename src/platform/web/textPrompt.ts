/*
 * Asks for a text in a small modal dialog and answers with an event that carries the caller's
 * `index` and the text. Escape, the browser's back and the cancel button close it without an
 * event, so the asker hears nothing then.
 */
import { raiseHostEvent } from '../hostEvents.web';
import { showHostScreen } from './hostScreen';

/** In place of the host's dialog that asks for a text. */
export function openTextPrompt({ index, placeHolder }: { index: number; placeHolder: string }): void {
  const frame = document.createElement('dialog');
  frame.setAttribute('aria-label', placeHolder);
  frame.style.cssText = 'border:0;border-radius:8px;padding:24px;width:280px;font:16px sans-serif;color:#333';
  const form = document.createElement('form');
  // Submitting closes the dialog and sends nothing over the network. Both buttons submit, as that
  // is a button's default type.
  form.method = 'dialog';
  form.style.cssText = 'display:grid;grid-template-columns:1fr 1fr;gap:16px';
  const field = document.createElement('textarea');
  field.placeholder = placeHolder;
  field.rows = 3;
  field.style.cssText = 'grid-column:1/3;padding:12px;border:1px solid #ddd;font:inherit;resize:none';
  const button = (text: string, look: string) => {
    const made = document.createElement('button');
    made.textContent = text;
    made.value = text;
    made.style.cssText = `border:0;border-radius:4px;padding:12px;font-size:16px;${look}`;
    return made;
  };
  form.append(field, button('取消', 'background:#eee;color:#333'), button('确定', 'background:#e22829;color:#fff'));
  // The value of the pressed button tells the two apart. An empty text is sent as well.
  form.onsubmit = ({ submitter }) => {
    if ((submitter as HTMLButtonElement | null)?.value !== '确定') return;
    raiseHostEvent('NativeEvent_ADInputAlertSure', JSON.stringify({ index, content: field.value }));
  };
  frame.append(form);
  showHostScreen(frame);
}
