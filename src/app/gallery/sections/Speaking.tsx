import {useState} from 'react';
import {Button} from '@/app/components/kit/button/Button';
import {StarList} from '@/app/components/kit/stars/StarList';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {WordRecognitionControl} from '@/app/components/speech/WordRecognitionControl';
import {RESOURCE_URL} from '@/constants/config';
import type {RecognitionAnswer} from '@/models/test/testRecords';
import {Sample} from '../Sample';

const describe = ({score, results}: RecognitionAnswer) =>
  [`${score} %`, ...results.map(({word, type}) => `${word} ${type}`)].join(', ');

export function Speaking() {
  const [report, setReport] = useState('');
  const [round, setRound] = useState(0);
  return (
    <>
      <Sample title="WordRecognitionControl">
        <Text style={styles.sentence}>An elephant is strong.</Text>
        <WordRecognitionControl
          active={false}
          word="An elephant is strong."
          soundUri={`${RESOURCE_URL}/sounds/an-elephant-is-strong.mp3`}
          onRecognitionEnd={answer => setReport(answer ? describe(answer) : 'listening')}
        />
        <Text style={styles.report}>{report}</Text>
      </Sample>
      <Sample title="StarList">
        <StarList starCount={2} />
        <StarList animating key={round} starCount={4} />
        <Button title="Again" onPress={() => setRound(round + 1)} />
      </Sample>
    </>
  );
}

const styles = createStyle({
  sentence: {fontSize: 22, textAlign: 'center', color: theme.text_color_strong},
  report: {minHeight: 22, fontSize: 14, lineHeight: 22, textAlign: 'center', color: theme.text_color_normal},
});
