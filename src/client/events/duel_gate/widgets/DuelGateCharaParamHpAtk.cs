/*
 * Writes HP and attack to two labels, in red on request; Initialize puts a dash in both.
 */
namespace Veylorn;

/// <summary>HP and attack.</summary>
public sealed class DuelGateCharaParamHpAtk : Component
{
    public enum TextColor { Default, Red }

    [Ui] Label _hpLabel, _atkLabel;

    /// <summary>
    /// Needs both a text and TextColor.Red to tint, so an empty text isn't wrapped in colour tags.
    /// </summary>
    public static string ApplyTextColor(string text, TextColor color) => text.Tinted(WkitFontColorTag.red, text != "" && color == TextColor.Red);

    public void Initialize() => _hpLabel.Text = _atkLabel.Text = "-";
    public void SetHp(int hp, TextColor color = TextColor.Default) => _hpLabel.Text = ApplyTextColor($"{hp}", color);
    public void SetAtk(int atk, TextColor color = TextColor.Default) => _atkLabel.Text = ApplyTextColor($"{atk}", color);
}
