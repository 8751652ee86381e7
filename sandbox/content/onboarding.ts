import type { Shopfront } from '../visit';
import { pageToolsOf } from './desk';

/** The slides of the introduction, which the app shows at its first start. */
export function onboarding(front: Shopfront) {
  const { say, picture } = pageToolsOf(front);
  const slides = [
    [
      picture('rose-season', 'hero'),
      say('Welcome to Mirel', 'أهلاً بك في ميريل'),
      say('Over 100 health and beauty brands in one place.', 'أكثر من 100 علامة للصحة والجمال في مكان واحد.'),
    ],
    [
      picture('hammam-days', 'hero'),
      say('Yours by tonight', 'لديك هذا المساء'),
      say(
        'Delivered to your door, or ready in a store within two hours.',
        'نوصله إلى بابك، أو يجهز في المتجر خلال ساعتين.',
      ),
    ],
    [
      picture('scent-of-evening', 'hero'),
      say('Chosen for you', 'مختار لك'),
      say('Save what you love, and find more of it each time.', 'احفظ ما تحب، واكتشف المزيد منه في كل مرة.'),
    ],
    [
      picture('oud-nights', 'hero'),
      say('Shop and earn', 'تسوق واكسب'),
      say('Every order brings you points to spend.', 'كل طلب يمنحك نقاطاً لتنفقها.'),
    ],
    [
      picture('colour-story', 'hero'),
      say('Ready when you are', 'جاهزون متى شئت'),
      say('Your first order is delivered free.', 'توصيل طلبك الأول مجاني.'),
    ],
  ] as const;
  return slides.map(([image, title, text]) => ({ title, text, image_light: image.url }));
}
