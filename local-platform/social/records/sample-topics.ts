/**
 * Sample posts for the circles, as plain data: people and circles appear by number, and age as
 * hours. `sampleTopics` is the one thing exported, and the types above it let the compiler check
 * the shape of the entries, though not whether a number exists. An `Answer` stands beneath a
 * reply. It names a third value when it speaks to the author of an earlier answer rather than of
 * the reply: under the reply of 1005 about blanching cabbage, 1004 answers without one, and 1005
 * then answers with 1004.
 */
type Answer = [userId: number, content: string, toUserId?: number];

/** A post as the samples write it. */
interface SampleTopic {
  /** Missing for the platform's own. */
  author?: number;
  /**
   * Hours before now, with fractions: 0.4 is 24 minutes, 3.5 is three and a half hours. Being an
   * age and not a date, it does not grow old with the file. The entries below run from 0.4 up to
   * 260, and nothing but their place in the array keeps that order, so a new post goes in by its
   * age and not at the end: one of 10 hours belongs between the platform's own at 9 and the notice
   * at 11.
   */
  hoursAgo: number;
  /**
   * Each is a `circleId` from the samples in `circles.ts`, 61 to 68, and a post may stand in
   * several. The platform's own lists all eight. The other authors follow each circle they post
   * in, as 1004 follows both 61 and 62, and whoever replies to or collects a post follows at least
   * one of its circles. The type cannot check this, so look at the followers there before adding a
   * person or a circle here, or somebody will be talking in a circle they are not in.
   */
  circles: number[];
  /**
   * Fixed text, which does not move with `hoursAgo`: '本周四晚七点' says Thursday on whatever day the
   * samples are loaded. Quotation marks inside a title are the curly ones, as in '一张图学会“餐盘法”', so
   * they need no escaping in the single-quoted string. The platform's own post has a title too,
   * though it has no author.
   */
  title: string;
  /**
   * Plain text and not HTML. A line ends with \n and a paragraph with \n\n, and the lists are
   * simply typed, with '1.' or '•' at the start of a line, so whatever shows the text has to keep
   * its line breaks. Characters that mean something in markup occur as they are: the question
   * about takeaway food has '<5g' in the middle of a sentence, and it has to reach the reader like
   * that.
   */
  content: string;
  /** 1 an article, 2 a notice, 4 one of the platform's own. */
  type?: number;
  /** Drawings in `public/i/social`. */
  pictures?: string[];
  /** By people who are nobody else here. */
  likes?: number;
  /**
   * The people who saved the post, by user id; missing when nobody did. Unlike `likes`, which is a
   * bare number, these are people who exist here, because a profile counts the posts its owner has
   * collected. 1001 is named by four posts: on blood pressure, the plate, the noodles and walking
   * with bad knees. Adding or removing an id here therefore shifts the `countCollection` that
   * person sees in a world begun from these samples.
   */
  collectedBy?: number[];
  /** Each with what was answered to it. */
  replies?: [userId: number, content: string, ...answers: Answer[]][];
}

/** Newest first. */
export const sampleTopics: SampleTopic[] = [
  {
    author: 1004,
    hoursAgo: 0.4,
    circles: [61, 62],
    title: '移植第五年，今天自己包了饺子',
    content:
      '白菜焯过水再剁，肉馅少放盐，用葱姜和一点点醋提味。\n一共包了四十二个，冻了一半。\n\n五年前躺在病房里的时候，真没想过还有今天。',
    pictures: ['dumplings', 'window'],
    likes: 36,
    replies: [
      [
        1005,
        '看饿了！白菜焯水是为了去钾吗？',
        [1004, '对，切碎了焯两分钟，水倒掉。'],
        [1005, '学到了，周末试试。', 1004],
      ],
      [2001, '配料很合适。记得一次别吃太多，饺子皮也是主食。', [1004, '谢谢林医生，我数着吃的，十个。']],
      [1011, '五年了，真好，给我们这些刚出院的打气。'],
      [
        1020,
        '饺子馅里能放香菇吗？',
        [2001, '可以放一点，香菇也先焯水。'],
        [1020, '好的，谢谢。', 2001],
        [1004, '我放过，很香。'],
      ],
    ],
  },
  {
    author: 2002,
    hoursAgo: 2,
    circles: [64],
    title: '在家量血压，先坐五分钟',
    type: 1,
    content:
      '很多人一进门就量，数值当然高。\n\n正确的做法：\n1. 排空小便，安静坐五分钟；\n2. 背靠椅背，双脚放平，不跷腿；\n3. 袖带与心脏同高，绑在上臂；\n4. 连测两次，间隔一分钟，取平均值。\n\n收缩压≥135或舒张压≥85 mmHg，就算家庭血压偏高。请把一周的记录带来门诊，不要自己加药。',
    pictures: ['monitor'],
    likes: 188,
    collectedBy: [1001, 1009],
    replies: [
      [1007, '原来两次要隔一分钟，我一直连着按。'],
      [1009, '左右手差10算正常吗？', [2002, '差值在10以内没关系，以高的一侧为准。']],
      [1012, '已经打印出来贴在柜子上了。'],
    ],
  },
  {
    author: 1010,
    hoursAgo: 3.5,
    circles: [63],
    title: '第100天打卡',
    content: '空腹5.9，早餐后两小时7.6。\n早饭：杂粮粥小半碗、水煮蛋一个、拌黄瓜。',
    pictures: ['breakfast'],
    likes: 52,
    replies: [
      [1001, '一百天了不起！我才坚持到第12天。', [1010, '慢慢来，先把早饭固定下来就容易了。']],
      [
        1014,
        '杂粮粥升糖不快吗？',
        [1010, '放了燕麦和红豆，煮得不太烂。'],
        [2005, '粥煮得越烂升糖越快，这位朋友做得对。', 1010],
      ],
    ],
  },
  {
    author: 1003,
    hoursAgo: 5,
    circles: [66],
    title: '清晨六点的滨江步道',
    content: '走了7公里，桂花开了。明天有人一起吗？南门集合。',
    pictures: ['river', 'osmanthus', 'shoes', 'breakfast', 'balcony'],
    likes: 41,
    replies: [
      [1007, '算我一个，我走得慢。'],
      [1016, '周六可以，明天要上班。'],
      [1001, '几点到？我从北门过去。', [1003, '六点十分吧，等你。']],
    ],
  },
  {
    author: 1013,
    hoursAgo: 7,
    circles: [61],
    title: '外卖怎么点才不会太咸？',
    content: '工作忙，一天两顿外卖。尿蛋白最近又有一个+，医生说盐要控制在5g以下。<5g到底是多少啊，大家有什么办法吗？',
    likes: 9,
    replies: [
      [1004, '备注少盐少油，汤和卤汁都不要喝。'],
      [1006, '我会把菜在白开水里涮一下，笨办法但管用。'],
      [2005, '5克大约是一啤酒瓶盖（去掉胶垫）平平的一盖，包括酱油、咸菜里的盐。'],
    ],
  },
  {
    hoursAgo: 9,
    circles: [61, 62, 63, 64, 65, 66, 67, 68],
    title: '发帖前请看一看：保护好自己和他人的隐私',
    type: 4,
    content:
      '上传化验单、处方之前，请先遮住姓名、病历号和条形码。\n不要在帖子里留下电话、住址和银行卡号。\n圈内的经验不能代替医生的诊断，用药请以您的主治医生为准。',
    likes: 64,
  },
  {
    author: 2001,
    hoursAgo: 11,
    circles: [62],
    title: '本周四晚七点：移植术后感染预防答疑',
    type: 2,
    content: '请把问题写在下面，我会挑大家都关心的集中回答。\n来不及看直播的朋友，周五会有文字整理。',
    likes: 27,
    replies: [
      [1011, '出院三个月，能去电影院吗？'],
      [1015, '流感疫苗今年还要打吗？'],
      [1005, '孙子感冒了，要不要分开住几天？', [1015, '我家是戴口罩加分餐。']],
      [1020, '收到，准时来。'],
    ],
  },
  {
    author: 1017,
    hoursAgo: 14,
    circles: [64],
    title: '吃了降压药脚肿，是怎么回事',
    content: '换了新药两个星期，早上还好，到晚上袜子勒出一道印子。血压倒是降下来了，130/80。',
    likes: 6,
    replies: [
      [
        2002,
        '有一类降压药会引起脚踝水肿，多数不严重。先不要自己停，把药盒带来门诊看一下。',
        [1017, '好的陈医生，周一就去。'],
      ],
      [1007, '我以前也这样，后来医生给我换了一种就好了。'],
    ],
  },
  {
    author: 1016,
    hoursAgo: 18,
    circles: [67],
    title: '照顾病人的人，也要有人照顾',
    content:
      '爸爸透析第三年。昨天我妈说，她已经记不得上一次去公园是什么时候了。\n\n我们家现在排了班：周二周四我，周六弟弟，妈妈那天什么都不用管。\n\n你们家是怎么安排的？',
    likes: 73,
    replies: [
      [1018, '看哭了。我们家就我一个，请了钟点工，一周两个下午。'],
      [2003, '这个办法很好。家属连续照顾超过一周，一定要安排整块的休息时间。'],
      [3001, '医院社工办每周三下午有家属茶话会，可以来坐坐。', [1016, '谢谢，这周就带妈妈去。']],
    ],
  },
  {
    author: 1019,
    hoursAgo: 22,
    circles: [63],
    title: '请教：无糖月饼能吃吗',
    content: '孩子买了一盒，写着“0蔗糖”。',
    pictures: ['mooncake'],
    likes: 15,
    replies: [
      [2005, '没有蔗糖，不等于没有淀粉和油。尝四分之一块，同时减少主食，吃后两小时测一次血糖。'],
      [1010, '我去年吃了半个，飙到13……'],
    ],
  },
  {
    author: 1008,
    hoursAgo: 26,
    circles: [65],
    title: '甲状腺素片和豆浆要隔多久？',
    content: '早上空腹吃药，七点上班，来不及等一个小时。',
    likes: 11,
    replies: [
      [2005, '服药后至少半小时再吃早饭，豆浆、牛奶和钙片最好隔四小时。也可以和医生商量改到睡前服。'],
      [1002, '我就是睡前吃，方便多了。'],
    ],
  },
  {
    author: 2005,
    hoursAgo: 29,
    circles: [61, 63],
    title: '一张图学会“餐盘法”',
    type: 1,
    content:
      '不用称重，也不用背表格：\n• 半盘蔬菜，绿叶菜为主；\n• 四分之一盘主食，粗细搭配；\n• 四分之一盘鱼、蛋、豆制品或瘦肉。\n\n肾功能不好的朋友，蛋白质的量请先问医生。',
    pictures: ['plate'],
    likes: 241,
    collectedBy: [1001, 1010, 2001],
    replies: [
      [1001, '这个好记。'],
      [1014, '水果算哪一格？', [2005, '两餐之间单独吃，一天一个拳头大小。']],
    ],
  },
  {
    author: 1001,
    hoursAgo: 33,
    circles: [63, 66],
    title: '饭后走一走，真的有用',
    content: '上个月饭后两小时都在11左右。\n这个星期每天晚饭后和老伴走半个小时，降到了8点多。\n没加药。',
    pictures: ['evening'],
    likes: 44,
    replies: [
      [1010, '为老周点赞！'],
      [2005, '饭后三十到六十分钟开始走，效果最好。随身带块糖，以防低血糖。', [1001, '糖在口袋里了。']],
      [2001, '坚持下去，下次门诊一起看记录。'],
    ],
  },
  {
    author: 1012,
    hoursAgo: 38,
    circles: [64, 68],
    title: '半夜两点醒了就再也睡不着',
    content: '躺着越想越急，血压也跟着上去。大家有什么好办法？',
    likes: 19,
    replies: [
      [2008, '醒了不看钟，不看手机。二十分钟还睡不着就起来坐一会儿，困了再上床。'],
      [1017, '我听收音机，听着听着就睡了。'],
    ],
  },
  {
    author: 1006,
    hoursAgo: 44,
    circles: [61],
    title: '低蛋白面条的三种吃法',
    content: '番茄鸡蛋、葱油拌面、丝瓜汤面。低蛋白面没有筋道，煮好过一遍凉水会好很多。',
    pictures: ['noodles', 'plate'],
    likes: 58,
    collectedBy: [1001],
    replies: [[1013, '在哪儿买的？', [1006, '医院营养科门口的小店，网上也有。']]],
  },
  {
    author: 1011,
    hoursAgo: 50,
    circles: [62],
    title: '出院第一天，家里要准备什么',
    content:
      '我列了一张单子，欢迎补充：\n体温计、电子秤、量杯、血压计、分药盒、酒精湿巾、一次性口罩。\n\n还有一本小本子，记尿量和体重。',
    likes: 67,
    replies: [
      [1004, '加一个：手机闹钟，抗排异药一分钟也不能晚。'],
      [1015, '把猫送到我妈家了……'],
      [2004, '单子很全。体温超过37.5℃，或者体重一天涨1公斤，马上联系我们。'],
    ],
  },
  {
    author: 1007,
    hoursAgo: 55,
    circles: [64],
    title: '秋裤穿上，血压稳了',
    content: '降温那几天早上150多，穿暖和以后回到130多。老同学们别硬扛。',
    likes: 31,
  },
  {
    author: 2012,
    hoursAgo: 60,
    circles: [66],
    title: '膝盖不好的人怎么走路',
    content:
      '选平路，不爬坡不下楼梯；步子小一点，频率快一点；穿有弹性的鞋；走完冷敷十分钟。\n\n走的时候能说话、不能唱歌，强度就正好。',
    likes: 89,
    collectedBy: [1001],
    replies: [[1003, '“能说话不能唱歌”，记住了哈哈']],
  },
  {
    author: 1014,
    hoursAgo: 68,
    circles: [63],
    title: '打胰岛素出门旅游，笔怎么带',
    content: '下个月和老姐妹去昆明，五天。家里冰箱里那种要不要带冰袋？',
    likes: 8,
    replies: [[2005, '正在用的那支室温放四周没问题；没开封的用保温袋，不要直接贴着冰。坐飞机一定随身带，不要托运。']],
  },
  {
    author: 1020,
    hoursAgo: 75,
    circles: [62],
    title: '我的小阳台',
    content: '医生不让碰土，我就养水培的。绿萝、铜钱草、吊兰，都活着。',
    pictures: ['balcony'],
    likes: 49,
    replies: [
      [1004, '真好看！'],
      [1011, '水要勤换，记得戴手套。', [1020, '戴着呢。']],
    ],
  },
  {
    author: 1009,
    hoursAgo: 82,
    circles: [61, 64],
    title: '低钠盐，肾不好的人能用吗',
    content: '超市促销，买一送一。瓶子上写着含氯化钾。',
    likes: 22,
    replies: [
      [2001, '肾功能下降或者在吃普利类、沙坦类降压药的，不要用，容易高血钾。'],
      [1009, '幸亏问了，退掉了。'],
    ],
  },
  {
    author: 1018,
    hoursAgo: 90,
    circles: [67],
    title: '给家里老人做了一张吃药表',
    content: '字号60，一天一行，吃完打勾。贴在冰箱上，三个星期没有漏过一次。',
    pictures: ['chart'],
    likes: 104,
    replies: [[1016, '求模板！', [1018, '就是表格打印出来的，早中晚睡前四格。']]],
  },
  {
    author: 1015,
    hoursAgo: 101,
    circles: [62],
    title: '复查结果：肌酐98',
    content: '三年来最好的一次。谢谢老婆，谢谢林医生，谢谢给我肾的姐姐。',
    likes: 152,
    replies: [
      [2001, '恭喜！药不要减，三个月后再见。'],
      [1005, '姐姐了不起！'],
      [1011, '羡慕，沾沾喜气。'],
    ],
  },
  {
    author: 1010,
    hoursAgo: 112,
    circles: [63, 66],
    title: '下雨天在家怎么动',
    content: '原地踏步两集电视剧，大概六千步。',
    likes: 26,
  },
  {
    author: 2006,
    hoursAgo: 125,
    circles: [64],
    title: '这三种头痛，别等',
    type: 1,
    content:
      '突然发生、从来没有过的剧烈头痛；伴有一侧手脚没力气或说话不清；伴有高热和脖子发硬。\n\n出现任何一种，马上打120，记下发病的时间。',
    likes: 310,
    collectedBy: [1009],
  },
  {
    author: 1005,
    hoursAgo: 140,
    circles: [62],
    title: '回单位上班了',
    content: '领导给换了不用跑外勤的岗位。第一天同事们在桌上放了一盆绿萝。',
    likes: 96,
    replies: [[1020, '水培的吗？', [1005, '哈哈，特意问过的，水培。']]],
  },
  {
    author: 1001,
    hoursAgo: 150,
    circles: [61],
    title: '老伴做的少盐红烧鱼',
    content: '不放酱油，用番茄和一点糖上色。我吃了半条。',
    pictures: ['fish'],
    likes: 33,
    replies: [[1006, '颜色真漂亮，一点看不出没放酱油。']],
  },
  {
    author: 1002,
    hoursAgo: 170,
    circles: [65],
    title: '复查前一天能吃海鲜吗',
    content: '明天抽血查甲功，晚上亲家请客。',
    likes: 4,
    replies: [[2009, '少量没关系，抽血当天先不要吃药，抽完再吃。']],
  },
  {
    author: 1012,
    hoursAgo: 190,
    circles: [68],
    title: '泡脚二十分钟',
    content: '水温不烫手就行，泡完就上床。',
    likes: 17,
  },
  {
    author: 2003,
    hoursAgo: 215,
    circles: [62, 67],
    title: '亲属捐献前，全家要谈的五件事',
    type: 1,
    content:
      '1. 捐献者是不是自愿的，有没有人给过压力；\n2. 术后谁照顾捐献者，谁照顾受捐者；\n3. 三个月内的收入怎么办；\n4. 万一手术不顺利，大家怎么面对；\n5. 任何时候反悔都可以，不需要理由。',
    likes: 133,
    collectedBy: [2001],
  },
  {
    author: 1003,
    hoursAgo: 240,
    circles: [66],
    title: '第一次走完半程',
    content: '21公里，4小时50分。全程没有跑一步。',
    pictures: ['medal'],
    likes: 78,
    replies: [[2012, '厉害！接下来三天只散步，别逞强。']],
  },
  {
    author: 2001,
    hoursAgo: 260,
    circles: [61],
    title: '肾友厨房开张啦',
    type: 2,
    content: '欢迎大家把自己的少盐、低钾、低磷菜谱发上来。好菜谱我会请营养科点评。',
    pictures: ['dumplings'],
    likes: 85,
    replies: [
      [1004, '第一个来报到！'],
      [1006, '太好了，终于有地方问吃的了。'],
      [1009, '支持林医生。'],
    ],
  },
];
