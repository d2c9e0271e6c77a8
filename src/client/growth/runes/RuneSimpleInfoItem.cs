/*
 * Fills one row of the confirmation from a rune that may be missing, falling back to the invalid
 * id for the lookup and to placeholder texts.
 */
namespace Veylorn;

/// <summary>One slot in the confirmation, with its rune or empty.</summary>
public sealed class RuneSimpleInfoItem : Component
{
    [Ui] CachedPicture _rune;
    [Ui] Label _name, _description;
    [Ui] SceneObject _newIcon;

    float _nameY;

    protected override void OnCreate() => _nameY = _name.Object.LocalY;

    public void SetInfo(CardResourceManager cache, DispRune? shown)
    {
        var rune = DataManager.rune.GetRuneData(shown?.RuneId ?? daRune.InvalidRuneId);
        _rune.ShowRune(cache, rune, daRune.IconSize.Size_S);
        (_name.Text, _description.Text, _newIcon.Active) = (rune?.Name ?? "-", rune?.GetAbilityText().WithLineBreaks() ?? "", shown?.IsNew ?? false);
        // An empty row has no description below the name, so the name moves to 0; the height kept
        // in OnCreate brings it back when a rune is set.
        _name.Object.LocalY = rune is null ? 0 : _nameY;
    }
}
