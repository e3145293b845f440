/*
 * Turns the partner's records of an organ into cards of labelled rows that a page can list without
 * knowing the fields. One function builds the archive from four parts of the reply, the other the
 * perfusion from a record and its measurements. Both keep no state and accept missing parts, which
 * end up as empty values or fewer cards.
 */
import { dateText, readDate } from '@shared/dates/date-text';
import type { InfuseInfo, OrganInfo } from '@shared/health-record/server/fenwik.server';

type Value = number | string | null | undefined;

/** A card of the page: values, each beside its label. */
export interface OrganSection {
  title: string;
  /**
   * Pairs in an array keep the order in which they are to be shown.
   */
  rows: [label: string, value: Value][];
}

/** The organ's archive. What the partner does not know stays empty. */
export function organSections(info: OrganInfo): OrganSection[] {
  // A missing part becomes an empty object, so its rows still appear, without values.
  const record = info.organRecord ?? {};
  const donor = info.donorInfo ?? {};
  const recipient = info.accepterInfo ?? {};
  const postoperative = info.postoperativeInfo ?? {};
  // The cards do not follow the parts of the reply one to one. The organ's id and the cold
  // ischaemia time come from the postoperative part, several of the donor's values from the organ
  // record, and the donor's warm ischaemia time stands in two cards.
  return [
    {
      title: '器官记录',
      rows: [
        ['记录日期', dateText(record.recordTime)],
        ['器官ID', postoperative.organId],
        ['记录人', record.writer],
        ['修整医生', record.repairDoctor],
      ],
    },
    {
      title: '供体信息',
      rows: [
        ['姓名', donor.name],
        ['年龄', donor.age],
        ['性别', donor.sex],
        ['身高', donor.height],
        ['体重', donor.weight],
        ['高血压年数', record.hbpAge],
        ['糖尿病年数', record.diabetesAge],
        ['血肌酐', record.serumCreatinine],
        ['心肺复苏', record.cpr],
        ['器官情况', record.numeration],
        ['血型', donor.bloodType],
        ['HLA分型', donor.hla],
        ['捐献日期', dateText(donor.donationTime)],
        ['死亡原因', donor.deathCause],
        ['热缺血时间', donor.warmIschemiaTime],
        ['冷缺血时间', postoperative.coldIschemiaTime],
        ['用药', donor.medication],
        ['灌洗液', donor.lavage],
        ['灌洗前重量', donor.beforeWeight],
        ['灌洗后重量', donor.afterWeight],
        ['灌洗效果', donor.afterwashEffect],
      ],
    },
    {
      title: '受体信息',
      rows: [
        ['姓名', recipient.name],
        ['年龄', getAge(recipient.birthday)],
        ['性别', recipient.sex],
        ['身高', recipient.height],
        ['体重', recipient.weight],
        ['血型', recipient.bloodType],
        ['高血压年数', recipient.hypertensionYear],
        ['糖尿病年数', recipient.diabetesYear],
        ['血肌酐', recipient.serumCreatinine],
        ['原发病', recipient.protopathy],
        ['透析月数', recipient.dialysisMonth],
        ['HLA分型', recipient.hla],
        ['移植次数', recipient.transplantTimes],
      ],
    },
    {
      title: '术后信息',
      rows: [
        ['移植日期', dateText(postoperative.transplantTime)],
        ['热缺血时间', donor.warmIschemiaTime],
        ['功能延迟恢复', postoperative.dgf],
        ['住院天数', postoperative.inHospitalDays],
        ['体重', postoperative.weight],
        ['出院血肌酐', postoperative.outHospitalSerumCreatinine],
      ],
    },
  ];
}

/** By calendar years, as the partner's own records count. */
function getAge(birthday: unknown): Value {
  const birth = readDate(birthday);
  // Month and day are ignored: born in December 1980, somebody is 46 throughout 2026. Without a
  // readable date the empty value is passed on, and no age is worked out.
  return birth && new Date().getFullYear() - birth.getFullYear();
}

/**
 * The field is the stem of three names in the reply: 'systolic' also leads to 'systolicHour' and
 * 'systolicMin'. The labels stand in the order current, hourly, by the minute, and are read by
 * position. The constant types let the compiler check the composed names.
 */
const quantities = [
  { title: '收缩压', field: 'systolic', unit: 'mmHg', labels: ['收缩压:', '收缩压/小时:', '收缩压/分:'] },
  { title: '液体流速', field: 'flowRate', unit: 'ml/min', labels: ['液体流速:', '液体流速/小时', '液体流速分:'] },
  { title: '阻力', field: 'resistance', unit: 'mmHg/(ml/min)', labels: ['阻力:', '阻力/小时', '阻力/分:'] },
  {
    title: '结束时灌注温度',
    field: 'infuseTemperature',
    unit: '℃',
    labels: ['结束时灌注温度:', '结束时灌注温度/小时:', '结束时灌注温度/分钟:'],
  },
] as const;

/** The organ's perfusion: when, on which machine, and what it measured. */
export function infuseSections({ infuseRecord, infuseData }: InfuseInfo): OrganSection[] {
  // Adds hours and minutes to the date: '2026-03-01 14:15:00' becomes '2026-03-01 14:15'.
  const time = (value: unknown) => dateText(value, 'yyyy-MM-dd HH:mm');
  const record: OrganSection = {
    title: '灌注记录',
    rows: [
      ['器官id:', infuseRecord?.organId],
      ['设备编号:', infuseRecord?.deviceId],
      ['灌注开始时间:', time(infuseRecord?.startTime)],
      ['灌注结束时间:', time(infuseRecord?.endTime)],
    ],
  };
  // Without measurements the record is the single card; with them four more follow, even if some
  // quantities are missing.
  if (!infuseData) return [record];

  const measured = quantities.map(({ title, field, unit, labels }): OrganSection => {
    const [now, byHour, byMinute] = [infuseData[field], infuseData[`${field}Hour`], infuseData[`${field}Min`]];
    // The number is compared as well because the text '0' is truthy and would otherwise get a row.
    // '112' passes and is shown as it came.
    const hourly: OrganSection['rows'] = byHour && Number(byHour) !== 0 ? [[labels[1], byHour]] : [];
    // A current value of 0 is kept and reads '0 mmHg'; a missing one leaves the unit by itself.
    // The minute value is passed on unchanged, so its row appears even for 0 or nothing.
    return { title, rows: [[labels[0], `${now ?? ''} ${unit}`], ...hourly, [labels[2], byMinute]] };
  });
  return [record, ...measured];
}
