import { Injectable, type Sanitizer, SecurityContext, inject } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';

/**
 * The framework's sanitizer, which leaves class names: those of the app do things that no text may do, as "ion-page" covers
 * the whole page that shows it.
 */
@Injectable()
export class MarkupSanitizer implements Sanitizer {
  private readonly framework = inject(DomSanitizer);

  sanitize(context: SecurityContext, value: object | string | null): string | null {
    const clean = this.framework.sanitize(context, value);
    if (context !== SecurityContext.HTML || !clean?.includes('class=')) return clean;
    const { body } = new DOMParser().parseFromString(clean, 'text/html');
    for (const part of body.querySelectorAll('[class]')) part.removeAttribute('class');
    return body.innerHTML;
  }
}
