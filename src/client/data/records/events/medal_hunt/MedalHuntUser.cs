namespace Veylorn;

/// <summary>The medals that the player holds, all of one event.</summary>
public sealed class MedalHuntUser
{
    public int cnt;
    public int medal_id;
    public int uid;

    public bool IsValid() => medal_id != 0;
}

/// <summary>The medals won in the last battle, and how many that makes.</summary>
public sealed class MedalHuntBattleResult
{
    public int medal_id;
    public int got_cnt;
    public int cnt;
}
