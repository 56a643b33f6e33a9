/** The door of the challenge programme's kit. Its texts are in `energyservice/typography`. */
export { ArrowIcon } from './energy/ArrowIcon';
export { Checkbox } from './energy/Checkbox';
export { CheckboxList, RadioList } from './energy/choiceLists';
export { Divider } from './energy/Divider';
export { ListItem } from './energy/ListItem';
export { ListSection } from './energy/ListSection';
export { Loading } from './energy/Loading';
export { ProgressLoading } from './energy/ProgressLoading';
export { RadioCheckList } from './energy/RadioCheckList';
export { Switch } from './energy/Switch';
export { TextInput } from './energy/TextInput';
export { DateTitle, NumberTitle, TextTitle } from './energy/titles';
export { ActiveButton } from './energyservice/ActiveButton';
export { CardBackground, ThemeBackground } from './energyservice/backgrounds';
export { Button, Mode, Position, Size } from './energyservice/Button';
export { Dialog, DIALOG_TYPES, Screen } from './energyservice/Dialog';
export { LinkButton, UnderlineLinkButton } from './energyservice/links';
export { ThemeButton } from './energyservice/ThemeButton';
