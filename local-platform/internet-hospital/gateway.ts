/*
 * Plays the hospital's own system behind a single address, where the envelope names the action to
 * run. A body with an encodeString is deciphered, looked up among the secret actions and answered
 * enciphered; any other body goes to the plain ones. Bookings and patient files are shared with
 * the neighbouring modules through the world. A registration takes three steps in order: PUTGHYS
 * holds a place and gives a receipt, the payment callback notes the trade on that receipt, and
 * PUTGHJS settles it.
 */
import type { Observable } from 'rxjs';
import type { DayWindow, HisGatewayServer } from '../../src/common-modules/internet-hospital/his-gateway.server';
import type {
  HisAppointmentRecord,
  HisGatewayResult,
  HisSourceSlot,
  HisVisitRecord,
} from '../../src/common-modules/internet-hospital/his-records';
import type { QueryReportsServer, ReportKey } from '../../src/common-modules/internet-hospital/query-reports.server';
import { settings } from '../../src/core/environment/settings.local';
import type { Id } from '../../src/core/http/server-reply';
import { daysAgo } from '../framework/days';
import { type Call, Refusal, operation, required } from '../framework/operation';
import type { World } from '../framework/world';
import { type ClinicBooking, bookClinic, bookingOf, bookingWith, clinicBookings, placesLeft } from './bookings';
import { type Enciphered, decipher, encipher } from './cipher';
import { type Hours, everyThirdDay, clinicDoctors, departmentsAt, hoursOf, clinicPlaceOf } from './clinics';
import { lisResults, reportBy, reportGroups, risResults } from './hospital-reports';
import { prescriptionsOf } from './prescriptions';
import { type PatientFile, fileOf, openFile, openFiles, patientFiles } from './patient-files';

/** The hospital has understood, and does not do it: the app reads why. */
class HospitalRefusal extends Error {}

interface HospitalCall extends Call {
  /** Code of the campus that the app speaks of, else of the main one. */
  campus: string;
}

/**
 * Parameters of type never let actions with different parameter types stand in one table; answer
 * casts to never when it calls them.
 */
type Action = (params: never, call: HospitalCall) => object;
/**
 * Takes the data type out of the Observable that the app's method returns, so that an action is
 * checked against what the app reads.
 */
type Answered<Method> = Method extends (...args: never[]) => Observable<infer Data> ? NonNullable<Data> : never;

/** An action of the hospital's system, typed by the method of the app that asks for it. */
const action =
  <Method extends (...args: never[]) => Observable<unknown>>(
    answer: (params: Parameters<Method>[0], call: HospitalCall) => Omit<Answered<Method>, keyof HisGatewayResult>,
  ) =>
  (params: Parameters<Method>[0], call: HospitalCall): object =>
    answer(params, call);

const writtenDay = (day: string) => day.replaceAll('-', '');
/**
 * Turns yyyyMMdd into yyyy-MM-dd. A day that already has its dashes does not match and comes back
 * unchanged.
 */
const readDay = (day: string) => day.replace(/(\d{4})(\d\d)(\d\d)/, '$1-$2-$3');

const slot = ({ pbxh, zzlxid, zzlxmc, fee }: Hours): HisSourceSlot => ({ pbxh, zzlxid, zzlxmc, zje: fee });
/**
 * Places left go out as a number in kghys here, but as text in kyys for later days.
 */
const today = ({ world, campus }: HospitalCall, clinic: string): HisSourceSlot[] =>
  hoursOf(campus, clinic, daysAgo(0)).map((hours) => ({ ...slot(hours), kghys: placesLeft(world, hours) }));
/**
 * Clinic days are counted from the first day of the window, so a window that starts one day later
 * shows other days.
 */
const later = ({ world, campus }: HospitalCall, clinic: string, { ksrq, jsrq }: DayWindow): HisSourceSlot[] =>
  everyThirdDay(readDay(ksrq), readDay(jsrq))
    .flatMap((day) => hoursOf(campus, clinic, day))
    .map((hours) => ({ ...slot(hours), yyrq: writtenDay(hours.day), kyys: `${placesLeft(world, hours)}` }));
/**
 * Doctors keep the department code as text, so a numeric code has to be converted before it can
 * match.
 */
const doctorsOf = (ksdm: unknown) => clinicDoctors.filter((doctor) => doctor.ksdm === String(ksdm));

type Server = HisGatewayServer;

/** Readable on their way. */
const plain: Record<string, Action> = {
  /** The queue moves on by one patient each time somebody looks. */
  GETMZPDPAT: action<Server['getMzpdpat']>((params, call) => {
    // Only a registration for today whose patient has not been seen is waiting; recordsOf has
    // already left out those not yet paid for.
    const waiting = recordsOf(call.world, knownFile(call, params), 'registration').find(
      ({ booking }) => booking.hours.day === daysAgo(0) && !booking.isSeen,
    );
    if (!waiting) return { mzpds: [] };
    const { booking, shared } = waiting;
    // The count is stored on the booking, so it goes on from the last look. It starts from 4: the
    // first look gives 3 patients ahead and current number 12 - 3 = 9, the fourth gives 0 and 12,
    // and there it stays.
    const pdrs = (booking.ahead = Math.max((booking.ahead ?? 4) - 1, 0));
    const { ksmc, ysmc } = shared;
    return { mzpds: [{ ghbz: 0, pdrs, dqxh: 12 - pdrs, sxh: 12, ksmc, ysmc, ksdz: '看病地点：门诊楼三楼东区' }] };
  }),
  GETMZLZCFGHXH: action<Server['getMzlzcfghxh']>((params, call) => {
    const ghxh = Number(required(params, 'ghxh'));
    const patients = openFiles(call).map(({ patid }) => patid);
    // The visit must belong to a file that is open for this call, and the doctor must have seen
    // the patient. Otherwise the list is empty, without a refusal.
    const visit = clinicBookings(call.world).find(
      ({ number, isSeen, patid }) => number === ghxh && isSeen && patients.includes(patid),
    );
    return { mzlzcfs: visit ? prescriptionsOf(visit) : [] };
  }),
  PUTMZYYQX: action<Server['putMzyyqx']>((params, call) => {
    const { patid } = knownFile(call, params);
    const booking = clinicBookings(call.world).find(
      (item) => item.patid === patid && item.number === Number(params.yyxh),
    );
    if (!booking || booking.isCancelled || booking.isConfirmed) throw new HospitalRefusal('该预约不能取消');
    // The booking stays in the list and is still shown as cancelled, but placesLeft and bookingOf
    // pass over it, so the place is free again, for the same patient too.
    booking.isCancelled = true;
    return {};
  }),
  GETCZDBKSXX: action<Server['getCzdbksxx']>((_params, { campus }) => ({ czdbksxxs: departmentsAt(campus) })),
  GETCZKSXX: action<Server['getCzksxx']>((_params, { campus }) => ({ czksxxs: departmentsAt(campus) })),
  GETDBYS: action<Server['getDbys']>((params) => ({ dbyss: doctorsOf(required(params, 'ksdm')) })),
  GETCZYSXX: action<Server['getCzysxx']>((params) => ({ czysxxs: doctorsOf(required(params, 'ksdm')) })),
  GETDBKSHY: action<Server['getDbkshy']>((params, call) => ({
    dbkshy: today(call, `K${required(params, 'ksdm')}`),
  })),
  GETYYKSHY: action<Server['getYykshy']>((params, call) => ({
    his_YYKSHYs: later(call, `K${required(params, 'ksdm')}`, params),
  })),
  GETDBYSHY: action<Server['getDbyshy']>((params, call) => ({
    dbyshys: today(call, `Y${required(params, 'ysdm')}`),
  })),
  GETYYYSHY: action<Server['getYyyshy']>((params, call) => ({
    yyyshys: later(call, `Y${required(params, 'ysdm')}`, params),
  })),
  ALLREPORTS: action<QueryReportsServer['queryAllReports']>((params, call) =>
    reportGroups(call.world, knownFile(call, params), readDay(params.ksrq), readDay(params.jsrq)),
  ),
  GETLISRESULT: action<QueryReportsServer['queryLisResult']>((key, call) => ({
    lisResults: lisResults(knownReport(call, key)),
  })),
  // No sample patient has a microbiology report.
  GETMISRESULT: action<QueryReportsServer['queryMisResult']>(() => ({ misResults: [] })),
  GETRISRESULT: action<QueryReportsServer['queryRisResult']>((key, call) => ({
    risResults: risResults(knownReport(call, key)),
  })),
};

/**
 * For actions that cannot go on without a file. The refusal thrown here reaches the app as a reply
 * with success false.
 */
function knownFile(call: Call, patient: { patid: Id; hzxm: string }): PatientFile {
  const file = fileOf(call, patient);
  if (!file) throw new HospitalRefusal('未查询到患者信息');
  return file;
}

/**
 * The common ground of appointments and visits. A booking without receipts counts at once, and one
 * with receipts counts only when settled. The index is the position among the patient's bookings
 * of this kind.
 */
const recordsOf = (world: World, { patid, bxh }: PatientFile, kind: ClinicBooking['kind']) =>
  clinicBookings(world)
    // What is held until it is paid for is no visit yet.
    .filter((booking) => booking.patid === patid && booking.kind === kind && (booking.isSettled || !booking.receipts))
    .map((booking, index) => {
      const { hours } = booking;
      const yqdm = hours.campus === settings.hospitalCampusCodes.main ? '01' : '02';
      return { booking, index, shared: { yqdm, ...clinicPlaceOf(hours), bxh, zje: hours.fee } };
    });

/**
 * Cancelled is tested before confirmed, so it wins if both are set. The number in yyhx starts at 3
 * and is given before the callers filter by day, so an appointment keeps it whatever window is
 * asked for.
 */
const appointmentsOf = (world: World, file: PatientFile): HisAppointmentRecord[] =>
  recordsOf(world, file, 'appointment').map(({ booking, index, shared }) => ({
    ...shared,
    yyxh: booking.number,
    ghrq: writtenDay(booking.hours.day),
    yysjd: booking.hours.range,
    yyzt: booking.isCancelled ? '3' : booking.isConfirmed ? 1 : 0,
    zfzt: '0',
    pbxh: booking.hours.pbxh,
    zzlxid: booking.hours.zzlxid,
    lxdh: booking.phone,
    yyhx: index + 3,
  }));

const visitsOf = (world: World, file: PatientFile): HisVisitRecord[] =>
  recordsOf(world, file, 'registration').map(({ booking, shared }) => ({
    ...shared,
    ghxh: booking.number,
    jzrq: writtenDay(booking.hours.day),
    jzsjd: booking.hours.range,
    jzbz: booking.isSeen ? 3 : '0',
    jsbz: booking.isSettled ? 1 : '0',
  }));

/**
 * Both ends belong to the window. Days are compared as text, which gives the order of time only
 * while all three are written as yyyyMMdd.
 */
const isWithin = (day: string, { ksrq, jsrq }: DayWindow) => day >= ksrq && day <= jsrq;

function knownReport(call: Call, key: ReportKey) {
  const report = reportBy(call, key);
  if (!report) throw new HospitalRefusal('未查询到报告');
  return report;
}

/** Enciphered both ways. */
const secret: Record<string, Action> = {
  GETHZYYXXPAT: action<Server['getHzyyxxpat']>((params, call) => ({
    mzyyxxs: appointmentsOf(call.world, knownFile(call, params)).filter(({ ghrq }) => isWithin(ghrq, params)),
  })),
  GETHZYYXXYYXH: action<Server['getHzyyxxyyxh']>(({ hzxm, yyxh }, call) => ({
    mzyyxxs: openFiles(call)
      .filter((file) => file.hzxm === hzxm)
      .flatMap((file) => appointmentsOf(call.world, file))
      .filter((record) => record.yyxh === Number(yyxh)),
  })),
  GETMZJLPAT: action<Server['getMzjlpat']>((params, call) => ({
    mzjzjls: visitsOf(call.world, knownFile(call, params)).filter(({ jzrq }) => isWithin(jzrq, params)),
  })),
  GETMZJLGHXH: action<Server['getMzjlghxh']>((params, call) => ({
    mzjzjls: visitsOf(call.world, knownFile(call, params)).filter(({ ghxh }) => ghxh === Number(params.ghxh)),
  })),
  PUTMZYY: action<Server['putMzyy']>((params, call) => {
    // All checks come before bookClinic, because that call already takes the place.
    const { lxdh: phone } = params;
    if (!phone) throw new HospitalRefusal('请填写手机号码');
    const file = knownFile(call, params);
    if (bookingOf(call.world, params.pbxh, file)) throw new HospitalRefusal('您已有该时段的号');
    const booking = bookClinic(call.world, required(params, 'pbxh'), file, { kind: 'appointment', phone });
    // bookClinic gives nothing for an unknown serial as well as for full hours, so both get this
    // answer.
    if (!booking) throw new HospitalRefusal('该时段号源已满');
    return { yyxh: booking.number };
  }),
  PUTGHYS: action<Server['putGhys']>((params, call) => {
    const file = knownFile(call, params);
    // Whoever has not paid yet may try again, and takes no second place.
    const held = bookingOf(call.world, params.pbmxxh, file);
    // A place without receipts comes from an appointment or the desk, and a settled one is paid:
    // neither can be registered again. Only a held place with open receipts goes on.
    if (held && (held.isSettled || !held.receipts)) throw new HospitalRefusal('您已有该时段的号');
    const booking = held ?? bookClinic(call.world, params.pbmxxh, file, { kind: 'registration', phone: file.lxdh });
    if (!booking) throw new HospitalRefusal('该时段号源已满');
    // Eight digits of the day and at least nine of a new id: id 123 ends in 000000123. Seventeen
    // digits are more than a number holds exactly, so the receipt is kept as text.
    const receipt = `${writtenDay(daysAgo(0))}${String(call.world.newId()).padStart(9, '0')}`;
    // The key with an undefined trade means issued but unpaid, and bookingWith finds the booking
    // by that key. Earlier receipts remain, so a payment on one of them still reaches this
    // booking.
    (booking.receipts ??= new Map()).set(receipt, undefined);
    const { fee } = booking.hours;
    return { ghxh: booking.number, sjh: receipt, zje: fee, yfje: fee };
  }),
  PUTGHJS: action<Server['putGhjs']>(({ ghxh, sjh, zflsh }, { world }) => {
    const booking = bookingWith(world, String(sjh));
    // Receipt and registration number have to name the same booking; an unknown receipt fails here
    // too.
    if (booking?.number !== Number(ghxh)) throw new HospitalRefusal('未查询到挂号信息');
    if (booking.isSettled) throw new HospitalRefusal('该挂号已结算');
    // An unpaid receipt holds undefined, which would equal a missing zflsh; the first test keeps
    // such a call from settling. After that the trade number must be the one that the payment
    // callback stored.
    if (!zflsh || booking.receipts.get(String(sjh)) !== zflsh) throw new HospitalRefusal('未收到支付款项');
    booking.isSettled = true;
    return { ghxh: booking.number };
  }),
  GETMZHZZJH: action<Server['getMzhzzjh']>((params, call) => {
    // Name and identity number must both match one file before it is opened for the caller.
    const [hzxm, zjh] = [required(params, 'hzxm'), required(params, 'zjh')];
    const file = patientFiles(call.world).find((item) => item.zjh === zjh && item.hzxm === hzxm);
    if (!file) throw new HospitalRefusal('未查询到患者信息');
    openFile(call, file);
    return { patinfos: [file] };
  }),
  GETMZHZPATID: action<Server['getMzhzpatid']>((params, call) => {
    const file = fileOf(call, params);
    // Not finding a patient is an ordinary answer here: patinfos is null and success stays true.
    return { patinfos: file ? [file] : null };
  }),
  PUTHZJD: action<Server['putHzjd']>((form, call) => {
    const { world } = call;
    for (const name of ['hzxm', 'zjh', 'lxdh', 'sex', 'birth', 'zjlx'] as const) required(form, name);
    // One identity number has one file. The check runs before a new id is drawn or anything is
    // stored.
    if (patientFiles(world).some(({ zjh }) => zjh === form.zjh)) throw new HospitalRefusal('该患者已建档');
    // The hospital gives the patient number itself, and the identity number serves as bxh too.
    const file = { ...form, patid: `${world.newId()}`, bxh: form.zjh };
    patientFiles(world).push(file);
    openFile(call, file);
    return { patid: file.patid };
  }),
  PUTHZXXGX: action<Server['putHzxxgx']>(({ patid, hzxm, lxdh }, call) => {
    // Looks among the opened files only, not among all patients. Of the form, just the name and
    // the phone number are taken over.
    const file = openFiles(call).find((item) => item.patid === String(patid));
    if (!file) throw new HospitalRefusal('未查询到患者信息');
    Object.assign(file, { hzxm, lxdh });
    return {};
  }),
};

interface Envelope {
  action: string;
  yydm?: string;
  params?: object;
}

function answer(actions: Record<string, Action>, { action: name, yydm, params = {} }: Envelope, call: Call) {
  // An unknown action is thrown outside the try, so it fails the request itself instead of
  // becoming a hospital reply.
  if (!actions[name]) throw new Refusal(`医院系统没有该接口：${name}`, 404);
  const campus = yydm ?? settings.hospitalCampusCodes.main;
  try {
    return { success: true, message: '', ...actions[name](params as never, { ...call, campus }) };
  } catch (error) {
    // Only the hospital's own refusals turn into a reply that the app can read; any other error
    // goes on to the caller.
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
