/*
 * Fills the name plate and the description from one rune, or with a dash and no text for none.
 */
namespace Veylorn;

/// <summary>Tells what the rune under a cursor is called and does.</summary>
public sealed class RuneSetAreaInfo : Component
{
    /// <summary>
    /// Indexed by the rune's type number, so the order matters. Without a rune the first colour is
    /// used.
    /// </summary>
    static readonly Color[] PlateOfType = [.. new[] { "343434", "AB210A", "094BB6", "E77700", "009013", "DDCE00" }.Select(hex => Color.Parse(hex))];

    [Ui] Sprite _nameBase;
    [Ui] Label _name, _description;

    public void SetText(RuneData? rune)
    {
        _name.Text = rune is null ? "-" : (rune.IsSpecial() ? "【特殊】" : "") + rune.Name;
        (_description.Text, _nameBase.Color) = (rune?.GetAbilityText().WithLineBreaks() ?? "", PlateOfType[(int)(rune?.Type ?? 0)]);
    }
}
