import { Directive } from '@angular/core';

/** The title in a page's bar is its first heading, which screen readers look for. */
@Directive({ selector: 'ion-title', host: { role: 'heading', 'aria-level': '1' } })
export class PageTitleDirective {}
