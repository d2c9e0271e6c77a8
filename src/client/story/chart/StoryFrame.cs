/*
 * Owns the edge and the dialogs laid over its screen, and gathers their state in IsDispWindow so
 * that other code can hold back input. The quest lists reach SetObjectActiveOn,
 * SetObjectActiveOff, SetSortState and ShowFirstVer3ByDigest by name through Send, so their
 * parameters must match what is sent there. Initialize sets up the edge before its close button is
 * switched on.
 */
using static Veylorn.PanelCommonEdge;

namespace Veylorn;

/// <summary>What the chart and the choices of stories share: the edge, a dialog, help pages, and what the quest list asks of its owner.</summary>
public sealed class StoryFrame : Component
{
    public const string QuestListHelp = "help/about_questlist.html";

    [Ui] SceneObject _nullCommonDialog;
    [Ui] PanelCommonEdge _panelCommonEdge;

    PanelWebDialog? _webDialog;
    PanelCommonDialog? _commonDialog, _storyRewardTutDialog;

    public PanelCommonEdge Edge => _panelCommonEdge;
    public SceneObject DialogHolder => _nullCommonDialog;
    public bool IsDispWindow => _commonDialog || _storyRewardTutDialog || _webDialog || _panelCommonEdge.IsDispDialog || SystemWindow.isWindowExist();

    public static T Create<T>(string template, SceneObject parent) where T : Component => Resources.Instantiate<T>("2D/Prefab/StoryChart/" + template, parent)!;

    public void Initialize()
    {
        _panelCommonEdge.Initialize(Object);
        SetObjectActiveOn(ObjectType.Close);
    }

    public void ShowHelpWindow(string page)
    {
        // One page at a time: the closing callback clears the field, and that lets the next page
        // open.
        if (_webDialog)
            return;
        Sfx.Play("SE_TOUCH");
        _webDialog = MapCommonUtil.CreateWeb(Object, "", HelpPage.Address(page), () => _webDialog = null, false);
    }

    /// <summary>Once on each device.</summary>
    public void IntroduceRewards()
    {
        // Any stored value but 1 shows the tutorial; the setting is read here, not written.
        if (LocalSettings.GetInt(PanelStoryRewardWindow.TutorialKey) != 1)
            _storyRewardTutDialog = PanelStoryRewardWindow.ShowTutorialStoryReward(Object, _nullCommonDialog, () => _storyRewardTutDialog = null);
    }

    public void SetObjectActiveOn(ObjectType type) => _panelCommonEdge.SetObjectActive(type, true);
    public void SetObjectActiveOff(ObjectType type) => _panelCommonEdge.SetObjectActive(type, false);
    public void SetSortState(bool sorted) => _panelCommonEdge.SetSortState(sorted);

    public void ShowFirstVer3ByDigest(QuestDigest quest)
    {
        if (!_commonDialog)
            _commonDialog = PanelCommonDialog.CreateCommonDialog(_nullCommonDialog)!;
        SequenceManager.ShowFirstVer3(yes =>
        {
            // Cleared on either answer, so IsDispWindow stops counting this dialog. The answer
            // comes through a callback, hence the test of the frame itself before moving on.
            _commonDialog = null;
            if (yes && this)
                SequenceManager.GoToPlace(quest.area_id, quest.place_id, quest.quest_id);
        }, _commonDialog, isCharaQuest: true);
    }
}
