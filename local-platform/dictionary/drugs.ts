/*
 * Holds the drugs that the platform knows, and the tree of categories by which immunosuppressants
 * are chosen. The compact rows become objects once, on loading, and drugOf looks them up by id. A
 * drug's category is spelled like the name of a leaf in the tree, so the two texts have to change
 * together.
 */
import { findOrRefuse } from '../framework/operation';

interface Drug {
  id: number;
  showName: string;
  engName: string;
  /** Of an immunosuppressant. */
  category?: string;
}

const rows: [id: number, showName: string, engName: string, category?: string][] = [
  [701, '氨氯地平片', 'Amlodipine'],
  [702, '缬沙坦胶囊', 'Valsartan'],
  [703, '二甲双胍片', 'Metformin'],
  [704, '格列美脲片', 'Glimepiride'],
  [705, '阿托伐他汀钙片', 'Atorvastatin'],
  [706, '碳酸钙D3片', 'Calcium Carbonate and Vitamin D3'],
  [707, '左甲状腺素钠片', 'Levothyroxine'],
  [708, '阿司匹林肠溶片', 'Aspirin'],
  [709, '非布司他片', 'Febuxostat'],
  [710, '奥美拉唑肠溶胶囊', 'Omeprazole'],
  [720, '利格列汀片', 'Linagliptin'],
  [721, '阿卡波糖片', 'Acarbose'],
  [722, '氟伐他汀钠缓释片', 'Fluvastatin Sodium Sustained-release'],
  [723, '氯沙坦钾片', 'Losartan Potassium'],
  [724, '多糖铁复合物胶囊', 'Polysaccharide-iron Complex'],
  [725, '琥珀酸亚铁片', 'Ferrous Succinate'],
  [726, '重组人促红素注射液', 'Recombinant Human Erythropoietin'],
  [727, '达依泊汀α注射液', 'Darbepoetin Alfa'],
  [728, '甲泼尼龙片', 'Methylprednisolone'],
  [711, '他克莫司胶囊', 'Tacrolimus', '他克莫司类'],
  [716, '他克莫司缓释胶囊', 'Tacrolimus Sustained-release', '他克莫司类'],
  [717, '环孢素软胶囊', 'Ciclosporin', '环孢素类'],
  [712, '吗替麦考酚酯胶囊', 'Mycophenolate Mofetil', '麦考酚酸类'],
  [718, '麦考酚钠肠溶片', 'Mycophenolate Sodium', '麦考酚酸类'],
  [719, '西罗莫司片', 'Sirolimus', 'mTOR抑制剂'],
  [713, '泼尼松片', 'Prednisone', '糖皮质激素'],
  [714, '甲泼尼龙注射液', 'Methylprednisolone', '糖皮质激素'],
  [715, '复方磺胺甲噁唑片', 'Sulfamethoxazole and Trimethoprim'],
];

/**
 * A row with three entries gives a drug whose category is undefined.
 */
export const drugs: readonly Drug[] = rows.map(([id, showName, engName, category]) => ({
  id,
  showName,
  engName,
  category,
}));

/**
 * Refuses with the message when no drug has the id, so callers need not handle a missing one.
 */
export function drugOf(drugId: number): Drug {
  return findOrRefuse(drugs, { id: drugId }, '该药品不存在');
}

/** The categories of immunosuppressants; those without children lead to drugs. */
export const immunosuppressants = [
  { id: 1, name: '钙调磷酸酶抑制剂', children: [leaf(11, '他克莫司类'), leaf(12, '环孢素类')] },
  leaf(2, '麦考酚酸类'),
  leaf(3, 'mTOR抑制剂'),
  leaf(4, '糖皮质激素'),
];

/**
 * A function declaration, because the tree above calls it while the module loads; a const arrow
 * down here would not be initialised yet.
 */
function leaf(id: number, name: string) {
  return { id, name, children: [] };
}
