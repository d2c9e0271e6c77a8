namespace Veylorn;

/// <summary>The plate beside one side of the hexagon: the colour's level, and what it is good for.</summary>
public sealed class GroupExpansionHexagonSupportPart : Component
{
    [Ui] Label _lvLabel, _textlabel;
    [Ui] Button _plate;

    Action<int>? _tapCallback;
    int _abilityType;

    public void Initialize(bool isShowText, Action<int>? callback) => (_textlabel.Object.Active, _tapCallback) = (isShowText, callback);

    public void SetParameter(int charaId, int type, int level, int max)
    {
        (_abilityType, _plate.NormalColor) = (type, Inks.Tints[type]);
        _plate.UpdateColor();
        _lvLabel.Text = $"{level}".Tinted(WkitFontColorTag.pureRed, level == max);
        _textlabel.Text = DataManager.groupExpansion.GetCharaGroupExpansion(charaId)?.GetGroupExpansionShortText(type) ?? daGroupExpansion.AbilityNames[type];
    }

    void OnTapButton() => _tapCallback?.Invoke(_abilityType);
}
