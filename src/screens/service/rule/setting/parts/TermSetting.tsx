import { t } from '@/translations';
import { Input } from '@/view/components/uiComponents';

import { TERM } from '../../TermStatus';
import type { ChangeValue } from './AlertTimeSelector';

interface Props {
  /** In seconds. */
  term?: number;
  onChangeValue: ChangeValue;
}

/** After how long without a movement the service sends a message. */
export const TermSetting = ({ term, onChangeValue }: Props) => (
  <Input
    pulldown
    label={t('Watching interval')}
    list={Object.entries(TERM).map(([id, label]) => ({ id: Number(id), label: t(label!) }))}
    value={term}
    onChangeValue={(_, value) => onChangeValue('term', Number(value))}
  />
);
