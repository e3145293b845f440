/*
 * Records sound for the app and stores it as a data address in the memory files, under the
 * directory that fits the platform. The sound is a recording given in the settings, the real
 * microphone or a generated tone, in that order of preference. Starting comes before stopping,
 * since the start sets the time and the recorder that stopping relies on; release then frees the
 * microphone.
 */
import type { MediaObject, MediaPlugin } from '../phone-bridge';
import { toDataUrl, type MemoryFiles } from './memory-files';
import type { PhoneStandInSettings } from './steering';
import { encodeWave, sampleRate, tone } from './wave';

export function media(settings: PhoneStandInSettings, files: MemoryFiles): MediaPlugin {
  return {
    create(fileName) {
      const directory = settings.platform === 'Android' ? files.externalRootDirectory : files.tempDirectory;
      return new Recording(settings, (dataUrl) => files.write(directory, fileName, dataUrl));
    },
  };
}

class Recording implements MediaObject {
  private startedAt = 0;
  private recorder?: MediaRecorder;

  constructor(
    private readonly settings: PhoneStandInSettings,
    private readonly store: (dataUrl: string) => void,
  ) {}

  async startRecord() {
    const { microphone, recording } = this.settings;
    if (microphone === 'refused') throw new Error('The user refused the microphone');
    // Without a microphone stream no recorder is set, and that is how samples() later knows to
    // make a tone.
    const sound = microphone === 'real' && !recording ? await openMicrophone() : undefined;
    if (sound) {
      const recorder = new MediaRecorder(sound);
      this.recorder = recorder;
      // Listens before start() so that the event cannot be missed; the time is then counted from
      // when recording really runs.
      const running = once(recorder, 'start');
      recorder.start();
      await running;
    }
    this.startedAt = Date.now();
  }

  async stopRecord() {
    // Sets only the length of the tone, at least one second even after a very short press; a real
    // recording has its own length.
    const seconds = Math.max(1, (Date.now() - this.startedAt) / 1000);
    this.store(this.settings.recording ?? (await toDataUrl(encodeWave(await this.samples(seconds)))));
  }

  /**
   * Stopping the recorder leaves the microphone open; only stopping its tracks gives it back. Does
   * nothing when there was no recorder.
   */
  release() {
    this.recorder?.stream.getTracks().forEach((track) => track.stop());
  }

  private async samples(seconds: number) {
    if (!this.recorder) return tone(seconds);
    // The listener has to be there before stop(), which makes the recorder hand over its data. As
    // start() was given no interval, everything comes in one piece.
    const recorded = new Promise<Blob>((resolve) => {
      this.recorder?.addEventListener('dataavailable', ({ data }) => resolve(data));
    });
    this.recorder.stop();
    // Browsers record without noting the length, which a player needs at once: so the sound is stored anew.
    const decoder = new OfflineAudioContext(1, 1, sampleRate);
    // Decoding also converts the sound to the sample rate of the context, the same constant that
    // the wave module exports.
    const sound = await decoder.decodeAudioData(await (await recorded).arrayBuffer());
    // Keeps the first channel only.
    return sound.getChannelData(0);
  }
}

/** Nothing when this browser has no microphone or may not use it. */
async function openMicrophone() {
  // The try also covers a page where mediaDevices does not exist: the access then throws, and a
  // tone is used.
  try {
    return await navigator.mediaDevices.getUserMedia({ audio: true });
  } catch (error) {
    console.warn('No microphone, a tone takes its place:', error);
    return undefined;
  }
}

function once(target: EventTarget, event: string) {
  return new Promise((resolve) => target.addEventListener(event, resolve, { once: true }));
}
