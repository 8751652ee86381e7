import { useEffect, useState } from 'react';
import { ReviewRefusal } from '../../api/reviewService';
import {
  canShowError,
  initialAnswers,
  reviewFaults,
  type Answers,
  type FormField,
} from '../../domain/reviews/form';
import { choosePhoto } from '../../platform/photos';
import { showFailure } from '../../services/showFailure';
import { postReview, uploadPhoto, type ReviewedProduct } from '../../services/reviews/writing';
import { perSession } from '../../state/session';
import { useForm } from '../forms/useForm';

/** The photos of a review. Each is uploaded as soon as it is chosen. */
function usePhotos() {
  const [urls, setUrls] = useState<string[]>([]);
  const [isUploading, setUploading] = useState(false);
  const [failure, setFailure] = useState<string>();

  async function add() {
    setFailure(undefined);
    try {
      const photo = await choosePhoto();
      if (!photo) return;
      setUploading(true);
      const url = await uploadPhoto(photo);
      setUrls((before) => [...before, url]);
    } catch (reason) {
      showFailure(reason, setFailure);
    } finally {
      setUploading(false);
    }
  }

  const remove = (url: string) => setUrls((before) => before.filter((other) => other !== url));
  return { urls, isUploading, failure, add, remove };
}

/** The unsent changes to the review form of each product. The form contains them when the customer opens it again. */
const drafts = perSession(() => new Map<string, Answers>());

/** The service's errors that can be shown beside their fields; undefined if there are none. */
function refusalsIn(failure: unknown, fields: FormField[]) {
  if (!(failure instanceof ReviewRefusal)) return undefined;
  const shown = fields.filter((field) => canShowError(field) && failure.fields[field.id]);
  return shown.length ? Object.fromEntries(shown.map(({ id }) => [id, failure.fields[id]])) : undefined;
}

export function useReviewForm(product: ReviewedProduct, fields: FormField[], onPosted: () => void) {
  const photos = usePhotos();
  const known = initialAnswers(fields);
  const form = useForm<Answers>({
    keepsFailure: true,
    start: { ...known, ...drafts().get(product.sku) },
    storedValues: known,
    check: (answers) => reviewFaults(fields, answers),
    async send(answers) {
      if (photos.isUploading) return {}; // The button is busy during the upload, but a keyboard can submit, too.
      try {
        await postReview(product, answers, photos.urls);
      } catch (failure) {
        const refusals = refusalsIn(failure, fields);
        if (refusals) return refusals;
        throw failure;
      }
      drafts().delete(product.sku);
      onPosted();
    },
  });
  const { values: answers } = form;
  useEffect(() => {
    const changed = Object.entries(answers).filter(([id, answer]) => answer !== known[id]);
    drafts().set(product.sku, Object.fromEntries(changed));
  }, [product.sku, answers, known]);
  return { form, photos };
}
export type ReviewForm = ReturnType<typeof useReviewForm>;
