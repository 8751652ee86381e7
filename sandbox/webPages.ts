import { Hono, type Context } from 'hono';
import type { Text } from './catalogue';
import { pageToolsOf } from './content/desk';
import { simplePage } from './content/simplePages';
import { shopfrontOf } from './visit';
import type { SandboxEnv } from './world';

const film = (shown: string[], ...captions: [en: string, ar: string][]) => ({
  shown,
  captions: captions.map(([en, ar]): Text => ({ en, ar })),
});

/** Short videos. The page simulates them with moving pictures. */
const films: Record<string, ReturnType<typeof film>> = {
  mirelKohl01: film(
    ['colour-story', 'rose-season', 'big-sale'],
    ['Everyday kohl in three strokes', 'كحل كل يوم بثلاث لمسات'],
    ['Start thin, from the inner corner', 'ابدئي رفيعاً من الزاوية الداخلية'],
    ['Smudge with a fingertip. Done.', 'ادمجي بطرف الإصبع. انتهى.'],
  ),
  mirelOud002: film(
    ['oud-nights', 'scent-of-evening', 'gentlemen'],
    ['How oud reaches your majlis', 'كيف يصل العود إلى مجلسك'],
    ['A chip of wood, one glowing coal', 'قطعة خشب وجمرة واحدة'],
    ['And guests who stay a little longer', 'وضيوف يبقون أطول قليلاً'],
  ),
};

export const page = (title: string, direction: string, style: string, content: string) =>
  `<!doctype html><html dir="${direction}"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${title}</title><style>body{margin:0;font-family:sans-serif}${style}</style>${content}</html>`;

function informationPage(c: Context<SandboxEnv>) {
  const front = shopfrontOf(c);
  const { name, html, css } = simplePage(c.req.param('slug') ?? '', front) ?? simplePage('about-us', front)!;
  return c.html(page(name, front.language === 'ar' ? 'rtl' : 'ltr', `body{padding:16px}${css}`, html));
}

/** The questions on the web site of the loyalty programme. */
const LOYALTY_FAQ: [question: Text, answer: Text][] = [
  [
    { en: 'How do I earn points?', ar: 'كيف أجمع النقاط؟' },
    {
      en: 'Show your card in store, or link it to your account. Points can be spent 14 days after delivery.',
      ar: 'أبرز بطاقتك في المتجر أو اربطها بحسابك. يمكن إنفاق النقاط بعد 14 يوماً من التوصيل.',
    },
  ],
  [
    { en: 'Do points expire?', ar: 'هل تنتهي صلاحية النقاط؟' },
    { en: 'Yes, a year after you have earned them.', ar: 'نعم، بعد سنة من جمعها.' },
  ],
  [
    { en: 'What do I agree to?', ar: 'على ماذا أوافق؟' },
    {
      en: 'That the programme keeps your name, phone number and e-mail address with your purchases.',
      ar: 'على أن يحتفظ البرنامج باسمك ورقم هاتفك وبريدك الإلكتروني مع مشترياتك.',
    },
  ],
];

function loyaltyFaq(c: Context<SandboxEnv>) {
  const { language } = shopfrontOf(c);
  const title = { en: 'Questions and terms', ar: 'الأسئلة والشروط' }[language];
  const texts = LOYALTY_FAQ.map(
    ([question, answer]) => `<h2>${question[language]}</h2><p>${answer[language]}</p>`,
  );
  const style = 'body{padding:16px;color:#1d254b}h1,h2{color:#772583}h2{font-size:18px}';
  return c.html(page(title, language === 'ar' ? 'rtl' : 'ltr', style, `<h1>${title}</h1>${texts.join('')}`));
}

/** The pages that the app opens in web views and in its in-app browser. */
export const webPages = new Hono<SandboxEnv>()
  .get('/embed/:id', (c) => {
    const front = shopfrontOf(c);
    const { shown, captions } =
      films[c.req.param('id')] ?? film([], ['This video is not available', 'هذا الفيديو غير متاح']);
    const { picture, say } = pageToolsOf(front);
    const style = `
      body { background: #000; color: #fff; height: 100vh; overflow: hidden; }
      figure { position: absolute; inset: 0; margin: 0; opacity: 0; animation: show ${captions.length * 4}s infinite; }
      img { width: 100%; height: 100%; object-fit: cover; animation: near ${captions.length * 4}s infinite; }
      figcaption { position: absolute; inset: auto 0 0; padding: 36px 12px 14px; text-align: center; background: linear-gradient(#0000, #000b); }
      @keyframes show { 0%, 33% { opacity: 1 } 38%, 95% { opacity: 0 } }
      @keyframes near { 40% { transform: scale(1.15) } }
      .paused * { animation-play-state: paused }`;
    const shots = captions.map(
      (caption, index) =>
        `<figure style="animation-delay:${index * 4}s">${shown[index] ? `<img src="${picture(shown[index], 'wide').url}" alt="">` : ''}<figcaption>${caption.ar}<br>${caption.en}</figcaption></figure>`,
    );
    const script = `<script>onclick = function () { document.body.classList.toggle('paused') }</script>`;
    return c.html(page(captions[0][front.language], say('ltr', 'rtl'), style, shots.join('') + script));
  })
  .get('/orvi/:language{en|ar}/faq', loyaltyFaq)
  .get('/pages/:slug', informationPage)
  .get('/:language{en|ar}/:slug', informationPage);
