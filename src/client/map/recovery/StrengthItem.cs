using static Veylorn.ItemCode;

namespace Veylorn;

/// <summary>One of the items that make the party stronger for a while.</summary>
public sealed class StrengthItem : ItemRow
{
    static readonly int[] GuideDays = [3, 7, 30];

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

    static string GuideEffect(int grade, int limit) =>
        $"{GuideDays[grade]}天內COST上限" + (DataManager.user.player?.costMax < limit ? $"能夠上升到{limit}！" : grade == 0 ? "增加1！" : "能夠增加1！");

    void SelectItem()
    {
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        _parentObj?.Send("SelectItem", this);
    }
}
