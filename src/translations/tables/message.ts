export const messageTexts = {
  'Survey number': 'アンケート{{surveyNo}}',
  Answered: '回答済み',
  Expired: '期限切れ',
  'Earn points!': '{{ point }}ポイント獲得！',
  'If you answer, you will get point.': '回答すると{{ point }}ポイントもらえます。',
  'Please enter your answer within 1000 characters':
    '設問{{ no }}の回答は1000文字以内で入力してください。',
  'Please fill in the required index fields': '設問{{ no }}は必須です。回答を入力してください。',
  'Reply deadline date': '回答期限：{{ date, LLLL }}',
  'Acquisition deadline date': '獲得期限：{{ date, LLLL }}',
} as const;
