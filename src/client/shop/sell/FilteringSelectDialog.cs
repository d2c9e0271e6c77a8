/*
 * Shows a button for each rarity and answers through a callback, with the chosen ids on OK and
 * null on cancel. The callback doubles as the mark of an open dialog: BringIn sets it, Answer
 * clears it, and without it the back key is not taken.
 */
namespace Veylorn;

/// <summary>Asks which rarities are to be chosen all at once. The rarest are never on offer.</summary>
public sealed class FilteringSelectDialog : DialogBase
{
    [Ui] FilterSelItem[] _rarityFilters;
    [Ui] Button _selectButton;

    Action<bool, List<int>?>? _callback;

    public static FilteringSelectDialog? Create(SceneObject parent) => Create<FilteringSelectDialog>("2D/Prefab/Party/Ver3/PanelFilterAllSelect", parent);

    public void BringIn(Action<bool, List<int>?> callback, List<int> selectedList)
    {
        _callback = callback;
        foreach (var (i, button) in _rarityFilters.Index())
        {
            // Ids fall as the stars rise: index 0 is Rarity_1 with one star, index 2 is Rarity_1 -
            // 2 with three.
            var id = (int)PartyManager.FilterType.Rarity_1 - i;
            button.InitializeItem(id, selectedList.Contains(id), $"★{i + 1}");
            button.SetCallback(_ => SetOkButtonEnable());
        }
        SetOkButtonEnable();
        BringIn();
    }

    protected override void Ok() => Answer("SE_TOUCH", GetSelectedList());
    protected override void Cancel() => Answer("SE_CANCEL", null);

    protected override bool TakesBackKey => _callback is not null;

    List<int> GetSelectedList() => [.. _rarityFilters.Where(button => button.IsFilterSelected()).Select(button => button.GetIdx())];
    void SetOkButtonEnable() => _selectButton.IsEnabled = GetSelectedList().Count > 0;

    void Answer(string sound, List<int>? chosen)
    {
        if (_callback is not { } callback)
            return;
        // Cleared before the call, so a second tap finds nothing to answer.
        _callback = null;
        Sfx.Play(sound);
        Dismiss(destroy: false);
        callback(chosen is not null, chosen);
    }
}
