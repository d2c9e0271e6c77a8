/*
 * Fills one row of the recipe list from an entry. The dialog's grid calls Initialize for each row
 * it shows, and the call sets the texts, icon, button and materials together. Taps are passed up
 * to the AlchemyRecipeDialog that lies above the row.
 */
namespace Veylorn;

/// <summary>One recipe: what it makes and what it takes. The first of a section carries the section's heading.</summary>
public sealed class AlchemyRecipeItem : Component
{
    [Ui] CommonItemIcon _weaponIcon;
    [Ui] Label _weaponNameLabel, _weaponNumLabel, _title;
    [Ui] Grid _materialGrid;
    [Ui] Button _selectButton;
    [Ui] Sprite _background;

    readonly List<AlchemyRecipeMaterial> _materialList = [];
    AlchemyRecipeData _recipeData = new();

    /// <summary>
    /// The period is added only if the running event asks for it; otherwise the bare heading is
    /// used.
    /// </summary>
    static string EventTitle => DataManager.alchemyEvent.GetNowAlchemyEventData() is { } running && running.IsShowEventRangeDateText()
        ? "活動武器清單   可鍊金期間：" + running.GetEventRangeDateText() : "活動武器清單";

    public void Initialize(AlchemyRecipeList.Entry entry, ArcanaItemAccessor owned, bool beginsSection)
    {
        (_recipeData, Object.Name, _selectButton.IsEnabled) = (entry.Recipe, $"Recipe_{entry.Card.id}", entry.IsCreatable);
        // A row inside a section gets an empty title, which also clears a heading set by an
        // earlier call.
        _title.Text = !beginsSection ? "" : entry.IsEvent ? EventTitle : "一般武器清單";
        _background.SpriteName = entry.IsEvent ? "mission_buttonPlate_04" : "mission_buttonPlate_03";
        _weaponIcon.Show(TreasureKind.weapon_ev, entry.Card.id);
        (_weaponNameLabel.Text, _weaponNumLabel.Text) = (entry.Card.name ?? "", $"持有數：{entry.Owned}");
        var groups = entry.Recipe.GetMaterialSuiteList()!;
        // The number of lines is capped at what an alchemy can take. Zip stops at the shorter
        // list, so groups beyond the cap get no line.
        _materialList.Resize(Math.Min(groups.Count, daAlchemy.AlchemyMaterialNum), AlchemyRecipeMaterial.TemplatePath, _materialGrid.Object);
        // A material that the player doesn't own has no item and is shown as 0 owned.
        foreach (var (line, group) in _materialList.Zip(groups))
            line.Initialize(group._weaponId, owned.GetWeaponEvolve(group._weaponId)?.itemNum ?? 0, group._num, isReversed: false);
        _materialGrid.Reposition();
    }

    void OnTapSelect() => Object.GetAbove<AlchemyRecipeDialog>()!.SelectRecipe(_recipeData);
    void OnTapIcon() => Object.GetAbove<AlchemyRecipeDialog>()!.ShowCardInfo(_recipeData.GetCreateWeaponId());
}
