/*
 * Holds five health plans and the meals and tasks that fill their days. Nothing is stored here for
 * a day: the plan's id, the day and the number of swaps add up to a position in each list, so the
 * same choice gives the same content again, in a preview as in a run. Reordering or resizing a
 * list therefore changes what running plans show.
 */
import type { HmPlan, PlanRecipe, PlanRecipesCard, PlanTaskCard } from '../../src/shared/health-plan/health-plan';

export const sugarPlan: HmPlan = {
  id: 401,
  name: '三餐有度，平稳血糖',
  cycle: 14,
  target: '控制血糖',
  keynote: '主食定量',
};
export const weightPlan: HmPlan = { id: 402, name: '轻松减重', cycle: 21, target: '减2公斤', keynote: '吃动平衡' };
export const saltPlan: HmPlan = { id: 403, name: '清淡少盐', cycle: 14, target: '少盐', keynote: '三餐清淡' };
export const sleepPlan: HmPlan = { id: 404, name: '一夜好眠', cycle: 7, target: '睡得安稳', keynote: '作息规律' };
export const walkingPlan: HmPlan = { id: 405, name: '每天走一走', cycle: 7, target: '动起来', keynote: '循序渐进' };

/**
 * Choosing or previewing a plan looks it up here, so a plan that an assessment recommends must be
 * in this list or it is refused.
 */
export const healthPlans = [sugarPlan, weightPlan, saltPlan, sleepPlan, walkingPlan];

const recipe = (drawing: string, appraise: string, foodNames: string, content: string): PlanRecipe => ({
  imageUrl: `/api/i/recipes/${drawing}.svg`,
  appraise,
  foodNames,
  content,
});

const breakfasts = [
  recipe(
    'porridge',
    '小米粥配水煮蛋，暖胃又耐饿',
    '小米40克、鸡蛋1个、黄瓜半根',
    '小米加水煮半小时；鸡蛋水开后煮8分钟；黄瓜切条。',
  ),
  recipe(
    'milk',
    '全麦面包加牛奶，五分钟就好',
    '全麦面包2片、牛奶250毫升、番茄1个',
    '面包烤热，番茄切片夹入，配温牛奶。',
  ),
  recipe(
    'noodles',
    '青菜鸡蛋面，一碗有菜有蛋',
    '挂面60克、鸡蛋1个、青菜150克',
    '水开下面，快熟时打入鸡蛋、放青菜，少许盐调味。',
  ),
  recipe('porridge', '燕麦牛奶粥，饱得久', '燕麦片40克、牛奶250毫升、苹果半个', '牛奶加燕麦小火煮5分钟，放上苹果丁。'),
];
const lunches = [
  recipe(
    'fish',
    '清蒸鲈鱼，少油又鲜',
    '鲈鱼150克、西兰花200克、糙米饭1小碗',
    '鱼加姜丝水开后蒸8分钟，淋少许生抽；西兰花焯水。',
  ),
  recipe(
    'greens',
    '香菇青菜配鸡胸肉',
    '青菜250克、香菇3朵、鸡胸肉100克、米饭1小碗',
    '鸡胸肉切片炒熟，下香菇和青菜，大火翻炒两分钟。',
  ),
  recipe(
    'tofu',
    '番茄豆腐煲，软和好消化',
    '豆腐200克、番茄2个、瘦肉50克、米饭1小碗',
    '番茄炒出汁，加豆腐和肉末焖10分钟。',
  ),
  recipe('greens', '芹菜炒牛肉，补铁也爽口', '牛肉80克、芹菜200克、杂粮饭1小碗', '牛肉切丝快炒盛出，芹菜炒熟后合炒。'),
];
/**
 * All three meal lists have four entries, so they share one position and the meals of a day always
 * come as the same set.
 */
const dinners = [
  recipe('soup', '冬瓜虾仁汤，清爽不油腻', '冬瓜250克、虾仁80克、玉米半根', '冬瓜切片煮软，放虾仁煮两分钟，少许盐。'),
  recipe('greens', '凉拌菠菜配蒸红薯', '菠菜200克、红薯150克、鸡蛋1个', '菠菜焯水后加醋和芝麻拌匀，红薯蒸20分钟。'),
  recipe('tofu', '青菜豆腐羹，晚上吃不积食', '嫩豆腐150克、青菜150克、杂粮馒头半个', '水开下豆腐和青菜碎，勾薄芡。'),
  recipe(
    'noodles',
    '荞麦面拌黄瓜鸡丝',
    '荞麦面50克、鸡胸肉60克、黄瓜1根',
    '面煮熟过凉水，拌上鸡丝和黄瓜丝，少许生抽。',
  ),
];

/**
 * The steps are put into the markup unchanged, so they have to be valid HTML text.
 */
const task = (typeName: string, title: string, ...steps: string[]) => ({
  title,
  typeName,
  content: `<ol>${steps.map((step) => `<li>${step}</li>`).join('')}</ol><p>身体不舒服时请先停下来休息。</p>`,
});

const tasks = [
  task('有氧运动', '饭后散步20分钟', '饭后休息半小时再出门。', '走到身上微微发热，还能说话。', '回家后喝半杯温水。'),
  task('拉伸放松', '肩颈放松操', '坐直，慢慢低头、抬头各5次。', '向左、向右转头各5次。', '双肩向后绕圈10次。'),
  task(
    '力量练习',
    '靠墙半蹲3次',
    '背贴墙站好，双脚离墙一步。',
    '慢慢下蹲到舒服的位置，停10秒。',
    '起身休息1分钟，再做两次。',
  ),
  task(
    '有氧运动',
    '原地踏步10分钟',
    '在家就能做，旁边放一把椅子。',
    '抬腿到自己觉得轻松的高度。',
    '最后一分钟慢下来。',
  ),
  task('生活习惯', '今天喝够6杯水', '早起先喝一杯温水。', '上午、下午各喝两杯。', '睡前两小时不再多喝。'),
];

interface Choice {
  /** The plan's id and the day of the plan, counted from 1, decide what there is. */
  planId: number;
  day: number;
  /** How often the user has asked for something else. */
  swaps?: number;
}

function pick<T>(from: readonly T[], { planId, day, swaps = 0 }: Choice): T {
  // For plan 401 on day 1 the sum is 402: 402 % 4 = 2 gives the third breakfast, 402 % 5 = 2 the
  // third task. One swap moves on to what the next day would show. The list must not be empty.
  return from[(planId + day + swaps) % from.length];
}

/**
 * One count of swaps moves all three meals together.
 */
export const recipesOf = (choice: Choice): PlanRecipesCard => ({
  breakfastRecipesList: [pick(breakfasts, choice)],
  lunchRecipesList: [pick(lunches, choice)],
  dinnerRecipesList: [pick(dinners, choice)],
});

export const taskOf = (choice: Choice): PlanTaskCard => ({ task: pick(tasks, choice) });
