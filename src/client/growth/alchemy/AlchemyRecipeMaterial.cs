/*
 * Shows one material as owned against needed, for the recipe rows and for the dialog that asks how
 * often. Initialize keeps the amounts for a single alchemy, and UpdateNeedMaterialNum rewrites the
 * text for several.
 */
namespace Veylorn;

/// <summary>A material with how many of it are owned and needed.</summary>
public sealed class AlchemyRecipeMaterial : Component
{
    public const string TemplatePath = "2D/Prefab/Alchemy/Ver3/AlchemyRecipeMaterial";

    [Ui] CommonItemIcon _icon;
    [Ui] Label _name, _numLabel;

    long _handNum, _needNum;
    bool _reverseNumDisplay;

    public bool IsEnough => _handNum >= _needNum;
    /// <summary>
    /// Whole alchemies only: 7 owned with 3 needed gives 2. A need of 0 gives 0 instead of a
    /// division by zero.
    /// </summary>
    public long MaxAlchemyNum => _needNum == 0 ? 0 : _handNum / _needNum;

    public void Initialize(int cardId, long owned, long needed, bool isReversed)
    {
        (_handNum, _needNum, _reverseNumDisplay, _name.Text) = (owned, needed, isReversed, DataManager.weapon.getEvolve(cardId)?.name ?? "");
        _icon.Show(TreasureKind.weapon_ev, cardId);
        _icon.SetColor(IsEnough ? Color.White : new(0.5f, 0.5f, 0.5f));
        UpdateNeedMaterialNum(1);
    }

    public void UpdateNeedMaterialNum(int count)
    {
        // With 7 owned, 3 needed and a count of 3, the text is 7/9 with a red 7, or 9/7 when
        // reversed.
        var (owned, needed) = ($"{_handNum:N0}".Tinted(WkitFontColorTag.red, _handNum < _needNum * count), $"{_needNum * count:N0}");
        _numLabel.Text = _reverseNumDisplay ? $"{needed}/{owned}" : $"{owned}/{needed}";
    }
}
