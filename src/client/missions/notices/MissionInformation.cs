/*
 * Shows either one mission's progress or the sum of the missions without a line, in a slot that is
 * used again and again. Both setters end in startPlay, which picks the half to show and starts the
 * animation. The active state of the object is the only mark of a busy slot, and
 * PanelMissionInformation looks for a free one by it.
 */
namespace Veylorn;

/// <summary>One line of mission news. It comes, stays a moment and goes by itself.</summary>
public sealed class MissionInformation : Component
{
    const int _barSpriteMaxWidth = 265;

    [Ui] SceneObject _nullMission, _nullClear, _favoriteObj0;
    [Ui] Sprite _missionBar;
    [Ui] Label _missionLabel, _missionLevel, _etcLabel;

    /// <summary>On real time: news also arrives while a battle stands still.</summary>
    [Ui] Tween _anim;

    public bool IsPlaying => Object.Active;

    public void SetData(string title, int num, int max, bool favorite)
    {
        var isClear = num >= max;
        (_missionLabel.Text, _missionLevel.Text) = (title, isClear ? "" : $"達成度：{num}/{max}");
        // The cast keeps the fraction: 3 of 10 gives 79 of 265. A target of 0 with progress 0 is
        // clear already and does not reach the division.
        _missionBar.Width = isClear ? _barSpriteMaxWidth : (int)(_barSpriteMaxWidth * ((float)num / max));
        _missionBar.SpriteName = isClear ? "Mission_Gauge02_02" : "Mission_Gauge02_01";
        (_nullClear.Active, _favoriteObj0.Active) = (isClear, favorite);
        startPlay(isMission: true);
    }

    public void SetDataEtc(int etcNum)
    {
        _etcLabel.Text = $"此外，[c][FFF92B]{etcNum}項任務[/c][-]有了進展！";
        startPlay(isMission: false);
    }

    public void DispClear() => Object.Active = false;

    void startPlay(bool isMission)
    {
        (_nullMission.Active, _etcLabel.Object.Active, Object.Active) = (isMission, !isMission, true);
        _anim.Restart();
    }
}
