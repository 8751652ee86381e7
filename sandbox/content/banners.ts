import { pageToolsOf } from './desk';
import type { Shopfront } from '../visit';

type Pair = [en: string, ar: string];

interface Banner {
  /** The campaign whose picture the banner shows. */
  advertised: string;
  title: Pair;
  text: Pair;
  link: Pair;
  /** Counts down to midnight. */
  endsTonight?: boolean;
  to: (desk: ReturnType<typeof pageToolsOf>) => string;
}

const banners: Record<string, Banner> = {
  HOME_SUN_BANNER: {
    advertised: 'summer-shield',
    title: ['Sun care: today only', 'واقيات الشمس: اليوم فقط'],
    text: ['Protection for long summers, at small prices', 'حماية للصيف الطويل بأسعار صغيرة'],
    link: ['Shop sun care', 'تسوق واقيات الشمس'],
    endsTonight: true,
    to: ({ linkTo }) => linkTo('shop-skincare/sun'),
  },
  DEMO_BANNER: {
    advertised: 'gentlemen',
    title: ['A personalised banner', 'لافتة شخصية'],
    text: ['With a page, a script and fonts of its own', 'بصفحة ونص برمجي وخطوط خاصة بها'],
    link: ['Questions and answers', 'أسئلة وأجوبة'],
    to: () => '/rest/v1/page/simple?url=faqs',
  },
};

const spoken = ([en, ar]: Pair) => `data-en="${en}" data-ar="${ar}"`;

const countdown = `<b id="clock" dir="ltr"></b><script>
(function tick() {
  var left = Math.floor((new Date().setHours(24, 0, 0, 0) - Date.now()) / 1000);
  document.getElementById('clock').textContent = [left / 3600, (left / 60) % 60, left % 60]
    .map(function (part) { return ('0' + Math.floor(part)).slice(-2); }).join(' : ');
  setTimeout(tick, 1000);
})();
</script>`;

/** The HTML page of a campaign. The app sets its language through `setRespectiveLng`. */
export function bannerOf(campaign: string, front: Shopfront) {
  const banner = banners[campaign];
  if (!banner) return undefined;
  const desk = pageToolsOf(front);
  return `<style>
  body { margin: 0; font: 15px/1.4 MirelBannerEnRegular, MirelBannerArRegular, sans-serif; }
  a { display: block; color: #fff; background: #2b2730; border-radius: 12px; overflow: hidden; text-decoration: none; }
  img { display: block; width: 100%; }
  div { padding: 14px 18px 18px; text-align: center; }
  strong { display: block; font: 20px MirelBannerEnBold, MirelBannerArBold, sans-serif; font-weight: bold; }
  p { margin: 4px 0 0; }
  b { display: block; margin-top: 8px; font-size: 22px; letter-spacing: 1px; }
  span { display: inline-block; margin-top: 12px; padding: 8px 22px; border-radius: 20px; background: #fff; color: #2b2730; }
</style>
<a href="${banner.to(desk)}">
  <img src="${desk.picture(banner.advertised, 'wide').url}" alt="">
  <div><strong ${spoken(banner.title)}></strong><p ${spoken(banner.text)}></p>${banner.endsTonight ? countdown : ''}<span ${spoken(banner.link)}></span></div>
</a>
<script>
function setRespectiveLng(language) {
  document.documentElement.lang = language;
  document.documentElement.dir = language === 'ar' ? 'rtl' : 'ltr';
  document.querySelectorAll('[data-en]').forEach(function (text) {
    text.textContent = text.getAttribute('data-' + language);
  });
}
setRespectiveLng('en');
</script>`;
}
