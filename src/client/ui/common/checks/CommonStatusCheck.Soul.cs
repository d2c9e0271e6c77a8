/*
 * Checks and recovers soul for raids, and counts the bells for a raid's boss. CheckSoul and
 * ShowRecoverNewRaidSoulSelect keep the caller's callback and open the selector or the shop's
 * offer; RecoverSoul and RecoverNewRaidSoul send the choice to the server. After a success
 * RunSoulCallback calls the kept callback. CheckNewRaidBell remembers the quest instead and has a
 * dialog of its own.
 */
using static Veylorn.PanelRecoverSelect;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

// Soul, which raids cost; the newer raids count their own.
public sealed partial class CommonStatusCheck
{
    const string SoulName = daRaid.RaidStaminaName;

    /// <summary>
    /// RecoverSoulItem's number is the index here, so the order must follow that enum.
    /// </summary>
    static readonly (ITEMUSE_TYPE Payment, ItemCode Item)[] SoulRemedies =
        [(ITEMUSE_TYPE.USE_STONE, 0), (ITEMUSE_TYPE.USE_ITEM, ItemCode.GUTS_01), (ITEMUSE_TYPE.USE_ITEM, ItemCode.GUTS_02)];

    static bool CanRecoverSoul => Has(ItemCode.GUTS_01) || Has(ItemCode.GUTS_02) || Player.soulStone > 0;

    /// <param name="recoverSoulCallback">Called once there is enough.</param>
    public bool CheckSoul(int useVal, Action? recoverSoulCallback)
    {
        // Only a recovery runs this. If there is enough already, the caller goes on from the
        // result true.
        _recoverSoulCallback = recoverSoulCallback;
        if (useVal <= 0 || Player.powerNow >= useVal)
            return true;
        if (CanRecoverSoul)
            OfferRecovery(ItemUseType.Raid, 1);
        else
            ShowShortage(Red(SoulName + "不足！") + "\n\n", SoulName + "為了回復，\n要購買精靈石嗎？", "購入", "不要", CoinShopMode.MODE_SOUL);
        return false;
    }

    void RecoverSoul(RecoverSoulItem item)
    {
        var ((payment, code), name) = (SoulRemedies[(int)item], item switch
        {
            RecoverSoulItem.Use_Guts_01 => "魂力果實",
            RecoverSoulItem.Use_Guts_02 => "超魂力果實",
            _ => daItem.StoneName,
        });
        this.Request(answer => DataManager.accessor.recoverBP(answer, payment, (int)code), result =>
        {
            // A full gauge counts like a success too: the callback runs once the error is closed.
            if (result == DP_RESULT.OK)
                ShowSoulRecovered(name + "已被使用。");
            else if (result == DP_RESULT.ERR_USER_FULL_POWER)
                ShowError($"因為{SoulName}已經全回復了、\n{name}無法使用。", RunSoulCallback);
            else
                ShowError($"{name}無法使用，無法進行\n{SoulName}的回復。\n請再嘗試一次");
        });
    }

    /// <summary>
    /// Without user data the answer is no, even for a cost of 0, which CheckSoul would let through.
    /// </summary>
    public static bool IsEnoughNewRaidSoul(int useVal) => DataManager.newRaid._userData is { } user && user.soul >= useVal;

    public void ShowRecoverNewRaidSoulSelect(Action? recoverSoulCallback)
    {
        _recoverSoulCallback = recoverSoulCallback;
        if (CanRecoverSoul)
            OfferRecovery(ItemUseType.NewRaidSoul, 1);
        else
            ShowShortage(Red(SoulName + "不足！") + "\n\n", SoulName + "為了回復\n精靈石要進行購買嗎？", "購買", "放棄", CoinShopMode.MODE_SOUL);
    }

    void RecoverNewRaidSoul(RecoverSoulItem item)
    {
        var (payment, code) = SoulRemedies[(int)item];
        var name = item == RecoverSoulItem.Use_Stone ? daItem.StoneName : DataManager.item.GetName((int)code);
        this.Request(answer => DataManager.accessor.RecoverNewRaidSoul(answer, payment, (int)code), result =>
        {
            // Only success runs the callback here; a full gauge merely gets an error, unlike in
            // RecoverSoul.
            if (result == DP_RESULT.OK)
                ShowSoulRecovered(name.Length > 0 ? name + "已使用。" : "已使用道具。");
            else if (result == DP_RESULT.ERR_USER_FULL_POWER)
                ShowError($"因{SoulName}已達MAX，\n無法使用道具。");
            else
                ShowError($"因無法使用道具、\n{SoulName}無法回復。\n\n請再次重新選擇。");
        });
    }

    void ShowSoulRecovered(string message) => ShowNotice(message, () =>
    {
        DismissCommonDialog("SE_TOUCH");
        RunSoulCallback();
    }, closeAnywhere: true);

    void RunSoulCallback()
    {
        var callback = _recoverSoulCallback;
        // Cleared before the call, so it runs once, and a callback that checks soul again can
        // store a new one without losing it.
        _recoverSoulCallback = null;
        callback?.Invoke();
    }

    /// <summary>Bells call a raid's boss.</summary>
    public bool CheckNewRaidBell(int useVal, QuestDigest? digest, NewRaidEvent? raidEvent)
    {
        // Without user data the answer is no, no dialog opens, and the remembered quest stays as
        // it was.
        if (DataManager.newRaid._userData is not { } user)
            return false;
        _checkQuestDigest = digest;
        if (useVal < 1 || user.call_bell >= useVal)
            return true;
        if (!_bossQuestShortageDialog)
            _bossQuestShortageDialog = BossQuestShortageDialog.Create(_nullCommonDialog);
        _bossQuestShortageDialog?.BringIn(raidEvent, () => _bossQuestShortageDialog = null);
        return false;
    }
}
