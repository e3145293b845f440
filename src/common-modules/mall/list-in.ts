import { readJson } from '@core/http/read-json';

/** A list that a field of the mall's records holds as a JSON text. One that cannot be read must not cost the whole record. */
export function listIn<T extends object>(json: string | null | undefined): T[] {
  try {
    const list = readJson<unknown>(json || '[]');
    return Array.isArray(list) ? list.filter((item) => item && typeof item === 'object') : [];
  } catch {
    return [];
  }
}
