/*
 * Hosts the quest list of one town, swaps the picture behind it and runs the checks between a tap
 * and the next view. Initialize comes first, because List and IsDispWindow read the list it
 * creates. A tap enters OnTouchQuest, may pass through OfferBoost and ends in Prepare. The pending
 * flag and the open dialog together keep a second tap out meanwhile.
 */
namespace Veylorn;

/// <summary>A town of the fourth map: its quests before its picture, and the checks that follow a tap on one.</summary>
public sealed class PanelV4Town : Component
{
    [Ui] SceneObject _nullBG, _nullTown;

    PanelNormalTown _panelNormalTown;
    SceneObject? _bgObj;
    ApBoostDialog? _apBoostDialog;
    bool _apBoostDialogCheck;

    public PanelNormalTown List => _panelNormalTown;
    public bool IsReady { get; private set; }
    public bool IsDispWindow => _apBoostDialog || _apBoostDialogCheck || _panelNormalTown.IsDispWindow() || Map.StatusCheck.IsDispWindow();

    static V4MapManager Map => V4MapManager.Instance!;

    public void Initialize(daPlaceInfo place)
    {
        if (DataManager.clientData.HomeInitOpenType == ClientData.HomeOpenType.Portal)
            DataManager.clientData.HomeInitOpenType = ClientData.HomeOpenType.None;
        // A later call keeps the list and only fills it anew.
        _panelNormalTown ??= Resources.Instantiate<PanelNormalTown>(PanelNormalTown.TemplatePath, _nullTown)!;
        _panelNormalTown.InitializeV4Town(Object, place, Map.CardResourceManager, Map.MapTexManager);
    }

    /// <summary>
    /// The old picture stays until the new one is made. The number is padded to two digits, so bg 7
    /// asks for Panel_TownBG_07.
    /// </summary>
    void UpdateBG(daPlaceInfo place) => StartRoutine(ServedPicture.Place("Town/Prefab", $"Panel_TownBG_{place.bg:D2}", _nullBG, made =>
    {
        _bgObj?.Destroy();
        (_bgObj, IsReady) = (made, true);
    }));

    void ShowMissionInfo(int missionId) => Map.V4CommonContents.ShowMissionInfo(missionId);

    public void OnTouchQuest(QuestDigest quest)
    {
        if (_apBoostDialog || _apBoostDialogCheck)
            return;
        // Set before the question is put, as the answer comes through a callback; until then
        // IsDispWindow is true as well.
        _apBoostDialogCheck = true;
        ApBoostDialog.IsCreateDialog(quest, isOffered =>
        {
            // The town may be gone by the time the answer arrives.
            if (!this)
                return;
            _apBoostDialogCheck = false;
            if (isOffered)
                OfferBoost(quest);
            else
                Prepare(quest);
        });
    }

    void OfferBoost(QuestDigest quest)
    {
        var dialog = _apBoostDialog = ApBoostDialog.CreateDialog(Object.Parent)!;
        dialog.SetData(quest);
        dialog.SetCallback(yes =>
        {
            // The field is cleared first, so the local variable is needed to dismiss the dialog.
            // That happens even if the town is gone; only Prepare needs a living town.
            _apBoostDialog = null;
            dialog.Dismiss(true);
            if (yes && this)
                Prepare(quest);
        });
    }

    void Prepare(QuestDigest quest)
    {
        var cost = quest.GetApIncludeBonus(0) * (ApBoostDialog.IsQuestApBoost(quest) ? ApBoostDialog.ApBoostRate : 1);
        if (!Map.StatusCheck.CheckAP(cost, quest))
            return;
        // Only a count above the limit stops the quest: with a limit of 100, 100 cards pass and
        // 101 do not. A missing player or card list passes too, since a comparison with null is
        // false.
        if (DataManager.user.player is { } player && player.cardMax < player.card?.Length)
            Map.StatusCheck.SetCardNumOverWarning(null);
        else if (quest.CheckSpParty())
            Map.V4QuestPanels.ShowSpPartyWindow(quest, Map.CardResourceManager, Map.ExecQuestRequest, EnterCharaInfo, ExitCharaInfo);
        else
            Map.ChangeSequence(V4MapManager.SequenceType.HelperSelect, quest.quest_id);
    }

    void EnterCharaInfo()
    {
        _nullTown.Active = false;
        Map.V4CommonContents.EnterSpPartyCharaInfo();
    }

    void ExitCharaInfo()
    {
        _nullTown.Active = true;
        Map.V4CommonContents.ExitSpPartyCharaInfo();
    }
}
