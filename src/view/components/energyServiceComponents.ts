/** The components of the challenge programme. Those for texts are in `energyservice/typography`. */
export { ArrowIcon } from './energyservice/ArrowIcon';
export { Checkbox } from './energyservice/Checkbox';
export { CheckboxList, RadioList } from './energyservice/choiceLists';
export { Divider } from './energyservice/Divider';
export { ListItem } from './energyservice/ListItem';
export { ListSection } from './energyservice/ListSection';
export { Loading } from './energyservice/Loading';
export { ProgressLoading } from './energyservice/ProgressLoading';
export { RadioCheckList } from './energyservice/RadioCheckList';
export { Switch } from './energyservice/Switch';
export { TextInput } from './energyservice/TextInput';
export { DateTitle, NumberTitle, TextTitle } from './energyservice/titles';
export { ActiveButton } from './energyservice/ActiveButton';
export { CardBackground, ThemeBackground } from './energyservice/backgrounds';
export { Button, Mode, Position, Size } from './energyservice/Button';
export { Dialog, DIALOG_TYPES, Screen } from './energyservice/Dialog';
export { LinkButton, UnderlineLinkButton } from './energyservice/links';
export { ThemeButton } from './energyservice/ThemeButton';
