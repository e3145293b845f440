import { Directive, ElementRef, Input, inject } from '@angular/core';

const drawings = new Map<string, Node>();

/**
 * Puts an icon of the app into its element at once: `<span [drawnIcon]="flask"></span>`. An `<ion-icon>` asks for its
 * picture and examines it first, which the many of the first screen would all wait for, as they would for the code that
 * does so: what stands on the first screen draws its icons with this.
 */
@Directive({ selector: '[drawnIcon]', host: { class: 'drawn-icon' } })
export class DrawnIconDirective {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** An imported picture, "data:image/svg+xml,<svg…". */
  @Input({ required: true }) set drawnIcon(icon: string) {
    if (!drawings.has(icon)) drawings.set(icon, drawingOf(icon));
    this.element.replaceChildren(drawings.get(icon)!.cloneNode(true));
  }
}

function drawingOf(icon: string): Node {
  const template = document.createElement('template');
  template.innerHTML = decodeURIComponent(icon.slice(icon.indexOf(',') + 1));
  return template.content;
}
