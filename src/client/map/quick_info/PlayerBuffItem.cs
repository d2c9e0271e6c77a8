namespace Veylorn;

/// <summary>One lasting bonus and how much it gives.</summary>
public sealed class PlayerBuffItem : Component
{
    [Ui] Label _typeText, _valueText;

    public void Initialize(PlayerBuffData buff) => (_typeText.Text, _valueText.Text) = (buff.GetTypeString(), buff.GetValueString());
}
