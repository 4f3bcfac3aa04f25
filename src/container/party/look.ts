/** Colours and letter sizes that only party affairs have. */
export const look = {
  mapTop: '#FDEBDD',
  mapFoot: '#FFF8EF',
  mapHill: '#F7C9A0',
  mapPath: '#E8A06A',
  // results of several people
  good: 'rgb(0,153,68)',
  middling: 'orange',
  bad: 'rgb(228,50,43)',
  // how a check-up stands
  booked: '#ea9518',
  running: '#35af08',
  over: '#999',
  refused: 'rgb(234,49,52)',
  // one's own report
  healthy: 'rgb(35,201,62)',
  healthyPale: 'rgba(35,201,62,0.25)',
  soso: 'rgb(251,162,54)',
  sosoPale: 'rgba(251,162,54,0.25)',
  sick: 'rgb(226,52,51)',
  sickPale: 'rgba(226,52,51,0.25)',
  reportTop: '#FFF1EC',
  reportFoot: '#FFFFFF',
  stepDone: '#E22829',
  stepOpen: '#999',
  scoreSize: 48,
} as const;
