import { showSystemWindow } from './systemWindow';

/** The sheet on which the platform's shop asks whether to pay. Tests answer in its place. */
export const paymentSheet = {
  async ask(goods: string, price: string): Promise<boolean> {
    const answer = await showSystemWindow({
      kind: 'sheet',
      title: 'Confirm your purchase',
      content: `<p><span></span><b></b></p>
        <button class="main" value="pay">Pay</button><button class="plain" value="cancel">Cancel</button>`,
      texts: { span: goods, b: price },
      label: 'Payment',
    });
    return answer === 'pay';
  },
};
