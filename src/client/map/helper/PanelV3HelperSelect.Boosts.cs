/*
 * Lets the player spend a strength item during the party check. SelectStrengthItem opens the
 * chooser, UseStrengthItem sends the request, and the answer leads to an error window, a plain
 * message or the fever effect. Unless the panel is gone by then, these paths and the cancel end in
 * resetButtons.
 */
namespace Veylorn;

// The items that the player uses from the party check.
public sealed partial class PanelV3HelperSelect
{
    const float MusicFade = 0.2f, MusicUnderFever = 0.3f;

    PanelStrengthItemSelect? _panelStrengthSelect;

    internal void SelectStrengthItem()
    {
        // The chooser is built once and reused while it exists, but initialized afresh each time.
        if (!_panelStrengthSelect)
            _panelStrengthSelect = Resources.Instantiate<PanelStrengthItemSelect>("2D/Prefab/Map/Panel_StrengthSelect", _nullWindows)!;
        _panelStrengthSelect.Initialize(Object, PanelStrengthItemSelect.StrengthItemUseType.PartyCheck, 1);
        _panelStrengthSelect.BringIn();
    }

    public void UseStrengthItem(StrengthItem item)
    {
        var code = item.GetItemCode();
        MapCommonUtil.Request(answer => DataManager.accessor.useItem(answer, code, 0), result =>
        {
            // The answer may arrive after the screen was closed, when there are no buttons left to
            // reset.
            if (IsDestroyed)
                return;
            if (result == DP_RESULT.OK)
                ShowUsedItem(code);
            else
                SequenceManager.SetErrorWindow(_ => resetButtons(), RefusalOf(result, code), "OK");
        });
    }

    void UseStrengthItemCancel() => resetButtons();

    static string RefusalOf(DP_RESULT result, int code)
    {
        // An unknown or empty name falls back to a general word, so the sentence still has a
        // subject.
        var name = DataManager.item.GetName(code) is { Length: > 0 } known ? known : "道具";
        return result switch
        {
            DP_RESULT.ERR_USER_FULL_STAMINA or DP_RESULT.ERR_TOO_MANY_RECOVER_ITEM => $"AP已全回復，\n{name}未被使用。",
            DP_RESULT.ERR_ITEM_FEVER_FINISHED => "因為FEVER TIME結束了、\n超體力果實無法使用。",
            _ => name + "無法使用。\n請再次選擇",
        };
    }

    void ShowUsedItem(int code)
    {
        var cover = DataManager.cover;
        // Only STAMINA_02 outside a mop-up can concern the fever; other items get the plain
        // message.
        if (code != (int)ItemCode.STAMINA_02 || cover.isMopUp)
            Tell(DataManager.item.GetName(code) + "使用。", closeAnywhere: true);
        else if (cover.hasFeverEffect())
            ShowCoverFeverEffect();
        else
            Tell(cover.isPlayable ? "FEVER TIME を延長しました" : $"超スタミナの実を使用しました。\n{SeqMap.Red("活動結束、")}\n{SeqMap.Red("FEVER TIME 沒有發生。")}\n");

        void Tell(string message, bool closeAnywhere = false) => PanelCommonDialog.Ask(_nullWindows, message, _ => resetButtons(), closeAnywhere: closeAnywhere);
    }

    void ShowCoverFeverEffect()
    {
        SoundManager.GetBgmPlayer().FadeOut(MusicFade, MusicUnderFever);
        Sfx.Play("SE_EVENT_OPEN");
        var cover = DataManager.cover;
        Resources.Instantiate<PanelFeverEffect>(PanelFeverEffect.TemplatePath, _nullWindows)!.Initialize(cover.fever?.type ?? FeverType.None, cover.feverText, () =>
        {
            // Clears the effect only once it has played, then restores the music lowered above.
            cover.clearFeverModeEffect();
            SoundManager.GetBgmPlayer().FadeIn(MusicFade);
            resetButtons();
        });
    }
}
