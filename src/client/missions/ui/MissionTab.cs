/*
 * Draws one tab of the mission window. Initialize ties it to a kind and must run before SetSelect,
 * which picks the sprite by that kind's type. A tap only reports the type to the callback;
 * selection, badge and count are set from outside.
 */
namespace Veylorn;

/// <summary>A tab of the mission window, with a badge for the rewards that wait behind it.</summary>
public sealed class MissionTab : Component
{
    /// <summary>By <see cref="PanelMissionWindow.PanelType"/>.</summary>
    static readonly string[] ActiveTabSpriteNames =
        ["Mission_Tab01_01", "Mission_Tab02_03", "Mission_Tab02_03", "Mission_Tab02_02", "Mission_Tab02_02", "Mission_Tab02_04", "Mission_Tab02_04"];
    /// <summary>
    /// Both arrays need an entry for each panel type, in the same order, as SetSelect uses the type
    /// as the index.
    /// </summary>
    static readonly string[] NormalTabSpriteNames =
        ["Mission_Tab01_11", "Mission_Tab02_13", "Mission_Tab02_13", "Mission_Tab02_12", "Mission_Tab02_12", "Mission_Tab02_14", "Mission_Tab02_14"];

    [Ui] Button _button;
    [Ui] Label _label, _countLabel;
    [Ui] PanelNumCrc _badge;

    MissionKind _kind;

    public void Initialize(MissionKind kind, Action<PanelMissionWindow.PanelType> callback)
    {
        (_kind, Object.Name, _label.Text) = (kind, $"Tab{kind.Type}", kind.TabText);
        _button.Clicks.Add(() => callback(kind.Type));
        SetSelect(false);
    }

    public void SetSelect(bool selected)
    {
        _button.NormalSprite = (selected ? ActiveTabSpriteNames : NormalTabSpriteNames)[(int)_kind.Type];
        _button.UpdateColor();
        // Only the selected tab shows its count, and its label moves up by 9.
        _countLabel.Object.Active = selected;
        _label.Object.LocalY = selected ? 9 : 0;
    }

    public void SetBadge(int num)
    {
        _badge.Object.Active = num > 0;
        _badge.Initialize(num, 99);
    }

    public void SetMissionNum(int clearedNum, int allNum) => _countLabel.Text = $"{clearedNum}/{allNum}";
}
