/*
 * Carries the use of an item from the tap to its effect. CallSelectUseItem opens a number picker
 * or a yes/no question; both end in UseItem with a count, and UseItem chooses the server call and
 * the refusal text by item code. Its local Request handles the answers alike: refresh the list,
 * then show an error, the fever path or a plain notice. TellOfFever and EndFeverEffect work as a
 * pair around the fever effect.
 */
using static Veylorn.DP_RESULT;
using static Veylorn.ItemCode;

namespace Veylorn;

// From an item's button to its effect.
public sealed partial class PanelV3QuickInfo
{
    const string ChooseAgain = "無法回復。\n\n請再選擇一次。";

    readonly ScreenDialog _commonDialog;
    PanelRecoverItemNumSelectDialog? _recoverItemNumSelectDialog;
    PanelFeverEffect? _feverEffect;

    public PanelV3QuickInfo() => _commonDialog = new(this);

    void CallSelectUseItem(ItemCode code)
    {
        if (code == CUT_STAMINA)
            ShowItemSelectNumWindow(code);
        else if (!_isClose)
            ShowItemInfoWindow(code);
    }

    /// <summary>
    /// A cancel becomes a count of 0, which UseItem ignores.
    /// </summary>
    void ShowItemInfoWindow(ItemCode code) =>
        _commonDialog.Ask(GetItemUseText((int)code, 1), "使用", "取消", uses => UseItem(code, uses ? 1 : 0), okSound: "SE_TOUCH");

    void ShowItemSelectNumWindow(ItemCode code)
    {
        var (player, each) = (DataManager.user.player!, DataManager.config.cut_stamina_recover);
        // An open picker is not doubled, and a recovery below 1 stops here because it is the
        // divisor further down.
        if (_recoverItemNumSelectDialog || each < 1)
            return;
        var picker = _recoverItemNumSelectDialog = Resources.Instantiate<PanelRecoverItemNumSelectDialog>("2D/Prefab/Common/Panel_RecoverItemNumSelectDialog", _nullCommonDialog);
        // The computed limit is how many items lift stamina to twice its maximum, rounded up: with
        // 100 max, 130 now and 20 each, (200 - 130 + 19) / 20 gives 4. The number owned is passed
        // beside it.
        picker?.CreateDialog(count =>
        {
            picker.Dismiss();
            _recoverItemNumSelectDialog = null;
            UseItem(code, count);
        }, Object, beginNum: 1, (2 * player.staminaMax - player.staminaNow + each - 1) / each, player.GetItemNum((int)code));
        picker?.SetCancelText("放棄");
    }

    void UseItem(ItemCode code, int count)
    {
        if (count < 1)
            return;
        var (server, id) = (DataManager.accessor, (int)code);
        var name = DataManager.item.GetName(id) is { Length: > 0 } known ? known : "道具";
        switch (code)
        {
            case STAMINA_01 or CUT_STAMINA:
                Request(answer => server.recoverAP(answer, ITEMUSE_TYPE.USE_ITEM, id, count),
                    result => IsApFull(result) ? $"AP已全回復，\n{name}未被使用。" : "因道具無法使用、\nAP" + ChooseAgain);
                break;
            // The condition covers both codes and must stand before the plain case, which takes
            // the same codes when it fails.
            case GUTS_01 or GUTS_02 when GivesNewRaidSouls:
                Request(answer => server.RecoverNewRaidSoul(answer, ITEMUSE_TYPE.USE_ITEM, id), result => result == ERR_USER_FULL_POWER
                    ? $"因{daNewRaid.NewRaidStaminaName}已達MAX，\n無法使用道具。" : $"因無法使用道具，\n{daNewRaid.NewRaidStaminaName}並未回復。\n\n請再次重新選擇。");
                break;
            case GUTS_01 or GUTS_02:
                Request(answer => server.recoverBP(answer, ITEMUSE_TYPE.USE_ITEM, id), result => result == ERR_USER_FULL_POWER
                    ? $"因為{daRaid.RaidStaminaName}為MAX、\n道具未被使用。" : $"因道具無法使用、\n{daRaid.RaidStaminaName}{ChooseAgain}");
                break;
            // The last argument tells the server whether a fever mode is running: 1 if so, 0 if
            // not.
            case STAMINA_02 or >= EXP_UP_01 and <= COST_UP_GOLD_03:
                Request(answer => server.useItem(answer, id, DataManager.cover.feverMode != FeverType.None ? 1 : 0),
                    result => IsApFull(result) ? $"因為AP已全回復、\n{name}未被使用。"
                        : result == ERR_ITEM_FEVER_FINISHED ? "因為FEVER TIMEが結束了、\n超體力果實無法使用。" : name + "無法使用。\n請再次選擇");
                break;
        }

        static bool IsApFull(DP_RESULT result) => result is ERR_USER_FULL_STAMINA or ERR_TOO_MANY_RECOVER_ITEM;

        void Request(Action<Action<DP_RESULT>> send, Func<DP_RESULT, string> refusal) => MapCommonUtil.Request(send, result =>
        {
            // The answer may arrive after the window is gone; then there is nothing left to
            // refresh or to tell.
            if (!this)
                return;
            // Done for refusals too, before a message appears, so the list shows the counts that
            // the client now holds.
            _panelV3ItemInfo?.CreateList();
            if (result != OK)
                SequenceManager.SetErrorWindow(null, refusal(result), "OK");
            else if (code == STAMINA_02 && !DataManager.cover.isMopUp)
                TellOfFever();
            else
                _commonDialog.Create()?.SetCommonDialog(
                    _ => _commonDialog.Dismiss("SE_TOUCH"), PanelCommonDialog.TitleType.None, "", name + "使用。", okButton: true, cancelButton: false, closeAnywhere: true);
        });
    }

    void TellOfFever()
    {
        const string red = WkitFontColorTag.red, end = WkitFontColorTag.end;
        var cover = DataManager.cover;
        // Without an effect to show, a message is enough, and its text depends on
        // cover.isPlayable.
        if (!cover.hasFeverEffect())
        {
            _commonDialog.Tell(cover.isPlayable ? "延長了FEVER TIME" : $"使用超體力果實。\n{red}活動結束、{end}\n{red}FEVER TIME 沒有發生。{end}\n");
            return;
        }
        SoundManager.GetBgmPlayer().FadeOut(0.2f, 0.3f);
        Sfx.Play("SE_EVENT_OPEN");
        _feverEffect = Resources.Instantiate<PanelFeverEffect>(PanelFeverEffect.TemplatePath, _nullCommonDialog);
        _feverEffect?.Initialize(cover.feverMode, cover.feverText, EndFeverEffect);
    }

    void EndFeverEffect()
    {
        // Undoes what TellOfFever left behind: without this step the effect would stay pending and
        // the music faded out.
        DataManager.cover.clearFeverModeEffect();
        SoundManager.GetBgmPlayer().FadeIn(0.2f);
        _feverEffect = null;
    }
}
