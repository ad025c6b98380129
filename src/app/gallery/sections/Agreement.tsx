import {useState} from 'react';
import {Button} from '@/app/components/kit/button/Button';
import {AgreementAndPolicyModal} from '@/app/components/sign-in/agreement-and-policy/AgreementAndPolicyModal';
import {Sample} from '../Sample';

export function Agreement() {
  const [isAsked, setAsked] = useState(false);
  return (
    <Sample title="First-run agreement, unless it was accepted before">
      <Button title="Ask" onPress={() => setAsked(true)} />
      {isAsked && <AgreementAndPolicyModal region="CN" onConfirm={() => setAsked(false)} />}
    </Sample>
  );
}
