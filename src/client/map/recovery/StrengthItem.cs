/*
 * Fills one row of the boost panel and reports a tap on it. Initialize keeps the panel's object,
 * reads the stock and derives the text from the code; a cost guide's text also depends on the
 * player's present maximum. SelectItem sends the row to that object under the name of the panel's
 * own method, so the two names must change together.
 */
using static Veylorn.ItemCode;

namespace Veylorn;

/// <summary>One of the items that make the party stronger for a while.</summary>
public sealed class StrengthItem : ItemRow
{
    /// <summary>What each grade of guide promises below its limit, and from there on.</summary>
    static readonly (string Below, string Beyond)[] GuideTexts =
    [
        ("3天內COST上限能夠上升到", "3天內COST上限增加1！"),
        ("7天內COST上限能夠上升到", "7天內COST上限能夠增加1！"),
        ("30天內COST上限能夠上升到", "30天內COST上限能夠增加1！"),
    ];

    SceneObject? _parentObj;

    public int GetItemCode() => ItemId;
    public string GetItemName() => _itemName.Text;

    public void Initialize(SceneObject parentObj, ItemCode code)
    {
        _parentObj = parentObj;
        var (owned, effect) = (Owned(TreasureKind.item, (int)code), EffectOf(code));
        Show(TreasureKind.item, (int)code, owned, effect, hasNote: effect != "");
        (_txtInfo.Color, _btnItem.IsEnabled) = (EffectColor, owned >= 1 && (code != STAMINA_02 || PanelRecoverSelect.IsFeverSeason));
    }

    static string EffectOf(ItemCode code) => code switch
    {
        STAMINA_02 => PanelRecoverSelect.IsFeverSeason ? "延長FEVER TIME持續時間！" : "目前非活動時間",
        EXP_UP_01 or EXP_UP_02 => "提升隊伍全體的獲得經驗值UP！",
        ATK_UP_01 => "隊伍全體的ATK上升！",
        DEF_UP_01 => "隊伍全體的HP上升！",
        SPD_UP_01 => "隊伍全體的移動速度上升！",
        >= COST_UP_SILVER_01 and <= COST_UP_SILVER_03 => GuideEffect(code - COST_UP_SILVER_01, daItem.CostUpSilverNum),
        >= COST_UP_GOLD_01 and <= COST_UP_GOLD_03 => GuideEffect(code - COST_UP_GOLD_01, daItem.CostUpGoldNum),
        _ => "",
    };

    /// <summary>
    /// The grade is the code's distance from the first of its metal, so three consecutive codes
    /// give 0 to 2, the indexes of GuideTexts. A costMax equal to the limit gets the Beyond text,
    /// and so does a missing player, because a comparison with null is false.
    /// </summary>
    static string GuideEffect(int grade, int limit) =>
        DataManager.user.player?.costMax < limit ? $"{GuideTexts[grade].Below}{limit}！" : GuideTexts[grade].Beyond;

    void SelectItem()
    {
        Sfx.Play("SE_TOUCH");
        _parentObj?.Send("SelectItem", this);
    }
}
