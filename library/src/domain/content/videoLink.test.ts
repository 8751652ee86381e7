import { expect, test } from 'vitest';
import { videoIdOf } from './videoLink';

test.each([
  ['https://www.youtube.com/watch?v=mirelKohl01', 'mirelKohl01'],
  ['https://www.youtube.com/watch?list=a&v=mirelKohl01&t=3', 'mirelKohl01'],
  ['https://youtu.be/mirelKohl01?t=3', 'mirelKohl01'],
  ['https://www.youtube.com/embed/mirelKohl01?controls=0', 'mirelKohl01'],
  ['https://www.youtube.com/watch?v=mirelKohl01&next=embed/mirelOud002', 'mirelOud002'],
  ['https://www.youtube.com/embed/tooShort10', ''],
  ['https://www.youtube.com/', ''],
  ['https://films.example.com/embed/mirelKohl01', undefined],
])('the id of the video in the link %s is "%s"', (link, id) => expect(videoIdOf(link)).toBe(id));
