export enum ActivityTypeEnum {
  type_boss_battle = 1,
  type_total_cost = 2,
  type_world_boss = 3,
  type_hunt = 4,
  type_limit_award = 5,
  limit_recharge = 13,
  sevenDay_login = 14,
  // Races for a place in a list
  limit_rank_pass = 16,
  limit_rank_gold_cost = 17,
  limit_rank_feast_popular = 18,
  limit_rank_child_power = 19,
  limit_rank_effect = 20,
  limit_rank_gdp = 21,
  limit_rank_guild_exp = 22,
}
