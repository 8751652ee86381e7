import type { Text } from '../catalogue';

interface Activity {
  id: string;
  name: Text;
  minutes: number;
  description?: Text;
}

export interface Programme {
  id: string;
  name: Text;
  activities: Activity[];
}

const activity = (id: string, minutes: number, en: string, ar: string, description?: Text): Activity => ({
  id,
  minutes,
  name: { en, ar },
  description,
});

export const programmes: Programme[] = [
  {
    id: 'MRL-BeautyandSkin',
    name: { en: 'Beauty and Skin', ar: 'الجمال والبشرة' },
    activities: [
      activity('skin-analysis', 30, 'Skin analysis', 'تحليل البشرة', {
        en: 'Our adviser looks at your skin through a lens and finds out what it needs. You learn which steps belong into your morning and evening, in which order, and what you can leave out. Come without make-up if you can, and bring what you use now: often half of it may stay. You take home a written routine and samples for a week. Please tell us about allergies when you arrive.',
        ar: 'تفحص مستشارتنا بشرتك بعدسة مكبرة لتعرف ما تحتاجه. ستتعرف على الخطوات المناسبة للصباح والمساء وترتيبها وما يمكنك الاستغناء عنه. يفضل الحضور بدون مكياج وإحضار ما تستخدمه الآن، فقد يبقى نصفه. ستأخذ معك روتيناً مكتوباً وعينات تكفي أسبوعاً. يرجى إخبارنا بأي حساسية عند وصولك.',
      }),
      activity('make-up', 60, 'Make-up for an occasion', 'مكياج للمناسبات', {
        en: 'For a wedding, a graduation or a photo.',
        ar: 'لحفل زفاف أو تخرج أو صورة.',
      }),
      activity('foundation-match', 15, 'Find your foundation', 'اختر كريم الأساس المناسب'),
    ],
  },
  {
    id: 'MRL-HealthandPharmacy',
    name: { en: 'Health and Pharmacy', ar: 'الصحة والصيدلة' },
    activities: [
      activity('blood-pressure', 15, 'Blood pressure check', 'قياس ضغط الدم'),
      activity('vitamins', 30, 'Advice on vitamins', 'استشارة حول الفيتامينات'),
    ],
  },
  {
    id: 'MRL-Optics',
    name: { en: 'Optics', ar: 'البصريات' },
    activities: [activity('eye-test', 30, 'Eye test', 'فحص النظر')],
  },
  { id: 'MRL-Hear', name: { en: 'Hear', ar: 'السمع' }, activities: [] },
];

/** The activity with this id; undefined unless it belongs to the programme. */
export const activityIn = (programme: unknown, activity: unknown) =>
  programmes.find(({ id }) => id === programme)?.activities.find(({ id }) => id === activity);
