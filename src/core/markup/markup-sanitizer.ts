import { Injectable, type Sanitizer, SecurityContext, inject } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';

/**
 * The framework's sanitizer, without what it leaves that lets a text cover the page around it: class names, as "ion-page" of
 * the app's own, and open dialogs, whose content stays as a part of the text.
 */
@Injectable()
export class MarkupSanitizer implements Sanitizer {
  private readonly framework = inject(DomSanitizer);

  sanitize(context: SecurityContext, value: object | string | null): string | null {
    const clean = this.framework.sanitize(context, value);
    if (context !== SecurityContext.HTML || !clean || !/ class=|<dialog/.test(clean)) return clean;
    const { body } = new DOMParser().parseFromString(clean, 'text/html');
    for (const part of body.querySelectorAll('[class]')) part.removeAttribute('class');
    for (const dialog of body.querySelectorAll('dialog')) dialog.replaceWith(...dialog.childNodes);
    return body.innerHTML;
  }
}
