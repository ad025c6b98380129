import {useState} from 'react';
import {View} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {SectionHeading} from '@/app/components/kit/section-heading/SectionHeading';
import {UnitTabBar} from '@/app/components/lessons/unit-tabs/UnitTabBar';

const tabs = Array.from({length: 16}, (_, index) => ({title: 'Unit', index}));

export function UnitTabs() {
  const [unit, setUnit] = useState(0);
  return (
    <BasePage showContent navBarProps={{title: 'Unit tabs'}} contentContainerStyle={styles.page}>
      <UnitTabBar tabs={tabs} currentIndex={unit} onIndexChange={setUnit} />
      <View style={styles.unit}>
        <SectionHeading title={`Lessons of unit ${unit + 1}`} />
      </View>
    </BasePage>
  );
}

const styles = createStyle({page: {flexDirection: 'row'}, unit: {flex: 1, padding: 16}});
