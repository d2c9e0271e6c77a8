namespace Veylorn;

// The materials that the player has chosen, and those of last time.
public sealed partial class daAlchemy
{
    // The settings have held it under the picture's name since the first version.
    const string PreSelectKey = AlchemyTopBaseCharaTextureName;

    List<PanelArcanaBox.SelectedArcana> _selectedArcanaList = [];

    public void SetSelectArcanaList(List<PanelArcanaBox.SelectedArcana>? list)
    {
        if (list is not null)
            _selectedArcanaList = [.. list];
    }

    public List<PanelArcanaBox.SelectedArcana> GetSelectArcanaList() => _selectedArcanaList;
    public void ClearSelectArcanaList() => _selectedArcanaList.Clear();

    /// <summary>Takes one unit of a card away.</summary>
    public void RemoveSelectArcanaList(ArcanaInfo? arcanaInfo)
    {
        foreach (var selected in _selectedArcanaList.Where(one => one.arcana.ID == arcanaInfo?.ID))
        {
            selected.selectedNum--;
            if (selected.selectedNum > 0)
                continue;
            _selectedArcanaList.Remove(selected);
            return;
        }
    }

    /// <summary>Every chosen card as often as it was chosen.</summary>
    public List<ArcanaInfo> GetSelectedArcanaInfoList() => GetSelectedArcanaInfoList(_selectedArcanaList)!;

    public static List<ArcanaInfo>? GetSelectedArcanaInfoList(List<PanelArcanaBox.SelectedArcana>? arcanaList) =>
        arcanaList?.SelectMany(selected => Enumerable.Repeat(selected.arcana, (int)selected.selectedNum)).ToList();

    /// <summary>Remembers the materials of a whole alchemy.</summary>
    public static void SetPreSelectPrefs(IReadOnlyCollection<int> materialIds)
    {
        if (materialIds.Count == AlchemyMaterialNum)
            LocalSettings.Set(PreSelectKey, IdText.Join(materialIds));
    }

    public static List<int>? GetPreSelectPrefsList() =>
        IdText.Parse(LocalSettings.GetText(PreSelectKey)) is [_, ..] ids ? ids : null;

    public static void ClearPreSelectPrefs() => LocalSettings.Delete(PreSelectKey);

    public static List<AlchemyRecipe.Suite>? ConvertPreSelectSuiteList(IEnumerable<int>? materials) =>
        GetPreSelectPrefsList() is null ? null : AlchemyRecipe.ConvertMaterialSuiteList(materials);
}
