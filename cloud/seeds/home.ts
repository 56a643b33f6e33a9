import type { Clock } from '../clock';

const toClockText = (seconds: number) =>
  new Intl.DateTimeFormat('ja-JP', {
    timeZone: 'Asia/Tokyo',
    month: 'numeric',
    day: 'numeric',
    hour: '2-digit',
    minute: '2-digit',
  })
    .format(seconds * 1000)
    .replace(/^(\d+)\/(\d+) /, '$1月$2日 ');

/** What the home tab of each home gets. */
export const createHome = (clock: Clock): Record<string, Record<string, unknown>> => {
  const now = clock.seconds();
  const ago = (minutes: number) => toClockText(now - minutes * 60);
  const toRule = (
    ruleId: string,
    templateId: string,
    name: string,
    message: unknown,
    color: string,
    minutes: number,
  ) => ({
    ruleId,
    executedAt: now - minutes * 60,
    app: { templateId, name, message, color, statusDate: ago(minutes) },
  });

  return {
    homea: {
      ruleStatus: [
        toRule('10', 'kanni001', '玄関の防犯', '閉まっています', '#1E7F56', 2),
        toRule('9', 'kanki006', 'リビングの換気', [812, 'きれいな空気です'], '#1E7F56', 4),
        toRule('x1', 'mimamori001', '実家の見守り', '6時間動きなし', '#B05600', 360),
      ],
      device: [
        {
          ruleId: 'gasrule1',
          executedAt: now - 120,
          model: 'gasalarm',
          deviceId: 'gas1',
          app: {
            name: 'ガス警報器',
            message: ['異常ありません'],
            color: '#1E7F56',
            statusDate: ago(2),
            templateId: 'gasalarm',
            buttons: '[]',
            eventAt: now - 120,
          },
        },
      ],
      advertisement: [],
      point: { siteId: 'homea', point: 1250, totalPoint: 3400 },
      timeline: { unreadCount: 2 },
      externalService: {},
      appService: {},
    },
    homeb: {
      ruleStatus: [],
      device: [],
      advertisement: [
        {
          id: 'ad1',
          title: 'あたたかい冬のヒント',
          description: '暖房を1度下げると、電気代が約1割下がります。',
          contents: {
            card: { title: 'あたたかい冬のヒント', buttons: [] },
            actionPage: [
              {
                display: true,
                subject: '暖房の上手な使い方',
                body: '厚手のカーテンを床まで下ろすと、窓から逃げる熱が減ります。',
                files: [],
                annotation: '効果は住まいによって違います。',
              },
            ],
          },
        },
      ],
      timeline: { unreadCount: 0 },
      externalService: { enertalk: [{ id: 'enertalkb', siteId: 'etb', cardStatus: 0 }] },
      appService: {},
    },
  };
};

export const createRuleTemplates = () =>
  [
    ['kanni001', '08:00', '18:00'],
    ['kanki006', '00:00', '24:00'],
    ['mimamori001', '06:00', '22:00'],
  ].map(([id, start, end]) => ({
    id,
    week: ['0', '1', '2', '3', '4', '5', '6'],
    start,
    end,
    variable: {},
    options: { mail: 1 },
    validations: [],
    hidden: false,
  }));
