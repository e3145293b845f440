/** A drug's package insert. */
export interface Insert {
  /** What it is called without its form, and otherwise. */
  aliases?: string[];
  /** Drugs of one group do the same. The dictionary has that of immunosuppressants. */
  group?: string;
  company: string;
  /** Heading and text. */
  sections: Record<string, string>;
}

export const cool = '遮光，密封，在阴凉干燥处保存。';
export const dry = '密封，在干燥处保存。';
export const refrigerated = '2～8℃避光冷藏，不要冷冻，不要用力振摇。';
export const prescribed = '本品为处方药，剂量由医生确定。';
