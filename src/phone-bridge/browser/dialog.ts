/** Who asks: it gives the dialog its name and colour. */
export type Asker = '微信' | '支付宝' | '手机';

interface Question<T> {
  from: Asker;
  title: string;
  /** A sum in yuan, shown large. */
  amount?: string;
  text?: string;
  /** Label and value, line by line. */
  details?: [string, string][];
  /** From top to bottom; the first is the main one, the last is also the answer of the Escape key. */
  choices: { label: string; value: T }[];
}

const colours: Record<Asker, string> = { 微信: '#07a35a', 支付宝: '#1268e0', 手机: '#44546a' };

const style = `
  dialog {
    box-sizing: border-box; width: min(340px, calc(100vw - 32px)); max-height: calc(100dvh - 48px);
    margin: auto; padding: 0; border: 0; border-radius: 18px; overflow: hidden;
    background: #fff; color: #1d2733; box-shadow: 0 18px 60px rgb(16 30 54 / 30%);
    font: 16px/1.5 -apple-system, 'PingFang SC', 'Noto Sans CJK SC', 'Microsoft YaHei', sans-serif; text-align: center;
  }
  dialog[open] { display: flex; flex-direction: column; outline: none; animation: appear 160ms ease-out; }
  dialog::backdrop { background: rgb(16 24 40 / 50%); }
  @keyframes appear { from { opacity: 0; transform: translateY(16px); } }
  @media (prefers-reduced-motion: reduce) { dialog[open] { animation: none; } }
  header { padding: 12px 20px; background: var(--colour); color: #fff; font-weight: 600; letter-spacing: 1px; }
  section { padding: 20px 20px 8px; overflow: hidden auto; overflow-wrap: anywhere; }
  h2 { margin: 0 0 8px; font-size: 19px; line-height: 1.4; }
  p { margin: 0 0 12px; color: #526072; }
  .amount { margin: 4px 0 12px; color: inherit; font-size: 34px; font-weight: 600; line-height: 1.3; }
  dl { margin: 0 0 12px; border-top: 1px solid #e8ebf0; text-align: start; }
  dl div { display: flex; gap: 16px; padding: 10px 0; border-bottom: 1px solid #e8ebf0; }
  dt { flex: none; color: #526072; }
  dd { flex: 1; margin: 0; }
  footer { display: grid; gap: 8px; padding: 8px 20px 20px; }
  section:has(+ .many) { flex: none; }
  .many { overflow: hidden auto; }
  button {
    min-height: 46px; padding: 6px 12px; border: 0; border-radius: 12px; background: #eff2f6; color: #1d2733; font: inherit; cursor: pointer;
  }
  button:first-child { background: var(--colour); color: #fff; font-weight: 600; }
  button:focus-visible { outline: 3px solid #ffb400; outline-offset: 2px; }
`;

/**
 * Asks the user in the name of another app or of the phone. The dialog lives in a shadow root, so that the app's styles
 * and its own leave one another alone, and in the browser's top layer, above every overlay of the app.
 */
export function ask<T>(question: Question<T>): Promise<T> {
  const host = document.createElement('phone-stand-in-dialog');
  const dialog = element('dialog', '');
  dialog.setAttribute('aria-label', question.title);
  dialog.style.setProperty('--colour', colours[question.from]);

  const body = element('section', '');
  body.append(element('h2', question.title));
  if (question.amount) body.append(element('p', `¥ ${question.amount}`, 'amount'));
  if (question.text) body.append(element('p', question.text));
  if (question.details?.length) body.append(list(question.details));

  const footer = element('footer', '', question.choices.length > 4 ? 'many' : '');
  dialog.append(element('header', question.from), body, footer);
  host.attachShadow({ mode: 'open' }).append(element('style', style), dialog);
  document.body.append(host);

  return new Promise<T>((resolve) => {
    const answer = (value: T) => {
      host.remove();
      resolve(value);
    };
    for (const { label, value } of question.choices) {
      const button = element('button', label);
      button.type = 'button';
      button.addEventListener('click', () => answer(value));
      footer.append(button);
    }
    const last = question.choices.at(-1)!;
    dialog.addEventListener('cancel', () => answer(last.value));
    dialog.showModal();
    // Otherwise the first button gets the focus, and a long text opens scrolled to its end.
    dialog.tabIndex = -1;
    dialog.focus();
  });
}

function list(details: [string, string][]) {
  const lines = element('dl', '');
  for (const [label, value] of details) {
    const line = element('div', '');
    line.append(element('dt', label), element('dd', value));
    lines.append(line);
  }
  return lines;
}

export function element<K extends keyof HTMLElementTagNameMap>(tag: K, text: string, className = '') {
  const created = document.createElement(tag);
  created.textContent = text;
  if (className) created.className = className;
  return created;
}
