/*
 * Shows notifications as banners above the page, stacked in one host element that is made on first
 * use and shared by later ones. The host's shadow root keeps the banner styles and the app's
 * apart. Each banner settles its own promise by a tap, by its close button or by running out of
 * time, and only the tap gives true.
 */
import { element } from './dialog';

/** How long a phone shows a notification above the app. */
const SHOWN_FOR = 8000;

const style = `
  :host {
    position: fixed; z-index: 100000; inset: max(8px, env(safe-area-inset-top)) 8px auto; display: grid; gap: 8px;
    max-width: 420px; margin: auto; font: 16px/1.4 -apple-system, 'PingFang SC', 'Noto Sans CJK SC', 'Microsoft YaHei', sans-serif;
  }
  div {
    display: flex; border-radius: 16px; background: #fff; color: #1d2733; box-shadow: 0 8px 32px rgb(16 30 54 / 28%);
    animation: arrive 200ms ease-out;
  }
  @keyframes arrive { from { opacity: 0; transform: translateY(-24px); } }
  @media (prefers-reduced-motion: reduce) { div { animation: none; } }
  button { min-width: 48px; min-height: 48px; border: 0; border-radius: 16px; background: none; color: inherit; font: inherit; cursor: pointer; }
  button:focus-visible { outline: 3px solid #ffb400; outline-offset: -3px; }
  .open { flex: 1; padding: 12px 0 12px 16px; text-align: start; overflow-wrap: anywhere; }
  .open small { display: block; margin-bottom: 2px; color: #526072; font-size: 13px; }
  .close { color: #526072; font-size: 20px; }
`;

/** Shows a notification at the top of the screen, the newest first, and tells whether the user tapped it. */
export function showBanner(text: string): Promise<boolean> {
  const screen = bannersOnScreen();
  const banner = element('div', '');
  banner.setAttribute('role', 'status');
  const open = element('button', '', 'open');
  // The text goes in as a string and becomes a text node, so markup in a notification is shown and
  // not run.
  open.append(element('small', `${document.title} · 现在`), text);
  const close = element('button', '×', 'close');
  close.setAttribute('aria-label', '忽略通知');
  banner.append(open, close);
  screen.prepend(banner);

  return new Promise((resolve) => {
    // May be called more than once, as the timer still runs after a click. The later calls change
    // nothing: the banner is already out of the page, and a promise settles only once.
    const answer = (isOpened: boolean) => {
      banner.remove();
      resolve(isOpened);
    };
    open.addEventListener('click', () => answer(true));
    close.addEventListener('click', () => answer(false));
    setTimeout(() => answer(false), SHOWN_FOR);
  });
}

/**
 * Takes the host away with all banners in it. Their timers go on, so each open promise still
 * resolves to false when its time is up, and the next notification makes a new host.
 */
export function clearBanners() {
  document.querySelector('phone-stand-in-banners')?.remove();
}

function bannersOnScreen(): ShadowRoot {
  let host = document.querySelector('phone-stand-in-banners');
  if (!host) {
    host = document.createElement('phone-stand-in-banners');
    host.attachShadow({ mode: 'open' }).append(element('style', style));
    document.body.append(host);
  }
  // Filled only because the root is attached in open mode; for a closed one this would be null.
  return host.shadowRoot!;
}
