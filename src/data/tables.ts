// biome-ignore-all format: a table reads best as a block
import type { ViewName } from "../core/view/ViewMgr";
import {
  float64, gives, givesOne, int32, joined, lists, numbers, pair, pairs, table, takes, takesOne, text, texts,
} from "./table";

// The row classes of all config tables. Their fields are the binary format: order and spellings stay.

// Texts, constants, items, unlocks and what else every feature reads

export class CText extends table<CText>() { des = text(); }
export class CPublic extends table<CPublic>() { value = text(); remarks_1 = text(); remarks_2 = text(); }
export class CItem extends table<CItem>() {
  itemName = text(); Icon = int32(); quality = int32(); bagId = int32(); type = int32(); subType = int32();
  qualityId = int32(); params = lists(); bagShow = int32(); directUse = int32(); roleBind = int32();
  beautyBind = int32(); goTo = texts(); limit = int32(); price = text(); dec = text();
}
export class CItemMix extends table<CItemMix>() {
  target = int32(); itemName = text(); chip = int32(); amount = int32(); mixBag = int32();
}
export class CBag extends table<CBag>() { bagPage = int32(); name = text(); }
export class CQuality extends table<CQuality>() { dec = text(); type = int32(); param = text(); }
export class CSystemOpen extends table<CSystemOpen>() {
  systemName = text(); condition = lists(); condition2 = lists(); tips = int32(); window = int32();
  icon1 = text(); icon = text(); show = int32(); jump_icon = text(); id_display = text(); entrance = text();
  goToDec = text(); help = lists();
}
export class CSystemInfo extends table<CSystemInfo>() {
  systemName = text(); icon1 = text(); test = int32(); link = int32();
}
export class CJump extends table<CJump>() { systemName = text(); icon = int32(); }
export class CMaskWord extends table<CMaskWord>() { maskWord = text(); }
export class CEmojis extends table<CEmojis>() { tap = int32(); picture = text(); }
export class CFamilyName extends table<CFamilyName>() {
  family_male = text(); family_female = text(); male1 = text(); female1 = text();
}
export class CPupilName extends table<CPupilName>() {
  maleFirst = text(); malesecond = text(); femaleFirst = text(); femalesecond = text();
}
export class CPrisonerName extends table<CPrisonerName>() {
  maleFirst = text(); malesecond = text(); femaleFirst = text(); femalesecond = text();
}
export class CSkin extends table<CSkin>() {
  skinGroup = int32(); skinName = text(); type = int32(); quality = int32(); lv = int32(); cost = takesOne();
  skinSkill = numbers(); addLv = numbers(); intelligence = numbers(); friendship = int32(); charm = int32();
  dec = text(); painting = text(); half = text(); model = text();
}
export class CActivity extends table<CActivity>() {
  entrance = int32(); activity_name = text(); type = int32(); activityTime = text(); icon = text();
  parameter = numbers(); help = text();
}

// Estate, buildings and mansions

export class CMansion extends table<CMansion>() {
  house_name = text(); icon = text(); condition = pair(); painting = text();
}
export class CBuildingBasic extends table<CBuildingBasic>() {
  build_nanme = text(); condition = int32(); param = numbers(); des = text(); base = int32();
  built = int32(); type = int32(); consume = takesOne(); consume2 = takesOne(); desc1 = text(); desc2 = text();
  background = text(); initial_build = text(); recruit = float64(); built_time = int32(); res_icon = text();
  display = int32(); sys_id = int32(); goToDec = text();
}
export class CBuildingGrade extends table<CBuildingGrade>() {
  build_id = int32(); level = int32(); attr_level = int32(); consume_level = takesOne();
  up_conditions = int32(); parameter = numbers(); recruit_limit = int32(); build_model = text();
  building_addition = int32(); click_get = float64(); smart_click = int32(); limit = int32();
  buff = int32(); goods = gives(); consume_product = takesOne(); cd = int32(); queue = int32();
  goods_model = text(); FastBuild = int32();
}
export class CCrops extends table<CCrops>() {
  item_id = int32(); stage = int32(); time = int32(); model = text();
}
export class CFog extends table<CFog>() {
  condition = int32(); param = numbers(); fog = text(); map = int32();
}
export class CDecorate extends table<CDecorate>() {
  decorate_name = text(); condition = int32(); param = numbers(); des1 = text(); des2 = text();
  model_id = text();
}
export class CMove extends table<CMove>() {
  house_id = int32(); name = text(); title = text(); floor_number = int32(); building_add = int32();
  daily_profit = givesOne(); reward = gives(); guest_id = numbers(); earn = float64();
}
export class COrder extends table<COrder>() {
  order_id = int32(); order_name = text(); doIt = text(); guideGroup = int32();
}
export class CLandNotice extends table<CLandNotice>() { title = text(); text = text(); }
export class CHomePage extends table<CHomePage>() {
  order = int32(); type = int32(); button_name = text(); jump = int32(); show = int32(); effect = int32();
}
export class CLocation extends table<CLocation>() { province = text(); city = texts(); }

// Heroes, confidants, pets, descendants, travel

export class CGuest extends table<CGuest>() {
  show = int32(); guestName = text(); quality = int32(); job = int32(); skinIcon = text(); head = text();
  half = text(); painting = text(); usePng = text(); intelligence = int32(); creatItem = takesOne();
  skill = numbers(); sideline = numbers(); gift = numbers(); giftSkill = numbers(); confidant = numbers();
  manor = numbers(); skinGroup = numbers(); achieve = int32(); getVoice = text(); showVoice = text();
  dec = text();
}
export class CGuestLv extends table<CGuestLv>() {
  lv = int32(); earn = float64(); lvUpCost = int32(); breakCost = takes(); lvLimit = int32();
  intelligence = int32();
}
export class CEmploy extends table<CEmploy>() {
  type = int32(); subType = int32(); content = int32(); icon = text(); show = takesOne(); activate = gives();
  dec = text();
}
export class CProgressLv extends table<CProgressLv>() {
  giftSkill = takesOne(); earn = int32(); earnPercent = float64();
}
export class CSkillGift extends table<CSkillGift>() {
  skillGroup = int32(); type = int32(); skillName = text(); icon = int32(); lv = int32();
  lvUPCost = takes(); quality = numbers(); progressLv = int32(); rank = int32();
}
export class CSkillBeauty extends table<CSkillBeauty>() {
  skillGroup = int32(); type = int32(); skillName = text(); icon = int32(); lv = int32();
  lvUPCost = takes(); quality = numbers(); progressLv = int32(); rank = int32();
}
export class CBeauty extends table<CBeauty>() {
  show = int32(); beautyName = text(); quality = int32(); job = int32(); skinIcon = text(); head = text();
  half = text(); painting = text(); friendship = int32(); charm = int32(); skinGroup = numbers();
  rank = int32(); sex = int32(); storeSkill = numbers(); guestSkill = numbers(); securitySkill = numbers();
  rankEffect = numbers(); guestId = numbers(); creatItem = takesOne(); wayIcon = int32(); showLv = int32();
  getVoice = text(); showVoice = text(); dec = text();
}
export class CBeautyEarnClear extends table<CBeautyEarnClear>() {}
export class CBeautyEarnSkill extends table<CBeautyEarnSkill>() {
  type = int32(); forStore = int32(); skillName = text(); icon = int32(); quality = int32(); dec = text();
  progFriendship = int32();
}
export class CBeautyGet extends table<CBeautyGet>() {
  sortId = int32(); type = int32(); condition = int32(); achieve = int32(); achDec = text();
  param = joined(); reward = gives(); dec = text();
}
export class CBeautyItem extends table<CBeautyItem>() {
  itemName = text(); addFriendship = int32(); addCharm = int32();
}
export class CAnimal extends table<CAnimal>() {
  show = int32(); animalName = text(); quality = int32(); head = text(); half = text(); painting = text();
  intelligence = int32(); skills = int32(); lvLimit = int32(); creatItem = int32(); surmount = int32();
  halo = int32(); getVoice = text(); release = int32(); dec = text();
}
export class CAnimalClear extends table<CAnimalClear>() {}
export class CAnimalSurmount extends table<CAnimalSurmount>() {
  surmountCost = takesOne(); boneCost = takesOne();
}
export class CAnimalUpgrade extends table<CAnimalUpgrade>() {
  upgradeCost = takesOne(); intelligence = int32(); dismiss = gives();
}
export class CCardChange extends table<CCardChange>() { targetId = text(); }
export class CTeach extends table<CTeach>() {
  slots = int32(); basic = int32(); lowest = int32(); lower = int32(); middle = int32(); higer = int32();
  hightest = int32(); lowCost = float64(); middleCost = float64(); highCost = float64(); type = numbers();
}
export class CPupilQuality extends table<CPupilQuality>() {
  quaDec = text(); icon = int32(); teacherQuality = int32(); friendship = int32(); rate = int32();
  qualityEffect = int32(); basicEffect = int32(); book = int32(); earnFriend = int32(); ratio = int32();
}
export class CPupilShow extends table<CPupilShow>() {
  job = int32(); sex = int32(); twins = int32(); changePoint = numbers(); painting = text(); head = text();
  juvenilePainting = text(); juvenileHead = text(); youthPainting = text(); youthhead = text();
  graduatePainting = text(); graduateHead = text(); getVoive = texts(); childVoice = texts();
  youthVoice = texts();
}
export class CGraduateJob extends table<CGraduateJob>() {
  job = int32(); GraduateDec = text(); sex = int32(); jobAddition = text(); singleDog = int32();
  invite = int32(); lower = int32(); synopsis = text(); singleDogDec = text();
}
export class CTravel extends table<CTravel>() { spot_name = text(); icon = text(); Get_id = numbers(); }
export class CTravelEvent extends table<CTravelEvent>() {
  type = int32(); spot_id = int32(); confidant = int32(); condition = text(); disappear = text();
  weigh = int32(); story_1 = int32(); story_2 = int32(); story_3 = int32(); story_4 = int32();
  story_5 = int32(); option_1 = text(); option_2 = text(); icon_1 = int32(); icon_2 = int32();
}
export class CWeave extends table<CWeave>() { cost = int32(); }
export class CPlay extends table<CPlay>() { goldCost = int32(); itemCost = int32(); }

// Chapters, tasks, guides, dialogues

export class CChapterBasic extends table<CChapterBasic>() {
  chapter_name = text(); city_id = int32(); item_cost = int32(); node = int32(); sceneType = text();
  boss_id = int32(); renown = int32(); cost = float64(); earn = float64(); sense = float64();
  event = int32(); enemy_id = text(); story = text(); consume_ratio = joined(); obtain_ratio = joined();
}
export class CChapterCarriage extends table<CChapterCarriage>() {
  skinName = text(); order = int32(); type = int32(); condition = text(); attribute = pairs(); dec = text();
  painting = text(); model = text(); painting2 = text(); scene = text();
}
export class CChapterEnemy extends table<CChapterEnemy>() {
  boss_name = text(); model = text(); boss_photo = text(); talk1 = text(); talk2 = text(); talk3 = text();
}
export class CChapterEvent extends table<CChapterEvent>() {
  event_name = text(); type = int32(); weigh = int32(); desc = text(); appear = text(); disappear = text();
  npc_1 = text(); npc_2 = text(); option_1 = text(); option_2 = text(); require = lists(); reward = gives();
  reward_1 = gives(); result_1 = text(); result_2 = text();
}
export class CChapterMap extends table<CChapterMap>() {
  city_name = text(); type = int32(); box_icon = text(); city_icon = text(); desc = text();
}
export class CInspire extends table<CInspire>() {
  inspire_name = text(); cost_type = int32(); inspire_times = int32(); inspire_effect = int32();
  coefficient = text();
}
export class CTask extends table<CTask>() {
  nextId = int32(); title = text(); type = int32(); subType = int32(); reset = int32(); circle = int32();
  condition = int32(); param = numbers(); increase = text(); limit = text(); trigger = int32();
  param2 = numbers(); close = int32(); param3 = numbers(); sceneIndex = int32(); reward = gives();
  day = int32(); doIt = text(); jump = int32(); storyId = int32(); guideGroup = int32();
  recordGuide = int32();
}
export class CTaskCondition extends table<CTaskCondition>() {
  dec = text(); jump = numbers(); guideGroup = int32(); doIt = text();
}
export class CTaskDaily extends table<CTaskDaily>() {
  type = int32(); condition = int32(); param = numbers(); reward = gives(); link = int32();
}
export class CTaskGuide extends table<CTaskGuide>() {
  title = text(); sceneIndex = int32(); systemId = int32(); step = numbers(); guideGroup = int32();
  condition = numbers(); isLoop = int32();
}
export class CTaskGuideStep extends table<CTaskGuideStep>() {
  induction = int32(); dec = text(); viewName = text() as ViewName; viewName2 = text(); isList = text();
  comName = text(); buildId = int32(); buildLvl = int32(); areaWH = numbers(); offsetXY = numbers();
  offsetXY2 = numbers(); fingerPos = int32(); desc = text(); aniRes = text(); pos = int32();
  storyId = int32(); voice = text();
}
export class CGuide extends table<CGuide>() {
  guideGroup = int32(); title = text(); sceneIndex = int32(); systemId = int32(); step = numbers();
}
export class CTopGuide extends table<CTopGuide>() { doIt = text(); guideGroup = int32(); }
export class CStory extends table<CStory>() {
  group = int32(); order = int32(); talk = text(); type = int32(); relation = int32(); place = int32();
  overturn = int32(); parameter = int32(); sound = texts();
}
export class CNpc extends table<CNpc>() { npc_name = text(); icon_2 = text(); head = text(); }
export class CAchievement extends table<CAchievement>() {
  nextId = int32(); guideGroup = int32(); title = text(); type = int32(); condition = int32();
  param = numbers(); sceneIndex = int32(); reward = gives();
}
export class CDailyActive extends table<CDailyActive>() { active = int32(); reward = gives(); }
export class CDailyActivity extends table<CDailyActivity>() {
  activity_name = text(); loop = int32(); ready = text(); start = text(); end = text();
}
export class CDailySign extends table<CDailySign>() { reward = givesOne(); }
export class CSevenDay extends table<CSevenDay>() {
  day = int32(); condition = int32(); param = numbers(); reward = gives(); link = int32();
}
export class CSevenDayPromo extends table<CSevenDayPromo>() {
  giftName = text(); reward = gives(); price = takesOne(); limit = int32();
}
export class CSevenDayReward extends table<CSevenDayReward>() {
  param = int32(); type = int32(); reward = givesOne();
}

// The player's rank, looks and honours

export class CIdentity extends table<CIdentity>() {
  role_name = text(); sex = int32(); icon = int32(); des = text(); skin_id = int32(); head_id = text();
}
export class CIdentityGrade extends table<CIdentityGrade>() {
  title = text(); reward1 = givesOne(); reward2 = givesOne(); talk_limit = int32(); talk_recovery = int32();
  train_limit = int32(); train_basic = givesOne(); merchants_add = int32(); add2 = int32();
  travel_limit = int32(); Banquet_plus = int32(); display = int32(); picture = text();
}
export class CIdentitySkin extends table<CIdentitySkin>() {
  skinName = text(); skin_group = int32(); order = int32(); type = int32(); lv = int32();
  identity = int32(); sex = int32(); condition = pair(); cost = takesOne(); friendship = int32();
  charm = int32(); dec = text(); painting = text(); model = text();
}
export class CIdentityTask extends table<CIdentityTask>() {
  lve = int32(); condition = int32(); param = numbers(); doIt = text(); guideGroup = int32();
}
export class CAdorning extends table<CAdorning>() {
  adorning_name = text(); type = int32(); sub_type = int32(); sub_name = text(); creat = int32();
  condition = pair(); time = int32(); painting = text(); des = text(); painting2 = text();
  addition = int32();
}
export class CRank extends table<CRank>() {
  femaleName = text(); femaleicon = int32(); beautyName = text(); maleicon = int32(); quality = int32();
  pupilQuality = text(); friendship = int32(); charm = int32(); amount = int32();
}
export class CTopReward extends table<CTopReward>() {
  activity = int32(); grade = int32(); level_1 = int32(); reward1 = gives(); reward2 = gives();
  level_2 = int32(); reward3 = gives();
}
export class CSenate extends table<CSenate>() {
  senate_name = text(); reward = givesOne(); talk1 = text(); talk2 = text(); talk3 = text(); talk4 = text();
  talk5 = text(); talk6 = text(); talk7 = text(); talk8 = text();
}
export class CSenateAchievement extends table<CSenateAchievement>() {
  type = int32(); icon = text(); condition = int32(); reward = gives(); des = text();
}
export class CNewspaper extends table<CNewspaper>() {
  group = int32(); time = int32(); order = int32(); type = int32(); title = text(); text = text();
  reward = gives(); activity = int32(); day = int32();
}
export class CPolicy extends table<CPolicy>() {
  policy_name = text(); probability = int32(); usage_times = int32(); effect = pair(); des = text();
}

// Business war, prison, market, feasts, guild, chat

export class CBusinessWar extends table<CBusinessWar>() {
  level = int32(); cost = int32(); limit = int32(); addition = int32();
}
export class CRobot extends table<CRobot>() {
  robot = int32(); robot_type = int32(); amount = int32(); guest_id = numbers(); lev = int32();
  identity_lv = int32(); head = text(); head_frame = text(); vip_lv = int32(); robot_name = text();
}
export class CPrisonAchievement extends table<CPrisonAchievement>() {
  title = text(); type = int32(); condition = int32(); param = numbers(); reward = gives();
  nextId = int32();
}
export class CPrisonBuild extends table<CPrisonBuild>() {
  type = int32(); build_name = text(); build_LV = int32(); lv = int32(); cost = takesOne(); effect = numbers();
  model = text(); photo = text();
}
export class CPrisoner extends table<CPrisoner>() {
  quality = int32(); type = int32(); attribute = text(); limit_1 = int32(); limit_2 = text();
  attribute2 = int32();
}
export class CPrisonerType extends table<CPrisonerType>() {
  type = int32(); add = text(); head1 = text(); head2 = text(); full1 = text(); full2 = text();
  talk1 = joined(); talk2 = joined(); talk3 = joined(); talk4 = joined(); talk5 = joined();
  talk6 = joined(); talk7 = joined(); talk8 = joined(); talk9 = joined(); talk10 = joined();
  talk11 = joined(); talk12 = joined();
}
export class CPrisonEvent extends table<CPrisonEvent>() {
  event_name = text(); type = int32(); weigh = int32(); desc = int32(); condition = text();
  disappear = text(); option1 = text(); option2 = text(); picture1 = text(); picture2 = text();
  reward1 = gives(); reward2 = gives(); result_1 = text(); result_2 = text();
}
export class CPersuade extends table<CPersuade>() {
  persuade_name = text(); cost = takesOne(); des = text(); effect = text();
}
export class CFactory extends table<CFactory>() {
  factory_id = int32(); factory_name = text(); lv = int32(); condition = int32(); parameter = numbers();
  condition1 = int32(); condition2 = int32(); condition3 = int32(); condition4 = int32();
  condition5 = int32(); production = int32(); addition = int32(); limit = int32(); model = text();
}
export class CMerchants extends table<CMerchants>() {
  project_name = text(); type = int32(); order = int32(); cost = takesOne(); qualifications = int32();
  desc = text(); picture = text(); scene = text();
}
export class CBanquet extends table<CBanquet>() {
  keyId = text(); bagPage = int32(); background = int32(); item = takes(); type = int32();
  banqueLv = int32(); reward = gives(); last = int32(); limit = int32(); cost = takes();
}
export class CPartyBuild extends table<CPartyBuild>() {
  type = text(); background = int32(); quality = int32(); cost = takesOne(); progress = int32();
  reward = gives(); times = int32();
}
export class CPartyBuildRate extends table<CPartyBuildRate>() { reward = gives(); }
export class CPartyflag extends table<CPartyflag>() { type = int32(); exp = text(); limit = int32(); }
export class CPartyGrade extends table<CPartyGrade>() { exp = int32(); member = int32(); }
export class CPartyJob extends table<CPartyJob>() {
  quality = int32(); type = text(); background = int32(); rate = int32(); reward = gives(); dec = text();
}
export class CPartypower extends table<CPartypower>() {
  position = int32(); review = int32(); appoint = numbers(); contribute = int32(); kick = numbers();
  reviseInfo = int32(); moneyTrade = int32();
}
export class CChatNotice extends table<CChatNotice>() {
  type = int32(); icon = text(); notice = text(); text = text(); channel = text(); push = int32();
  weight = int32(); parameter = text();
}
export class CChatRobot extends table<CChatRobot>() {
  groupId = int32(); order = int32(); text = text(); interaction = int32(); role = int32();
}
export class CChatRobotData extends table<CChatRobotData>() {
  robotName = text(); level = int32(); head = int32(); bubble = int32(); gender = int32();
  dialogue = text(); hero = text(); noble = text(); animal = text(); build = text();
}
export class CChatShow extends table<CChatShow>() { type = int32(); parameter = int32(); }
export class CMail extends table<CMail>() {
  sender = text(); title = text(); text = text(); goods = gives(); type = int32(); time = int32();
}

// Purchases, shops, timed offers, hunting

export class CRecharge extends table<CRecharge>() { reward = gives(); rechargeGood = int32(); }
export class CRechargeGoods extends table<CRechargeGoods>() {
  productName = text(); productType = int32(); productID = int32(); USD = text(); productDesc = text();
}
export class CVip extends table<CVip>() {
  condition = int32(); reward1 = pairs(); reward2 = gives(); icon = text(); addition1 = int32();
}
export class CFirstCharge extends table<CFirstCharge>() {
  system_id = int32(); type = int32(); gift_name = text(); sub_type = int32(); sub_name = text();
  day = int32(); condition = int32(); param = numbers(); cost = int32(); limit = int32(); reward = gives();
  relation = text(); link = int32(); des = text(); des_1 = text();
}
export class CFirstGift extends table<CFirstGift>() {
  type = int32(); day = int32(); condition = int32(); param = numbers(); reward = gives();
  relation = numbers(); link = int32(); des = text(); des_1 = numbers();
}
export class CFund extends table<CFund>() {
  fund_id = int32(); condition = int32(); param = int32(); des = text(); reward = givesOne();
  high_reward = gives();
}
export class CLuckyLoot extends table<CLuckyLoot>() {
  itemName = text(); count = givesOne(); show = int32(); icon = text(); line = int32();
}
export class CShop extends table<CShop>() {
  type = int32(); subType = int32(); rotate = int32(); goods = gives(); giftName = text(); price = takesOne();
  price2 = numbers(); quotaType = int32(); quota = int32(); vipLv = int32(); groupLv = int32();
  preGroupLv = int32(); time = int32();
}
export class CShopType extends table<CShopType>() { shopName = text(); subType = int32(); openId = int32(); }
export class CTimeLimitGift extends table<CTimeLimitGift>() {
  giftName = text(); role = numbers(); title = text(); introduce = text(); timeLimit = int32();
  triesLimit = int32(); refresh = int32(); reward = gives(); cost = numbers(); type = int32();
  condition1 = int32(); param1 = numbers(); condition2 = int32(); param2 = numbers(); commodityId = int32();
}
export class CActivityGift extends table<CActivityGift>() {
  group_id = int32(); type = int32(); gift_name = text(); sub_type = int32(); sub_name = text();
  condition = int32(); param = numbers(); limit = int32(); reward = gives(); des = text();
  rechargeGood = int32();
}
export class CActivityLimit extends table<CActivityLimit>() {
  group = int32(); icon = int32(); name = text(); condition = int32(); parameter = int32(); dec = text();
  reward = gives(); jump = int32();
}
export class CActivityLimitTime extends table<CActivityLimitTime>() { activities = text(); }
export class CImperialSecret extends table<CImperialSecret>() {
  stage = int32(); level = int32(); exp = int32(); reward = givesOne(); high_reward = gives(); show = int32();
  show_mode = numbers(); banner = text();
}
export class CImperialSecretTask extends table<CImperialSecretTask>() {
  stage = int32(); condition = int32(); parameter = int32(); parameter2 = int32(); level = int32();
  integral = gives(); refresh = int32();
}
export class CImperialTask extends table<CImperialTask>() {
  stage = int32(); condition = int32(); parameter = int32(); parameter2 = int32(); limit = int32();
  integral = givesOne(); refresh = int32();
}
export class CWorldBoss extends table<CWorldBoss>() {
  type = int32(); rankMin = int32(); rankMax = int32(); reward = gives(); des = text();
}
export class CWorldBossReward extends table<CWorldBossReward>() {
  type = int32(); bpMin = float64(); bpMax = float64(); reward = gives();
}
export class CHunting extends table<CHunting>() {
  animal_name = text(); blood = float64(); model = text(); sceneType = int32();
}
export class CMercy extends table<CMercy>() {
  charm = int32(); reward1 = gives(); reward2 = gives(); reward3 = gives(); reward4 = gives();
}
export class CMercyBuilding extends table<CMercyBuilding>() {
  building = text(); story = numbers(); event = text(); show = numbers(); skill = int32();
}
export class CMercyLv extends table<CMercyLv>() { times = int32(); cost = float64(); }
