/** Where doctors work: hospitals, departments and titles. */

const towns = ['江州市', '临川市', '南屏市', '云溪县', '白沙县', '东湖区', '清源县', '石门县'];
/**
 * The number and order of these go into the hospital ids: one more kind would shift the ids of
 * every town after the first.
 */
const kinds = ['第一人民医院', '第二人民医院', '中心医院', '中医医院', '妇幼保健院'];

/**
 * Ids run from 301 without gaps. Town 2, 南屏市, with kind 2, 中心医院, gets 301 + 2 * 5 + 2 = 313 and
 * the address 南屏市解放大道32号, from 2 * 7 + 18. Each kind needs a street at the same position. Names
 * begin with the town, which is how areasOf finds the area.
 */
export const hospitals = towns.flatMap((town, townIndex) =>
  kinds.map((kind, kindIndex) => ({
    hospitalId: 301 + townIndex * kinds.length + kindIndex,
    hospitalName: town + kind,
    address: `${town}${['健康路', '人民路', '解放大道', '文昌街', '滨河路'][kindIndex]}${townIndex * 7 + 18}号`,
  })),
) as readonly { hospitalId: number; hospitalName: string; address: string }[];

/** `pId` is the department above; 0 at the top. */
export const departments: readonly { id: number; pId: number; name: string }[] = [
  { id: 1, pId: 0, name: '全部科室' },
  { id: 2, pId: 0, name: '内科' },
  { id: 3, pId: 0, name: '外科' },
  { id: 4, pId: 0, name: '妇产科' },
  { id: 5, pId: 0, name: '儿科' },
  { id: 6, pId: 0, name: '中医科' },
  { id: 7, pId: 0, name: '康复医学科' },
  { id: 21, pId: 0, name: '皮肤科' },
  { id: 22, pId: 0, name: '耳鼻咽喉科' },
  { id: 12, pId: 2, name: '肾内科' },
  { id: 13, pId: 2, name: '心血管内科' },
  { id: 16, pId: 2, name: '内分泌科' },
  { id: 17, pId: 2, name: '神经内科' },
  { id: 18, pId: 2, name: '消化内科' },
  { id: 20, pId: 2, name: '呼吸内科' },
  { id: 14, pId: 3, name: '泌尿外科' },
  { id: 15, pId: 3, name: '器官移植科' },
  { id: 19, pId: 3, name: '骨科' },
];

export const positions: readonly { id: number; name: string }[] = [
  { id: 1, name: '主任医师' },
  { id: 2, name: '副主任医师' },
  { id: 3, name: '主治医师' },
  { id: 4, name: '住院医师' },
];

/** The names behind the ids of a workplace; undefined for an id that nobody knows. */
export const workplaceNames = {
  // Ids are compared strictly as numbers, so an id from a form has to go through Number first; the
  // text "313" would find nothing.
  hospital: (id: number) => hospitals.find(({ hospitalId }) => hospitalId === id)?.hospitalName,
  department: (id: number) => departments.find((department) => department.id === id)?.name,
  position: (id: number) => positions.find((position) => position.id === id)?.name,
};
