/*
 * Works out the player's current points, keys and boosts from stored times, without any ticking
 * counter. Each property compares a stored time with the server time when asked, so two reads may
 * differ. Stamina and power count back from the time at which they are full, while vortex keys
 * count forward from the last update. The rest answers questions on flags, viewed notices, present
 * box space and story buffs.
 */
namespace Veylorn;

// Counters that refill with time, timed boosts, notices already read.
public sealed partial class PlayerInfo
{
    public const int PresentBoxMax = 200;
    public const int QuestNeedPresentBoxSpaceNum = 10;
    public const int GachaNeedPresentBoxSpaceNum = 21;
    public const int ShopNeedPresentBoxSpaceNum = 10;
    public const int ReviewNeedPresentBoxSpaceNum = 10;
    public const int SearchNeedPresentBoxSpaceNum = 16;
    public const int TotalFavorMissionNeedPresentBoxSpaceNum = 10;
    public const int PresentBoxSpaceCloseToLimitNum = 5;

    /// <summary>
    /// Zero or negative once the refill is complete.
    /// </summary>
    public int staminaFillTime => Until(stmRefillTime);
    /// <summary>
    /// With a maximum of 50, 180 seconds per point and 400 seconds left, 3 points are missing and
    /// 47 remain. Points held over the maximum are added on top.
    /// </summary>
    public int staminaNow => staminaMax - PointsMissing(staminaFillTime, DataManager.config.stamina_recover) + Math.Max(staminaOver, 0);
    public int powerFillTime => Until(pwrRefillTime);
    public int powerNow => powerMax - PointsMissing(powerFillTime, DataManager.config.power_recover);
    public int ticketNow => 0;

    /// <summary>Vortex keys: those of the last reset and what each day since has added.</summary>
    public int challengeKeyNow
    {
        get
        {
            var uzu = DataManager.Uzu;
            // The first refill after the last update falls at the daily recovery time, on the same
            // day or, if that had passed, on the next. With recovery at 04:00 and an update on day
            // 1 at 10:00, it is day 2 at 04:00.
            var last = DataManager.getDateTime(uzuLastUpdateTime);
            var next = last.Date.AddSeconds(uzu.IntervalRecoverTime);
            if (last > next)
                next = next.AddDays(1);
            var now = DataManager.getDateTime(DataManager.getServerTime());
            // The first refill counts at once and each full day after it adds another: day 3 at
            // 05:00 in that example gives 1 + 1 = 2.
            var refills = now < next ? 0 : (now - next).Days + 1;
            // The product is a long, so a long absence can't overflow it before the maximum caps
            // the sum.
            return (int)Math.Min(uzu.ChallengeNumMax, uzu_key + (long)refills * uzu.ChallengeIntervalRecoverNum);
        }
    }

    public int AtkUpAffectTime => BoostTime(limited_param?.atk?.time);
    public int HpUpAffectTime => BoostTime(limited_param?.hp?.time);
    public int SpdUpAffectTime => BoostTime(limited_param?.spd?.time);
    public int ExpUpAffectTime => BoostTime(limited_param?.exp_up?.time);
    public int CostUpAffectTime => BoostTime(limited_param?.cost?.time);

    /// <summary>
    /// The null-forgiving access holds because BoostTime gives 0 for an absent boost, so a positive
    /// time means that it exists.
    /// </summary>
    public bool onAtkUpAffect => AtkUpAffectTime > 0 && limited_param!.atk!.rate > 0;
    public bool onHpUpAffect => HpUpAffectTime > 0 && limited_param!.hp!.val > 0;
    public bool onSpdUpAffect => SpdUpAffectTime > 0 && limited_param!.spd!.rate > 0;
    public bool onExpUpAffect => ExpUpAffectTime > 0;
    public bool onCostUpAffect => CostUpAffectTime > 0 && limited_param!.cost!.val > 0;
    public bool onStatusUpAffect => statusUpAffectNum > 0;
    /// <summary>
    /// The cost boost is not counted.
    /// </summary>
    public int statusUpAffectNum => new[] { onAtkUpAffect, onHpUpAffect, onSpdUpAffect, onExpUpAffect }.Count(on => on);

    /// <summary>The party cost limit in force. A boost lifts the limit to its own, or by one when the player's is no lower.</summary>
    public int nowMaxCost() =>
        !onCostUpAffect ? costMax
        : costMax < limited_param!.cost!.val ? limited_param.cost.val
        : costMax + 1;

    /// <summary>
    /// One shared bit is enough here, while CheckOptionFlag wants all of them: for flag 6 and a
    /// stored 2, this is true and that is false.
    /// </summary>
    public bool CheckClientFlag(int flag) => (clientFlag & flag) != 0;
    public bool CheckOptionFlag(int flag) => (optionFlag & flag) == flag;
    public void SetOptionFlag(int flag, bool on) => optionFlag = on ? optionFlag | flag : optionFlag & ~flag;

    public void IncrementMissionClearCnt() => mission++;
    public bool CheckBirth() => true;
    public bool IsExpansionEnterable() => is_gunki_enable;

    /// <summary>
    /// Needs the player's flag and a notice not yet marked on this client; SetViewMiraEpisode ends
    /// it.
    /// </summary>
    public bool IsMiraEpisodeEnable() => is_mira_episode_enable && LocalSettings.GetInt("ViewFlagMiraEpisode") == 0;
    public void SetViewMiraEpisode() => MarkViewed("ViewFlagMiraEpisode");
    public bool IsMiraHelpEnable() => is_mira_help_enable && LocalSettings.GetInt("ViewFlagMiraHelp") == 0;
    public void SetViewMiraHelp() => MarkViewed("ViewFlagMiraHelp");

    public bool IsAvailablePresentBox(int needSpaceNum)
    {
        // Only logged; the answer below is then no for any need of 0 or more.
        if (presentCnt > PresentBoxMax)
            DebugUtils.LogError($"PresentBox Num Over PresentBox MaxNum. : Client PresentBox Max={PresentBoxMax}");
        // Filling the box exactly is allowed: 190 presents and a need of 10 fit, 191 don't.
        return presentCnt + needSpaceNum <= PresentBoxMax;
    }

    /// <summary>
    /// A buff that the player lacks counts as 0, which GetPlayerBuffList uses for its entries.
    /// </summary>
    public int GetPlayerBuffValue(PlayerBuffType type) => buff?.FirstOrDefault(b => b?.id == type)?.val ?? 0;

    /// <summary>One entry for each kind of buff, owned or not.</summary>
    public PlayerBuffData[] GetPlayerBuffList() =>
    [
        .. from type in Enum.GetValues<PlayerBuffType>()
           where type < PlayerBuffType.MAX
           select new PlayerBuffData(type, GetPlayerBuffValue(type)),
    ];

    static void MarkViewed(string key)
    {
        LocalSettings.Set(key, 1);
        LocalSettings.Save();
    }

    static int Until(int time) => time - DataManager.getServerTime();
    static int BoostTime(int? end) => end is { } time ? Until(time) : 0;

    /// <summary>
    /// Rounds up, since a point still partly refilling is missing. The lower bound of 1 avoids a
    /// division by zero.
    /// </summary>
    static int PointsMissing(int fillTime, int secondsPerPoint) =>
        fillTime <= 0 ? 0 : (int)Math.Ceiling(fillTime / (double)Math.Max(secondsPerPoint, 1));
}
