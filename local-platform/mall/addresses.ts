/*
 * Keeps the shipping addresses of all users in one list of the call's world, and answers the
 * requests that list, read, add, change and delete them. Whatever names an id goes through
 * addressOf, which matches the user too, so nobody reaches an address of somebody else. Adding and
 * changing end with makeRoom, which keeps the default mark unique.
 */
import type {
  ShippingAddress,
  ShippingAddressServerApis,
} from '../../src/common-modules/mall/modules/shipping-address/shipping-address.server';
import type { Id } from '../../src/core/http/server-reply';
import { areas, areasOf } from '../dictionary/areas';
import { type Call, Refusal, answersFor, findOrRefuse, operation } from '../framework/operation';
import { worldPart } from '../framework/world';

const answer = answersFor<ShippingAddressServerApis>();

interface KeptAddress extends ShippingAddress {
  userId: number;
}

/**
 * Ids run from 6001 to 6004. Indexes 0 and 3 are the first addresses of users 1001 and 2001, so
 * both begin with one default: 1 marks it, 2 the others. An area name that areas lacks would throw
 * here.
 */
const addresses = worldPart((): KeptAddress[] =>
  [
    { userId: 1001, name: '周建国', phone: '13800001001', area: '东湖区', address: '滨湖路88号翠湖花园3栋2单元1101' },
    { userId: 1001, name: '吴秀兰', phone: '13800001002', area: '云溪县', address: '青石巷12号' },
    {
      userId: 1001,
      name: '阿依古丽·买买提·艾合买提江',
      phone: '13800001020',
      area: '清源县',
      address: '清源经济技术开发区创业大道与科技三路交叉口往东二百米创新产业园B区12号楼3层快递代收点',
    },
    { userId: 2001, name: '林若溪', phone: '13800002001', area: '东湖区', address: '江州市中心医院住院部6楼' },
  ].map(({ area, ...address }, index) => ({
    ...address,
    id: 6001 + index,
    longValueAreaId: areas.find(({ name }) => name === area)!.id,
    isDefault: [0, 3].includes(index) ? 1 : 2,
  })),
);

/** A user's own address, or a refusal. */
export const addressOf = ({ world, account }: Call, id: Id): ShippingAddress =>
  findOrRefuse(addresses(world), { id, userId: account.userId }, '收货地址不存在，请重新选择');

/** There is one default address at most. */
function makeRoom({ world, account }: Call, address: KeptAddress) {
  if (address.isDefault !== 1) return;
  // The address must be the stored object itself: the comparison goes by identity, and a copy
  // would lose its own mark as well.
  for (const other of addresses(world)) {
    if (other.userId === account.userId && other !== address) other.isDefault = 2;
  }
}

function check({ name, phone, address, longValueAreaId }: Partial<ShippingAddress>) {
  // Null, missing and blank values all count as empty.
  if (![name, phone, address, longValueAreaId].every((value) => String(value ?? '').trim())) {
    throw new Refusal('请填写完整收货信息');
  }
}

/** "江东省-江州市-东湖区" */
function areaName(id?: Id): string {
  const name = areas.find((area) => String(area.id) === String(id))?.name;
  // areasOf begins with the area itself and ends with the widest one, hence the reverse.
  const around = areasOf(name).map((area) => area.name);
  return around.reverse().join('-');
}

export const addressOperations = [
  answer('getShippingAddressList', 'POST', 'j', 'storeReceivingAddress/listAddress', (_params, { world, account }) =>
    addresses(world).filter(({ userId }) => userId === account.userId),
  ),

  operation<{ id: Id }>('POST', 'j', 'storeReceivingAddress/detailAddress', ({ id }, call) => {
    const address = addressOf(call, id);
    return { detail: { ...address, areaName: areaName(address.longValueAreaId) } };
  }),

  answer('addShippingAddress', 'POST', 'j', 'storeReceivingAddress/addAddress', (form, call) => {
    check(form);
    // id and userId stand after the form, so that nothing in the form can replace them.
    const address = { ...form, id: call.world.newId(), userId: call.account.userId };
    addresses(call.world).unshift(address);
    makeRoom(call, address);
  }),

  answer('updateShippingAddress', 'POST', 'j', 'storeReceivingAddress/editAddress', ({ id, ...form }, call) => {
    check(form);
    // Changes the stored address in place. Fields that the form leaves out keep their values, and
    // userId comes last so that a form can't hand the address to another user.
    const address = Object.assign(addressOf(call, id), form, { userId: call.account.userId });
    makeRoom(call, address as KeptAddress);
  }),

  answer('detelteShippingAddress', 'POST', 'j', 'storeReceivingAddress/detelteAddress', ({ id }, call) => {
    const all = addresses(call.world);
    // An unknown id is refused before anything is cut. Without that, indexOf would give -1 and
    // splice would take the last address.
    all.splice(all.indexOf(addressOf(call, id) as KeptAddress), 1);
  }),
];
