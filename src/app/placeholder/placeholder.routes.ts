import { type Routes, type UrlMatcher, UrlSegment } from '@angular/router';
import { PlaceholderPage } from '@shared/placeholder/placeholder.page';

/** Every address below a feature's. It counts as a parameter, so that each one gets a page of its own. */
const anyAddress: UrlMatcher = (segments) => ({
  consumed: segments,
  posParams: { address: new UrlSegment(segments.join('/'), {}) },
});

export const placeholderRoutes: Routes = [{ matcher: anyAddress, component: PlaceholderPage }];
