import { Component, Sanitizer } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { MarkupSanitizer } from './markup-sanitizer';

it('shows stored markup without its class names, and a class name that was typed', () => {
  @Component({ template: '<div [innerHTML]="text"></div>' })
  class TextComponent {
    text = '<p class="ion-page" onclick="run()">class="a" <b title=" class=" class="b">粗</b></p>';
  }
  TestBed.configureTestingModule({ providers: [{ provide: Sanitizer, useClass: MarkupSanitizer }] });
  const fixture = TestBed.createComponent(TextComponent);
  fixture.detectChanges();
  expect(fixture.nativeElement.innerHTML).toBe('<div><p>class="a" <b title=" class=">粗</b></p></div>');
});
