/*
 * Checks the picture fallback through a real image element. `show` passes an address in and `fail`
 * fires the browser's error event, and both read back the `src` that results.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { PictureFallbackDirective } from './picture-fallback.directive';

@Component({ imports: [PictureFallbackDirective], template: '<img [src]="address" fallback="default.png" alt="" />' })
class PageComponent {
  address?: string | null;
}

it('shows the default for an empty and a failing address, once, and tries a new address', () => {
  const fixture = TestBed.createComponent(PageComponent);
  const image: HTMLImageElement = fixture.nativeElement.querySelector('img');
  const show = (address?: string | null) => {
    fixture.componentInstance.address = address;
    // The address is set from outside the template, so the page has to be marked or the new value
    // might not be rendered.
    fixture.changeDetectorRef.markForCheck();
    fixture.detectChanges();
    return image.getAttribute('src');
  };
  const fail = () => {
    image.dispatchEvent(new Event('error'));
    fixture.detectChanges();
    return image.getAttribute('src');
  };
  expect([show(), show(null), show('')]).toEqual(Array(3).fill('default.png'));
  expect([show('a.png'), fail()]).toEqual(['a.png', 'default.png']);
  const writes = vi.spyOn(image, 'src', 'set');
  // The default is already showing, so a second error must write nothing: a default that cannot be
  // loaded either would otherwise fail again and again.
  fail();
  expect(writes).not.toHaveBeenCalled();
  expect(show('b.png')).toBe('b.png');
});
