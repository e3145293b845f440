/*
 * Records sound, uploads it and keeps the address of the upload. The flag isRecording decides what
 * toggleRecording does next, and tells ngOnDestroy whether a recording is left to stop.
 */
import { Component, type OnDestroy, inject } from '@angular/core';
import { RecordUtils } from '@core/device/record-utils';
import { settings } from '@core/environment/settings';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { RecordKitComponentsModule } from '@shared/record-kit-components.module';

@Component({
  selector: 'demo-audio-page',
  imports: [AppSharedModule, RecordKitComponentsModule],
  templateUrl: './demo-audio.page.html',
})
export class DemoAudioPage implements OnDestroy {
  private readonly recordUtils = inject(RecordUtils);
  private readonly underLoading = underLoading();

  readonly audioUrl = settings.demo.audioUrl;
  isRecording = false;
  /** Where the platform keeps the latest recording. */
  recordingUrl?: string;

  ngOnDestroy() {
    // Otherwise the microphone would stay on.
    if (this.isRecording) void this.recordUtils.stopRecord();
  }

  async toggleRecording() {
    const work = this.isRecording ? () => this.finish() : () => this.start();
    await this.underLoading(work, { failure: '录音失败' });
  }

  private async start() {
    await this.recordUtils.startRecord();
    // Set only once startRecord has succeeded: after a failure the next toggle tries to start
    // again.
    this.isRecording = true;
  }

  private async finish() {
    // Cleared before the stop and the upload, so that after a failure of either the next toggle
    // starts a new recording instead of finishing the old one twice.
    this.isRecording = false;
    await this.recordUtils.stopRecord();
    this.recordingUrl = (await this.recordUtils.uploadAudio()).url;
  }
}
