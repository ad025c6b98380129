import {Button} from '@/app/components/kit/button/Button';
import {theme} from '@/app/components/kit/theme/theme';
import {
  HOW_START_STATIC_PAGE,
  QUESTION_STATIC_PAGE,
  userAgreement,
} from '@/app/components/sign-in/agreement-and-policy/staticPages';
import {navigate} from '@/app/navigation/navigate';
import {Sample} from '../Sample';

export const WebPages = () => (
  <Sample title="Web page">
    <Button title="Title from the app" onPress={() => navigate('WebPage', userAgreement())} />
    <Button
      title="Title from the page, which opens another"
      onPress={() => navigate('WebPage', {url: QUESTION_STATIC_PAGE})}
    />
    <Button title="Bar over the page" onPress={() => navigate('WebPage', {url: HOW_START_STATIC_PAGE})} />
    <Button
      title="Coloured bar"
      onPress={() => navigate('WebPage', {url: QUESTION_STATIC_PAGE, navBarColor: theme.brandPrimary})}
    />
    <Button title="Out of reach" onPress={() => navigate('WebPage', {url: 'https://nowhere.invalid/'})} />
  </Sample>
);
