import { DR_DISPLAY_CONSTANT } from '@/store/energyservice/dr/displayConstants';
import type { TextKey } from '@/translations';

export interface TutorialPage {
  id: string;
  subtitle: TextKey;
  contents: TextKey[];
}

const TUTORIAL_SCREENS: Partial<Record<string, TutorialPage[]>> & { negaWatt: TutorialPage[] } = {
  [DR_DISPLAY_CONSTANT.TYPE.NEGA_WATT]: [
    {
      id: 'Challenge',
      subtitle: 'dr_What is a power saving challenge?',
      contents: [
        'dr_You will be challenged to save electricity during times when electricity is heavily used.',
        'dr_If you succeed in the challenge, you will receive points.',
      ],
    },
    {
      id: 'Purpose',
      subtitle: 'dr_What is the purpose of saving electricity?',
      contents: [
        'dr_This is to prevent the supply capacity from being overwhelmed.',
        'dr_By reducing the amount of electricity used, you can balance supply and demand.',
      ],
    },
    {
      id: 'Target',
      subtitle: 'dr_Can anyone take up the challenge?',
      contents: [
        'dr_The Electricity Savings Challenge is for electricity from outside your home.',
        'dr_For example, if you have your own power generation equipment such as solar power generation or household fuel cells at home, you may not be recruited for the power saving challenge depending on the power generation time.',
      ],
    },
    {
      id: 'Todo',
      subtitle: 'dr_What should I do?',
      contents: [
        'dr_Power can be saved by adjusting the temperature of the air conditioner once or turning off unused home appliances.',
        "dr_Let's take this opportunity to save electricity!",
      ],
    },
  ],
};

/** Returns the pages for saving electricity if the type has none of its own. */
export const toTutorialScreens = ({ type = '' }: { type?: string }) =>
  TUTORIAL_SCREENS[type] ?? TUTORIAL_SCREENS.negaWatt;
