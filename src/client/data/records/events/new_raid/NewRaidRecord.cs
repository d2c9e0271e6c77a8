namespace Veylorn;

/// <summary>What the last new-raid battle brought.</summary>
public sealed class NewRaidRecord
{
    public int DefeatPointDiff { get; set; }
    public int DefeatPointRewardNum { get; set; }
    public NewRaidDefeatPointReward[]? _ptRewards;
    public bool AngerAppearFlag { get; private set; }
    /// <summary>The battle was started from the event's own town.</summary>
    public bool NewRaidAreaBattle { get; set; }

    public void ClearAll()
    {
        DefeatPointDiff = DefeatPointRewardNum = 0;
        _ptRewards = null;
        AngerAppearFlag = NewRaidAreaBattle = false;
    }

    public void SetAngerAppear(bool flag) => AngerAppearFlag = flag;
    public bool IsAngerAppear() => AngerAppearFlag;

    public ItemDetail[]? GetDefeatPointRewards() => _ptRewards?.OfType<NewRaidDefeatPointReward>().Select(reward => reward.ToItemDetail()).ToArray();

    /// <summary>There are points or rewards to show; points alone only while another reward can be reached.</summary>
    public bool IsNeedDefeatPtRewardDialog() =>
        DefeatPointRewardNum > 0 || (DefeatPointDiff >= 1 && DataManager.newRaid.GetNextPointReward() is not null);
}

public sealed class NewRaidDefeatPointReward
{
    public TreasureKind type;
    public int id;
    public long val;

    public ItemDetail ToItemDetail() => new() { treasure = TreasureType.Normal, type = type, id = id, val = val };
}

/// <summary>What the player reached in an earlier new raid.</summary>
public sealed class NewRaidPastResult
{
    public int raid_id;
    public int smash_point;
    public string text = "";

    public int EventId => raid_id;
    public int Point => smash_point;
    public string Text => text;
}
