import { Component } from '@angular/core';
import { settings } from '@core/environment/settings';
import { AppSharedModule } from '@shared/app-shared.module';
import { RecordKitComponentsModule } from '@shared/record-kit-components.module';

@Component({
  selector: 'demo-audio-page',
  imports: [AppSharedModule, RecordKitComponentsModule],
  templateUrl: './demo-audio.page.html',
})
export class DemoAudioPage {
  readonly audioUrl = settings.demo.audioUrl;
}
