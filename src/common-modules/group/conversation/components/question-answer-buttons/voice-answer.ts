import { DestroyRef, ElementRef, inject } from '@angular/core';
import { RecordUtils } from '@core/device/record-utils';
import { settings } from '@core/environment/settings';
import { RequestFailure } from '@core/http/server-reply';
import { PageOnScreen } from '@core/navigation/page-on-screen';
import { type UnderLoading, underLoading } from '@core/overlays/under-loading';
import { Platform } from '@ionic/angular/platform';
import { pausePlayback } from '@shared/components/audio-player/audio-player.component';
import { combineLatest, filter, firstValueFrom, map, merge, share, startWith } from 'rxjs';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';

const longest = 90;

/**
 * The voice answer of the component that makes it. Nothing is recorded behind another page or app: what has been said by
 * then is uploaded once the user is back.
 */
export function voiceAnswer(): VoiceAnswer {
  const answer = new VoiceAnswer(inject(RecordUtils), underLoading());
  const { pause, resume } = inject(Platform);
  const isShown = inject(PageOnScreen).shows(inject<ElementRef<Node>>(ElementRef).nativeElement);
  const isInFront = merge(pause.pipe(map(() => false)), resume.pipe(map(() => true))).pipe(startWith(true));
  const isSeen = combineLatest([isShown, isInFront]).pipe(
    map(([shown, inFront]) => shown && inFront),
    takeUntilDestroyed(),
    share(),
  );
  isSeen.subscribe((seen) => {
    if (seen || !answer.isRecording) return;
    void answer.stopRecord(firstValueFrom(isSeen.pipe(filter(Boolean)), { defaultValue: false }));
  });
  // The phone's own question for the microphone pauses the app, too: only another page ends what does not run yet.
  isShown.pipe(takeUntilDestroyed()).subscribe((shown) => {
    if (!shown && !answer.isRecording && !answer.isRecordOver) answer.resetRecord();
  });
  inject(DestroyRef).onDestroy(() => answer.resetRecord());
  return answer;
}

/** A box in which a voice answer is idle, recording, or over: uploaded and ready to be sent. */
export class VoiceAnswer {
  /** The box is open. */
  showRecord = false;
  isRecording = false;
  isRecordOver = false;
  /** Whole seconds. */
  recordTimes = 0;
  audioFileUrl = '';

  private clock?: ReturnType<typeof setInterval>;
  private limit?: ReturnType<typeof setTimeout>;
  /** The recording that the user wants; what an earlier one still brings is dropped. */
  private current?: symbol;
  /** The phone has one recorder. Resolves when it is free for the next call. */
  private recorderFree: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly recorder: Pick<RecordUtils, 'fileName' | 'startRecord' | 'stopRecord' | 'uploadAudio'>,
    private readonly underLoading: UnderLoading,
  ) {}

  /** Closing the box discards what is in it. */
  toggleRecordBox(): void {
    this.showRecord = !this.showRecord;
    if (!this.showRecord) this.resetRecord();
  }

  async startRecord(): Promise<void> {
    // It may not have begun to run yet.
    if (this.current) return;
    pausePlayback();
    const recording = (this.current = Symbol());
    let runs = false;
    await this.afterOthers(async () => {
      if (this.current !== recording) return;
      await this.recorder.startRecord();
      runs = this.current === recording;
      if (!runs) await this.recorder.stopRecord();
    });
    if (this.current !== recording) return;
    this.current = runs ? recording : undefined;
    this.isRecording = runs;
    this.recordTimes = 0;
    if (!runs) return;
    this.clock = setInterval(() => this.recordTimes++, 1000);
    this.limit = setTimeout(() => {
      this.recordTimes = longest;
      void this.stopRecord();
    }, longest * 1000);
  }

  /** Ends the recording and uploads it, once the user is there. When that fails, the box closes. */
  async stopRecord(userIsBack?: Promise<unknown>): Promise<void> {
    const recording = this.current;
    // Until the user is back, another patient's answer may be recorded.
    const { fileName } = this.recorder;
    this.stopClock();
    const upload = async () => {
      try {
        await this.recorder.stopRecord();
        await userIsBack;
        if (this.current !== recording) return;
        const { url } = await this.uploadAudio(fileName);
        if (!url) throw new Error('The upload brought no address.');
        if (this.current !== recording) return;
        this.audioFileUrl = url;
        this.isRecordOver = true;
        this.isRecording = false;
      } catch (error) {
        this.isRecording = false;
        if (this.current === recording) this.toggleRecordBox();
        throw error;
      }
    };
    // Uploaded twice, it does no harm; and the recorder would run on while the user is asked about an earlier one.
    await this.underLoading(upload, { message: '上传中...', failure: '上传失败', onlyReads: true });
  }

  /**
   * Where the line drops for a moment, up to 90 seconds would have to be said again: they are sent once more. On a line that
   * has been silent for all the time of an upload, the user has waited long enough.
   */
  private async uploadAudio(fileName: string): Promise<{ url: string }> {
    const begun = Date.now();
    try {
      return await this.recorder.uploadAudio(fileName);
    } catch (error) {
      const { isUnsent, isUnanswered } = RequestFailure.of(error);
      const isDropped = isUnsent || (isUnanswered && Date.now() - begun < settings.timeLimits.upload);
      if (!isDropped) throw error;
      await new Promise((resolve) => setTimeout(resolve, 3000));
      return this.recorder.uploadAudio(fileName);
    }
  }

  /** Back to the start. A recording that still runs ends, and nothing is kept of it. */
  resetRecord(): void {
    this.stopClock();
    if (this.isRecording) void this.afterOthers(() => this.recorder.stopRecord());
    this.current = undefined;
    this.isRecording = this.isRecordOver = false;
    this.recordTimes = 0;
    this.audioFileUrl = '';
  }

  private stopClock(): void {
    clearInterval(this.clock);
    clearTimeout(this.limit);
  }

  private afterOthers(use: () => Promise<void>): Promise<unknown> {
    return (this.recorderFree = this.recorderFree.then(use).catch(() => undefined));
  }
}
