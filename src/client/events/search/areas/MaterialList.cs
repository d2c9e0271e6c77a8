namespace Veylorn;

/// <summary>One line in the list of what an area yields.</summary>
public sealed class MaterialList : Component
{
    [Ui] Label _label, _heading;

    public void Initialize(string text, bool isHeading) => (_label.Text, _heading.Text) = isHeading ? ("", text) : (text, "");
}
