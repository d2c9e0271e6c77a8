namespace Veylorn;

/// <summary>The furniture that the player owns, with where it stands. A piece that is left over can be placed.</summary>
public sealed class PanelInteriorPossessionList : PanelInteriorBase
{
    const float _labelChangeTimeMax = 2;
    const int Rooms = 4;

    [Ui] Label _usedInteriorLabel;

    /// <summary>The total, then each room that has the piece; they are shown in turn.</summary>
    readonly List<string> _counts = [];
    float _shownFor;

    protected override void OnFrame()
    {
        if (_counts.Count > 1)
            _usedInteriorLabel.Text = _counts[(int)((_shownFor += Time.Delta) / _labelChangeTimeMax) % _counts.Count];
    }

    protected override void DisplayInteriorInfo(InteriorEntry entry)
    {
        base.DisplayInteriorInfo(entry);
        var (rooms, type, info) = (InteriorManager.Instance, entry.Group.type, entry.Info);
        var placed = rooms?.GetInteriorSetNum(type, info.group_id, info.variation_id) ?? 0;
        _submitButton.IsEnabled = placed < Math.Min(info.limit, entry.ownedCount);
        _counts.Clear();
        _counts.Add($"(總設置數：{RedIf(!_submitButton.IsEnabled, placed)})");
        for (var room = 1; room <= Rooms; room++)
            if (rooms?.GetInteriorSetNumByRoom(type, info.group_id, info.variation_id, room) is > 0 and var count)
                _counts.Add($"({InteriorManager.GetRoomName(room)}:{count})");
        (_usedInteriorLabel.Text, _shownFor) = (_counts[0], 0);
    }

    void OnTouchSubmit()
    {
        if (!IsActive || Selected is not { Info: var info } || InteriorEditManager.Instance is not { } editor)
            return;
        editor.SetEnable(true);
        editor.InteriorFirstSetting(info.group_id, info.variation_id);
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        _window.Dismiss(destroy: false);
    }
}
