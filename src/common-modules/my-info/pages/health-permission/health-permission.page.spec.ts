/*
 * Tests the switches for access to the health record against a small platform that remembers what
 * it is told. `openWith` builds the page and returns helpers that flip switches by position and
 * read them all back as one string. The tests compare that string and the requests sent, for
 * successful changes, for refused ones and for a user without doctors.
 */
import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { HealthPermissionPage } from './health-permission.page';

const list = 'health/getJoinCircleDoctorList';
const set = 'health/setHealthRecordPublic';
const refused = () => throwError(() => new RequestFailure({ httpCode: 500, msg: '服务器繁忙' }));

/** The page with doctors 1, 2 and 3, of whom these have access; the platform keeps what it is told. */
async function openWith(allowed: number[], answer?: () => unknown) {
  // Doctors in `allowed` start with flag 1, the others with 2, the same values that the page sends
  // to grant and to withdraw.
  const doctors = [1, 2, 3].map((doctorUserId) => ({
    doctorUserId,
    name: `医生${doctorUserId}`,
    publicFlag: allowed.includes(doctorUserId) ? 1 : 2,
  }));
  const stage = setStage(HealthPermissionPage, {
    replies: {
      // A clone, so that the stored flags can change only through a request to `set`, never
      // through the rows the page works on.
      [list]: () => ({ list: structuredClone(doctors) }),
      [set]: ({ doctorIds, publicFlag }: { doctorIds: string; publicFlag: number }) => {
        // A given `answer` takes the place of the change, so after a refusal the stored flags are
        // still the old ones.
        if (answer) return answer();
        const named = doctors.filter((doctor) => doctorIds.split(',').includes(String(doctor.doctorUserId)));
        for (const doctor of named) doctor.publicFlag = publicFlag;
        return {};
      },
      'userCommon/getSocialHealthAuthentication': { authentication: true },
      'me/setHealthAuthentication': answer ?? {},
    },
  });
  await stage.enter();

  /** The switches from top to bottom: all doctors, each of them, the circles. */
  const toggles = () => [...stage.element.querySelectorAll('ion-toggle')];
  const flip = async (...places: number[]) => {
    // The elements are looked up for all places before the first flip, and the loop does not wait
    // between them, so several taps come faster than the answers.
    for (const toggle of places.map((place) => toggles()[place])) {
      toggle.checked = !toggle.checked;
      toggle.dispatchEvent(new CustomEvent('ionChange', { detail: { checked: toggle.checked } }));
      // The screen is drawn before any answer comes.
      stage.fixture.detectChanges();
    }
    await stage.settle();
  };
  // One sign for each switch: "+-+-+" means that somebody has access, doctor 1 has none, doctor 2
  // has it, doctor 3 has none, and the circles are on.
  const isOn = async () => {
    await stage.settle();
    return toggles()
      .map(({ checked }) => (checked ? '+' : '-'))
      .join('');
  };
  return { stage, flip, isOn };
}

const all = '1,2,3';

// Each row holds the doctors with access at first, the places flipped, the switches expected and
// the requests expected. Place 0 is the switch for all, so 1 to 3 happen to match the doctors'
// ids. Withdrawing from doctor 2, the only one allowed, must send "1,2,3" with flag 2 rather than
// "2" alone.
it.each([
  ['grants one doctor, and says that somebody has access', [], [2], '+-+-+', [['2', 1]]],
  ['withdraws one of two', [1, 2], [1], '+-+-+', [['1', 2]]],
  ['withdraws all with the last one', [2], [2], '----+', [[all, 2]]],
  ['grants all', [], [0], '+++++', [[all, 1]]],
  ['withdraws all', [1, 3], [0], '----+', [[all, 2]]],
  [
    'drops none of several taps',
    [1, 2, 3],
    [1, 2],
    '+--++',
    [
      ['1', 2],
      ['2', 2],
    ],
  ],
])('%s', async (_title, allowed, places, expected, sent) => {
  const { stage, flip, isOn } = await openWith(allowed);
  await flip(...places);
  expect(await isOn()).toBe(expected);
  // Compares the whole list, so a surplus request, a missing one or a wrong order fails the test.
  expect(stage.sent(set)).toEqual(sent.map(([doctorIds, publicFlag]) => ({ doctorIds, publicFlag })));
});

// Place 4 is the switch for the circles, which has its own request; `openWith` refuses that one as
// well.
it.each([
  ['a withdrawal from one doctor', [1, 2], 1],
  ['a withdrawal from the last one', [1], 1],
  ['a withdrawal from all', [1, 2], 0],
  ['a withdrawal from the circles', [1, 2], 4],
  ['a grant to one doctor', [1], 2],
  ['a grant to all', [], 0],
])('%s that has failed never reads as done', async (_title, allowed, place) => {
  // Keeps warnings about the intended failures out of the test's output.
  vi.spyOn(console, 'warn').mockReturnValue();
  const { flip, isOn } = await openWith(allowed, refused);
  // Taken from the page before the tap, so each row needs only its starting state and no expected
  // string.
  const before = await isOn();
  await flip(place);
  expect(await isOn()).toBe(before);
});

it('without any doctor, the circles alone are left to decide about', async () => {
  // Both answers are null: the page has to read them as no doctors and a closed setting instead of
  // failing.
  const replies = { [list]: null, 'userCommon/getSocialHealthAuthentication': null };
  const stage = setStage(HealthPermissionPage, { replies });
  await stage.enter();
  expect(stage.text).toBe('健康档案授权 是否授权您关注的交流圈内医生查看健康档案');
});
