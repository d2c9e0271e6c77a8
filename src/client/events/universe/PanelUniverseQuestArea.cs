/*
 * Builds the quest list and its background, and leads a tapped quest through checks to the owner.
 * The town sends CallSelectQuest here; the card check comes first, then a notice unless the player
 * has turned it off, then Depart. Depart either opens the special party window or sends the quest
 * on to the owner. The scene waits for IsShowReady, which turns true when the background has been
 * placed.
 */
using static Veylorn.UniverseQuestData;

namespace Veylorn;

/// <summary>The area of the anomalies, and the checks between a tap on a quest and the choice of a helper. Its owner hears "CallSelectQuest".</summary>
public sealed class PanelUniverseQuestArea : Component, IQuestListEffects
{
    [Ui] SceneObject _nullTown, _nullButton, _nullBackground, _nullCommon;
    [Ui] CommonStatusCheck _commonStatusCheck;
    [Ui] CardResourceManager _resourceManager;

    SceneObject _owner;
    SceneObject? _backgroundObj;
    PanelV3Map _panelV3Map;
    Action? _exitCallback;
    PanelUniverseQuestTown? _panelTown;
    PanelSPPartyWindow? _spPartyWindow;
    ConfirmationDialog? _confirmationDialog;
    AreaMode _areaMode;

    public bool IsShowReady { get; private set; }

    bool IsXwr => _areaMode == AreaMode.XwrUniverse;

    public bool IsDispWindow() => SystemWindow.isWindowExist() || _spPartyWindow || _panelTown is { IsDispWindow: true } || _confirmationDialog || _commonStatusCheck.IsDispWindow();

    public void Initialize(SceneObject owner, PanelV3Map panelV3Map, AreaMode areaMode, Action? exitCallback)
    {
        (_owner, _panelV3Map, _areaMode, _exitCallback) = (owner, panelV3Map, areaMode, exitCallback);
        InitTown(BackgroundId, IsXwr ? DataManager.headquarters.GetXwrUniverseQuestDigests() : DataManager.headquarters.GetUniverseQuestDigests(), areaMode);
    }

    public void InitTown(int backgroundId, IReadOnlyList<QuestDigest>? digests, AreaMode areaMode)
    {
        // The town is made once and kept; later visits fill it anew.
        _panelTown ??= Resources.Instantiate<PanelUniverseQuestTown>("2D/Prefab/Universe/QuestArea/Panel_UniverseQuestTown", _nullTown)!;
        _panelTown.Initialize(Object, _resourceManager, _nullCommon);
        _panelTown.CreatePlace(digests, areaMode);
        RequestAssetBundles(backgroundId);
    }

    public void Back() => _exitCallback?.Invoke();

    public void SetScroll(QuestDigest quest) => _panelTown?.SetScroll(quest);
    public void SetArrowActive(QuestDigest quest, bool active) => _panelTown?.SetArrowActive(quest, active);
    public void PlayArrowEffect(QuestDigest quest) => _panelTown?.PlayQuestClearEffect(quest);

    void OnTapBack() => Back();

    void RequestAssetBundles(int backgroundId)
    {
        // Cleared before the load starts, so that a scene waiting on it doesn't go on with the old
        // background.
        IsShowReady = false;
        // Stops a load still under way, whose picture would otherwise arrive late and replace the
        // newer one.
        StopAllRoutines();
        StartRoutine(ServedPicture.Place("Town/Prefab", $"Panel_TownBG_{backgroundId:D2}", _nullBackground, made =>
        {
            // The old background stays until the new one is there, which leaves no gap between
            // them.
            _backgroundObj?.Destroy();
            (_backgroundObj, IsShowReady) = (made, true);
        }));
    }

    /// <summary>
    /// The town sends this message by its name as a string, so renaming the method breaks the link
    /// without a compile error.
    /// </summary>
    void CallSelectQuest(QuestDigest questDigest)
    {
        if (!_commonStatusCheck.CheckCardNum())
            return;
        if (IsDialogNotOpen(IsXwr))
            Depart(questDigest);
        else
            CreateConfirmDialog(questDigest);
    }

    void CreateConfirmDialog(QuestDigest questDigest)
    {
        // A second tap while the notice is open is ignored.
        if (_confirmationDialog)
            return;
        var dialog = ConfirmationDialog.Create(_nullCommon, Object);
        _confirmationDialog = dialog;
        if (!dialog)
            return;
        var message = IsXwr
            ? $"新世界的各地也在發生異變！\n\n只要通過任一{XwrUniverseQuestName}關卡\n{ChallengeTicketName}就會全數消耗並返回義勇軍總部\n※在通過之前可挑戰無數次"
            : $"解決在各地發生的異變吧\n\n只要通過任一{UniverseQuestName}關卡\n{ChallengeTicketName}已全數消費，將回到義勇軍本部\n※可持續挑戰至通關為止";
        dialog.BringIn((IsXwr ? XwrUniverseQuestName : UniverseQuestName) + "相關資訊", message, (_, isChecked) =>
        {
            // The answer can come after this panel is gone, and then there is nothing to carry on
            // with.
            if (this.IsDestroyedWithAssert())
                return;
            if (isChecked)
                SaveDialogNotOpen(IsXwr);
            dialog.Dismiss(true);
            // Cleared before departing, so that IsDispWindow no longer counts the notice.
            _confirmationDialog = null;
            Depart(questDigest);
        }, okEnable: true, cancelEnable: false, outsideEnable: true, isCheck: false);
        // There is no cancel button, and a tap outside counts as OK, so the quest goes on either
        // way.
        dialog.SetOutsideTapCallOk(true);
        dialog.SetOkButtonLabel("OK");
        dialog.WindowAdjust();
    }

    void Depart(QuestDigest questDigest)
    {
        // A quest with a special party goes to the map through ExecQuestRequest and skips the
        // owner's helper selection.
        if (questDigest.CheckSpParty())
            ShowSpPartyWindow(questDigest);
        else
            _owner.Send(nameof(CallSelectQuest), questDigest, required: true);
    }

    void ShowSpPartyWindow(QuestDigest questDigest)
    {
        if (!_spPartyWindow)
            _spPartyWindow = SpPartyStart.Show(this, _nullCommon, _resourceManager, questDigest, _panelV3Map.ExecQuestRequest, ShowCharaInfo);
    }

    void ShowCharaInfo(bool shows)
    {
        // The list and buttons make room while a character's details are shown, and return with
        // them closed.
        _nullTown.Active = _nullButton.Active = !shows;
        if (shows)
            _panelV3Map.EnterSpPartyCharaInfo();
        else
            _panelV3Map.ExitSpPartyCharaInfo();
    }
}
