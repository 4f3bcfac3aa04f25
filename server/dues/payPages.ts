/*
 * Serves the page that stands for a payment service. It finds the order, follows the wish for
 * pages, and otherwise hands on an app link with the sum and an address; a POST to that address
 * with an outcome calls `settle`.
 */
import type { OpenCall, Routes } from '../core/routes';
import { find } from '../core/routes';
import { orders, settle, wishes } from './dues';

/** The pages of the two payment services. They lead the phone to their apps, a browser by a message to the frame's owner. */
async function payPage({ world, param, address, c }: OpenCall): Promise<Response> {
  const { id, request } = find(orders(world), param('id'), '订单');
  const { page } = wishes(world);
  // After the 30 seconds the normal page follows.
  if (page === 'hangs') await new Promise((resolve) => setTimeout(resolve, 30_000));
  if (page === 'complains') {
    const body = '<p>商家参数格式有误，请联系商家解决！</p>';
    return c.html(`<body>${body}<script>parent.postMessage({ body: ${JSON.stringify(body)} }, '*')</script></body>`);
  }
  const app = request.paymentMethod === 'ALIPAY' ? 'alipays://platformapi/startapp' : 'weixin://wap/pay';
  // An amount of 5000 becomes the sum 50.00.
  const facts = new URLSearchParams({
    sum: (request.paymentAmount / 100).toFixed(2),
    settle: `${address}/pay/settle/${id}`,
  });
  return c.html(`<body><script>
const link = ${JSON.stringify(`${app}?${facts}`)};
if (parent === window) location.href = link;
else parent.postMessage({ link, body: '' }, '*');
</script></body>`);
}

export function payPages({ open }: Routes): void {
  open.get('/pay/page/:id', payPage);
  // The form for ALIPAY arrives by POST, while a `payUrl` is simply opened.
  open.post('/pay/page/:id', payPage);
  open.post('/pay/settle/:id', ({ world, param, query }) => settle(world, param('id'), query('outcome')));
}
