/*
 * Shows a quest's name, first enemy and speedrun marks, and reports the player's OK through a
 * callback. Initialize fills the labels; BringIn takes the callback and clears _selected, so each
 * showing can answer once; the button and the back key both end in OnTouchOK.
 */
namespace Veylorn;

/// <summary>The player's records in one quest of the speedrun. It answers once, and its owner dismisses it.</summary>
public sealed class SpeedrunRankInfo : DialogBase
{
    [Ui] Label m_eventNameLabel, _labelQuest, _labelEnemies;

    Action<bool>? _callback;
    bool _selected;

    public static SpeedrunRankInfo? Create(SceneObject? parent) => Create<SpeedrunRankInfo>("2D/Prefab/Speedrun/SpeedrunRankInfo", parent);

    public void Initialize(QuestDigest questDigest)
    {
        (m_eventNameLabel.Text, _labelQuest.Text) = (UtilSpeedrun.GetEventName(), questDigest.name);
        // A null or empty list, or a null first entry, gives an empty label.
        _labelEnemies.Text = questDigest.enemy_info_list is [{ } enemies, ..] ? $"{enemies.GetTypeText()}　{enemies.GetNoteText()}" : "";
        UtilSpeedrun.SetSpeedrunQuestInfo(questDigest, Get<SceneObjectBinder>());
    }

    public void BringIn(Action<bool>? callback)
    {
        (_callback, _selected) = (callback, false);
        BringIn();
    }

    protected override bool TakesBackKey => IsOpen() && !_selected;
    protected override void OnBackKey() => OnTouchOK();

    void OnTouchOK()
    {
        if (_selected)
            return;
        // Set before the callback runs, so that a call back into here from it is ignored.
        _selected = true;
        Sfx.Play("SE_TOUCH");
        _callback?.Invoke(true);
    }
}
