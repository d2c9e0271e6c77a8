using VipBonusType = Veylorn.UtilLoginBonus.VipBonusType;

namespace Veylorn;

/// <summary>The player's experience bonus, VIP plans and VIP services.</summary>
public sealed partial class daNavigation
{
    public const string RoyalPlanHelpUrl = "help/about_viplogin.html";
    public const string RoyalPlanHelpTitle = "【皇家通行證 HELP】";
    public const string VipPassHelpUrl = "help/about_vipservice.html";
    public const string VipPassHelpTitle = "【VIP通行證 HELP】";

    public NavigationData? data;

    /// <summary>The plans that the player has ever bought; null without a history. Trials never count.</summary>
    HashSet<VipBonusType>? _vipHistory;

    public int RemainingApBoostValue { get; private set; }

    /// <summary>Server time of the last news about the AP boost; -1 for none.</summary>
    public int ApBoostUpdateLastTime { get; private set; } = -1;

    public void Clear()
    {
        RemainingApBoostValue = 0;
        ApBoostUpdateLastTime = -1;
        data = null;
    }

    /// <summary>Takes over what an answer tells. Login bonuses that it leaves out are over.</summary>
    public void Update(Dictionary<string, object?> node)
    {
        if (!Json.Fits<NavigationData>(node))
            return;
        data ??= new();
        data.vip_bonus = null;
        Json.ToObject(data, node);
        if (Child(Child(node, "vip_service"), "vip_ap_boost")?.TryGetValue("remain", out var remain) == true)
        {
            RemainingApBoostValue = Json.ToConvertInt32(remain);
            ApBoostUpdateLastTime = DataManager.getServerTime();
        }
        SetVipHistoryDic();
        if (data.exp_bonus is { } bonus && bonus.isBonus())
            LocalSettings.Set("isBiginer", bonus.isBeginnerBonus() ? 1 : 0);

        static Dictionary<string, object?>? Child(Dictionary<string, object?>? of, string key) =>
            of?.GetValueOrDefault(key) as Dictionary<string, object?>;
    }

    public bool IsBoughtVip(VipBonusType type) => _vipHistory?.Contains(type) ?? false;

    public void ClearVipHistory() => _vipHistory = null;

    void SetVipHistoryDic() => _vipHistory = data?.vip_history is not { } history ? null :
        [.. Enum.GetValues<VipBonusType>().Where(type => !UtilLoginBonus.IsTrial(type) && history.Contains($"vip{(int)type:D3}"))];

    /// <summary>The player has one of the two plans; <see cref="VipBonusType.NONE"/> stands for no second one.</summary>
    public bool IsRoyalPlanJoin(VipBonusType type1, VipBonusType type2) =>
        Bonuses.Any(bonus => bonus.bonus_type != VipBonusType.NONE && (bonus.bonus_type == type1 || bonus.bonus_type == type2));

    public bool IsRoyalPlanVipJoin() => IsRoyalPlanJoin(VipBonusType.VIP00, VipBonusType.VIP00_TRIAL);

    // The last bonus of the list speaks for all.
    public bool IsContinueBonusLastDay() => Bonuses.LastOrDefault()?.isContinueBonusLastDay() ?? false;
    public bool IsContinueBonusLastDayWithoutVip() => Bonuses.LastOrDefault(bonus => !bonus.IsVipPass())?.isContinueBonusLastDay() ?? false;

    IEnumerable<VipLoginBonus> Bonuses => data?.vip_bonus?.OfType<VipLoginBonus>() ?? [];
}
