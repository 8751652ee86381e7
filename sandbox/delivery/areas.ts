import { MARKET_CODES, type MarketCode } from 'brisalde/domain/markets';
import type { Text } from '../catalogue';

/** An area that orders are delivered to, or a city, governorate or district that contains such areas. */
export interface Location {
  id: number;
  /** 0 for the top level. */
  parent: number;
  name: Text;
  standard: boolean;
  sameDay: boolean;
  express: boolean;
  isActive: boolean;
}

type Row = [en: string, ar: string, ...areas: string[]];

/**
 * Express delivery covers the first city, same-day delivery the first two. "-" marks an area without
 * delivery, "!" one that is no longer offered. In each market two areas share a name.
 */
// prettier-ignore
const rows: Record<MarketCode, Row[]> = {
  kwt: [
    ['Al Asimah', 'العاصمة', 'Kuwait City|مدينة الكويت', 'Sharq|شرق', 'Shuwaikh|الشويخ', '!Dasman|دسمان', 'Al Zahra|الزهراء'],
    ['Hawalli', 'حولي', 'Salmiya|السالمية', 'Jabriya|الجابرية', 'Hawalli|حولي', 'Bayan|بيان', 'Al Zahra|الزهراء'],
    ['Al Ahmadi', 'الأحمدي', 'Fahaheel|الفحيحيل', 'Mangaf|المنقف', '-Al Wafra|الوفرة'],
  ],
  are: [
    ['Dubai', 'دبي', 'Dubai Marina|دبي مارينا', 'Jumeirah|جميرا', 'Deira|ديرة', 'Business Bay|الخليج التجاري', '!Old Port|الميناء القديم', 'Al Nahda|النهدة'],
    ['Abu Dhabi', 'أبوظبي', 'Al Reem Island|جزيرة الريم', 'Khalifa City|مدينة خليفة', '-Sir Bani Yas Island|جزيرة صير بني ياس'],
    ['Sharjah', 'الشارقة', 'Al Majaz|المجاز', 'Al Nahda|النهدة'],
  ],
  sau: [
    ['Riyadh', 'الرياض', 'Al Olaya|العليا', 'Al Malqa|الملقا', 'Al Yasmin|الياسمين', 'Al Rawdah|الروضة'],
    ['Jeddah', 'جدة', 'Al Rawdah|الروضة', 'Al Hamra|الحمراء', '!Al Balad|البلد'],
    ['Dammam', 'الدمام', 'Al Shati|الشاطئ', '-Half Moon Bay|شاطئ نصف القمر'],
  ],
  egy: [
    ['Cairo', 'القاهرة', 'Zamalek|الزمالك', 'Maadi|المعادي', 'Heliopolis|مصر الجديدة', 'New Cairo|القاهرة الجديدة', 'Al Zahraa|الزهراء'],
    ['Giza', 'الجيزة', 'Dokki|الدقي', 'Sheikh Zayed|الشيخ زايد', '!Haram|الهرم'],
    ['Alexandria', 'الإسكندرية', 'Smouha|سموحة', 'Montaza|المنتزه', '-Borg El Arab|برج العرب', 'Al Zahraa|الزهراء'],
  ],
  bhr: [
    ['Capital Governorate', 'محافظة العاصمة', 'Manama|المنامة', 'Seef|السيف', 'Juffair|الجفير', 'Al Qurayyah|القرية'],
    ['Muharraq Governorate', 'محافظة المحرق', 'Muharraq|المحرق', 'Amwaj Islands|جزر أمواج', '!Hidd|الحد'],
    ['Southern Governorate', 'المحافظة الجنوبية', 'Riffa|الرفاع', '-Hawar Islands|جزر حوار', 'Al Qurayyah|القرية'],
  ],
  qat: [
    ['Doha', 'الدوحة', 'West Bay|الخليج الغربي', 'The Pearl|اللؤلؤة', 'Al Sadd|السد', 'New Salata|السلطة الجديدة'],
    ['Al Rayyan', 'الريان', 'Education City|المدينة التعليمية', 'Muaither|معيذر', '!Old Airport|المطار القديم'],
    ['Al Wakrah', 'الوكرة', 'Al Wukair|الوكير', '-Mesaieed|مسيعيد', 'New Salata|السلطة الجديدة'],
  ],
};

function locationsOf(market: MarketCode): Location[] {
  const first = (MARKET_CODES.indexOf(market) + 1) * 1000;
  return rows[market].flatMap(([en, ar, ...areas], city) => {
    const parent = first + city * 100;
    const at = (id: number, name: Text, mark = ''): Location => ({
      id,
      parent: id === parent ? 0 : parent,
      name,
      standard: mark !== '-',
      sameDay: mark !== '-' && city < 2,
      express: mark !== '-' && city < 1,
      isActive: mark !== '!',
    });
    return [
      at(parent, { en, ar }),
      ...areas.map((area, index) => {
        const [, mark, english, arabic] = /^([-!]?)(.+)\|(.+)$/.exec(area)!;
        return at(parent + index + 1, { en: english, ar: arabic }, mark);
      }),
    ];
  });
}

export const locations = Object.fromEntries(
  MARKET_CODES.map((market) => [market, locationsOf(market)]),
) as Record<MarketCode, Location[]>;

/** The city of the market's warehouse. */
export const firstCity = (market: MarketCode) => locations[market][0];
