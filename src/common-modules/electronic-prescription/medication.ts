/** A drug that can be prescribed. */
export interface Medication {
  /**
   * Handed out by the counter below, not by a server, so it holds only for this run of the app.
   * Lists track by it, and doubtsAbout compares it to find a drug prescribed twice.
   */
  id: number;
  name: string;
  /** Strength and content of a box: "5mg*28片". */
  specification: string;
  maker: string;
  /** Where a box is to be had, and for how many yuan. */
  offers: readonly { channel: string; price: number }[];
}

interface MedicationCategory {
  name: string;
  groups: readonly MedicationGroup[];
}

export interface MedicationGroup {
  name: string;
  medications: readonly Medication[];
}

type Row = [name: string, specification: string, maker: string, hospital: number, pharmacy: number];

/**
 * Shared by the groups, so ids do not repeat between them. They follow the order of the rows, from
 * 1 to 10 here; a row put in front shifts the ids after it.
 */
let lastId = 0;

/**
 * Counts up before it reads lastId: the first row becomes id 1 with offers of 32.5 and 29.8 yuan.
 */
const group = (name: string, ...rows: Row[]): MedicationGroup => ({
  name,
  medications: rows.map(([drug, specification, maker, hospital, pharmacy]) => ({
    ...{ id: ++lastId, name: drug, specification, maker },
    offers: [
      { channel: '医院药房', price: hospital },
      { channel: '合作药店', price: pharmacy },
    ],
  })),
});

/** Samples: the platform offers no catalogue of drugs for prescriptions yet. */
export const medicationCategories: readonly MedicationCategory[] = [
  {
    name: '心血管系统用药',
    groups: [
      group(
        '钙通道阻滞药',
        ['苯磺酸氨氯地平片', '5mg*28片', '江州制药', 32.5, 29.8],
        ['硝苯地平控释片', '30mg*7片', '临川药业', 28.6, 27.9],
        ['非洛地平缓释片', '5mg*10片', '南屏制药', 25.4, 26.2],
      ),
      group(
        '血管紧张素受体拮抗药',
        ['缬沙坦胶囊', '80mg*7粒', '江州制药', 21.8, 19.9],
        ['氯沙坦钾片', '100mg*7片', '东湖药业', 36, 33.5],
      ),
      group('调血脂药', ['阿托伐他汀钙片', '20mg*7片', '临川药业', 24.3, 22.8]),
    ],
  },
  {
    name: '抗感染药物',
    groups: [
      group('青霉素类', ['阿莫西林胶囊', '250mg*24粒', '南屏制药', 9.8, 8.5]),
      group(
        '头孢菌素类',
        ['头孢呋辛酯片', '250mg*12片', '东湖药业', 27.2, 25.9],
        ['头孢克洛胶囊', '250mg*6粒', '江州制药', 15.6, 14.2],
      ),
      group('喹诺酮类', ['左氧氟沙星片', '500mg*4片', '临川药业', 18.9, 17.5]),
    ],
  },
];

/**
 * Holds the same objects as the groups, in catalogue order. A drug written in two groups would
 * appear twice, under two ids.
 */
export const allMedications = medicationCategories.flatMap(({ groups }) =>
  groups.flatMap(({ medications }) => medications),
);
