import type {
  HisClinicDoctor,
  HisDepartment,
  HisSourceSlot,
} from '../../src/common-modules/internet-hospital/his-records';
import { AuthenticationState } from '../../src/core/login/user-detail-info';
import { settings } from '../../src/core/environment/settings.local';
import { departments, workplaceNames } from '../dictionary/hospitals';
import { daysLater } from '../framework/days';
import { people } from '../people/people';

/** Departments with clinics, by campus; some of the platform's doctors hold them beside their own work. */
const clinics: Record<string, number[]> = {
  [settings.hospitalCampusCodes.main]: [12, 13, 16, 17, 18, 20, 14, 15, 19, 4, 5, 21, 22, 7, 6],
  [settings.hospitalCampusCodes.branch]: [12, 13, 6],
};

export function departmentsAt(campus: string): HisDepartment[] {
  return clinics[campus].map((id) => {
    const department = departments.find((item) => item.id === id)!;
    // One without a department above it is its own group.
    const group = departments.find((item) => item.id === department.pId) ?? department;
    return { ksdm: `${id}`, ksmc: department.name, ejksdm: `${group.id}`, ejksmc: group.name };
  });
}

interface ClinicDoctor extends HisClinicDoctor {
  ysdm: string;
  ksdm: string;
}

const onPlatform: ClinicDoctor[] = people
  .filter(({ authentication }) => authentication === AuthenticationState.VerifiedEstablished)
  .flatMap(({ userId, name, departmentId, positionId }) =>
    departmentId && positionId
      ? {
          ysdm: `${userId}`,
          ysmc: name,
          yszc: workplaceNames.position(positionId),
          ksdm: `${departmentId}`,
          ksmc: workplaceNames.department(departmentId),
          faceUrl: `/api/i/people/${userId}.svg`,
          zje: positionId === 1 ? 50 : '30',
        }
      : [],
  );

export const clinicDoctors: ClinicDoctor[] = [
  ...onPlatform,
  { ysdm: '9001', ysmc: '顾清和', yszc: '副主任医师', ksdm: '12', ksmc: '肾内科', zje: 30 },
];

/** The parts of a clinic day with their places and hours. The last is open at any hour. */
const hours = [
  ['上午4', 6, '08:00-09:00'],
  ['上午1', 0, '09:00-10:00'],
  ['上午5', 4, '10:00-11:00'],
  ['下午1', 3, '13:00-14:00'],
  ['下午2', 8, '14:00-15:00'],
  ['全天', 5, '全天'],
] as const;

/** Some hours of a clinic: a department's general one ("K12") or a doctor's ("Y2001"). */
export interface Hours extends Pick<HisSourceSlot, 'pbxh' | 'zzlxid' | 'zzlxmc'> {
  pbxh: string;
  /** Code of the campus. */
  campus: string;
  clinic: string;
  /** "yyyy-MM-dd" */
  day: string;
  /** Such as "08:00-09:00". */
  range: string;
  places: number;
  fee: number | string;
}

export function hoursOf(campus: string, clinic: string, day: string): Hours[] {
  const doctor = clinicDoctors.find(({ ysdm }) => clinic === `Y${ysdm}`);
  return hours.map(([zzlxmc, places, range], index) => ({
    pbxh: [campus, clinic, day, index].join('_'),
    zzlxid: index + 1,
    zzlxmc,
    campus,
    clinic,
    day,
    range,
    places,
    fee: doctor?.zje ?? 18,
  }));
}

/** The hours with this serial, which names all that they follow from. */
export function hoursBySerial(pbxh: string): Hours | undefined {
  const [campus, clinic, day] = pbxh.split('_');
  return hoursOf(campus, clinic, day).find((item) => item.pbxh === pbxh);
}

/** A clinic is held every third day. */
export const everyThirdDay = (from: string, until: string): string[] =>
  Array.from({ length: 31 }, (_, index) => daysLater(from, index * 3)).filter((day) => day <= until);

/** Where these hours are held, and by whom; the general clinic names no doctor. */
export function clinicPlaceOf({ clinic }: Hours): { ksmc: string; ysmc: string } {
  const doctor = clinicDoctors.find(({ ysdm }) => clinic === `Y${ysdm}`);
  const department = departments.find(({ id }) => clinic === `K${id}`);
  return { ksmc: doctor?.ksmc ?? department?.name ?? '', ysmc: doctor?.ysmc ?? '' };
}
