namespace Veylorn;

/// <summary>The VIP plans and their login bonuses.</summary>
public static partial class UtilLoginBonus
{
    /// <summary>A trial is the number of its plan plus <see cref="TrialOffset"/>.</summary>
    public enum VipBonusType { NONE = 0, NORMAL = 1, PREMIUM = 2, VIP00 = 3, NORMAL_TRIAL = 101, VIP00_TRIAL = 103 }

    public const int TrialOffset = 100;

    public static bool IsEnableVipBonusType(VipBonusType type) => type != VipBonusType.NONE && Enum.IsDefined(type);

    public static bool IsTrial(VipBonusType type) => (int)type >= TrialOffset;

    [Unbuilt("the plans in the navigation data")]
    public static bool IsAnyVipBought()
    {
        Log.Unbuilt();
        return false;
    }
}
