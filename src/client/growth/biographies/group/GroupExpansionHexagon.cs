/*
 * Scales one gauge per colour and, while the support plates are shown, fills in the plate beside
 * it. Initialize must precede SetLevel, which checks whether the plates are active.
 */
namespace Veylorn;

/// <summary>Six gauges, one for each colour, that grow from the middle with its level.</summary>
public sealed class GroupExpansionHexagon : Component
{
    [Ui] SceneObject[] _lvGauges;
    [Ui] SceneObject _nullSupport;
    [Ui] GroupExpansionHexagonSupportPart[] _hexagonParts;

    public void Initialize(bool isShowSupport, bool isShowText, Action<int>? callback)
    {
        _nullSupport.Active = isShowSupport;
        foreach (var part in _hexagonParts)
            part.Initialize(isShowText, callback);
    }

    public void SetLevel(int charaId, int type, int level, int max)
    {
        // Math.Clamp throws if the maximum is below the minimum, so a negative maximum becomes 0
        // first.
        max = Math.Max(max, 0);
        level = Math.Clamp(level, 0, max);
        GaugeTrans(type)?.LocalScale = PanelLvUpGroupExpansion.GetLvScale(level, max);
        if (_nullSupport.Active)
            _hexagonParts.ElementAtOrDefault(type)?.SetParameter(charaId, type, level, max);
    }

    public SceneObject? GaugeTrans(int type) => _lvGauges.ElementAtOrDefault(type);
}
