/** Ids of texts. Where the code doesn't tell what is said, it gives them a name: `{ cId_407012: TOO_POOR }`. */
// biome-ignore format: several ids a line
const ids = [
  // main screen (speed-up tip, visits), sign-in, first-purchase gift, VIP, dig-mine game
  10001, 10002, 10003, 10004, 10005, 10007, 10010, 10011, 10012, 10013, 10016, 10018, 10021, 10022, 10023,
  10024, 10025, 10026, 10028, 10036,
  // world boss
  20001, 20006, 20007,
  // buildings, profile
  401005, 401012, 401013,
  // bag (composition)
  402005,
  // player popup, black list, chat
  403002, 403003, 403004, 403010, 403011,
  // guild, exchange shop
  405002, 405003, 405004, 405005, 405006, 405007, 405008, 405020, 405021, 405022, 405025, 405026,
  // chapters, go-to jumps
  406013, 406014, 406015, 406016, 406017, 406019, 406020, 406024, 406025,
  // buildings, ship orders, estate map
  407005, 407009, 407010, 407012, 407014, 407015, 407016, 407017, 407025, 407027, 407028, 407029, 407030,
  407031, 407032, 407034, 407043, 407044, 407046, 407048, 407052, 407053, 407067, 407070, 407071, 407077, 407078,
  407082,
  // weave room, feature unlocks
  408018, 408019,
  // travel
  409001, 409003, 409006, 409010, 409011, 409012, 409013, 409014, 409015, 409016, 409017, 409018, 409019,
  // mail
  410005, 410006, 410007, 410008,
  // family letters, marriage
  412001, 412020,
  // allied families, pupils
  413009, 413010, 413011, 413012, 413013,
  // feature unlocks
  414003, 414004, 414006,
  // business war, prison factory
  416005, 416006, 416008, 416009, 416015, 416017, 416021, 416032, 416033, 416034, 416035, 416036, 416037,
  416038, 416039, 416040, 416041, 416042, 416043,
  // chapters, business war, houses, guild hall
  417001, 417002, 417003, 417006, 417007,
  // market
  419001, 419002, 419008, 419009, 419010, 419011, 419012, 419013, 419014, 419015, 419016, 419020, 419021, 419022,
  419027, 419028, 419032, 419033, 419035,
  // feasts
  420001, 420002, 420003, 420004, 420005, 420006,
  // world boss and hunting battles
  421001,
  // world boss and hunting
  422001, 422002, 422003, 422004, 422005, 422006, 422007, 422010, 422011, 422012, 422015,
  // recruit gallery
  426001, 426002, 426003, 426004, 426005,
  // weave room, help dialog
  427001, 427006,
  // senate
  431002, 431003, 431005, 431006, 431010,
  // recharge activities
  434001, 434002, 434003, 434004, 434005, 434006, 434007,
  // shops
  444001,
  // prison
  447001, 447002, 447003, 447004, 447005, 447006, 447007, 447008, 447011, 447012, 447013, 447014, 447015,
  447016, 447021, 447022, 447025, 447026, 447027, 447028, 447030, 447031, 447033, 447034,
  447035, 447037,
  // login notice
  448001,
  // timed gift bags
  490002,
] as const;

/** Each constant is called after its value: `cId_10001` is 10001. */
export const CTextId = Object.fromEntries(ids.map((id) => [`cId_${id}`, id])) as {
  readonly [Id in (typeof ids)[number] as `cId_${Id}`]: Id;
};
