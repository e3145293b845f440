import type { Browser, BrowserContext, Locator, Page, Request } from '@playwright/test';
import sharp from 'sharp';
import { openPage } from '../../e2e/app';
import { type Person, startAs } from '../../e2e/start-as';
import { PICTURE_WIDTH } from '../../src/common-modules/help-center/topics/help-template';
import { MOMENT } from './pinned-clock';

const SCREEN = { width: PICTURE_WIDTH, height: 844 };
/** Sharp enough for a phone, on which a picture is a little narrower than the screen that it shows. */
const SCALE = 2;

/** A control by all that stands on it, by a part of that, or found in any other way. */
type Control = string | RegExp | Locator;

type Cookies = Parameters<BrowserContext['addCookies']>[0];

/** What all phones share. */
export interface Studio {
  browser: Browser;
  /** Where the app is. */
  baseURL: string;
  /** How much of the screen the picture of this name shows. */
  heightOf(name: string): number;
  keep(name: string, png: Buffer): Promise<void>;
}

/** Somebody’s phone on the way through the app. */
export class Phone {
  private readonly underWay = new Set<Request>();

  private constructor(
    private readonly studio: Studio,
    /** For what the methods below do not offer. */
    readonly page: Page,
  ) {
    page.on('request', (request) => {
      // An event source never ends.
      if (request.resourceType() !== 'eventsource') this.underWay.add(request);
    });
    page.on('requestfinished', (request) => this.underWay.delete(request));
    page.on('requestfailed', (request) => this.underWay.delete(request));
  }

  /** Opens the app in a world of its own, as the samples have it, or in the one that these cookies name. */
  static async openAs(person: Person, studio: Studio, cookies: Cookies = []): Promise<Phone> {
    const context = await studio.browser.newContext({
      baseURL: studio.baseURL,
      viewport: SCREEN,
      deviceScaleFactor: SCALE,
      hasTouch: true,
      locale: 'zh-CN',
      timezoneId: 'Asia/Shanghai',
    });
    await context.addCookies(cookies);
    // The clock makes up for the days since that moment by a negative time, and more than 24 would be read as a long wait.
    const noNegativeTime =
      '{ const wait = setTimeout; window.setTimeout = (work, time) => wait(work, Math.max(0, time)) }';
    await context.addInitScript(noNegativeTime);
    await context.clock.setFixedTime(MOMENT);
    const phone = new Phone(studio, await context.newPage());
    await startAs(phone.page, person, '/?ionic:animated=false');
    return phone;
  }

  /** Somebody else’s phone, who sees what this one’s owner does. */
  async beside(person: Person): Promise<Phone> {
    const cookies = await this.page.context().cookies();
    return Phone.openAs(
      person,
      this.studio,
      cookies.filter(({ name }) => name === 'world'),
    );
  }

  /**
   * Opens a page above the others, by its address. Better tap as the reader does, so that what the text says is tried
   * out.
   */
  async open(address: string, params: object = {}): Promise<void> {
    await openPage(this.page, address, params);
  }

  /** What has this name and can be seen, the topmost if there are several. */
  find(name: string | RegExp): Locator {
    const { page } = this;
    return (
      page
        .getByRole('button', { name, exact: true })
        .or(page.getByRole('tab', { name, exact: true }))
        .or(page.getByText(name, { exact: true }))
        .or(page.getByLabel(name, { exact: true }))
        // What stands on a segment lies above the button inside it.
        .and(page.locator(':not(ion-segment-button button)'))
        .filter({ visible: true })
        .last()
    );
  }

  async tap(control: Control): Promise<void> {
    // The page that is about to leave the screen may have the same.
    await this.rest();
    await this.locate(control).click();
  }

  /** Types into the field with this label. */
  async fill(label: string, text: string): Promise<void> {
    // What the page still loads would take its place.
    await this.rest();
    await this.page.getByLabel(label).filter({ visible: true }).last().fill(text);
  }

  /** Takes away what readers will not find, as production builds leave it out. */
  async hide(control: Control): Promise<void> {
    await this.locate(control).evaluate((element) => {
      const host = (element.getRootNode() as ShadowRoot).host ?? element;
      host.closest('ion-item, ion-button, .card')!.remove();
    });
  }

  /** Turns the open wheels, from the left, and confirms. */
  async turn(...choices: string[]): Promise<void> {
    for (const [place, choice] of choices.entries()) {
      await this.tap(this.page.locator('ion-picker-column').nth(place).getByText(choice, { exact: true }));
    }
    await this.tap('确定');
  }

  /** Takes a picture of the part of the screen where these controls are, with a ring around each. */
  async show(name: string, ...controls: Control[]): Promise<void> {
    await this.take(name, controls, true);
  }

  /** Takes a picture of the part of the screen where something is that needs no ring. */
  async showAround(name: string, ...controls: Control[]): Promise<void> {
    await this.take(name, controls, false);
  }

  /** Shows a control, then taps it. */
  async showAndTap(name: string, control: Control): Promise<void> {
    await this.show(name, control);
    await this.tap(control);
  }

  private locate(control: Control): Locator {
    return typeof control === 'string' || control instanceof RegExp ? this.find(control) : control;
  }

  /** Until every reply is there, no passing message is left and the screen has stopped changing. */
  private async rest(): Promise<void> {
    let before: Buffer | undefined;
    for (let looks = 0; looks < 100; looks++) {
      const now = await this.page.screenshot({ animations: 'disabled' });
      const isTelling = await this.page.locator('ion-toast').filter({ visible: true }).count();
      if (!this.underWay.size && !isTelling && before?.equals(now)) return;
      before = now;
      await this.page.waitForTimeout(100);
    }
    throw new Error('The screen does not come to rest.');
  }

  /** On a screen as low as the picture, so that the page’s title and its buttons at the bottom are always in it. */
  private async take(name: string, shown: Control[], withRings: boolean): Promise<void> {
    const controls = shown.map((control) => this.locate(control));
    await this.rest();
    await this.page.setViewportSize({ ...SCREEN, height: this.studio.heightOf(name) });
    for (const control of controls) await control.evaluate(bringIntoView);
    await this.rest();
    await this.page.evaluate(hideCutLines);
    if (withRings) for (const control of controls) await control.evaluate(drawRing);
    const drawn = await this.page.screenshot({ animations: 'disabled' });
    await this.page.evaluate(() => {
      CSS.highlights.clear();
      document.querySelectorAll('.ring').forEach((ring) => ring.remove());
    });
    await this.page.setViewportSize(SCREEN);
    await this.studio.keep(
      name,
      await sharp(drawn).png({ palette: true, quality: 90, dither: 0, effort: 10 }).toBuffer(),
    );
  }
}

/** Runs in the browser. What cannot be seen comes to the middle. */
function bringIntoView(element: Element & { scrollIntoViewIfNeeded?(): void }): void {
  element.scrollIntoViewIfNeeded!();
}

/** Runs in the browser. A line of which the picture would show a half looks like a fault, so its place stays empty. */
function hideCutLines(): void {
  const cut = new Highlight();
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  for (let text = texts.nextNode() as Text | null; text; text = texts.nextNode() as Text | null) {
    const page = text.parentElement!.closest('ion-content')?.getBoundingClientRect();
    const edges = [page?.top ?? 0, Math.min(page?.bottom ?? innerHeight, innerHeight)];
    for (let place = 0; place < text.length; place++) {
      const letter = new Range();
      letter.setStart(text, place);
      letter.setEnd(text, place + 1);
      const { top, bottom, height } = letter.getBoundingClientRect();
      // Above and below a letter its line is empty.
      if (edges.some((edge) => top + height / 8 < edge && edge < bottom - height / 8)) cut.add(letter);
    }
  }
  CSS.highlights.set('cut', cut);
  const style = new CSSStyleSheet();
  style.replaceSync('::highlight(cut) { color: transparent }');
  document.adoptedStyleSheets = [style];
}

/** Runs in the browser, around the whole control that the element is a part of. The ring stays on the screen. */
function drawRing(element: Element): void {
  const host = (element.getRootNode() as ShadowRoot).host ?? element;
  const whole = host.closest('ion-item, ion-button, ion-tab-button, ion-segment-button, button, a') ?? host;
  const { left, top, right, bottom } = whole.getBoundingClientRect();
  // Closer around a single line, whose neighbours are to stay readable.
  const gap = bottom - top < 26 ? 0 : 6;
  const x = Math.max(left - 6, 3);
  const y = Math.max(top - gap, 3);
  const ring = document.createElement('div');
  ring.className = 'ring';
  Object.assign(ring.style, {
    position: 'fixed',
    zIndex: '2147483647',
    left: `${x}px`,
    top: `${y}px`,
    width: `${Math.min(right + 6, innerWidth - 3) - x}px`,
    height: `${Math.min(bottom + gap, innerHeight - 3) - y}px`,
    boxSizing: 'border-box',
    border: '3px solid #e8590c',
    borderRadius: '12px',
    boxShadow: '0 0 0 2px #fff',
    pointerEvents: 'none',
  });
  document.body.append(ring);
}

/** Whose phone it is, and the way that its pictures are taken on. */
type Walk = [person: Person, way: (phone: Phone) => Promise<void>];

/** By the topic that they belong to. */
export type Walks = Record<string, Walk>;
