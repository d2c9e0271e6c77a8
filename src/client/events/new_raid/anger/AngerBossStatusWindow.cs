/*
 * Wraps the shared report in a window that is only read, and lets the mode decide the title, the
 * variant of the report, the sound and how the window may be left.
 */
namespace Veylorn;

/// <summary>How the fight against a raging boss stands after a battle, or how it has ended.</summary>
public sealed class AngerBossStatusWindow : NewRaidNotice
{
    public enum Mode { MidFlow, LastResult }

    [Ui] Label _title;
    [Ui] AngerBossReport _report;

    Mode _mode;

    public static AngerBossStatusWindow? Create(SceneObject? parent) => Create<AngerBossStatusWindow>(PanelNewRaid.Folder + "NewRaidAngerBossStatusWindow", parent);

    public void BringIn(Mode mode, CardResourceManager resourceManager, NewRaidQuestInfo raidInfo, Action callback)
    {
        Open(callback);
        (_mode, _title.Text) = (mode, mode == Mode.MidFlow ? "參戰狀況" : "最終結果");
        if (mode == Mode.MidFlow)
            _report.SetInfoMidFlow(raidInfo);
        else
            _report.SetInfoLastResult(raidInfo, resourceManager);
    }

    protected override void TweenFinishOpen()
    {
        if (_mode == Mode.LastResult)
            Sfx.Play("SE_QUEST_NEXT_02");
    }

    /// <summary>
    /// A tap outside leaves only the mid-flow window, so that the final result is not skipped by
    /// accident. Ok ignores the tap while a tween is playing.
    /// </summary>
    void OnTapOutside()
    {
        if (_mode == Mode.MidFlow)
            Ok();
    }
}
