/*
 * Opens the windows that lie over the room and hands their outcome back through a callback. Until
 * turns such a callback into something a coroutine can wait for, and OverStillRoom puts that wait
 * between stopping the residents and moving them again. The Create methods build a window and
 * return at once, while the Routine methods last until it is answered. Two local settings remember
 * that the tutorial was read and that the warning about a full gauge is to stay away.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

// The windows over the room.
public sealed partial class HeadquartersManager
{
    const string HeadquartersTutorialPrefsName = "HeadquartersTutorialRead", PlayerPrefsStringHeadquatersUniverseWarning = "HeadquatersUniverseWarning";

    /// <summary>
    /// Page 5 is left out, so the nine names run from Tutorial_Headquarters_Help_01_01 to _04 and
    /// from _06 to _10; D2 pads the number to two digits.
    /// </summary>
    static readonly string[] TutorialImageNames = [.. new[] { 1, 2, 3, 4, 6, 7, 8, 9, 10 }.Select(static page => $"Tutorial_Headquarters_Help_01_{page:D2}")];

    HeadquartersUniverseDialog? _hqUniverseDialog;
    PanelV3QuickInfo? _panelV3QuickInfo;

    public static bool ShowFirstTutorial() => LocalSettings.GetInt(HeadquartersTutorialPrefsName) < 1;
    public static bool IsNoDispUniverseWarningDialog() => LocalSettings.GetInt(PlayerPrefsStringHeadquatersUniverseWarning) != 0;

    public static void SetNoDispUniverseWarningDialog(bool flag)
    {
        LocalSettings.Set(PlayerPrefsStringHeadquatersUniverseWarning, flag ? 1 : 0);
        LocalSettings.Save();
    }

    public bool IsUniverseGaugeMax() => DataManager.headquarters.IsGaugeMax;

    /// <param name="callback">Hears whether the player wants to go.</param>
    public void CreateUniverseDialog(Action<bool> callback)
    {
        // An earlier dialog goes first, or its object would stay behind once the field is
        // overwritten. The answer does not close the new one; that is left to the caller through
        // CloseUniverseDialog.
        CloseUniverseDialog();
        _hqUniverseDialog = Create<HeadquartersUniverseDialog>("Panel_GaugeDialog", _nullCommonDialog2D);
        _hqUniverseDialog.Init(go =>
        {
            Sfx.Play(go ? "SE_FIX" : "SE_CANCEL");
            callback(go);
        });
    }

    public void CloseUniverseDialog()
    {
        _hqUniverseDialog?.Object.Destroy();
        _hqUniverseDialog = null;
    }

    public void CreateUniverseWarningDialog(Action<bool> callback, string word)
    {
        MainPanel.CloseCameraMenu();
        MainPanel.CloseMenu();
        // With the warning switched off, the callback hears true before this method returns, so
        // callers must be ready for an answer during the call.
        if (IsNoDispUniverseWarningDialog())
        {
            callback(true);
            return;
        }
        var dialog = ConfirmationDialog.Create(_nullCommonDialog2D, Object)!;
        dialog.BringIn("CAUTION!", $"「萬象鏡」已經充滿了光芒！\n\n{red}※目前已充滿光芒，將會浪費現在的機會、\n繼續{word}{end}", (ok, isChecked) =>
        {
            // The tick counts only together with OK; ticking and then cancelling leaves the
            // setting as it was.
            if (ok && isChecked)
                SetNoDispUniverseWarningDialog(true);
            dialog.Dismiss(destroy: true);
            callback(ok);
        }, okEnable: true, cancelEnable: true, outsideEnable: false, isCheck: false);
        dialog.SetNoticeText("此通知可於ON/OFF中進行設定", encodeFlag: false);
        dialog.SetOutsideTapCallOk(true);
        dialog.SetOkButtonLabel("OK");
        dialog.SetCancelButtonLabel("取消");
        dialog.WindowAdjust();
    }

    public IEnumerator BelovedDialogRoutine()
    {
        // There is no yield here, so the sound plays when the method is called, not when the
        // returned routine takes its first step.
        Sfx.Play("SE_TOUCH");
        return OverStillRoom(CreateBelovedDialog);
    }

    public IEnumerator TutorialDialogRoutine()
    {
        if (ShowFirstTutorial())
            yield return OpenTutorialDialogRoutine();
    }

    public IEnumerator OpenTutorialDialogRoutine() => OverStillRoom(CreateTutorialDialog);

    public IEnumerator NobodyDialogRoutine()
    {
        if (!DataManager.headquarters.home.IsNobody())
            yield break;
        SetEnableMainPanelFullEffect(false);
        yield return Until(CreateNobodyDialog);
        SetEnableMainPanelFullEffect(true);
    }

    public void CreateErrorDialog(DP_RESULT result, Action? callback) => CreateErrorDialog(
        result == DP_RESULT.ERR_HEADQUARTERS_INVALID_TIME ? "因日期變更，\n夥伴們回到自己房間了\n\n將移動回主畫面" : "因伺服器錯誤將返回主畫面", callback);

    public void CreateErrorDialog(string message, Action? callback) => Tell(message, callback);

    /// <summary>The story of the room, at the first visit. It ends with the screen covered.</summary>
    public IEnumerator PlayDramaRoutine()
    {
        const SpDramaData.Trigger trigger = SpDramaData.Trigger.Headquarters;
        // Missing master data, a story already read or an empty list ends the routine without
        // playing; of several entries the first is taken.
        if (DataManager.spdrama.masterData is { } dramas && !dramas.IsRead(trigger) && dramas.GetSpDramaDataList(trigger) is [var first, ..])
            yield return OpeningDrama.Play(_rootDrama, first.drama_id, isSave: true);
    }

    void CreateBelovedDialog(Action callback)
    {
        _panelV3QuickInfo = Resources.Instantiate<PanelV3QuickInfo>("2D/Prefab/Map/Ver3/Panel_V3QuickInfo", _nullCommonDialog2D)!;
        _panelV3QuickInfo.InitializeFavorInfo(Object);
        _panelV3QuickInfo.BringIn(_ =>
        {
            // With the callback from Until this just sets a flag, so the panel is dismissed before
            // the waiting routine goes on.
            callback();
            CloseBelovedDialog();
        });
    }

    void CloseBelovedDialog()
    {
        _panelV3QuickInfo?.Dismiss(destroy: true);
        _panelV3QuickInfo = null;
    }

    void CreateTutorialDialog(Action callback)
    {
        var help = Create<PanelMultipleTutorialDialog>("Panel_HeadquartersTutorialDialog", _nullCommonDialog2D);
        help.Initialize("義勇軍總部的玩法", TutorialImageNames.Select(static name => new AssetBundleInfo(HeadquartersBundleFilePath, name)));
        help.SetWebUrl("", HelpPage.Address("help/about_head_quarter.html"));
        help.BringIn(_ =>
        {
            // Written when the help is closed, not when it opens; ShowFirstTutorial is false from
            // then on.
            LocalSettings.Set(HeadquartersTutorialPrefsName, 1);
            callback();
            help.Dismiss(destroy: true);
        });
    }

    void CreateNobodyDialog(Action callback) => Tell("今天的義勇軍本部中還沒有任何人\n\n・組成4人隊伍通關任務吧！\n・設定最喜歡的角色吧！", callback);

    void Tell(string message, Action? closed) => PanelCommonDialog.Ask(_nullCommonDialog2D, message, _ => closed?.Invoke());

    IEnumerator OverStillRoom(Action<Action> open)
    {
        DialogPreProcess(stopCharas: true);
        yield return Until(open);
        DialogPostProcess(moveCharas: true);
    }

    /// <summary>Begins something that calls back, and waits for that.</summary>
    public static Wait Until(Action<Action> begin)
    {
        // The closure shares this local with the wait, so a callback that comes while begin is
        // still running is not lost.
        var isDone = false;
        begin(() => isDone = true);
        return Wait.For(() => isDone);
    }
}
