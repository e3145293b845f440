/*
 * Keeps the addresses to which gifts are sent, and answers requests to list, show, save and delete
 * them. Each request sees only the caller's own entries, filtered from one list for all users.
 * Saving and deleting work on the stored objects themselves, which the filter passes on uncopied.
 */
import type { ReceivingAddress, SavedAddress } from '../../src/common-modules/points/points';
import type { PointsServerApis } from '../../src/common-modules/points/points.server';
import type { Id } from '../../src/core/http/server-reply';
import { areas } from '../dictionary/areas';
import { type Call, Refusal, answersFor, findOrRefuse, operation } from '../framework/operation';
import { worldPart } from '../framework/world';

const answer = answersFor<PointsServerApis>();

type KeptAddress = SavedAddress & { id: number; userId: number };

/** Apart from the mall's addresses: the server keeps two books. The first one of a user is the default. */
const samples: [userId: number, name: string, phone: string, address: string][] = [
  [1001, '周建国', '13800001001', '滨湖路88号翠湖花园3栋2单元1101'],
  [1001, '吴秀兰', '13800001002', '青石巷12号'],
  [
    1001,
    '阿依古丽·买买提·艾合买提江',
    '13800001020',
    '创业大道与科技三路交叉口往东二百米创新产业园B区12号楼3层快递代收点',
  ],
  [2001, '林若溪', '13800002001', '江州市中心医院住院部6楼'],
];

const addresses = worldPart((): KeptAddress[] =>
  samples.map(([userId, name, phone, address], index) => {
    // Only the first row of each owner gets 1. Row 1 belongs to user 1001, whose first row is 0,
    // so it gets 2.
    const currentUse = samples.findIndex(([owner]) => owner === userId) === index ? 1 : 2;
    const area = { provinceId: 10_000, cityId: 10_100, addressAreaId: 10_101 };
    return { ...area, id: 7001 + index, userId, name, phone, address, currentUse };
  }),
);

const own = ({ world, account }: Call) => addresses(world).filter(({ userId }) => userId === account.userId);

/** Where a gift is to go, or a refusal. */
export const receivingAddress = (call: Call, id: Id): KeptAddress => findOrRefuse(own(call), { id }, '收货地址不存在');

/**
 * The order province, city, area carries over into the joined names and ids. An unknown id is
 * refused.
 */
const areasAround = ({ provinceId, cityId, addressAreaId }: KeptAddress) =>
  [provinceId, cityId, addressAreaId].map((id) => findOrRefuse(areas, { id }, '请选择所在地区'));

/** Lists and new orders show the address in one line. */
function inOneLine(kept: KeptAddress): ReceivingAddress {
  const { id: addressId, name, phone, currentUse } = kept;
  const area = areasAround(kept).map((part) => part.name);
  return { addressId, name, phone, isDefault: currentUse === 1, address: area.join('') + kept.address };
}

export const receivingAddressOperations = [
  answer('getReceiptAddressList', 'POST', 'e', 'userReceivingAddress/list', (_params, call) =>
    own(call).map(inOneLine),
  ),

  operation('POST', 'e', 'userReceivingAddress/usedAddress', (_params, call) => {
    // Deleting the default promotes no other address, so the last one stands in. With no address
    // at all the reply holds null.
    const used = own(call).find(({ currentUse }) => currentUse === 1) ?? own(call).at(-1);
    return { address: used ? inOneLine(used) : null };
  }),

  operation<{ id: Id }>('POST', 'e', 'userReceivingAddress/addressDetail', ({ id }, call) => {
    // Compared as text, so 7001 and '7001' both match.
    const found = own(call).find((address) => String(address.id) === String(id));
    if (!found) return { address: null };
    const around = areasAround(found);
    const areaName = around.map(({ name }) => name).join('-');
    const areaIds = around.map((area) => area.id).join();
    // Set after the spread, so the street part alone replaces the one-line address; the area goes
    // separately.
    return { address: { ...inOneLine(found), address: found.address, areaName, areaIds } };
  }),

  answer('saveOrUpdate', 'POST', 'e', 'userReceivingAddress/', ({ id, ...form }, call) => {
    const { world, account } = call;
    if (![form.name, form.phone, form.address].every(Boolean)) throw new Refusal('请填写完整收货信息');
    const kept = id ? receivingAddress(call, id) : undefined;
    // The user id comes last, so the form cannot give the address to somebody else. An existing
    // address keeps its id.
    const changed = { ...kept, ...form, id: kept?.id ?? world.newId(), userId: account.userId };
    // Only checks the area ids, before anything is written.
    areasAround(changed);
    // Has to run before the save: it also clears the address being changed, which then gets its 1
    // back from the form.
    if (form.currentUse === 1) for (const other of own(call)) other.currentUse = 2;
    if (kept) Object.assign(kept, changed);
    else addresses(world).push(changed);
  }),

  answer('deleteReceiptAddress', 'POST', 'e', 'userReceivingAddress/unableAddress', ({ id }: { id: Id }, call) => {
    const all = addresses(call.world);
    // The index is looked up by identity in the full list. A foreign or unknown id is refused
    // first, so splice never receives -1, which would remove the last address.
    all.splice(all.indexOf(receivingAddress(call, id)), 1);
  }),
];
