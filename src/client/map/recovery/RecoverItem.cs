/*
 * Fills one row for an item or for stones and reports a tap on it. Initialize works out the stock,
 * whether the row can be used, its effect text and its cover; SelectItem then hands the whole row
 * to the callback. The callback can read ReqNum and IsEnable from it, since a tap is passed on
 * even when the stock is too small.
 */
using static Veylorn.ItemCode;
using static Veylorn.PanelRecoverSelect;

namespace Veylorn;

/// <summary>One way to refill what is short: an item, or spirit stones.</summary>
public sealed class RecoverItem : ItemRow
{
    /// <summary>Stands for spirit stones among the items.</summary>
    public const ItemCode Stones = UNDEFINED;

    [Ui] Label _txtUseNum;
    [Ui] RecoverItemCover _cover;
    Color _infoCol;
    Action<RecoverItem>? _tapCallback;

    public int ReqNum { get; private set; }
    public bool IsEnable { get; private set; }

    public void Initialize(Action<RecoverItem>? tapCallback, ItemUseType useType, ItemCode code, int reqNum)
    {
        var kind = code == Stones ? TreasureKind.stone : TreasureKind.item;
        // Missing cover data counts as closed, because null is not equal to false. Closed sets the
        // stock to 0, which brings on the cover below.
        var isFeverClosed = code == STAMINA_02 && !(DataManager.cover.isOpen && DataManager.gameinfo.cover?.isPrologue() == false);
        var owned = isFeverClosed ? 0 : Owned(kind, (int)code);
        var now = DataManager.getServerTime();
        // Concerns the tower key alone, while a season is found for the server's time and is in
        // its free opening. The button is then off, whatever the stock.
        var isBlocked = (useType, code) == (ItemUseType.TowerTicket, TOWER_KEY)
            && DataManager.tower.GetTowerMasterByTime(now) is { } season && season.IsFreeOpen(now);
        (_tapCallback, ReqNum, IsEnable, _btnItem.IsEnabled) = (tapCallback, reqNum, owned >= reqNum && !isBlocked, !isBlocked);

        var effect = EffectOf(useType, code);
        var showsCount = useType == ItemUseType.Conquest && code != PIPE_02 || useType == ItemUseType.TowerTicket && reqNum > 1;
        Show(kind, (int)code, owned, effect, hasNote: effect != "" || showsCount);
        _txtInfo.Color = code == STAMINA_02 ? EffectColor : _infoCol;
        _txtUseNum.Text = showsCount ? $"消耗數 x [c][{(IsEnable ? "FF0000" : "CD143C")}]{reqNum}[/c][-]" : "";
        // The cover follows the stock and not the need: with 2 owned and 3 needed, IsEnable is
        // false but the row stays uncovered.
        _cover.SetCover(isBlocked || owned < 1, isBlocked ? "月初開放期間無法使用" : "");
    }

    /// <summary>
    /// The STAMINA_02 arm has to stay first, or the arms for a use type would catch that item.
    /// </summary>
    static string EffectOf(ItemUseType useType, ItemCode code) => (useType, code) switch
    {
        (_, STAMINA_02) => IsFeverSeason ? "FEVER TIME 的時間延長！" : "目前非活動時間",
        (ItemUseType.Raid, _) => daRaid.RaidStaminaName + (code == GUTS_02 ? "恢復全部" : "恢復３"),
        (ItemUseType.NewRaidSoul, GUTS_01) => $"{daNewRaid.StaminaName}回復{DataManager.config.new_raid_recover_soul_by_item_02}",
        (ItemUseType.NewRaidSoul, GUTS_02) => $"{daNewRaid.StaminaName}回復{DataManager.config.new_raid_recover_soul_by_item_05}",
        (ItemUseType.NewRaidSoul, _) => $"{daNewRaid.StaminaName}回復{DataManager.config.new_raid_recover_soul_by_stone}",
        (ItemUseType.Conquest, _) => code == PIPE_02 ? "BRAVELY TIME發動" : "勇氣值回復３",
        _ => "",
    };

    void SelectItem()
    {
        Sfx.Play("SE_TOUCH");
        _tapCallback?.Invoke(this);
    }
}
