/*
 * Lists the rooms and passes a touch on one of them up to the main panel. Moving is left to that
 * panel altogether, while opening runs here as a routine: it sends the request, waits for the
 * answer, and on success hides the list behind a cheering effect until the player dismisses it.
 * The main panel fills in names, buttons and pictures through Items.
 */
namespace Veylorn;

/// <summary>The four rooms: to go into, or to open.</summary>
public sealed class Panel_SelectRoom : FadingPanel
{
    const float CheerSeconds = 1.5f;

    [Ui] Panel_SelectRoomItem[] _selectItems;
    [Ui] SceneObject _effectNull;
    [Ui] Label _number;

    public IReadOnlyList<Panel_SelectRoomItem> Items => _selectItems;

    HeadquartersMainPanel MainPanel => Object.GetAbove<HeadquartersMainPanel>()!;

    /// <summary>
    /// The order of the items sets their room numbers: the first is the main room and the third is
    /// MainRoomNo + 2.
    /// </summary>
    public int NumberOf(Panel_SelectRoomItem item) => Array.IndexOf(_selectItems, item) + HeadquartersHome.MainRoomNo;
    public void SetOweChardNum(int count) => _number.Text = $"{count}";

    public void SetAllRoomTexture()
    {
        foreach (var item in _selectItems)
            item.SetRoomTexture(InteriorManager.GetCustomRoomTextureName(item.GetRoomNo()));
    }

    public void OnTouchMoveRoomButton(Panel_SelectRoomItem item)
    {
        if (!IsLeaving)
            MainPanel.OnTouchMoveRoomSelect(item.GetRoomNo());
    }

    public void OnTouchOpenRoom(Panel_SelectRoomItem item)
    {
        if (IsLeaving)
            return;
        Sfx.Play("SE_TOUCH");
        StartRoutine(OpenRoom(item));
    }

    IEnumerator OpenRoom(Panel_SelectRoomItem item)
    {
        var (result, display) = (DP_RESULT.OK, MainPanel);
        // Switched off while the request is on its way, and on again if it fails, so that the
        // player can retry.
        item.EnableOpenEffect(false);
        yield return SeqHeadquarters.Request(done => display.OnTouchOpenRoom(item.GetRoomNo(), done), answer => result = answer);
        if (result != DP_RESULT.OK)
        {
            item.EnableOpenEffect(true);
            PanelCommonDialog.Ask(SeqHeadquarters.Instance!.NullCommonDialog, $"發生了不明的錯誤({(int)result})");
            yield break;
        }

        // The old value is kept instead of assuming true, as the key may have been off before.
        var hadBackKey = display.EnableBackKey;
        display.EnableBackKey = false;
        item.SetButton_OpenRoom();

        // A quick finger is there before the list's pictures.
        var picture = new AssetWait<Texture>(HeadquartersManager.RoomFolder, InteriorManager.GetCustomRoomTextureName(item.GetRoomNo()));
        yield return picture;
        ShowItems(false);
        var effect = HeadquartersManager.Create<Panel_OpenCustomRoomEffect>("Panel_OpenCustomRoomEffect", _effectNull);
        effect.SetLabel1_RoomName(item.GetRoomName());
        effect.SetLabel2_Num(DataManager.config.HeadquartersOpenRoomCharaNum(item.GetRoomNo()));
        // The list's own picture is used if it is there, otherwise the one just waited for.
        effect.SetTex(item.GetRoomTexture() ?? picture.Asset);
        Sfx.Play("SE_MISSION_COMPLETE");
        yield return Wait.Seconds(CheerSeconds);
        // The effect gets its callback only after the pause, so a tap within the first 1.5 seconds
        // does nothing. From then on the routine waits for a tap or the back key.
        yield return HeadquartersManager.Until(effect.Init);
        ShowItems(true);
        SetAllRoomTexture();
        effect.Object.Destroy();
        display.EnableBackKey = hadBackKey;
    }

    void ShowItems(bool show) => Array.ForEach(_selectItems, item => item.Object.Active = show);
}
