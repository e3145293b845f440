/*
 * Drives AppNavController through Angular's router with a small set of routes, and compares the
 * address, the stack of open pages in historyStack, and the parameters and answers that pages get.
 * The tests begin with the home tab as the one open page. Navigations that were not awaited get
 * time to finish through settled() before anything is compared. Where the outlet matters, a plain
 * object takes its place in the router's outlet contexts.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ChildrenOutletContexts, PRIMARY_OUTLET, Router, type Routes } from '@angular/router';
import { Changes } from '@core/http/changes';
import { RequestFailure } from '@core/http/server-reply';
import { Session } from '@core/login/session';
import { ToastUtils } from '@core/overlays/toast-utils';
import { NavController } from '@ionic/angular/nav-controller';
import { Subject } from 'rxjs';
import { AppNavController } from './app-nav-controller';
import { PageOnScreen } from './page-on-screen';
import { provideAppNavigation } from './provide-app-navigation';

/**
 * One empty component serves all routes, since the tests tell pages apart by address and
 * parameters, not by content.
 */
@Component({ template: '' })
class AnyPage {}

/**
 * Used twice below, so the same pages exist inside the tabs and on their own: "group/detail" and
 * "tabs-civoran/tabs/group/detail".
 */
const group: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'group-home' },
  { path: 'group-home', component: AnyPage },
  { path: 'detail', component: AnyPage },
];
/**
 * Set when the router asks for the children of "slow". A test has to let that happen, by
 * settled(), before it calls this to end the loading.
 */
let loadFeature: (routes: Routes) => void;

const routes: Routes = [
  { path: 'tabs-civoran', pathMatch: 'full', redirectTo: 'tabs-civoran/tabs/home' },
  {
    path: 'tabs-civoran/tabs',
    component: AnyPage,
    children: [
      { path: 'home', component: AnyPage },
      { path: 'group', children: group },
    ],
  },
  { path: 'group', children: group },
  { path: 'mall/cart', component: AnyPage },
  { path: 'mall/order', component: AnyPage },
  { path: 'slow', loadChildren: () => new Promise<Routes>((resolve) => (loadFeature = resolve)) },
];

describe('AppNavController', () => {
  let nav: AppNavController;
  let router: Router;

  const push = (url: string, params: object) => nav.push(url, params);
  const addresses = () => nav.historyStack.entries.map(({ url }) => url);
  /** Nothing but the loading of a feature takes longer than the current task. */
  const settled = () => new Promise((resolve) => setTimeout(resolve));

  // The address redirects, so the stack starts as one entry, "/tabs-civoran/tabs/home". Tests that
  // use slice(1) leave out this entry.
  beforeEach(async () => {
    TestBed.configureTestingModule({ providers: [provideAppNavigation(routes)] });
    nav = TestBed.inject(AppNavController);
    router = TestBed.inject(Router);
    await nav.replace('tabs-civoran');
  });

  // The stack is home, cart, order before each step. An open page is returned to: cart leaves home
  // and cart, depth 2. A page that is not open replaces those above the bottom: home and detail,
  // also 2. The group's home is shown inside the tabs instead, at depth 1.
  it.each([
    ['mall/cart', '/mall/cart', 2],
    ['/mall/cart/', '/mall/cart', 2],
    ['group/group-home', '/tabs-civoran/tabs/group/group-home', 1],
    ['tabs-civoran/tabs/home', '/tabs-civoran/tabs/home', 1],
    ['group/detail', '/group/detail', 2],
    ['slow/page', '/slow/page', 2],
  ])('back to %s shows %s', async (url, shown, depth) => {
    await nav.push('mall/cart');
    await nav.push('mall/order');
    nav.back(url);
    await settled();
    if (url === 'slow/page') loadFeature([{ path: 'page', component: AnyPage }]);
    await settled();
    expect(router.url).toBe(shown);
    expect(nav.historyStack.getStackDepth()).toBe(depth);
  });

  // The redirect turns "group?kind=qa" into "/group/group-home?kind=qa". The caller names neither,
  // yet the open page is found and keeps its query; a new one would have lost it.
  it('goes back to a page that was opened with a query, and redirected, without knowing that', async () => {
    await push('group?kind=qa', { id: 1 });
    await nav.push('group/detail');
    nav.back('group/group-home');
    await settled();
    expect([router.url, nav.historyStack.getStackDepth()]).toEqual(['/group/group-home?kind=qa', 2]);
  });

  // Going from order to cart closes order, and going to order again puts it back above cart. The
  // last switch, to the page already shown, adds nothing.
  it('switches between pages side by side without piling them up', async () => {
    for (const url of ['mall/cart', 'mall/order', 'mall/cart', 'mall/order', 'mall/order']) {
      nav.switchTo(url);
      await settled();
    }
    expect(addresses().slice(1)).toEqual(['/mall/cart', '/mall/order']);
    nav.switchTo('mall/cart');
    await settled();
    expect([router.url, nav.historyStack.getStackDepth()]).toEqual(['/mall/cart', 2]);
  });

  // All four entries have the same address, so parameters must belong to the entry. Two pages back
  // from id 4 is id 2.
  it('counts the pages of one address one by one, and gives each its own parameters', async () => {
    for (const id of [1, 2, 3, 4]) await push('group/detail', { id });
    expect(nav.getParams()).toEqual({ id: 4 });
    nav.backPages(2);
    await settled();
    expect(nav.getParams()).toEqual({ id: 2 });
    // Home and two details are open, so nine is more than can be closed; the way back ends at the
    // bottom page.
    nav.backPages(9);
    await settled();
    expect(router.url).toBe('/tabs-civoran/tabs/home');
    expect(addresses()).toEqual(['/tabs-civoran/tabs/home']);
  });

  it('answers an opener whose page is the current one again', async () => {
    await push('mall/cart', { cart: 1 });
    // The answer is a promise inside an object: awaiting push waits for the page to open, while a
    // bare promise would be awaited along with it.
    const { result } = await push('group', { id: 2 });
    expect(nav.getParams()).toEqual({ id: 2 });
    nav.pop('chosen');
    // Nothing is awaited after the answer, so the opener must already be the current page, with
    // its own parameters, when the answer arrives.
    expect(await result).toBe('chosen');
    expect(router.url).toBe('/mall/cart');
    expect(nav.getParams()).toEqual({ cart: 1 });
  });

  it('answers the page at the beginning of a way over several pages at its end, and no other one of that address', async () => {
    // The chained push returns the detail's result, not the cart's: it answers the cart from which
    // that detail was opened.
    const { result: lower } = await push('mall/cart', { of: 1 }).then(() => push('group/detail', { step: 1 }));
    const { result: upper } = await push('mall/cart', { of: 2 }).then(() => push('group/detail', { step: 1 }));
    const { result: between } = await push('group/detail', { step: 2 });
    // Collected as they come, because "between" stays open: its opener is a detail that is closed
    // too, and awaiting it would never end.
    const answers: unknown[] = [];
    for (const result of [lower, upper, between]) void result.then((answer) => answers.push(answer));
    nav.back('mall/cart', 'chosen for 2');
    await settled();
    expect([answers, nav.getParams()]).toEqual([['chosen for 2'], { of: 2 }]);
    // From the upper cart, two pages back closes that cart and the lower detail, which leads to
    // the cart with "of: 1".
    nav.backPages(2, 'chosen for 1');
    await settled();
    expect([answers, nav.getParams()]).toEqual([['chosen for 2', 'chosen for 1'], { of: 1 }]);
  });

  it('tells the page below one on which something was changed, or may have been, whichever way leads there', async () => {
    const changes = TestBed.inject(Changes);
    const elements: Record<string, HTMLElement> = {};
    // Gives one element per address, so that a page returned to is recognised as the same one.
    const elementAt = (url: string) => (elements[url] ??= document.createElement('div'));
    vi.spyOn(TestBed.inject(PageOnScreen), 'element', 'get').mockImplementation(() => elementAt(router.url));
    const told: Element[] = [];
    changes.leftBehind.subscribe((page) => told.push(page));
    // Goes through the router alone, so the controller has to notice by itself that a page was
    // closed.
    const swipe = () => router.navigateByUrl('/mall/cart');
    // Status 0 means that no response arrived, so the server may have made the change all the
    // same.
    const lost = new RequestFailure({}, new HttpErrorResponse({ status: 0 }));
    for (const [answer, close] of [
      ['comes', () => nav.pop('saved')],
      ['comes', () => nav.goBack()],
      ['comes', swipe],
      ['is lost', () => nav.goBack()],
      ['is late', () => nav.goBack()],
    ] as const) {
      // A notification comes before the answer in every other round.
      for (const isCovered of [false, true]) {
        await nav.push('mall/cart');
        await nav.push('mall/order');
        const reply = new Subject<unknown>();
        // The error handler is needed for the lost reply, which rxjs would otherwise throw as an
        // unhandled error.
        changes.make(() => reply).subscribe({ error: () => undefined });
        if (isCovered) await nav.push('group/detail');
        // A late reply sends nothing here; it comes after the page has closed, by the second
        // next() below.
        if (answer === 'comes') reply.next({});
        else if (answer === 'is lost') reply.error(lost);
        if (isCovered) nav.goBack();
        await settled();
        await close();
        reply.next({});
        await settled();
        nav.goBack();
        await settled();
        // Emptying the list keeps the rounds apart. Exactly one element also means that home,
        // reached by the last goBack(), was not told.
        expect(told.splice(0)).toEqual([elementAt('/mall/cart')]);
      }
    }
  });

  // The router jumps to the tabs past both open pages. Their openers must still get an answer, or
  // they would wait for ever.
  it('follows a step back that came from elsewhere, and answers with nothing', async () => {
    const { result: cart } = await nav.push('mall/cart');
    const { result: detail } = await nav.push('group/detail');
    await router.navigateByUrl('/tabs-civoran/tabs/group');
    expect(await Promise.all([cart, detail])).toEqual([undefined, undefined]);
    expect(addresses()).toEqual(['/tabs-civoran/tabs/group/group-home']);
  });

  // The page asked for is already shown, so no navigation uses up a direction. consumeTransition()
  // reads what the next page would get.
  it('leaves no "back" behind that would empty the framework’s views with the next page', async () => {
    await router.navigateByUrl('/tabs-civoran/tabs/group');
    nav.back('group/group-home');
    await settled();
    expect(TestBed.inject(NavController).consumeTransition().direction).toBe('forward');
  });

  it('keeps the page at the bottom', async () => {
    nav.pop();
    nav.pop();
    await nav.push('mall/cart');
    expect(addresses()).toEqual(['/tabs-civoran/tabs/home', '/mall/cart']);
  });

  // The first push is deliberately not awaited. Later, pop() takes detail away before group-home
  // opens on cart, so the last pop() ends at cart.
  it('opens pages in the order of the calls, also after a page that closes', async () => {
    void nav.push('mall/cart');
    await nav.push('group/detail');
    expect(addresses()).toEqual(['/tabs-civoran/tabs/home', '/mall/cart', '/group/detail']);
    nav.pop();
    await nav.push('group/group-home');
    nav.pop();
    await settled();
    expect(router.url).toBe('/mall/cart');
  });

  it('opens a page only when the one before stands still', async () => {
    const outlet = { activateEvents: new Subject<void>(), activateWith: vi.fn(), deactivate: vi.fn() };
    TestBed.inject(ChildrenOutletContexts).onChildOutletCreated(PRIMARY_OUTLET, outlet as never);
    await nav.push('mall/cart');
    void nav.push('mall/order');
    await settled();
    expect(router.url).toBe('/mall/cart');
    outlet.activateEvents.next();
    await settled();
    expect(router.url).toBe('/mall/order');
  });

  it('starts over with new pages, also where the address is open', async () => {
    await nav.push('mall/cart');
    await nav.startOver('tabs-civoran');
    expect(addresses()).toEqual(['/tabs-civoran/tabs/home']);
    expect(router.url).toBe('/tabs-civoran/tabs/home');
  });

  // The shell is the view of the tabs, and the cart lies above it. When the owner changes, the
  // shell leaves the views at once while the cart stays; its destruction is checked after the
  // outlet's next activation.
  it('has the tabs built anew where another user came in on a page above them', async () => {
    const view = () => ({ element: document.createElement('div'), ref: { destroy: vi.fn() }, unlistenEvents: vi.fn() });
    const [shell, cart] = [view(), view()];
    const outlet = {
      activateEvents: new Subject<void>(),
      activateWith: vi.fn(),
      deactivate: vi.fn(),
      activatedComponentRef: { location: { nativeElement: shell.element } },
      stackCtrl: { views: [shell] },
    };
    TestBed.inject(ChildrenOutletContexts).onChildOutletCreated(PRIMARY_OUTLET, outlet as never);
    await router.navigateByUrl('/tabs-civoran/tabs/group');
    outlet.activatedComponentRef.location.nativeElement = cart.element;
    await nav.push('mall/cart');
    outlet.stackCtrl.views.push(cart);

    TestBed.inject(Session).changeOwner();
    expect(outlet.stackCtrl.views).toEqual([cart]);
    outlet.activateEvents.next();
    expect(shell.ref.destroy).toHaveBeenCalledOnce();
  });

  // Different parameters make two pages of one address, even though neither is open yet. Loading
  // the routes once serves both.
  it('opens one address for each of two records, also while its code loads', async () => {
    void push('slow/page', { id: 1 });
    void push('slow/page', { id: 2 });
    await settled();
    loadFeature([{ path: 'page', component: AnyPage }]);
    await settled();
    expect(addresses().slice(1)).toEqual(['/slow/page', '/slow/page']);
    expect(nav.getParams()).toEqual({ id: 2 });
    nav.pop();
    await settled();
    expect(nav.getParams()).toEqual({ id: 1 });
  });

  // The toast is checked before replace() is tried, so the single call belongs to push(). Neither
  // failure leaves an entry behind.
  it('forgets a page that cannot be opened, and tells the user', async () => {
    const showToast = vi.spyOn(TestBed.inject(ToastUtils), 'showToast').mockResolvedValue();
    await expect(nav.push('nowhere')).rejects.toThrow();
    expect(showToast).toHaveBeenCalledExactlyOnceWith(expect.stringContaining('页面打开失败，请检查网络后重试'));
    await expect(nav.replace('nowhere')).rejects.toThrow();
    expect(addresses()).toEqual(['/tabs-civoran/tabs/home']);
  });

  // The two parameter objects are equal but not the same, so they are compared by content. The
  // entry is in the stack before the code has loaded, which lets pop() close it and answer both
  // taps with one result.
  it('opens a page once for two taps, and not at all when it is closed while it loads', async () => {
    const taps = [push('slow/page', { id: 1 }), push('slow/page', { id: 1 })];
    await settled();
    expect(addresses()).toEqual(['/tabs-civoran/tabs/home', '/slow/page']);
    nav.pop('closed');
    const [first, second] = await Promise.all(taps);
    expect(await first.result).toBe('closed');
    expect(second).toBe(first);
    // The code arrives after the page was closed, and must not bring it to the screen.
    loadFeature([{ path: 'page', component: AnyPage }]);
    await settled();
    expect(router.url).toBe('/tabs-civoran/tabs/home');
  });
});
