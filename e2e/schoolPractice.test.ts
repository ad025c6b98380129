import {bookOf} from '../sandbox/school/books.ts';
import {abroad, button, enterAbroad} from './family.ts';
import {journey} from './journey.ts';

const BOOK = 2010;

journey('the book of a lesson is a part of its practice, which can be read again', abroad, async ({page, phone}) => {
  await enterAbroad(page);
  await phone.open('OfflineTestPage', {courseId: 2, lessonId: BOOK, testType: 0, bookId: BOOK});
  const homework = page.getByRole('button', {name: '“澜”打卡'});
  await homework.getByRole('img', {name: 'Locked'}).waitFor();
  await page.getByRole('button', {name: '读一读'}).click();
  await page.getByText('Play Recording').click();
  const read = async () => {
    for (const {sentences} of bookOf(BOOK)!.mobilePages) {
      await page.getByText(sentences[0]!.englishSentence.split(' ')[0]!).first().waitFor();
      await button(page, 'Next').click();
      // The next turn waits until the leaf lies still.
      await page.waitForTimeout(400);
    }
  };
  await read();
  await button(page, 'Again').click();
  await read();
  await button(page, 'Close').click();
  await page.getByRole('button', {name: '读一读'}).getByRole('img', {name: 'Finished'}).waitFor();
});
