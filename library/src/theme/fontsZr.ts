import { family } from './fonts';

/** The sans-serif fonts of the sort, filter and size sheets. */
export const fontsZr = {
  sans_light: family('BentonSans-Light', 'DubaiW23-Light'),
  sans_medium: family('BentonSans-Medium', 'DubaiW23-Medium'),
  sans_regular: family('BentonSans-Regular', 'DubaiW23-Regular'),
  sans_bold: family('BentonSans-Bold', 'DubaiW23-Bold'),
};
