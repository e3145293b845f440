/** Something to hold before the camera, as the platform that serves the page draws it. */
interface SamplePicture {
  label: string;
  address: string;
}

/** Nothing where the page is served by another platform. */
export async function samplePictures(list: string): Promise<SamplePicture[]> {
  try {
    const reply = await fetch(list);
    const pictures: SamplePicture[] = reply.ok ? await reply.json() : [];
    return pictures.map(({ label, address }) => ({ label, address: new URL(address, reply.url).pathname }));
  } catch {
    return [];
  }
}

/**
 * Takes a photograph of a drawing, as a data URL. The address goes into the file as a comment, which is how the platform
 * knows what it "reads".
 */
export async function photograph(address: string): Promise<string> {
  const drawing = new Image();
  drawing.src = address;
  await drawing.decode();
  const canvas = document.createElement('canvas');
  canvas.width = drawing.naturalWidth;
  canvas.height = drawing.naturalHeight;
  canvas.getContext('2d')?.drawImage(drawing, 0, 0);
  const [type, base64 = ''] = canvas.toDataURL('image/jpeg', 0.8).split(',');
  const file = atob(base64);
  // Right after the two bytes that begin every JPEG file: the mark of a comment, its length with these two bytes, the text.
  const comment = `\xff\xfe\0${String.fromCharCode(address.length + 2)}${address}`;
  return `${type},${btoa(file.slice(0, 2) + comment + file.slice(2))}`;
}
