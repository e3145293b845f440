/*
 * Sets up the app-wide providers and starts the app with `AppComponent`.
 */
import { HTTP_INTERCEPTORS, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { type ApplicationRef, type DoBootstrap, NgModule, Sanitizer, provideZoneChangeDetection } from '@angular/core';
import { BrowserModule } from '@angular/platform-browser';
import { provideWebLinks } from '@core/device/web-links';
import { AppHttpInterceptor } from '@core/http/app-http-interceptor';
import { MarkupSanitizer } from '@core/markup/markup-sanitizer';
import { provideAppNavigation } from '@core/navigation/provide-app-navigation';
import { provideScreenFramework } from '@core/overlays/provide-screen-framework';
import { AppComponent } from './app.component';
import { appRoutes } from './app.routes';

/**
 * `withInterceptorsFromDi()` is needed for `HttpClient` to use the class under
 * `HTTP_INTERCEPTORS`, and `multi` adds it to the list instead of replacing others. The
 * `Sanitizer` here wins over the one that `BrowserModule` brings, so bound markup goes through
 * `MarkupSanitizer`.
 */
@NgModule({
  imports: [BrowserModule],
  providers: [
    provideZoneChangeDetection(),
    provideScreenFramework({ mode: 'ios', backButtonText: '', hardwareBackButton: true }),
    provideHttpClient(withInterceptorsFromDi()),
    provideAppNavigation(appRoutes),
    { provide: HTTP_INTERCEPTORS, useClass: AppHttpInterceptor, multi: true },
    { provide: Sanitizer, useClass: MarkupSanitizer },
    provideWebLinks(),
  ],
})
export class AppModule implements DoBootstrap {
  /**
   * Angular calls this because the module has no `bootstrap` list; without it nothing would be
   * drawn.
   */
  ngDoBootstrap(app: ApplicationRef): void {
    app.bootstrap(AppComponent);
  }
}
