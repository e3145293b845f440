/*
 * Drives a VoiceAnswer with fake timers and a scripted recorder, and checks both the state it
 * shows and the order of the recorder's calls. Each test opens its own box, starts a recording and
 * moves the clock by seconds. The recorder needs one second to begin, so the counted seconds lag
 * behind the time that has passed.
 */
import type { UnderLoading } from '@core/overlays/under-loading';
import { VoiceAnswer } from './voice-answer';

describe('a voice answer', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  /** A recorder that takes a second to begin, and what it was told. */
  function open({ refuses = false, uploadFails = false } = {}) {
    const calls: string[] = [];
    const recorder = {
      fileName: 'voice',
      startRecord: async () => {
        calls.push('start');
        await new Promise((resolve) => setTimeout(resolve, 1000));
        if (refuses) throw new Error('no microphone');
      },
      stopRecord: async () => void calls.push('stop'),
      uploadAudio: async (fileName?: string) => {
        calls.push('upload');
        if (uploadFails) throw new Error('offline');
        // The number of calls so far tells which upload made the address: start, stop and upload
        // give voice-3.
        return { url: `${fileName}-${calls.length}` };
      },
    };
    // Swallows the failure, so that stopRecord resolves after a failed upload too and the state
    // left behind can be checked.
    const underLoading = (async (work: () => Promise<unknown>) => work().catch(() => undefined)) as UnderLoading;
    const voice = new VoiceAnswer(recorder, underLoading);
    voice.toggleRecordBox();
    const see = () => {
      const { showRecord, isRecording, isRecordOver, recordTimes, audioFileUrl } = voice;
      // Filtering by truthiness would also drop a count of 0, which the tests expect to see.
      return [showRecord && 'open', isRecording && 'recording', isRecordOver && 'over', recordTimes, audioFileUrl]
        .filter((part) => part !== false && part !== '')
        .join(' ');
    };
    return { voice, recorder, calls, see, pass: (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000) };
  }

  it('is uploaded when it is stopped, and by itself after 90 seconds', async () => {
    const { voice, calls, see, pass } = open();
    void voice.startRecord();
    void voice.startRecord();
    await pass(0.5);
    expect(see()).toBe('open 0');
    await pass(3.5);
    expect(see()).toBe('open recording 3');
    await voice.stopRecord();
    expect(see()).toBe('open over 3 voice-3');

    voice.resetRecord();
    void voice.startRecord();
    // The limit strikes after 91 seconds, 1 to begin and 90 of recording; the other 29 must not
    // add to the count.
    await pass(120);
    expect(see()).toBe('open over 90 voice-6');
    expect(calls).toEqual(['start', 'stop', 'upload', 'start', 'stop', 'upload']);
  });

  it('is the one for this patient, also where another was recorded before the user is back', async () => {
    const { voice, recorder, see, pass } = open();
    void voice.startRecord();
    await pass(3);
    const stopped = voice.stopRecord(new Promise((resolve) => setTimeout(resolve, 1000)));
    // stopRecord has read the name before its first await, so this change comes too late to reach
    // the upload.
    recorder.fileName = 'other';
    await pass(1);
    await stopped;
    expect(see()).toBe('open over 2 voice-3');
  });

  it.each([
    ['while it runs', 3, ['start', 'stop']],
    ['before it has begun to run', 0.5, ['start', 'stop']],
  ])('leaves nothing when the box closes %s', async (_when, seconds, expected) => {
    const { voice, calls, see, pass } = open();
    void voice.startRecord();
    await pass(seconds);
    voice.toggleRecordBox();
    await pass(100);
    expect([see(), calls]).toEqual(['0', expected]);
  });

  it('can begin again at once, after the recorder has let go of the one before', async () => {
    const { voice, calls, see, pass } = open();
    void voice.startRecord();
    await pass(0.5);
    voice.resetRecord();
    void voice.startRecord();
    // The first start settles at 1 second and is stopped; the second runs from 2, so by 5.5
    // seconds it has ticked at 3, 4 and 5.
    await pass(5);
    expect([see(), calls]).toEqual(['open recording 3', ['start', 'stop', 'start']]);
  });

  it('closes its box when the upload fails, and stays idle without a microphone', async () => {
    const lost = open({ uploadFails: true });
    void lost.voice.startRecord();
    await lost.pass(3);
    await lost.voice.stopRecord();
    expect([lost.see(), lost.calls]).toEqual(['0', ['start', 'stop', 'upload']]);

    const refused = open({ refuses: true });
    void refused.voice.startRecord();
    await refused.pass(3);
    expect(refused.see()).toBe('open 0');
    // A refusal has to clear the pending recording, or this second try would be ignored.
    void refused.voice.startRecord();
    expect(await refused.pass(0).then(() => refused.calls)).toEqual(['start', 'start']);
  });
});
