import { SecurityContext, inject } from '@angular/core';
import { DomSanitizer, type SafeResourceUrl } from '@angular/platform-browser';

/** An address for `<iframe [src]="…">`, which takes none that nobody has vouched for. Make it where fields are set up. */
export function framedAddress(url: string | null | undefined): SafeResourceUrl {
  const sanitizer = inject(DomSanitizer);
  // No "javascript:" address, whose script would run as a part of the app.
  const webAddress = sanitizer.sanitize(SecurityContext.URL, url || 'about:blank')!;
  // Vouched for, since a frame keeps a foreign page out of the app: any web address may be shown in one.
  return sanitizer.bypassSecurityTrustResourceUrl(webAddress);
}
