/** The parts of the record that a picture may belong to. The server keeps the key. */
export const fileTypes = [
  { key: 0, name: '未归类' },
  { key: 1, name: '一般情况' },
  { key: 2, name: '临床症状' },
  { key: 3, name: '体格检查' },
  { key: 4, name: '化验指标' },
  { key: 5, name: '辅助检查' },
  { key: 6, name: '免疫方案' },
  { key: 7, name: '手术信息' },
  { key: 8, name: '普通治疗' },
  { key: 9, name: '家族病史' },
  { key: 10, name: '个人病史' },
] as const;
