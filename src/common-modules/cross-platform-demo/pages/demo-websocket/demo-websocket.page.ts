/*
 * Opens a socket when the page is about to be shown, logs its messages and sends one test message.
 * Creating the connection takes time, so `isLeft` tells the waiting method that the page has been
 * destroyed meanwhile.
 */
import { Component, type OnDestroy, inject } from '@angular/core';
import { WebSocketUtils } from '@core/device/web-socket-utils';
import { settings } from '@core/environment/settings';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';

/** Shows nothing: what the socket says goes to the console. */
@Component({
  selector: 'demo-websocket-page',
  imports: [AppSharedModule],
  templateUrl: './demo-websocket.page.html',
})
export class DemoWebsocketPage implements ViewWillEnter, OnDestroy {
  private readonly webSocketUtils = inject(WebSocketUtils);
  private isLeft = false;

  async ionViewWillEnter() {
    const connection = await this.webSocketUtils.create({ url: settings.demo.socketUrl });
    // `ngOnDestroy` has already run its own close by now, so a connection that arrives this late
    // has to be closed here.
    if (this.isLeft) return this.webSocketUtils.closeConnection();
    connection.events.subscribe(({ data }) => console.log('onmsg', data));
    connection.send(JSON.stringify({ msgContent: 'Tutc Nzye!' }));
  }

  ngOnDestroy() {
    this.isLeft = true;
    this.webSocketUtils.closeConnection();
  }
}
