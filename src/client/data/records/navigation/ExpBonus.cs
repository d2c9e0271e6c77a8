namespace Veylorn;

/// <summary>More experience for a while, for beginners and for players who come back.</summary>
public sealed class ExpBonus
{
    public float rank_exp;
    public float chara_exp;
    public int end;
    public int flg;
    /// <summary>The last second of the come-back lottery.</summary>
    public int gacha_end;

    public bool isValid() => DataManager.getServerTime() < end;
    public bool isBonus() => isBeginnerBonus() || isComeBackBonus();
    public bool isBeginnerBonus() => flg == 1;
    public bool isComeBackBonus() => flg == 2;
    public bool isRankExpBonus() => rank_exp > 0;
    public bool isCharaExpBonus() => chara_exp > 0;
    public int diffTime() => end - DataManager.getServerTime();
    public bool isComeBackGacha() => gacha_end >= DataManager.getServerTime();
}
