/*
 * Checks what an iframe would load for a web address, a script address and a missing one.
 */
import { SecurityContext } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { DomSanitizer } from '@angular/platform-browser';
import { framedAddress } from './framed-address';

it.each([
  ['https://example.com/a?b=c#d', 'https://example.com/a?b=c#d'],
  ['JavaScript:alert(1)', 'unsafe:JavaScript:alert(1)'],
  [undefined, 'about:blank'],
])('%s is framed as %s', (url, framed) => {
  // `framedAddress` calls `inject`, which throws outside an injection context.
  const address = TestBed.runInInjectionContext(() => framedAddress(url));
  expect(TestBed.inject(DomSanitizer).sanitize(SecurityContext.RESOURCE_URL, address)).toBe(framed);
});
