/*
 * Shows on the access bar whether mission rewards wait and whether there are event missions;
 * UpdateDispState reads both from the mission store, and between its calls the button keeps its
 * last look.
 */
namespace Veylorn;

/// <summary>The access bar's way to the missions. It glows while a reward waits.</summary>
public sealed class MenuMissionButton : Component
{
    const int BadgeMax = 99;

    [Ui] Sprite _btnIcon;
    [Ui] PanelNumCrc _clearBadge;
    [Ui] SceneObject _clearEffect, _eventMark;

    public Action? callback { get; set; }

    /// <summary>
    /// Reads the glow itself, so the answer is as old as the last UpdateDispState.
    /// </summary>
    public bool ExistClearedMission() => _clearEffect.Active;

    public void UpdateDispState()
    {
        var waiting = DataManager.missionlist.GetTotalClearedMissionNum();
        _eventMark.Active = DataManager.missionlist.IsAnyEventMission();
        _btnIcon.SpriteName = waiting > 0 ? "Main_Icon12_Mission02" : "Main_Icon12_Mission01";
        _clearEffect.Active = _clearBadge.Object.Active = waiting > 0;
        if (waiting > 0)
            _clearBadge.Initialize(waiting, BadgeMax);
    }

    public void OnTap()
    {
        if (callback is null)
            return;
        Sfx.Play("SE_TOUCH");
        callback();
    }
}
