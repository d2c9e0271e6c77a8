using static Veylorn.UniverseQuestData;

namespace Veylorn;

// The chance, in percent, that the special quest of the mirror comes up.
public sealed partial class HeadquartersHome
{
    public static float GetXwrUniverseOccurRatioByOnlyChara() =>
        Math.Min(XwrUniverseOccurRateMaxByChara, XwrUniverseOccurRateAddByChara * UtilityCharacter.GetOwneCardNum());

    public static float GetXwrUniverseOccurRatioByCharaNum() =>
        DataManager.user.player?.ownedCard is null ? 0 : XwrUniverseOccurRateInit + GetXwrUniverseOccurRatioByOnlyChara();

    public int GetXwrFailCount() => xwr_fail_cnt;

    /// <summary>Each miss adds the chance once more. While a draw is being shown, the misses before it count.</summary>
    public int GetXwrUniverseStopperRatio() =>
        1 + (DataManager.headquarters.universeQuest is { Mode: >= ChangeMode.UniverseFinished } drawn ? drawn.FailCount : xwr_fail_cnt);

    public float GetXwrUniverseOccurRatio() => Math.Min(XwrUniverseOccurRateMax, GetXwrUniverseOccurRatioByCharaNum() * GetXwrUniverseStopperRatio());
}
