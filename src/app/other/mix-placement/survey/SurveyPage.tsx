import type {ReactNode, Ref} from 'react';
import type {ScrollView} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {FormScroll} from '@/app/components/kit/form-scroll/FormScroll';
import type {LoadingType} from '@/app/components/kit/loading/LoadingLayer';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {useText} from '@/localization/catalogue';
import {NextButton} from '../components/NextButton';
import {PlacementHeader} from '../components/PlacementHeader';

type Props = {
  title: string;
  subtitle: string;
  isSending: boolean;
  loadingType?: LoadingType;
  /** What the button says in place of "Next". */
  next?: string;
  onNext: () => void;
  scroll?: Ref<ScrollView>;
  children: ReactNode;
};

/** A page on which a parent chooses and goes on. The answers stand between its title and its button. */
export function SurveyPage({title, subtitle, isSending, loadingType, next, onNext, scroll, children}: Props) {
  const text = useText();
  return (
    <BasePage showContent showLoading={isSending} loadingType={loadingType}>
      <FormScroll ref={scroll} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <PlacementHeader title={title} subtitle={subtitle} />
        {children}
        <NextButton title={next ?? text.placement.next} onPress={onNext} />
      </FormScroll>
    </BasePage>
  );
}

const styles = createStyle({content: {flexGrow: 1, alignItems: 'center'}});
