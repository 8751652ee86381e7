import { entries, flag, list, needed, raw, record, text, type Read, type Reader } from '../read';
import { simplified } from '../texts';

const brandTerm = record({
  title: needed(text),
  url: text,
  /** The content page of the brand, if it has one. */
  deep_link: text,
  /** Whether the content page shows its menu. */
  lhn_status: flag,
});
export type BrandTerm = Read<typeof brandTerm>;

/** The back end can send the list as a record, with numbers as its keys. */
const terms: Reader<BrandTerm[]> = (input) =>
  list(brandTerm)(Array.isArray(input) ? input : Object.values(entries(raw)(input) ?? {}));

/** A letter, or "0-9", with the brands that are listed under it. */
export interface BrandSection {
  title: string;
  data: BrandTerm[];
}

const sections: Reader<BrandSection[]> = (input) =>
  Object.entries(entries(terms)(input) ?? {}).map(([key, data = []]) => ({ title: key.toUpperCase(), data }));

const group = record({
  title: text,
  options_markup: record({ '#option': record({ terms: raw }) }),
});
const answer = record({ options_list: needed(record({ brand: needed(list(group)) })) });

/** The list of brands. The back end names its two groups in the language of the app. */
export const brandList =
  (titles: { byName: string; popular: string }) =>
  (input: unknown): { sections: BrandSection[]; popular: BrandTerm[] } | undefined => {
    const groups = answer(input)?.options_list.brand;
    const termsOf = (title: string) =>
      groups?.find((one) => one.title === title)?.options_markup?.['#option']?.terms;
    return (
      groups && {
        sections: sections(termsOf(titles.byName)) ?? [],
        popular: terms(termsOf(titles.popular)) ?? [],
      }
    );
  };

/** Only the letters and digits of a name, as searches compare them. */
const plain = (name: string) => simplified(name).replace(/[^a-z\d\u00c0-\u1fff]/g, '');

/** The brand with this name. Links leave out accents and punctuation. */
export const brandNamed = (sections: BrandSection[], name: string) =>
  sections.flatMap(({ data }) => data).find(({ title }) => plain(title) === plain(name));

/** The brands whose names contain the text, whatever its accents, punctuation and blanks. */
export function brandsWith(sections: BrandSection[], text: string) {
  const searched = plain(text);
  return sections.flatMap(({ data }) => data).filter(({ title }) => plain(title).includes(searched));
}
