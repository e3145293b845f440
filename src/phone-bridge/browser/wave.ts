/** Enough for speech. */
export const sampleRate = 16000;

/** Two soft notes in turn, so that a listener hears that time passes. */
export function tone(seconds: number): Float32Array {
  const samples = new Float32Array(Math.round(seconds * sampleRate));
  return samples.map((_, index) => {
    const time = index / sampleRate;
    const note = time % 1 < 0.5 ? 440 : 550;
    return 0.2 * Math.sin(2 * Math.PI * note * time) * Math.sin(Math.PI * ((time % 0.5) / 0.5));
  });
}

/** One channel of 16-bit samples behind the 44 bytes of a wave file's head. */
export function encodeWave(samples: Float32Array): Blob {
  const bytesPerSample = 2;
  const size = samples.length * bytesPerSample;
  const view = new DataView(new ArrayBuffer(44 + size));
  const text = (offset: number, value: string) =>
    [...value].forEach((character, index) => view.setUint8(offset + index, character.charCodeAt(0)));

  text(0, 'RIFF');
  view.setUint32(4, 36 + size, true);
  text(8, 'WAVEfmt ');
  view.setUint32(16, 16, true);
  view.setUint16(20, 1, true); // plain samples
  view.setUint16(22, 1, true); // channels
  view.setUint32(24, sampleRate, true);
  view.setUint32(28, sampleRate * bytesPerSample, true);
  view.setUint16(32, bytesPerSample, true);
  view.setUint16(34, bytesPerSample * 8, true);
  text(36, 'data');
  view.setUint32(40, size, true);
  samples.forEach((sample, index) => {
    view.setInt16(44 + index * bytesPerSample, Math.max(-1, Math.min(1, sample)) * 0x7fff, true);
  });
  return new Blob([view], { type: 'audio/wav' });
}
