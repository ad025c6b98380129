import {useMemo} from 'react';
import {TestCategoryType} from '@/constants/tests';
import {useText} from '@/localization/catalogue';
import {summaryToRadarDataFormatter} from '@/app/components/tests/radar-chart/radarData';
import {RadarChart} from '@/app/components/tests/radar-chart/RadarChart';
import {Sample} from '../Sample';

const {Listening, Grammar, Vocabulary, Reading, Pronunciation} = TestCategoryType;
const scores = {[Listening]: 92, [Grammar]: 55, [Vocabulary]: 78, [Reading]: 84, [Pronunciation]: 66, overall: 87.6};
const four = {children: ['A', 'B', 'C', 'D'].map((name, index) => ({name, value: 33 * index}))};

export function RadarCharts() {
  const text = useText();
  // eslint-disable-next-line react-hooks/exhaustive-deps -- the names follow the language
  const data = useMemo(() => summaryToRadarDataFormatter(scores), [text]);
  return (
    <>
      <Sample title="A test's scores">
        <RadarChart data={data} scale={0.9} />
      </Sample>
      <Sample title="Names only, nothing overall, no pass mark">
        <RadarChart data={four} scale={0.8} hideItemValue passScore={0} strokeColor="#FFC338" fillColor="#FFF5DC" />
      </Sample>
    </>
  );
}
