import { fontResize } from '../../theme/fonts';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';

/** The scroll distance after which the header's background is opaque. */
export const HEADER_OPAQUE_OFFSET = 140;

const BADGE = fontResize(17);

const GAP = ofHeight(2);

export const styles = styleSet('PDPStyle', {
  screen: { flex: 1 },
  page: { gap: GAP, paddingBottom: ofHeight(3) },
  head: { backgroundColor: theme.white },
  // Removes the gap to the pictures above.
  info: { marginTop: -GAP },
  header: { position: 'absolute', top: 0, start: 0, end: 0, zIndex: 1 },
  heart: { position: 'absolute', zIndex: 2 },
  headerGround: { position: 'absolute', inset: 0, backgroundColor: theme.app_background },
  badge: {
    position: 'absolute',
    top: fontResize(4),
    end: GUTTER - fontResize(7),
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: BADGE,
    height: BADGE,
    paddingBottom: ofWidth(1.5), // The header moves the number down by this much.
    borderRadius: BADGE / 2,
    backgroundColor: theme.white,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.3)',
  },
  taxNote: { marginHorizontal: GUTTER, textAlign: 'center', color: theme.light_gray },
});
