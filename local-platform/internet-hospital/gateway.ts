import type { Observable } from 'rxjs';
import type { HisGatewayServer } from '../../src/common-modules/internet-hospital/his-gateway.server';
import type { HisGatewayResult, HisSourceSlot } from '../../src/common-modules/internet-hospital/his-records';
import { settings } from '../../src/core/environment/settings.local';
import { daysAgo } from '../framework/days';
import { type Call, Refusal, operation, required } from '../framework/operation';
import { type Enciphered, decipher, encipher } from './cipher';
import { type Hours, clinicDays, clinicDoctors, departmentsAt, hoursOf } from './clinics';
import { fileOf, patientFiles } from './patient-files';

/** The hospital has understood, and does not do it: the app reads why. */
export class HospitalRefusal extends Error {}

export interface HospitalCall extends Call {
  /** Code of the campus that the app speaks of, else of the main one. */
  campus: string;
}

type Action = (params: never, call: HospitalCall) => object;
type Answered<Method> = Method extends (...args: never[]) => Observable<infer Data> ? NonNullable<Data> : never;

/** An action of the hospital's system, typed by the method of the app that asks for it. */
export const action =
  <Method extends (...args: never[]) => Observable<unknown>>(
    answer: (params: Parameters<Method>[0], call: HospitalCall) => Omit<Answered<Method>, keyof HisGatewayResult>,
  ) =>
  (params: Parameters<Method>[0], call: HospitalCall): object =>
    answer(params, call);

const writtenDay = (day: string) => day.replaceAll('-', '');
const readDay = (day: string) => day.replace(/(\d{4})(\d\d)(\d\d)/, '$1-$2-$3');

const slot = ({ pbxh, zzlxid, zzlxmc, fee }: Hours): HisSourceSlot => ({ pbxh, zzlxid, zzlxmc, zje: fee });
const today = (campus: string, clinic: string): HisSourceSlot[] =>
  hoursOf(campus, clinic, daysAgo(0)).map((hours) => ({ ...slot(hours), kghys: hours.places }));
const later = (campus: string, clinic: string, { ksrq, jsrq }: { ksrq: string; jsrq: string }): HisSourceSlot[] =>
  clinicDays(readDay(ksrq), readDay(jsrq))
    .flatMap((day) => hoursOf(campus, clinic, day))
    .map((hours) => ({ ...slot(hours), yyrq: writtenDay(hours.day), kyys: `${hours.places}` }));
const doctorsOf = (ksdm: unknown) => clinicDoctors.filter((doctor) => doctor.ksdm === String(ksdm));

type Server = HisGatewayServer;

/** Readable on their way. */
const plain: Record<string, Action> = {
  GETCZDBKSXX: action<Server['getCzdbksxx']>((_params, { campus }) => ({ czdbksxxs: departmentsAt(campus) })),
  GETCZKSXX: action<Server['getCzksxx']>((_params, { campus }) => ({ czksxxs: departmentsAt(campus) })),
  GETDBYS: action<Server['getDbys']>((params) => ({ dbyss: doctorsOf(required(params, 'ksdm')) })),
  GETCZYSXX: action<Server['getCzysxx']>((params) => ({ czysxxs: doctorsOf(required(params, 'ksdm')) })),
  GETDBKSHY: action<Server['getDbkshy']>((params, { campus }) => ({
    dbkshy: today(campus, `K${required(params, 'ksdm')}`),
  })),
  GETYYKSHY: action<Server['getYykshy']>((params, { campus }) => ({
    his_YYKSHYs: later(campus, `K${required(params, 'ksdm')}`, params),
  })),
  GETDBYSHY: action<Server['getDbyshy']>((params, { campus }) => ({
    dbyshys: today(campus, `Y${required(params, 'ysdm')}`),
  })),
  GETYYYSHY: action<Server['getYyyshy']>((params, { campus }) => ({
    yyyshys: later(campus, `Y${required(params, 'ysdm')}`, params),
  })),
};

/** Enciphered both ways. */
const secret: Record<string, Action> = {
  GETMZHZZJH: action<Server['getMzhzzjh']>((params, { world }) => {
    const zjh = required(params, 'zjh');
    const file = patientFiles(world).find((item) => item.zjh === zjh);
    if (!file) throw new HospitalRefusal('未查询到患者信息');
    return { patinfos: [file] };
  }),
  GETMZHZPATID: action<Server['getMzhzpatid']>((params, { world }) => {
    const file = fileOf(world, params);
    return { patinfos: file ? [file] : null };
  }),
  PUTHZJD: action<Server['putHzjd']>((file, { world }) => {
    for (const name of ['hzxm', 'zjh', 'lxdh', 'sex', 'birth', 'zjlx'] as const) required(file, name);
    if (patientFiles(world).some(({ zjh }) => zjh === file.zjh)) throw new HospitalRefusal('该患者已建档');
    const patid = `${world.newId()}`;
    patientFiles(world).push({ ...file, patid, bxh: file.zjh });
    return { patid };
  }),
  PUTHZXXGX: action<Server['putHzxxgx']>(({ patid, hzxm, lxdh }, { world }) => {
    const file = patientFiles(world).find((item) => item.patid === String(patid));
    if (!file) throw new HospitalRefusal('未查询到患者信息');
    return Object.assign(file, { hzxm, lxdh }) && {};
  }),
};

interface Envelope {
  action: string;
  yydm?: string;
  params?: object;
}

function answer(actions: Record<string, Action>, { action: name, yydm, params = {} }: Envelope, call: Call) {
  if (!actions[name]) throw new Refusal(`医院系统没有该接口：${name}`, 404);
  const campus = yydm ?? settings.hospitalCampusCodes.main;
  try {
    return { success: true, message: '', ...actions[name](params as never, { ...call, campus }) };
  } catch (error) {
    if (error instanceof HospitalRefusal) return { success: false, message: error.message };
    throw error;
  }
}

/** The hospital's own system, as it stands behind the platform. */
export const gatewayOperations = [
  operation<Envelope | Enciphered>('POST', 'l', 'internetHospitalInterface/accessInterface', (body, call) =>
    'encodeString' in body ? encipher(answer(secret, decipher(body), call)) : answer(plain, body, call),
  ),
];
