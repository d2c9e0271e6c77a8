/*
 * Keeps which part of the game the character list is narrowed to. The drum is filled from the
 * names in Parts, so the index of a picked item is also the index of the test that Admits runs. A
 * new pick updates the label and then calls the page back.
 */
namespace Veylorn;

/// <summary>Narrows the characters to those of one part of the game.</summary>
public sealed class PanelArcanaScenarioPartFilter : Component
{
    /// <summary>
    /// One table feeds both the drum and the tests, so a reordered or added part stays in step.
    /// </summary>
    static readonly (string Name, Func<charaParameter, bool> Holds)[] Parts =
        [("全部", static _ => true), ("第１～２部", static c => c.isVersion1_2), ("第３部", static c => c.isVersion3), ("第４部", static c => c.isVersion4)];

    [Ui] Label _txtPartSortType;
    [Ui] SceneObject _nullPartSortDrum;

    DrumRoll? _filterSelectRoll;
    int _filterIdx;
    Action _changed;

    public bool IsShowDrumRoll => _filterSelectRoll?.IsShow() == true;

    public void Initialize(Action changed) => _changed = changed;
    public bool Admits(charaParameter chara) => Parts[_filterIdx].Holds(chara);

    public void BringFilterPanel()
    {
        if (!_filterSelectRoll)
        {
            var drum = Templates.Create(PanelArcanaScenarioFilter.DrumTemplate, _nullPartSortDrum)!;
            _filterSelectRoll = PanelArcanaScenarioFilter.Fill(drum, "Null_SortListMain", [.. Parts.Select(static part => part.Name)], CallSelectFilter);
        }
        _filterSelectRoll.BringIn(_filterIdx);
    }

    void CallSelectFilter(DrumRollItem? item)
    {
        Sfx.Play(item ? "SE_TOUCH" : "SE_CANCEL");
        _filterSelectRoll!.Dismiss(destroy: false);
        // The drum closes in any case, but a cancel or the same part again does not rebuild the
        // list.
        if (!item || item.GetIndex() == _filterIdx)
            return;
        (_filterIdx, _txtPartSortType.Text) = (item.GetIndex(), item.GetText());
        _changed();
    }
}
