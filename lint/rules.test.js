const {test} = require('node:test');
const {RuleTester} = require('eslint');

const tester = new RuleTester({languageOptions: {parserOptions: {ecmaFeatures: {jsx: true}}}});
const options = [{components: ['Button']}];

test('texts outside text components are found', () => {
  tester.run('raw-text', require('./rawText'), {
    valid: [
      '<Text>{text.lesson.list}: {count}</Text>',
      '<NameText>Anna</NameText>',
      '<Kit.Text>Anna</Kit.Text>',
      '<Text><>Anna</></Text>',
      '<View title="Anna" label={`a`}>\n  {lessons.length > 0 && <Row />}\n  {name}\n</View>',
      '<View>{renderRow(text.lesson)}</View>',
      '<div>Anna</div>',
      {code: '<Button>{t("save")}</Button>', options},
    ].map(code => (typeof code === 'string' ? {code} : code)),
    invalid: [
      '<View>Anna</View>',
      '<View><>Anna</></View>',
      '<View>{"Anna"}</View>',
      '<View>{`${first} ${last}`}</View>',
      '<View>{text.lesson.list}</View>',
      '<View>{text.lesson?.list}</View>',
      '<View>{t("save")}</View>',
      '<Text><View>Anna</View></Text>',
      '<View>{isNew ? <Star /> : "old"}</View>',
      '<View>{lessons.length && <Row />}</View>',
      '<View>{name || "nobody"}</View>',
    ].map(code => ({code, errors: [{messageId: 'raw'}]})),
  });
});

test('a rule is switched off with a reason only', () => {
  tester.run('disable-reason', require('./disableReason'), {
    valid: ['// eslint-disable-next-line no-var -- old phones\nvar a;', '// like eslint-disable'],
    invalid: ['/* eslint-disable no-var */', '// eslint-disable-next-line\nvar a;'].map(code => ({
      code,
      errors: [{messageId: 'reason'}],
    })),
  });
});
