/*
 * Fills the popup with a rune's icon, full name and ability text; opening and closing are
 * inherited.
 */
namespace Veylorn;

/// <summary>Explains one rune.</summary>
public sealed class RuneDataInfo : CharaInfoPopup
{
    [Ui] RuneIcon _runeIcon;
    [Ui] Label _runeName, _runeText;

    public void SetRuneData(int runeId, CardResourceManager resourceManager)
    {
        // For an unknown ID the content of the rune shown before stays.
        if (DataManager.rune.GetRuneData(runeId) is not { } rune)
            return;
        (_runeName.Text, _runeText.Text) = (rune.GetName(isShort: false), rune.GetAbilityText().WithLineBreaks());
        _runeIcon.Show(rune, resourceManager, daRune.IconSize.Size_M);
    }
}
