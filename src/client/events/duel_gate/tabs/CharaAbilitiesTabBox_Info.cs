/*
 * Writes an ability's name and text to two labels.
 */
namespace Veylorn;

/// <summary>The ability of the chosen tab.</summary>
public sealed class CharaAbilitiesTabBox_Info : Component
{
    [Ui] Label _abilityName, _abilityDetail;

    /// <summary>
    /// Both lose the written pair of backslash and n; real line breaks are taken only from the name
    /// and stay in the text.
    /// </summary>
    public void SetAbility(string abilityName, string abilityText) =>
        (_abilityName.Text, _abilityDetail.Text) = (abilityName.Replace("\\n", "").ReplaceLineEndings(""), abilityText.Replace("\\n", ""));
}
