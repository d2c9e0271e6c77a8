namespace Veylorn;

/// <summary>One raging boss, fought together with the players who were called to it.</summary>
public sealed class NewRaidQuestInfo : RaidBoss
{
    /// <summary>Server time at which the boss leaves; it can still be fought in that second.</summary>
    public int pop_time;
    public int crnt_treasure_open_pt;
    public bool call_flag;

    public int FixedTreasureOpenPoint { get; set; }

    int _finishTime;
    string _questTitle = "-";

    public int BossId => boss_id;
    public string DiscovererName => discoverer_name;
    public BossParam? BossParam => boss_param;
    public RaidAttacker[]? Attackers => attacker;
    public string CutInComment => boss_comment;
    public bool IsOwn => own;
    public int ComboNum => combo_num;
    public int StartManaNum => anger_preset_mana_num;
    public int NowTreasureOpenPoint => crnt_treasure_open_pt;
    public int AttackBufRate => anger_strength;
    public int FinishTime => _finishTime;
    public string QuestTitle => _questTitle;
    public long TotalDamage => attacker?.Sum(player => player?.damage ?? 0) ?? 0;

    public NewRaidQuestInfo DeepCopy()
    {
        var copy = (NewRaidQuestInfo)MemberwiseClone();
        copy.boss_param = boss_param?.DeepCopy();
        copy.attacker = attacker?.Select(player => player?.DeepCopy()!).ToArray();
        copy.Adjust();
        return copy;
    }

    /// <summary>Takes over what the event knows about its raging boss. Due after every fill.</summary>
    public void Adjust()
    {
        _questTitle = DataManager.gameinfo.new_raid?._angerBossQuestData?._bossName ?? "-";
        _finishTime = pop_time;
    }

    public static string? GetQuestIconName() => DataManager.gameinfo.new_raid?.AngerBossQuestIcon;

    public string GetLeftTimeString(int nowTime)
    {
        var left = Math.Max(0, _finishTime - nowTime);
        return $"{left / 3600:D2}:{left / 60 % 60:D2}:{left % 60:D2}";
    }

    public string GetComboBattleBonusString(bool lineBreak) =>
        $"同伴的攻擊力＋{anger_strength}％ {(lineBreak ? "\n" : "")}Mana＋{anger_preset_mana_num}";

    public bool IsPlayable(int nowTime) => _finishTime >= nowTime;

    public bool IsParticipate() => GetRaidAttacker(DataManager.session.uid) is not null;

    public bool IsRewardsReceivable() => IsParticipate();

    public RaidAttacker GetRaidAttackerTotalScore() => new()
    {
        damage = TotalDamage,
        combo_cnt = attacker?.Sum(player => player?.combo_cnt ?? 0) ?? 0,
    };

    public bool IsNeedRescueRequest() => own && !call_flag;

    /// <summary>The rewards that all players' damage has reached, lowest first; null without an event.</summary>
    public ItemDetail[]? GetReceivableTotalDamageRewards() => DataManager.gameinfo.new_raid is not { } raid ? null :
        [.. raid.GetTotalDamageRewardList().Where(border => border._border <= TotalDamage)
            .Select(border => border.CreateItemDetail()).OfType<ItemDetail>()];

    /// <summary>The player's own bosses first, then those that leave earlier.</summary>
    public static int CompareAngerQuestSort(NewRaidQuestInfo? x, NewRaidQuestInfo? y)
    {
        if (x is null || y is null)
            return (x is null).CompareTo(y is null);
        return x.own != y.own ? y.own.CompareTo(x.own) : x.pop_time.CompareTo(y.pop_time);
    }
}
