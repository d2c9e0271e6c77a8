namespace Veylorn;

/// <summary>An ability by its name; grey until it is learned.</summary>
public sealed class AbilityButton : Component
{
    public static readonly Color DisabledText = new(0.82f, 0.82f, 0.82f);

    [Ui] Button _button;
    [Ui] Sprite _icon;
    [Ui] Label _txtAbiName;

    public skillParameter? Skill { get; private set; }
    /// <summary>Its place in the character's list of skills.</summary>
    public int Position { get; private set; }
    public bool IsLearned { get; private set; }

    /// <param name="blank">What it reads without a skill.</param>
    public void Show(skillParameter? skill, int position, bool isLearned, bool isEnabled, string blank = "")
    {
        (Skill, Position, IsLearned, _button.IsEnabled) = (skill, position, isLearned, isEnabled);
        _button.NormalSprite = isLearned ? "Com_Button02_Normal06" : "Com_Button02_Normal04";
        _button.UpdateColor();
        Object.Name = skill is null ? $"{position}_Ability_F" : $"{position}_Ability_{skill.skillid:D4}_{(isLearned ? 'T' : 'F')}";
        _txtAbiName.Text = skill?.name.WithLineBreaks() ?? blank;
        (_icon.SpriteName, _txtAbiName.Color) = isLearned ? ("Ability_Icon_01", Color.White) : ("Ability_Icon_02", DisabledText);
    }

    void OnTap() => Object.GetAbove<CharaDetailBase>()!.Object.Send("OnSelectAbility", this);
}
