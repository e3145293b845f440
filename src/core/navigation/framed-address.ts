import { SecurityContext, inject } from '@angular/core';
import { DomSanitizer, type SafeResourceUrl } from '@angular/platform-browser';

/**
 * An address for `<iframe [src]="…">`, which takes none that nobody has vouched for. Any web address may be framed, since a
 * foreign page cannot reach the app, but no "javascript:" address: its script would run as a part of the app. Make it where
 * fields are set up.
 */
export function framedAddress(url: string | null | undefined): SafeResourceUrl {
  const sanitizer = inject(DomSanitizer);
  return sanitizer.bypassSecurityTrustResourceUrl(sanitizer.sanitize(SecurityContext.URL, url || 'about:blank')!);
}
