import { toBackground } from './background';

const names: Record<string, string> = { weixin: '微信支付', alipays: '支付宝', alipay: '支付宝' };

export const isPayApp = (scheme: string): boolean => scheme in names;

/**
 * Stands in for a payment app: it lies over the page, which is in the background meanwhile, and lets the user pay, break
 * off or just go back. The sample server's link names the sum and where to say what became of the order.
 */
export function openPayApp(address: string): void {
  const facts = new URLSearchParams(address.split('?')[1]);
  const frame = document.createElement('dialog');
  const name = names[address.split(':')[0]!]!;
  frame.setAttribute('aria-label', name);
  frame.style.cssText =
    'border:0;padding:120px 32px;box-sizing:border-box;width:100vw;height:100vh;max-width:none;max-height:none;background:#fff;color:#333;text-align:center;font:17px sans-serif';
  frame.innerHTML = '<p></p><p style="font-size:36px"></p>';
  frame.children[0]!.textContent = `${name}（示例）`;
  frame.children[1]!.textContent = `¥${facts.get('sum') ?? ''}`;
  const answer = (text: string, outcome?: string) => {
    const button = document.createElement('button');
    button.textContent = text;
    button.style.cssText =
      'display:block;width:100%;margin-top:16px;padding:12px;border:1px solid #ddd;background:#fff;font:inherit';
    button.onclick = async () => {
      const settle = facts.get('settle');
      if (outcome && settle) await fetch(`${settle}?outcome=${outcome}`, { method: 'POST' }).catch(() => {});
      frame.close();
    };
    frame.append(button);
  };
  answer('确认付款', 'PAY_SUCCESS');
  answer('付款失败', 'PAY_FAIL');
  answer('不付款，返回');
  frame.onclose = () => {
    frame.remove();
    toBackground(false);
  };
  document.body.append(frame);
  frame.showModal();
  toBackground(true);
}
