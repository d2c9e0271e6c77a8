/*
 * Wraps the quest page in a window that answers yes or no. Initialize must come before BringIn,
 * since it gives the page its owner and resources; BringIn then opens the window and fills the
 * page. Taps on the page come back as messages to this object, where CallOk answers true and the
 * ways to refuse meet in Back. The public Set and Play methods pass clear marks and effects on to
 * the enemy and mission sections.
 */
namespace Veylorn;

/// <summary>All about one quest. It answers whether the player wants to start it; after a battle it has no buttons and shows what was won.</summary>
public class PanelQuestDetailWindow : AnswerWindow<bool>
{
    public enum ButtonType { None, Town, HelperSelect }

    [Ui] QuestDetailWindow _curQuestDetailWindow;

    PanelWebDialog? _webDialog;
    DropItemDetailsDialog? _randomBoxDetailsDialog;
    CardResourceManager? _resourceManager;
    Texture? _dummyIcon;
    ButtonType _buttonType;

    public static PanelQuestDetailWindow? Create(SceneObject? parent) => Create<PanelQuestDetailWindow>("2D/Prefab/Map/Ver3/Town/Panel_QuestDetailWindow", parent);

    public void Initialize(SceneObject? owner, CardResourceManager? resourceManager, Texture? dummyIcon)
    {
        (_owner, _resourceManager, _dummyIcon) = (owner, resourceManager, dummyIcon);
        _curQuestDetailWindow.Initialize(Object, resourceManager, dummyIcon);
    }

    public void BringIn(QuestDigest quest, ButtonType buttonType, Action<bool> callback)
    {
        _buttonType = buttonType;
        BringIn(callback);
        _curQuestDetailWindow.SetData(quest, buttonType);
    }

    public void SetPickupClear(bool clear) => _curQuestDetailWindow.Enemies.SetPickupClear(clear);
    public void PlayPickupEffect() => _curQuestDetailWindow.Enemies.PlayEffect();
    public void SetMissionClear(int index, bool clear) => _curQuestDetailWindow.Missions.SetClear(index, clear);
    /// <summary>
    /// The flag called isDelay arrives in MissionInfoItem as isPlaySe and decides whether the sound
    /// plays; the wait comes from delay alone.
    /// </summary>
    public void PlayMissionEffect(int index, float delay, bool isDelay) => _curQuestDetailWindow.Missions.PlayEffect(index, delay, isDelay);
    public void SetMissionComplete(bool clear) => _curQuestDetailWindow.Missions.SetComplete(clear);
    public void PlayMissionCompleteEffect() => _curQuestDetailWindow.Missions.PlayCompleteEffect();

    protected override void Back()
    {
        // With None, a cancel, a close and a tap outside end here without effect; the same holds
        // while the web page or the box list is open.
        if (_buttonType != ButtonType.None && !_webDialog && !_randomBoxDetailsDialog)
            Answer(false, "SE_CANCEL");
    }

    void CallOk() => Answer(true);
    void CallCancel() => Back();
    void CallClose() => Back();
    void OnTapOutside() => Back();

    void CallAboutTotalWar()
    {
        if (!IsAnswered && !_webDialog)
            _webDialog = MapCommonUtil.CreateWeb(Object, "", HelpPage.Address("totalwar/souryoku_about.html"), null, false);
    }

    void OnTapRandomDropInfoButton(RandomDropBox box)
    {
        // Placed beside this window, under the same parent. The callback clears the field when the
        // list closes, which lets Back answer again.
        _randomBoxDetailsDialog = Resources.Instantiate<DropItemDetailsDialog>(DropItemDetailsDialog.TemplatePath, Object.Parent);
        _randomBoxDetailsDialog?.Initialize(box, _resourceManager, _dummyIcon, () => _randomBoxDetailsDialog = null);
    }
}
