import './paymentSheet.css';

/** The sheet on which the platform's shop asks whether to pay. Tests answer in its place. */
export const paymentSheet = {
  ask(goods: string, price: string): Promise<boolean> {
    const dialog = document.createElement('dialog');
    dialog.className = 'payment-sheet';
    dialog.ariaLabel = 'Payment';
    dialog.innerHTML = `<form method="dialog"><h2>Confirm your purchase</h2><p><span></span><b></b></p>
      <button value="pay">Pay</button><button value="cancel">Cancel</button></form>`;
    dialog.querySelector('span')!.textContent = goods;
    dialog.querySelector('b')!.textContent = price;
    document.body.append(dialog);
    dialog.showModal();
    return new Promise(resolve => {
      dialog.addEventListener('close', () => {
        dialog.remove();
        resolve(dialog.returnValue === 'pay');
      });
    });
  },
};
