/*
 * Lets the player choose which characters the destiny shop lists. BringIn builds the button groups
 * and sets them from the stored filter. Ok stores the choice, closes the window and then tells the
 * opener, while Cancel closes without storing. A set _applied marks the window as open: leaving
 * clears it, so a second tap on either button does nothing.
 */
using static Veylorn.DestinyFilter;

namespace Veylorn;

/// <summary>The window in which the destiny shop's filter is set. It lives for one opening.</summary>
public sealed class PanelDestinyShopFilter : DialogBase
{
    [Ui] FilterGroupStack _groups;

    /// <summary>
    /// The groups whose buttons stand for FilterType values. Their picks are saved as one list, and
    /// that whole list is given to each group when loading. Homes are saved apart.
    /// </summary>
    FilterGroupView[] _ticks = [];
    FilterGroupView _homes;
    Action? _applied;

    public static PanelDestinyShopFilter? Create(SceneObject? parent) => Create<PanelDestinyShopFilter>("2D/Prefab/DestinyShop/Panel_DestinyShopFilter", parent);

    /// <param name="applied">Called when another filter has been stored.</param>
    public void BringIn(Action applied)
    {
        _applied = applied;
        BringIn();
        _ticks =
        [
            _groups.Add("持有狀況", (int)FilterType.Type_NotNewCharacter, ["已持有", "未持有"], columns: 2, single: true),
            _groups.Add(FilterTexts.Job, (int)FilterType.Job_Warrior, FilterTexts.Jobs, columns: 5),
            _groups.Add(FilterTexts.Weapon, (int)FilterType.Weapon_Zan, FilterTexts.Weapons, columns: 5),
        ];
        _homes = _groups.Add(FilterTexts.Home, DataManager.home.GetAllIndexNameList(), columns: 4);
        _homes.ShowSwitch(FilterTexts.BattleHome);

        // Has to follow the building of the groups, whose buttons it sets.
        InitFilterSettings();
        _groups.AdjustWindowSize();
    }

    void InitFilterSettings()
    {
        var ticks = LoadArcanaFilterSetting();
        foreach (var group in _ticks)
            group.Buttons.SetButtonEnable(ticks);
        _homes.Buttons.SetButtonEnable(LoadHomeFilterSetting());
        _homes.IsSwitchedOn = LoadBattleHomeFilterSetting();
    }

    protected override void Ok()
    {
        if (_applied is not { } applied)
            return;
        // Saved before the callback, which makes the shop load the filter again. The callback is
        // held in a local because Leave clears the field.
        new DestinyFilter([.. _ticks.SelectMany(static group => group.Buttons.GetSelectedIndexList())], _homes.Buttons.GetSelectedIndexList(), _homes.IsSwitchedOn).Save();
        Leave("SE_FIX");
        applied();
    }

    protected override void Cancel()
    {
        if (_applied is not null)
            Leave("SE_CANCEL");
    }

    protected override bool TakesBackKey => true;

    void OnTapDefault()
    {
        // Clears the buttons alone; the stored filter stays until Ok.
        Sfx.Play("SE_TOUCH");
        _groups.ClearAll();
    }

    void Leave(string sound)
    {
        _applied = null;
        Sfx.Play(sound);
        Dismiss(destroy: true);
    }
}
