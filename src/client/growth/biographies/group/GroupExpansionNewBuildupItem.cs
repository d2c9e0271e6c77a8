/*
 * Lets the player aim at a level for one colour and works out the ink for it, without spending
 * anything. SetParameters loads the row and resets the aim to the current level. Each tap then
 * runs Aim, which redraws through Refresh and notifies the owner. The owner reads the row back
 * through IsUsageEnough, IsLvUpSelected and CreatePassParam.
 */
using static Veylorn.daGroupExpansion;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>One colour's row: the level that the player aims at, its skill, and the inks that it takes.</summary>
public sealed class GroupExpansionNewBuildupItem : Component
{
    const int MaxInkNum = 9999;

    [Ui] Label _nameLabel, _shortText, _description, _targetLvLabel;
    [Ui] Label _useItemALabel, _currentItemALabel, _useItemBLabel, _currentItemBLabel;
    [Ui] CommonItemIcon _itemAIcon, _itemBIcon;
    [Ui] Widget _namePlate, _lvGauge, _lvGaugeDiff;
    [Ui] SceneObject _completeMark;
    [Ui] Button _decreaseButton, _increaseButton;

    SkillList? _charaSkillList;
    Action? _checkCallback;
    int _abilityType, _startLv, _targetLv, _maxLv;

    // A is the colour's ink, B its large ink.
    ItemCode _itemAId, _itemBId;
    int _useItemATotalNum, _useItemBTotalNum;
    /// <summary>
    /// Read once in SetParameters; taps compare against these counts until it is called again.
    /// </summary>
    long _currentItemANum, _currentItemBNum;

    public void SetParameters(SkillList? group, int colour, int level, Action checkCallback)
    {
        (_charaSkillList, _abilityType, _checkCallback) = (group, colour, checkCallback);
        (_startLv, _targetLv, _maxLv) = (level, level, group?.GetGroupExpansionMaxLv(colour) ?? 0);
        (_nameLabel.Text, _shortText.Text) = (AbilityNames[colour], group?.GetGroupExpansionShortText(colour) ?? "-");
        _namePlate.Color = _lvGauge.Color = Inks.Tints[colour];
        // Capped at the maximum, so the gauge can't grow beyond full.
        ShowGauge(_lvGauge, Math.Min(level, _maxLv));
        _completeMark.Active = IsCompleted();
        (_itemAId, _itemBId) = (Inks.Code(colour, ItemKind.Normal), Inks.Code(colour, ItemKind.Large));
        (_currentItemANum, _currentItemBNum) = (DataManager.user.player!.GetItemNum((int)_itemAId), DataManager.user.player.GetItemNum((int)_itemBId));
        _itemAIcon.Show(TreasureKind.item, (int)_itemAId);
        _itemBIcon.Show(TreasureKind.item, (int)_itemBId);
        Refresh();
    }

    public bool IsCompleted() => _startLv == _maxLv;
    public bool IsLvUpSelected() => _targetLv > _startLv;
    /// <summary>
    /// A row without a rise needs 0 of both inks, so it passes even if the player owns none.
    /// </summary>
    public bool IsUsageEnough() => _currentItemANum >= _useItemATotalNum && _currentItemBNum >= _useItemBTotalNum;
    public PassParam CreatePassParam() => new((AbilityType)_abilityType, _startLv, _targetLv, _itemAId, _useItemATotalNum, _itemBId, _useItemBTotalNum);

    /// <summary>
    /// The sum of the steps from the current level to the aim: from 2 to 4 it adds the prices of 2
    /// to 3 and 3 to 4.
    /// </summary>
    int Needed(ItemKind kind) => Inks.Needed(_abilityType, kind, _startLv, _targetLv);

    /// <summary>
    /// The current level is the floor, so levels already written can't be taken back.
    /// </summary>
    void OnTapDecrease() => Aim(Math.Max(_targetLv - 1, _startLv));
    void OnTapIncrease() => Aim(Math.Min(_targetLv + 1, _maxLv));

    void Aim(int level)
    {
        Sfx.Play("SE_TOUCH");
        _targetLv = level;
        // Must come before the callback, because the owner then asks IsUsageEnough, which uses the
        // totals that Refresh calculates.
        Refresh();
        _checkCallback?.Invoke();
    }

    void Refresh()
    {
        (_decreaseButton.IsEnabled, _increaseButton.IsEnabled) = (IsLvUpSelected(), _targetLv < _maxLv);
        (_useItemATotalNum, _useItemBTotalNum) = (Needed(ItemKind.Normal), Needed(ItemKind.Large));
        ShowInk(_currentItemANum, _useItemATotalNum, _currentItemALabel, _useItemALabel);
        ShowInk(_currentItemBNum, _useItemBTotalNum, _currentItemBLabel, _useItemBLabel);

        // Limits what is displayed; the aim itself stays unchanged and a mismatch is logged.
        var level = Math.Clamp(_targetLv, 0, _maxLv);
        if (level != _targetLv)
            DebugUtils.LogError($"Lvがイレギュラーです Lv={_targetLv} (max={_maxLv})");
        // Red for the maximum wins over green for a chosen rise; with neither, the text keeps its
        // own colour.
        _targetLvLabel.Text = $"{level}".Tinted(level == _maxLv ? pureRed : green2, level == _maxLv || IsLvUpSelected());
        ShowGauge(_lvGaugeDiff, IsLvUpSelected() ? level : 0);
        _description.Text = _charaSkillList?.GetGroupExpansionSkillText(_abilityType, level).Replace("\n", "").Tinted(green2, IsLvUpSelected()) ?? "-";
    }

    static void ShowInk(long owned, int needed, Label ownedLabel, Label neededLabel)
    {
        // The real amounts are compared, not the capped texts. Owning 12000 with 10500 needed
        // shows "9999+" and "/9999+", and isn't red.
        ownedLabel.Text = Inks.Capped(owned, MaxInkNum).Tinted(red, owned < needed);
        neededLabel.Text = "/" + (needed < 1 ? "-" : Inks.Capped(needed, MaxInkNum));
    }

    /// <summary>
    /// Y is held at 1, so the gauge keeps its height and grows in width alone.
    /// </summary>
    void ShowGauge(Widget gauge, int level) => gauge.Object.LocalScale = PanelLvUpGroupExpansion.GetLvScale(level, _maxLv) with { Y = 1 };
}
