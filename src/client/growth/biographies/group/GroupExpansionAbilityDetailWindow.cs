/*
 * Shows the skill text and ink price of one colour, level and version at a time, without changing
 * what the player owns. BringIn fills the version list and opens colour 0 at its current level.
 * Later taps lead to Show, which clamps the level, stores the choice and redraws. The current
 * levels are one array for the whole list of versions, so changing the version changes the texts
 * and the maximum, but not the marked level.
 */
using static Veylorn.daGroupExpansion;

namespace Veylorn;

/// <summary>Lets the player browse the skill and the price of every level, for each colour and version.</summary>
public sealed class GroupExpansionAbilityDetailWindow : DialogBase
{
    [Ui] BiographiesCharaVersion _version;
    [Ui] Button[] _abilityTypeButtons;
    [Ui] Button _increaseAbilityButton, _decreaseAbilityButton;
    [Ui] Label _abilityTextLabel, _useInkLabel, _useLargeInkLabel, _targetLvLabel, _maxLvLabel;
    [Ui] CommonItemIcon _inkIcon, _largeInkIcon;
    [Ui] SceneObject _currentLvMark;

    int[] _currentGroupExpansionLvs = [];
    int _charaId, _selectedAbilityTypeIndex, _targetLv;
    Action<int>? _callbackClose;

    public static GroupExpansionAbilityDetailWindow? Create(SceneObject? parent) =>
        Create<GroupExpansionAbilityDetailWindow>("2D/Prefab/Biographies/GroupExpansion_AbilityDetailWindow", parent);

    /// <param name="closed">Gets the version that was shown last.</param>
    public void BringIn(int firstCharaId, List<OwnCharaPair> versions, int[] levels, Action<int> closed)
    {
        BringIn();
        if (versions.Count == 0)
            DebugUtils.LogError("キャラクターのバージョン別のリストが空になっています");
        (_charaId, _currentGroupExpansionLvs, _callbackClose) = (BiographiesCharaVersion.OwnedOrFirst(versions, firstCharaId), levels, closed);
        // One above the window's own depth, so that the version list is drawn over it.
        _version.SetPanelDepth(Get<Panel>()!.Depth + 1);
        _version.Initialize(OnSelectCharaItem);
        _version.SetCharacters(DataManager.chara.get(DataManager.chara.getSrcOrOwnCharaId(_charaId)), versions, showsParameters: false, showsBadge: false);
        _version.SetSelect(_charaId);
        _version.FocusOnItem(_charaId);
        Show(0, levels[0]);
    }

    protected override void Close()
    {
        // A close request during a tween is dropped, so neither the sound nor the callback runs
        // for it.
        if (IsPlayingTween)
            return;
        Sfx.Play("SE_CANCEL");
        _callbackClose?.Invoke(_charaId);
        Dismiss(destroy: true);
    }

    protected override bool TakesBackKey => IsOpen();
    protected override void OnBackKey() => Close();

    void OnSelectCharaItem(charaParameter version)
    {
        _charaId = version.cid;
        // Colour and level carry over to the new version. Show lowers the level where needed: 8
        // becomes 5 if the new maximum is 5.
        Show(_selectedAbilityTypeIndex, _targetLv);
    }

    void OnSelectAbilityTypeItem(SceneObject button)
    {
        // The button's place in the array is the colour's number, so the array must keep the
        // colours' order. A tap on the lit colour keeps the browsed level; another colour starts
        // at its current level.
        var colour = Array.FindIndex(_abilityTypeButtons, one => one.Object == button);
        if (colour != _selectedAbilityTypeIndex)
            Step(colour, _currentGroupExpansionLvs[colour]);
    }

    void OnTouchDecreaseAbility() => Step(_selectedAbilityTypeIndex, _targetLv - 1);
    void OnTouchIncreaseAbility() => Step(_selectedAbilityTypeIndex, _targetLv + 1);

    void Step(int colour, int level)
    {
        Sfx.Play("SE_TOUCH");
        Show(colour, level);
    }

    void Show(int colour, int level)
    {
        // Without a group the previous choice and display stay as they are.
        if (DataManager.groupExpansion.GetCharaGroupExpansion(_charaId) is not { } group)
            return;
        var max = group.GetGroupExpansionMaxLv(colour);
        (_selectedAbilityTypeIndex, _targetLv) = (colour, Math.Clamp(level, 0, max));
        foreach (var (index, button) in _abilityTypeButtons.Index())
            button.SetLit(index == colour);
        _currentLvMark.Active = _targetLv == _currentGroupExpansionLvs[colour];
        _abilityTextLabel.Text = group.GetGroupExpansionSkillText(colour, _targetLv);
        // Both calls read the colour and level from the fields, so they must follow the assignment
        // above.
        ShowInk(ItemKind.Normal, _inkIcon, _useInkLabel);
        ShowInk(ItemKind.Large, _largeInkIcon, _useLargeInkLabel);
        (_targetLvLabel.Text, _maxLvLabel.Text) = ($"{_targetLv}".Tinted(WkitFontColorTag.pureRed, _targetLv == max), $"/{max}");
        (_decreaseAbilityButton.IsEnabled, _increaseAbilityButton.IsEnabled) = (_targetLv > 0, _targetLv < max);
    }

    void ShowInk(ItemKind kind, CommonItemIcon icon, Label count)
    {
        icon.Show(TreasureKind.item, (int)Inks.Code(_selectedAbilityTypeIndex, kind));
        // The price of the single step that leads to the level shown, not the sum from the start.
        // Level 3 counts from 2 to 3; level 0 counts from 0 to 0, which gives 0 and is shown as
        // "-".
        count.Text = Inks.Times(Inks.Needed(_selectedAbilityTypeIndex, kind, Math.Max(_targetLv - 1, 0), _targetLv));
    }
}
