/*
 * Checks which addresses get a mark beside the open pages, and that taking it off gives back the
 * address asked for.
 */
import { ownAddress, withoutMarks } from './page-addresses';

describe('ownAddress', () => {
  // Has tabs, so its address never counts as taken.
  const shell = {
    address: '/tabs-civoran/tabs/group/group-home',
    page: { path: '/tabs-civoran/tabs', tabs: ['civoran-app-home', 'group', 'my-info'] },
  };
  const open = [
    shell,
    { address: '/group/detail;n=2?id=1' },
    { address: '/group/detail' },
    { address: '/mall;n=2/home' },
  ];

  // "/group/detail" is taken plain and with mark 2, hence 3. "/mall" stays free, since
  // "/mall;n=2/home/" does not begin with "/mall/".
  it.each([
    ['a new address', '/mall/cart', '/mall/cart'],
    ['an address that is open twice', '/group/detail', '/group/detail;n=3'],
    ['its query', '/group/detail?id=2#top', '/group/detail;n=3?id=2#top'],
    ['an address that may redirect to an open page', '/group', '/group;n=2'],
    ['an address whose mark is free again', '/mall', '/mall'],
    ['an address that only begins alike', '/group/det', '/group/det'],
    ['the tab shell', '/tabs-civoran', '/tabs-civoran'],
    ['a tab that is shown', '/tabs-civoran/tabs/group/group-home', '/tabs-civoran/tabs/group/group-home'],
  ])('%s', (_, url, own) => {
    expect(ownAddress(url, open)).toBe(own);
    expect(withoutMarks(own)).toBe(url);
  });
});
