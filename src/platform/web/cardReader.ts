import { raiseHostEvent } from '../hostEvents.web';

/** In place of the phone's reader of identity cards: the number is typed. */
export function openCardReader(): void {
  const frame = document.createElement('dialog');
  frame.setAttribute('aria-label', '识别身份证');
  frame.style.cssText = 'border:0;border-radius:8px;padding:24px;width:280px;font:16px sans-serif;color:#333';
  const form = document.createElement('form');
  form.method = 'dialog';
  form.style.cssText = 'display:grid;gap:16px';
  const field = document.createElement('input');
  field.setAttribute('aria-label', '证件号码');
  field.placeholder = '请输入证件号码';
  field.style.cssText = 'padding:12px;border:1px solid #ddd;font-size:16px';
  const done = document.createElement('button');
  done.textContent = '识别完成';
  done.style.cssText = 'border:0;border-radius:4px;padding:12px;background:#e22829;color:#fff;font-size:16px';
  form.append('请对准身份证（示例）', field, done);
  form.onsubmit = () => raiseHostEvent('NativeEvent_IDCardScanEnd', JSON.stringify({ identity: field.value }));
  frame.onclose = () => frame.remove();
  frame.append(form);
  document.body.append(frame);
  frame.showModal();
}
