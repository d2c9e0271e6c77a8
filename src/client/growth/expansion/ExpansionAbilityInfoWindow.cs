namespace Veylorn;

/// <summary>An entry's skill as it is now and at its next level.</summary>
public sealed class ExpansionAbilityInfoWindow : ExpansionWindow
{
    [Ui] ExpansionAbilityInfo _nowAbilityInfo, _nextAbilityInfo;

    public void Initialize(DispExpansionAbility record)
    {
        _nowAbilityInfo.SetInfo(record.Entry, record.ReleasedLevels);
        _nextAbilityInfo.SetInfo(record.Entry, record.ReleasedLevels + 1);
    }
}
