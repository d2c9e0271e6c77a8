/*
 * Shows how many of a piece are placed, in total and by room, and starts the placing of another
 * one. DisplayInteriorInfo fills _counts whenever the details are drawn, and OnFrame then steps
 * one label through them. OnTouchSubmit hands the piece to the editor and closes the window
 * without destroying it.
 */
namespace Veylorn;

/// <summary>The furniture that the player owns, with where it stands. A piece that is left over can be placed.</summary>
public sealed class PanelInteriorPossessionList : PanelInteriorBase
{
    const float _labelChangeTimeMax = 2;
    const int Rooms = 4;

    [Ui] Label _usedInteriorLabel;

    /// <summary>The total, then each room that has the piece; they are shown in turn.</summary>
    readonly List<string> _counts = [];
    int _shown;
    float _labelChangeCount;

    protected override void OnFrame()
    {
        // A lone total has nothing to alternate with, so the timer runs only from two texts up.
        if (_counts.Count > 1)
        {
            _labelChangeCount += Time.Delta;
            if (_labelChangeCount >= _labelChangeTimeMax)
                UpdateNextUsedInteriorLabel();
        }
    }

    /// <summary>
    /// The remainder wraps the index: with three texts, 2 is followed by 0.
    /// </summary>
    void UpdateNextUsedInteriorLabel() => UpdateUsedInteriorLabel((_shown + 1) % _counts.Count);

    void UpdateUsedInteriorLabel(int index) => (_shown, _labelChangeCount, _usedInteriorLabel.Text) = (index, 0, _counts[index]);

    protected override void DisplayInteriorInfo(InteriorEntry entry)
    {
        base.DisplayInteriorInfo(entry);
        var (rooms, type, info) = (InteriorManager.Instance, entry.Group.type, entry.Info);
        var placed = rooms?.GetInteriorSetNum(type, info.group_id, info.variation_id) ?? 0;
        // With a limit of 5, 3 owned and 3 placed, the smaller bound is 3, so the button is off
        // and the total below turns red.
        _submitButton.IsEnabled = placed < Math.Min(info.limit, entry.ownedCount);
        _counts.Clear();
        _counts.Add($"(總設置數：{RedIf(!_submitButton.IsEnabled, placed)})");
        for (var room = 1; room <= Rooms; room++)
            if (rooms?.GetInteriorSetNumByRoom(type, info.group_id, info.variation_id, room) is > 0 and var count)
                _counts.Add($"({InteriorManager.GetRoomName(room)}:{count})");
        // Starting over at 0 keeps _shown within the new list, which may be shorter than the last
        // one.
        UpdateUsedInteriorLabel(0);
    }

    void OnTouchSubmit()
    {
        if (!IsActive || _selectedInteriorInfo is not { Info: var info } || InteriorEditManager.Instance is not { } editor)
            return;
        editor.SetEnable(true);
        editor.InteriorFirstSetting(info.group_id, info.variation_id);
        Sfx.Play("SE_TOUCH");
        _window.Dismiss(destroy: false);
    }
}
