import type { Scene } from './campaigns';
import type { Text } from './types';

/** An article of the shop's magazine, with the category it is about. */
export interface Story {
  slug: string;
  title: Text;
  line: Text;
  paragraphs: Text[];
  category: string;
  /** The person in its picture: an index of ../pictures/people. */
  person: number;
  scene: Scene;
  colours: [string, string];
}

export const stories: Story[] = [
  {
    slug: 'morning-in-five-minutes',
    title: { en: 'A fresh face in five minutes', ar: 'بشرة منتعشة في خمس دقائق' },
    line: {
      en: 'Three steps that fit between the alarm and the first coffee',
      ar: 'ثلاث خطوات بين المنبه وأول فنجان قهوة',
    },
    paragraphs: [
      {
        en: 'Start with lukewarm water and a gentle face wash: hot water takes the moisture that you want to keep. Pat dry, and leave the skin slightly damp.',
        ar: 'ابدئي بالماء الفاتر وغسول لطيف، فالماء الساخن يأخذ الرطوبة التي تريدين الحفاظ عليها. جففي بشرتك بالتربيت واتركيها رطبة قليلاً.',
      },
      {
        en: 'Press in a serum, follow with a light day cream, and finish with sunscreen, on cloudy days too. The order is simple: from thin to rich.',
        ar: 'ضعي السيروم بالتربيت ثم كريماً نهارياً خفيفاً، واختمي بواقي الشمس حتى في الأيام الغائمة. الترتيب بسيط: من الأخف إلى الأغنى.',
      },
    ],
    category: 'shop-skincare/face',
    person: 4,
    scene: 'petals',
    colours: ['#f7dcd8', '#de8d95'],
  },
  {
    slug: 'sunscreen-questions',
    title: { en: 'Sunscreen: your questions, answered', ar: 'واقي الشمس: إجابات عن أسئلتك' },
    line: {
      en: 'How much, how often, and what to do at the beach',
      ar: 'كم الكمية وكم مرة وماذا نفعل على الشاطئ',
    },
    paragraphs: [
      {
        en: 'Two finger lengths are enough for face and neck; a full shot glass for the body. Less than that, and the number on the tube no longer holds.',
        ar: 'مقدار إصبعين يكفي للوجه والرقبة، وملء فنجان صغير للجسم. أقل من ذلك لا يمنحك الحماية المكتوبة على العبوة.',
      },
      {
        en: 'Apply again every two hours and after every swim. Between noon and three, the best sunscreen is shade.',
        ar: 'جددي الواقي كل ساعتين وبعد كل سباحة. وبين الظهر والثالثة، أفضل واقٍ هو الظل.',
      },
    ],
    category: 'shop-skincare/sun',
    person: 7,
    scene: 'dunes',
    colours: ['#fce6bd', '#f0a25a'],
  },
  {
    slug: 'wear-perfume-longer',
    title: { en: 'Make your perfume last', ar: 'كيف يدوم عطرك أطول' },
    line: {
      en: 'Where to spray, what to avoid, and the art of layering',
      ar: 'أين ترشه وما تتجنبه وفن مزج الطبقات',
    },
    paragraphs: [
      {
        en: 'Perfume holds on to moisture. Smooth an unscented lotion over wrists and neck first, then spray, and do not rub.',
        ar: 'يتمسك العطر بالرطوبة. ضع لوشن غير معطر على المعصمين والرقبة أولاً ثم رش العطر دون فرك.',
      },
      {
        en: 'Layer from deep to light: a drop of perfume oil on the skin, a fresh eau de toilette above it, incense on the scarf.',
        ar: 'امزج من العميق إلى الخفيف: قطرة زيت عطري على البشرة، ثم أو دو تواليت منعش، وبخور على الشال.',
      },
    ],
    category: 'shop-fragrance',
    person: 6,
    scene: 'silk',
    colours: ['#ecd9e0', '#b98397'],
  },
  {
    slug: 'curls-in-humid-weather',
    title: { en: 'Curls that love the humidity', ar: 'تجعيدات تحب الرطوبة' },
    line: { en: 'A calm routine for lively hair', ar: 'روتين هادئ لشعر مليء بالحيوية' },
    paragraphs: [
      {
        en: 'Comb only while conditioner is in, from the tips upwards. Then press out the water with a cotton shirt instead of a towel.',
        ar: 'مشطي شعرك أثناء وضع البلسم فقط، من الأطراف صعوداً. ثم اضغطي الماء بقميص قطني بدلاً من المنشفة.',
      },
      {
        en: 'Work in a styling cream while the hair is still wet, and let it dry by itself. Once a week, a mask overnight does wonders.',
        ar: 'وزعي كريم التصفيف والشعر ما زال مبللاً واتركيه يجف وحده. وماسك ليلي مرة في الأسبوع يصنع الفرق.',
      },
    ],
    category: 'shop-hair',
    person: 2,
    scene: 'leaves',
    colours: ['#e4ebd6', '#7c9a66'],
  },
  {
    slug: 'beard-like-a-barber',
    title: { en: 'Care for your beard like a barber', ar: 'اعتنِ بلحيتك كالحلاق' },
    line: { en: 'Four minutes a day are enough', ar: 'أربع دقائق في اليوم تكفي' },
    paragraphs: [
      {
        en: 'Wash the beard every other day, dry it well, and brush downwards before you trim: wet hair looks longer than it is.',
        ar: 'اغسل لحيتك يوماً بعد يوم وجففها جيداً ومشطها نحو الأسفل قبل التشذيب، فالشعر المبلل يبدو أطول مما هو عليه.',
      },
      {
        en: 'Three drops of oil are for the skin below, a little balm is for the shape. Both like to be warmed between the palms.',
        ar: 'ثلاث قطرات زيت للبشرة تحتها، وقليل من البلسم للشكل. كلاهما يُدفأ بين الكفين أولاً.',
      },
    ],
    category: 'shop-men/beard',
    person: 3,
    scene: 'arch',
    colours: ['#dfe3e6', '#7f94a3'],
  },
  {
    slug: 'red-lips-for-everyone',
    title: { en: 'There is a red for everyone', ar: 'لكل وجه أحمره' },
    line: { en: 'Find yours by the light of a window', ar: 'اكتشف لونك على ضوء النافذة' },
    paragraphs: [
      {
        en: 'Hold white paper beside your face in daylight. If your skin looks golden, choose reds with a touch of orange; if it looks rosy, those with a touch of blue.',
        ar: 'ضع ورقة بيضاء قرب وجهك في ضوء النهار. إن بدت بشرتك ذهبية فاختر الأحمر المائل إلى البرتقالي، وإن بدت وردية فالمائل إلى الأزرق.',
      },
      {
        en: 'A liner in the same shade keeps the edge sharp until dessert. For every day, press the colour on with a fingertip.',
        ar: 'محدد شفاه بنفس الدرجة يحافظ على الحدود حتى نهاية السهرة. وللإطلالة اليومية ضع اللون بطرف الإصبع.',
      },
    ],
    category: 'shop-makeup/lips',
    person: 0,
    scene: 'arch',
    colours: ['#f6d2c6', '#c8505a'],
  },
  {
    slug: 'first-bath',
    title: { en: 'The first bath at home', ar: 'أول حمّام في المنزل' },
    line: { en: 'Warm hands, warm room, all the time in the world', ar: 'يدان دافئتان وغرفة دافئة ووقت كافٍ' },
    paragraphs: [
      {
        en: 'Thirty-seven degrees and five minutes are enough. Have the towel, a fresh nappy and clothes within reach before you begin.',
        ar: 'سبع وثلاثون درجة وخمس دقائق تكفي. جهزي المنشفة وحفاضاً نظيفاً والملابس قبل أن تبدئي.',
      },
      {
        en: 'Clear water does it for the first weeks. Later, a drop of tear-free wash, and a little almond oil on soft, dry skin.',
        ar: 'الماء وحده يكفي في الأسابيع الأولى. بعدها قطرة من غسول بدون دموع وقليل من زيت اللوز على البشرة الجافة.',
      },
    ],
    category: 'shop-baby',
    person: 1,
    scene: 'confetti',
    colours: ['#dbe9f2', '#f5cdbf'],
  },
  {
    slug: 'sleep-well-again',
    title: { en: 'Sleep well again', ar: 'نم جيداً من جديد' },
    line: { en: 'A small evening ritual, without a screen', ar: 'طقس مسائي صغير بعيداً عن الشاشة' },
    paragraphs: [
      {
        en: 'Dim the lights an hour before bed, put the phone in another room, and have a cup of chamomile tea while it is still hot.',
        ar: 'خفف الإضاءة قبل النوم بساعة واترك الهاتف في غرفة أخرى واشرب كوباً من شاي البابونج وهو ساخن.',
      },
      {
        en: 'Lavender on the pillow, a cool room, and the same hour every night: the body likes appointments.',
        ar: 'لافندر على الوسادة وغرفة باردة والموعد نفسه كل ليلة: فالجسم يحب المواعيد.',
      },
    ],
    category: 'shop-wellness/daily',
    person: 5,
    scene: 'night',
    colours: ['#2b3158', '#e3bd78'],
  },
];

/** The picture of a story in the given size. */
export function storyPath({ slug }: Story, width: number, height: number) {
  return `/pictures/files/stories/${slug}/${width}x${height}.svg`;
}
