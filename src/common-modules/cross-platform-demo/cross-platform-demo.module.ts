/*
 * Gives the demo pages their addresses. The route table pairs each path with a page component,
 * RouterModule.forChild registers the table when the module is imported, and the router adds the
 * paths to the address under which a parent route loads the module. The declaration in between
 * only concerns types: it tells the navigation code which parameters demo-addresses accepts.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { DemoAddressesPage } from './pages/demo-addresses/demo-addresses.page';
import { DemoAlipayPage } from './pages/demo-alipay/demo-alipay.page';
import { DemoAudioPage } from './pages/demo-audio/demo-audio.page';
import { DemoBrowserPage } from './pages/demo-browser/demo-browser.page';
import { DemoFormsPage } from './pages/demo-forms/demo-forms.page';
import { DemoHomeKitPage } from './pages/demo-home-kit/demo-home-kit.page';
import { DemoHomePage } from './pages/demo-home/demo-home.page';
import { DemoListsPage } from './pages/demo-lists/demo-lists.page';
import { DemoPhonePage } from './pages/demo-phone/demo-phone.page';
import { DemoPicUploadPage } from './pages/demo-pic-upload/demo-pic-upload.page';
import { DemoRecordKitPage } from './pages/demo-record-kit/demo-record-kit.page';
import { DemoStylesPage } from './pages/demo-styles/demo-styles.page';
import { DemoWebsocketPage } from './pages/demo-websocket/demo-websocket.page';

/**
 * The empty path needs pathMatch 'full': an empty prefix matches any address, so the redirect
 * would otherwise catch the entries below it. Its target has no leading slash and so stays
 * relative to the parent's address.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'demo-home' },
  { path: 'demo-home', component: DemoHomePage },
  { path: 'demo-pic-upload', component: DemoPicUploadPage },
  { path: 'demo-alipay', component: DemoAlipayPage },
  { path: 'demo-websocket', component: DemoWebsocketPage },
  { path: 'demo-audio', component: DemoAudioPage },
  { path: 'demo-browser', component: DemoBrowserPage },
  { path: 'demo-phone', component: DemoPhonePage },
  { path: 'demo-forms', component: DemoFormsPage },
  { path: 'demo-lists', component: DemoListsPage },
  { path: 'demo-home-kit', component: DemoHomeKitPage },
  { path: 'demo-record-kit', component: DemoRecordKitPage },
  { path: 'demo-styles', component: DemoStylesPage },
  { path: 'demo-addresses', component: DemoAddressesPage },
];

/**
 * Merges one entry into the interface of that module, and leaves nothing behind at run time. The
 * key must be the same string that DemoAddressesPage gives to getParams.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'cross-platform-demo/demo-addresses': { feature?: string };
  }
}

/** For trying out the device services and looking at the shared components. Production builds have no way in. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class CrossPlatformDemoModule {}
