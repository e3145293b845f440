/*
 * Drives the store with the app's real list of states on the browser's local storage. A restart is
 * played by building a second store on the same storage, so what it returns shows what the first
 * one wrote. The last case tests the storage class by itself.
 */
import { LoginState, loginState } from '@core/login/login-state';
import { appStates } from './app-states';
import { BaseLocalStorage } from './local-storage';
import { orgInfoState } from './org-info';
import { persistedState } from './state-config';
import { StateService } from './state.service';

describe('StateService', () => {
  // The new store reads the storage at its first use, not here, and shares no channels with
  // earlier ones.
  const startApp = () => new StateService(new BaseLocalStorage(), appStates);

  beforeEach(() => localStorage.clear());

  it('replays the value to a late subscriber, also after a restart', () => {
    const seen: LoginState[] = [];
    const store = startApp();
    store.subscribeState(loginState.stateName).subscribe(({ state }) => seen.push(state));
    store.updateState(loginState.stateName, { state: LoginState.LoggedIn });
    startApp()
      .subscribeState(loginState.stateName)
      .subscribe(({ state }) => seen.push(state));
    // The first subscriber sees the default and then the update; the second, on the new store,
    // starts with the stored value.
    expect(seen).toEqual([LoginState.NotLoggedIn, LoginState.LoggedIn, LoginState.LoggedIn]);
  });

  it('keeps its values from callers who change what they were given or gave', () => {
    const store = startApp();
    // Each of the next steps changes an object on the caller's side: the one given, the one
    // returned, the one a subscriber received. Any of them shared with the store would turn 10
    // into 11, 12 or 13.
    const given = { orgId: 10 };
    store.updateState(orgInfoState.stateName, given);
    given.orgId = 11;
    store.getState(orgInfoState.stateName).orgId = 12;
    store.subscribeState(orgInfoState.stateName).subscribe((value) => (value.orgId = 13));
    expect(store.getState(orgInfoState.stateName)).toEqual({ orgId: 10 });
  });

  it('stores what a subscriber made of the new value', () => {
    const store = startApp();
    store.subscribeState(orgInfoState.stateName).subscribe(({ orgId }) => {
      // This inner update runs, and stores 12, before the outer one gets to its own storing. The
      // outer one must therefore store the channel's current value; its argument would put 11
      // back.
      if (orgId === 11) store.updateState(orgInfoState.stateName, { orgId: 12 });
    });
    store.updateState(orgInfoState.stateName, { orgId: 11 });
    expect(startApp().getState(orgInfoState.stateName)).toEqual({ orgId: 12 });
  });

  it('starts with the default when the stored text is unreadable or holds nothing', () => {
    localStorage.setItem('zelkorin_client-org-info', '{oops');
    expect(startApp().getState(orgInfoState.stateName)).toEqual({ orgId: null });
    // Stored as a record whose value is null, which reads back like a missing entry, so the next
    // start falls to the default.
    startApp().updateState(orgInfoState.stateName, null as never);
    expect(startApp().getState(orgInfoState.stateName)).toEqual({ orgId: null });
  });

  it('refuses an unknown name at the call itself', () => {
    // Makes a well-typed name only; the state is not in the list that the store was built with.
    const { stateName } = persistedState('nowhere', {});
    expect(() => startApp().getState(stateName)).toThrow('StateService: unknown state.');
    // The name is looked up before the stream is built, so this throws without a subscription.
    expect(() => startApp().subscribeState(stateName)).toThrow('StateService: unknown state.');
  });

  it('clears only what is its own in the local storage', () => {
    const storage = new BaseLocalStorage();
    // Lacks the app's key prefix, by which clearing picks what to remove.
    localStorage.setItem('foreign', '1');
    storage.setItem('own', { a: 1 });
    expect(storage.getItem('own')).toEqual({ a: 1 });
    expect(storage.setItem('', 1)).toBe(false);
    storage.clear();
    expect(Object.keys(localStorage)).toEqual(['foreign']);
  });
});
