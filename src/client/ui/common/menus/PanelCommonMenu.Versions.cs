/*
 * Leads to the map of another story part, either directly through ChangeVersion or, on the first
 * move to the third part, after a dialog. ExecSelectVersion picks between the two. ChangeVersion
 * lets the screen have its say before it leaves.
 */
namespace Veylorn;

// The way to another story part's map.
public sealed partial class PanelCommonMenu
{
    public void OnTouchSelectVersion() => ExecSelectVersion();

    public void ExecSelectVersion()
    {
        if (PanelSelectVersionButton.GetChangingVersion() == 1 && SequenceManager.IsFirstVer3())
            ShowFirstVer3();
        else
            ChangeVersion();
    }

    public void ChangeVersion()
    {
        // Plans are dropped before the question, so they are gone even if the screen says no.
        ResetChangeSequence();
        // The way here may start with the menu closed, so a yes counts then too.
        AskOwner(PanelSelectVersionButton.ChangeVersion, onlyWhileOpen: false);
    }

    public void SetVersionButtonEffect() => _panelExtraMenu?.SetVersionButtonEffect();

    public void ShowFirstVer3() => ShowFirstVer3ByDigest(null);

    /// <summary>The third part begins with its opening; the player agrees to it first.</summary>
    /// <param name="questDigest">Where he wants to go; without one, just to the map.</param>
    public void ShowFirstVer3ByDigest(QuestDigest? questDigest)
    {
        var message = (questDigest is { type: QuestType.Chara } ? "第3部角色任務。\n\n" : "") + "為了首次移動至第3部，\n即將播放開頭故事。\n\n確定移動至第3部嗎？";
        if (!_panelCommonDialog)
            _panelCommonDialog = PanelCommonDialog.CreateCommonDialog(_nullCommonDialog);
        if (!_panelCommonDialog)
            return;
        _panelCommonDialog.SetCommonDialog(Answer, PanelCommonDialog.TitleType.None, "", message, okButton: true, cancelButton: true);
        _panelCommonDialog.SetOKButtonTxt("是");
        _panelCommonDialog.SetCancelButtonTxt("否");

        void Answer(bool yes)
        {
            if (this.IsDestroyedWithAssert())
                return;
            if (yes)
            {
                // The difficulty is stored before either way is taken. With a quest given, the
                // player goes straight to its place, without the question that ChangeVersion puts
                // to the screen.
                daQuest.SetMainQuestDifficultyPrefs(1);
                if (questDigest is not null)
                    SequenceManager.GoToPlace(questDigest.area_id, questDigest.place_id, questDigest.quest_id);
                else
                    ChangeVersion();
            }
            CloseDialog();
        }
    }
}
