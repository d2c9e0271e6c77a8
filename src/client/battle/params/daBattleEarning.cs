namespace Veylorn;

/// <summary>What a battle brought. The first fields carry the names of the result answer's keys; the others compare before and after.</summary>
public sealed class daBattleEarning
{
    public int exp, chara_exp, gold, bonus_gold;
    /// <summary>None from a battle without goals.</summary>
    public BattleResultBonus? bonus;
    public bool is_newcomer_exp_up, is_comeback_exp_up;
    public ItemDetail[]? treasure;
    public CardInfo[]? card;
    public RankupReward[]? rankup_reward;
    public DenjuResult[]? initiation;
    public ItemDetail? pickup_reward, q_mission_clear_reward, q_mission_all_clear_reward;
    public CampaignGuide? arrive_gacha_campaign;

    public int prevLv, nowLv;
    /// <summary>How full the experience bar is, from 0 to 1.</summary>
    public float prevExpRate, nowExpRate;
    public int expToNext;
    /// <summary>The money after the battle lacks what the rewards below grant: the screens count that up separately.</summary>
    public long prevMoney, nowMoney;
    public int prevCost, nowCost, prevFriendMax, nowFriendMax, prevStamina, nowStamina;

    public int recoverAP;
    public RandomDropItem? randomDropItem;
    /// <summary>One for each member of the party; none for a member who is gone.</summary>
    public CharaResultInfo?[]? chara;
    public DiffBelovedResult[]? beloved;
    public ItemDetail? quest_reward;
}

/// <summary>Which of the three goals were met: time, no losses, a skill as the last blow.</summary>
public sealed class BattleResultBonus
{
    public bool t, d, s;
}

public sealed class RankupReward
{
    public ItemDetail? item;
    public string comment = "";
    public int lv;
}

/// <summary>A skill that a character has learned from another.</summary>
public sealed class DenjuResult
{
    public int cid, initiation, skill_id;
}

public sealed class DiffBelovedResult
{
    public int src_cid, val, lv;
}

public sealed class RandomDropItem
{
    public string text = "";
    public int id, val;
    public TreasureKind type;
}
