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

test('a feature is the innermost folder with a route table, and keeps out of the others', () => {
  const at = (folder, code) => ({
    code,
    filename: `/app/src/app/${folder}/Page.tsx`,
    options: [{root: '/app', features: ['src/app/course', 'src/app/course/art', 'src/app/other/mall']}],
  });
  tester.run('other-feature', require('./otherFeature'), {
    valid: [
      at('course/art/pages', 'import "../parts/Row"; import "@/app/course/art/Row"; import "react";'),
      at('course/art', 'import "@/app/components/button/Button"; import "@/models/core/Model";'),
      at('root', 'import("@/app/course/art/Page");'),
    ],
    invalid: [
      at('course/art/pages', 'import "../../lesson-list/Row";'),
      at('course', 'import "./art/Row";'),
      at('other/mall', 'import("@/app/course/Page");'),
      at('other/mall', 'export * from "@/app/course/art/Row";'),
    ].map(test => ({...test, errors: [{messageId: 'other'}]})),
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
