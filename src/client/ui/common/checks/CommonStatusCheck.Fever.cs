/*
 * Uses a recovery item and shows what came of it. UseStrengthItem asks the server, then picks an
 * error, a plain message, the fever effect or a note on the fever. Except after an error, closing
 * what is shown leads to SelectQuestAgain, so the remembered quest goes on.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

// The super AP fruit: during the journey event it also starts or lengthens a fever.
public sealed partial class CommonStatusCheck
{
    void UseStrengthItem(int itemCode) =>
        this.Request(answer => DataManager.accessor.useItem(answer, itemCode, DataManager.cover.feverMode != FeverType.None ? 1 : 0), result =>
        {
            var cover = DataManager.cover;
            if (result != DP_RESULT.OK)
                ShowItemError(result, itemCode);
            else if (itemCode != (int)ItemCode.STAMINA_02 || cover.isMopUp)
                ShowUsedItem(itemCode);
            else if (cover.hasFeverEffect())
                ShowCoverFeverEffect();
            else
                ShowOutcome(cover.isPlayable ? "FEVER TIME 延長" : $"已使用超體力果實。\n{Red("活動結束、")}\n{Red("FEVER TIME 沒有發生。")}\n", "", closeAnywhere: false);
        });

    void ShowItemError(DP_RESULT result, int itemCode)
    {
        // An item whose name is null or empty is called by a general word.
        var name = DataManager.item.GetName(itemCode) is { Length: > 0 } known ? known : "道具";
        ShowError(result switch
        {
            DP_RESULT.ERR_USER_FULL_STAMINA or DP_RESULT.ERR_TOO_MANY_RECOVER_ITEM => $"AP已全滿，\n{name}無法使用。",
            DP_RESULT.ERR_ITEM_FEVER_FINISHED => "因為FEVER TIME結束了、\n超體力果實無法使用。",
            _ => name + "無法使用。\n請再次選擇",
        });
    }

    void ShowUsedItem(int itemCode) => ShowOutcome(DataManager.item.GetName(itemCode) + "使用。", "SE_TOUCH", closeAnywhere: true);

    void ShowOutcome(string message, string sound, bool closeAnywhere)
    {
        // CreateCommonDialog keeps a dialog that is still up, so the old one has to go before the
        // message gets its own.
        DismissCommonDialog();
        ShowNotice(message, () =>
        {
            if (sound.Length > 0)
                Sfx.Play(sound);
            DismissCommonDialog();
            SelectQuestAgain();
        }, closeAnywhere);
    }

    void ShowCoverFeverEffect()
    {
        SoundManager.GetBgmPlayer().FadeOut(0.2f, volume: 0.3f);
        Sfx.Play("SE_EVENT_OPEN");
        if (!_feverEffect)
            _feverEffect = Resources.Instantiate<PanelFeverEffect>("2D/Prefab/NetEvent/Touha/Ver3/Panel_Travel_Fever", _nullCommonDialog);
        _feverEffect?.Initialize(DataManager.cover.fever?.type ?? FeverType.None, DataManager.cover.feverText ?? "", EndFeverEffect);
    }

    void EndFeverEffect()
    {
        // Done before the quest is sent again, so the screen finds the effect already cleared.
        DataManager.cover.clearFeverModeEffect();
        SoundManager.GetBgmPlayer().FadeIn(0.2f);
        SelectQuestAgain();
        // IsDispWindow counts the view as an open window while this field holds it.
        _feverEffect = null;
    }
}
