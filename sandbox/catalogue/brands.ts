import type { Brand, Lettering } from './types';

type Row = [
  en: string,
  ar: string,
  makes: string,
  ground: string,
  ink: string,
  level: number,
  Lettering,
  popular?: 1,
];

// `makes`: the departments and categories it sells in. `level`: its price level, 1 the lowest, 4 the highest.
// prettier-ignore
const rows: Row[] = [
  ['Mirel', 'ميريل', 'makeup skincare hair bath-body wellness baby men', '#f6ebe8', '#004990', 1, 'sans', 1],

  ['Velunara', 'فيلونارا', 'makeup fragrance/women', '#221d27', '#d9b98a', 4, 'caps', 1],
  ['Tintelle', 'تينتيل', 'makeup', '#f2c9c4', '#8a2f45', 1, 'sans', 1],
  ['Rouvienne', 'روفيين', 'makeup', '#7a1f33', '#f3ddcf', 3, 'serif', 1],
  ['Blushmere', 'بلشمير', 'makeup', '#f7dfe0', '#a8506a', 2, 'italic'],
  ['Kohlara', 'كحلارا', 'makeup/eyes makeup/lips', '#1d1c22', '#e7d3b1', 2, 'caps', 1],
  ['Ongelle', 'أونجيل', 'makeup/nails', '#fbeae6', '#b3485a', 1, 'italic'],
  ['Fardessa', 'فارديسا', 'makeup', '#d8a48f', '#4a1f24', 2, 'serif'],
  ['Vermeya', 'فيرميا', 'makeup', '#c0392f', '#fff3e6', 2, 'caps'],
  ['9 Dunelle', '9 دونيل', 'makeup', '#efe2f0', '#6d3d7a', 1, 'serif'],
  ['Nacrelle', 'ناكريل', 'makeup skincare/face', '#f3efe9', '#7d6a58', 3, 'caps'],
  ['Ômbrava', 'أومبرافا', 'makeup', '#3b2a3d', '#e8b7a6', 3, 'sans'],
  ['Cilmora', 'سيلمورا', 'makeup/eyes makeup/tools', '#28323f', '#c9d6de', 2, 'sans'],
  ['Ravenne', 'رافين', 'makeup', '#151417', '#f2f0ec', 4, 'caps', 1],
  ['Coralisse', 'كوراليس', 'makeup', '#f5a58f', '#7b2a2a', 1, 'italic'],
  ['Zahrelle', 'زهريل', 'makeup fragrance/women', '#f4d7dc', '#8d3b56', 2, 'serif', 1],
  ['Amberlisse', 'أمبرليس', 'makeup', '#e2b27a', '#4b2b17', 2, 'serif'],

  ['Ossaline', 'أوسالين', 'skincare bath-body/body', '#e4eee8', '#2f5d50', 2, 'serif', 1],
  ['Calmessa', 'كالميسا', 'skincare baby/bath', '#eaf1f6', '#3f6f94', 2, 'sans', 1],
  ['Aquelune', 'أكويلون', 'skincare', '#d5e8ef', '#1f5a78', 2, 'sans', 1],
  ['Lessória', 'ليسوريا', 'skincare', '#f1e5d8', '#7c4a2d', 3, 'serif'],
  ['Halcyra', 'هالسيرا', 'skincare', '#e9e6f3', '#564a86', 3, 'caps'],
  ['Orsenne', 'أورسين', 'skincare makeup/face', '#1f2f3f', '#d8c39a', 4, 'caps', 1],
  ['Belcarra', 'بلكارا', 'skincare', '#f8efe3', '#a3672c', 2, 'serif'],
  ['Cevarine', 'سيفارين', 'skincare', '#ffffff', '#d06a2c', 2, 'sans'],
  ['Fernwick', 'فيرنويك', 'skincare bath-body/bath bath-body/body', '#dfe8d3', '#41592f', 1, 'serif'],
  ['Thistledew', 'ثيسلديو', 'skincare bath-body/bath', '#e6dcec', '#5f4379', 1, 'italic'],
  ['Zafranne', 'زافران', 'skincare', '#f6dfb9', '#9a3f17', 3, 'serif', 1],
  ['Rosavine', 'روزافين', 'skincare', '#f7dcdf', '#9c3c52', 2, 'italic', 1],
  ['Dew & Brook', 'ديو آند بروك', 'skincare', '#e1f0ea', '#2d7365', 1, 'sans'],
  ['Hydravanne', 'هيدرافان', 'skincare', '#ffffff', '#2579a8', 2, 'sans', 1],
  ['Solvienne', 'سولفيين', 'skincare/sun skincare/face', '#fff3d9', '#d3772a', 2, 'sans'],
  ['Heliomar', 'هيليومار', 'skincare/sun bath-body/body', '#ffd98a', '#1f4f73', 1, 'caps'],
  ['Glacienne', 'غلاسيين', 'skincare', '#e8f0f4', '#4a6375', 4, 'caps'],
  ['Serenelle', 'سيرينيل', 'skincare', '#f3ebe4', '#8a6d5a', 2, 'italic'],
  ['Dr. Nordessa', 'د. نورديسا', 'skincare men/face', '#edf0ee', '#2b3d3a', 3, 'sans'],
  ['Kiyorai', 'كيوراي', 'skincare', '#faf6f1', '#b23a3a', 3, 'sans'],
  ['Haneulli', 'هانولي', 'skincare makeup/face', '#fbe4ea', '#4f7fa6', 1, 'sans', 1],
  ['Mizuhane', 'ميزوهاني', 'skincare', '#dfeceb', '#2a4e57', 2, 'caps'],
  ['Dalbora', 'دالبورا', 'skincare', '#efe9dc', '#5c6b3c', 2, 'serif'],

  ['Wajd Alsahra', 'وجد الصحراء', 'fragrance', '#3a2318', '#e0b873', 4, 'serif', 1],
  ['Ghaymara', 'غيمارة', 'fragrance', '#dbe3ec', '#4a5870', 3, 'italic'],
  ['Layalune', 'ليالون', 'fragrance', '#1c2140', '#d8c8f0', 3, 'serif', 1],
  ['Sarayat Alward', 'سرايات الورد', 'fragrance', '#f3cfd2', '#7f2d43', 3, 'serif'],
  ['Misk Wareef', 'مسك وريف', 'fragrance', '#f5f1e8', '#6c6250', 2, 'serif'],
  ['Bayt Anbara', 'بيت عنبرة', 'fragrance', '#7a3d1d', '#f3d9a8', 3, 'serif', 1],
  ['Oudienne', 'عوديين', 'fragrance', '#241a16', '#c99a5b', 4, 'caps'],
  ['Maison Verolles', 'ميزون فيرول', 'fragrance', '#f1ece2', '#2c2a26', 4, 'caps', 1],
  ['Atelier Corvain', 'أتيلييه كورفان', 'fragrance', '#e9e4dc', '#3d3b52', 4, 'sans'],
  ['Fleuristan', 'فلورستان', 'fragrance/women fragrance/home', '#f6d9e4', '#6e4b8a', 2, 'italic'],
  ['Delmarque', 'ديلمارك', 'fragrance/men men', '#1f3347', '#d2dbe2', 3, 'caps'],
  ['Ardenvale', 'آردنفيل', 'fragrance/men fragrance/home', '#2f3f35', '#d8cfae', 3, 'serif'],
  ['Noctavie', 'نوكتافي', 'fragrance/women', '#2a1733', '#e7a8b8', 3, 'italic'],
  ['Lornemont', 'لورنمون', 'fragrance', '#ddd3c3', '#40342a', 3, 'caps'],
  ['Vetiverre', 'فيتيفير', 'fragrance', '#cfdbc9', '#35503f', 3, 'sans'],
  ['Santalio', 'سانتاليو', 'fragrance', '#e6cfb4', '#6b4226', 2, 'sans'],
  ['Tuberelle', 'توبريل', 'fragrance/women bath-body/body', '#f9f2e4', '#8a7a3a', 2, 'italic'],

  ['Argavelle', 'أرغافيل', 'hair', '#f0d8a8', '#7a4517', 2, 'serif', 1],
  ['Crinessa', 'كرينيسا', 'hair', '#2d2a32', '#e9c7a0', 3, 'caps', 1],
  ['Curlwood', 'كيرلوود', 'hair', '#f3c6a5', '#63331f', 2, 'sans'],
  ['Tressaya', 'تريسايا', 'hair', '#e7d9ef', '#5b3a7c', 2, 'italic'],
  ['Capilora', 'كابيلورا', 'hair', '#ffffff', '#3c7a5c', 2, 'sans'],
  ['Silkhaven', 'سيلكهافن', 'hair bath-body/body', '#f4e3dc', '#94586a', 3, 'serif'],
  ['Rootsworth', 'روتسوورث', 'hair', '#dcead5', '#355c3a', 1, 'sans'],
  ['Combessa', 'كومبيسا', 'hair/style hair/brushes', '#d6e4ea', '#30505f', 1, 'sans'],
  ['Brillara', 'بريلارا', 'hair', '#f8cf5f', '#5a2b52', 1, 'caps'],
  ['Hennaya', 'حنّايا', 'hair', '#c7774a', '#fdf0dc', 1, 'serif'],
  ['Volumera', 'فوليوميرا', 'hair', '#cfe3f5', '#25487c', 1, 'sans'],
  ['Amlanour', 'أملانور', 'hair', '#dfe6b8', '#4a5a1e', 1, 'serif'],

  ['Savonnelle', 'سافونيل', 'bath-body/bath bath-body/body baby/bath', '#f7ead9', '#7d5a36', 2, 'serif', 1],
  ['Latherby', 'لاذربي', 'bath-body/bath bath-body/body men/body', '#d9e9f1', '#2f5d7c', 1, 'sans'],
  ['Hammamiya', 'حمّاميا', 'bath-body/bath bath-body/body', '#d9b48a', '#3e4f3a', 2, 'serif', 1],
  ['Olivarra', 'أوليفارا', 'bath-body/bath bath-body/body skincare/cleanse', '#dcdfb9', '#4f5a22', 2, 'serif'],
  ['Salthollow', 'سولت هولو', 'bath-body/bath bath-body/body', '#dfeaea', '#38616a', 2, 'caps'],
  ['Brambleby', 'برامبلبي', 'bath-body/bath bath-body/body', '#eac6d1', '#6d2344', 1, 'italic'],
  ['Cocoralis', 'كوكوراليس', 'bath-body/bath bath-body/body', '#fff6ea', '#8b5a3c', 1, 'italic'],
  ['Karivienne', 'كاريفيين', 'bath-body/body hair/treat', '#f3e2c2', '#80532a', 2, 'serif', 1],
  ['Freshmere', 'فريشمير', 'bath-body/fresh bath-body/bath men/body', '#e1f3ef', '#1d7d78', 1, 'sans'],
  ['Mintaby', 'مينتابي', 'bath-body/oral', '#d7f2e6', '#167a62', 1, 'sans'],
  ['Denteluna', 'دنتيلونا', 'bath-body/oral', '#ffffff', '#1f63b5', 1, 'sans', 1],
  ['Amandelle', 'أمانديل', 'bath-body/bath bath-body/body baby/bath', '#f2e0cf', '#96603e', 2, 'italic'],
  ['Zaytarah', 'زيتارة', 'bath-body/bath bath-body/body', '#e8ead0', '#56652c', 1, 'serif'],
  ['Figbourne', 'فيغبورن', 'bath-body/bath bath-body/body fragrance/home', '#d8cbdc', '#4c2f58', 3, 'serif'],

  ['Vitalorne', 'فيتالورن', 'wellness/vitamins wellness/daily wellness/beauty', '#ffffff', '#e07a1f', 1, 'sans', 1],
  ['Nutrisorrel', 'نوتريسوريل', 'wellness/vitamins wellness/daily wellness/beauty', '#e5efd9', '#3f7a35', 2, 'sans'],
  ['Omegaia', 'أوميغايا', 'wellness/vitamins wellness/daily', '#fdf0cf', '#1c5f86', 2, 'sans'],
  ['Greenharrow', 'غرين هارو', 'wellness/daily wellness/beauty wellness/teas', '#dbe5cf', '#38532f', 2, 'serif', 1],
  ['Sagemeadow', 'سيج ميدو', 'wellness/daily wellness/beauty wellness/teas', '#d5dfd0', '#465d47', 2, 'italic'],
  ['Collavie', 'كولافي', 'wellness/beauty', '#f8dfe2', '#a4485f', 3, 'serif', 1],
  ['Biolanta', 'بيولانتا', 'wellness/vitamins wellness/daily wellness/beauty', '#f4f1e6', '#6a7a1f', 1, 'sans'],
  ['Zincara', 'زينكارا', 'wellness/vitamins wellness/daily', '#e4e9ef', '#37475f', 1, 'caps'],
  ['Beeswold', 'بيزولد', 'wellness/daily wellness/beauty wellness/teas', '#f8dc8e', '#6b4310', 2, 'serif'],
  ['Somnora', 'سومنورا', 'wellness/daily wellness/teas', '#2b3358', '#dcd5f2', 2, 'italic'],
  ['Leafenby', 'ليفنبي', 'wellness/teas', '#efe6cf', '#3f5b37', 2, 'serif'],
  ['Plastora', 'بلاستورا', 'wellness/first-aid', '#ffffff', '#c8313c', 1, 'sans'],
  ['Medivane', 'ميديفان', 'wellness/first-aid', '#e3f0f7', '#24638f', 1, 'sans'],

  ['Bebelune', 'بيبيلون', 'baby', '#e3eef8', '#5b7fb0', 2, 'italic', 1],
  ['Cuddlewick', 'كادلويك', 'baby', '#f8ead2', '#b0763c', 1, 'sans'],
  ['Mamanelle', 'مامانيل', 'baby', '#f6dedb', '#9b5763', 2, 'italic', 1],
  ['Lullamere', 'لولامير', 'baby', '#e7e2f4', '#6a5ea0', 2, 'serif'],
  ['Snugglow', 'سناغلو', 'baby/changing baby/feeding', '#fff2bf', '#3d7f9b', 1, 'sans'],
  ['Little Fenn', 'ليتل فن', 'baby', '#dcebdc', '#4f7a5a', 3, 'serif'],
  ['Amoumi', 'أمومي', 'baby', '#fbe6dc', '#c06a4c', 1, 'sans'],
  ['Cottonby', 'كوتونبي', 'baby/changing bath-body/fresh', '#f5f5f2', '#7295a8', 1, 'sans'],
  ['Moonapple', 'مون آبل', 'baby/feeding baby/bath', '#d9efe9', '#d2624f', 2, 'sans'],

  ['Brackenforge', 'براكنفورج', 'men', '#2c2f2b', '#c9b27c', 3, 'caps', 1],
  ['Steelmoor', 'ستيلمور', 'men', '#3c4a56', '#e7edf0', 2, 'caps'],
  ['Razorleigh', 'ريزرلي', 'men/shaving men/face', '#17344a', '#f0c15a', 1, 'sans'],
  ['Farisol', 'فاريسول', 'men fragrance/men', '#5a2f1c', '#efd6a8', 2, 'serif', 1],
  ['Northkeel', 'نورث كيل', 'men', '#dfe5e6', '#1d3b4b', 2, 'caps'],
  ['Cedarbeard', 'سيدربيرد', 'men/beard', '#4b3223', '#e2c79b', 2, 'serif'],
  ['Ironwren', 'آيرون رين', 'men', '#24272c', '#e2703a', 1, 'caps'],
  ['Gentlemark', 'جنتل مارك', 'men', '#e9e2d5', '#3a3d45', 2, 'serif'],
];

const levels = {
  1: {
    en: 'honest care at a fair price, made for every day and for everyone at home.',
    ar: 'عناية صادقة بسعر مناسب، صُممت لكل يوم ولكل أفراد العائلة.',
  },
  2: {
    en: 'well-loved formulas with ingredients you know, gentle and easy to live with.',
    ar: 'تركيبات محبوبة بمكونات تعرفها، لطيفة وسهلة الاستخدام.',
  },
  3: {
    en: 'considered formulas in small ranges, where every detail has its reason.',
    ar: 'تركيبات مدروسة في مجموعات صغيرة، لكل تفصيل فيها سبب.',
  },
  4: {
    en: 'the art of the finest ingredients, in pieces made to be kept and given.',
    ar: 'فن أرقى المكونات، في قطع صُنعت لتُقتنى وتُهدى.',
  },
} as Record<number, { en: string; ar: string }>;

/** The name in links: without accents and signs. */
const slugOf = (name: string) =>
  name
    .normalize('NFD')
    .replace(/[^\w ]/g, '')
    .toLowerCase()
    .replace(/ +/g, '-');

/** The brands. `level` and `makes` are only for the code that generates the products. */
export const makers = rows.map(([en, ar, makes, ground, ink, level, lettering, popular], index) => {
  const slug = slugOf(en);
  return {
    level,
    makes: makes.split(' ').map((path) => `shop-${path}/`),
    brand: {
      id: `${301 + index}`,
      slug,
      name: { en, ar },
      about: { en: `${en}: ${levels[level].en}`, ar: `${ar}: ${levels[level].ar}` },
      colours: [ground, ink],
      lettering,
      logo: `/pictures/files/brands/${slug}.svg`,
      popular: popular === 1,
    } satisfies Brand,
  };
});

export type Maker = (typeof makers)[number];
