/*
 * Binds stored markup to innerHTML with MarkupSanitizer provided as the framework's Sanitizer, and
 * compares the HTML that the element then holds.
 */
import { Component, Sanitizer } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { MarkupSanitizer } from './markup-sanitizer';

// The first row keeps "class=" in its text and in a title, so class names have to be removed from
// parsed elements, not cut out of the string.
it.each([
  [
    'without its class names, but with one that was typed',
    '<p class="ion-page" onclick="run()">class="a" <b title=" class=" class="b">粗</b></p>',
    '<p>class="a" <b title=" class=">粗</b></p>',
  ],
  ['with its dialogs as text', '一<dialog open>二<dialog open><b>三</b></dialog></dialog>四', '一二<b>三</b>四'],
])('shows stored markup %s', (_title, stored, shown) => {
  @Component({ template: '<div [innerHTML]="text"></div>' })
  class TextComponent {
    text = stored;
  }
  TestBed.configureTestingModule({ providers: [{ provide: Sanitizer, useClass: MarkupSanitizer }] });
  const fixture = TestBed.createComponent(TextComponent);
  fixture.detectChanges();
  expect(fixture.nativeElement.innerHTML).toBe(`<div>${shown}</div>`);
});
