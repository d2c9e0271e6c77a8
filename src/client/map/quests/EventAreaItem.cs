/*
 * Shows one entry of the list, marks it as new or current, and colours its remaining time by
 * urgency. A tap sends the entry's index to the owner's OnTouchItem, so the index must match the
 * list that the owner holds.
 */
namespace Veylorn;

/// <summary>An event or a continent in their window.</summary>
public sealed class EventAreaItem : Component
{
    /// <summary>
    /// In seconds: with 86399 left the time is Urgent, with 86400 still Calm.
    /// </summary>
    const int LastDay = 86400;

    static readonly (Color Text, Color Frame, Color Ground) Calm = (Color.White, Color.Parse("D2A76F"), Color.Parse("322619")),
        Urgent = (Color.Parse("FFB442"), Color.Parse("FF5400"), Color.Parse("640908"));

    [Ui] Label _labelTitle, _labelTime;
    [Ui] Sprite _spriteTimeFrame, _spriteTimeBase;
    [Ui] SceneObject _nullNew, _nullSelected;

    SceneObject? _owner;
    int _index;

    public void Initialize(SceneObject owner, QuestGroup info, int index, bool active, bool isNew)
    {
        (_owner, _index, _nullSelected.Active, _nullNew.Active) = (owner, index, active, isNew);
        LabelUtil.SetText(_labelTitle, info.title, replace_line_code: info is EventAreaInfo);
        // Only an event brings an end; a continent, or an event whose end is 0, hides the time
        // frame and returns.
        var end = (info as EventAreaInfo)?.end ?? 0;
        _spriteTimeFrame.Object.Active = end >= 1;
        if (end < 1)
            return;
        _labelTime.Text = DataManager.getDiffTime(end, isFuture: true, ato: true);
        (_labelTime.Color, _spriteTimeFrame.Color, _spriteTimeBase.Color) = end - DataManager.getServerTime() < LastDay ? Urgent : Calm;
    }

    void OnTouch()
    {
        Sfx.Play("SE_FIX");
        _owner?.Send("OnTouchItem", _index, required: true);
    }
}
