namespace Veylorn;

/// <summary>A card that the player lends as helper, with its bond supporter.</summary>
public sealed class HelperDuo
{
    long _baseIdx, _supporterIdx;

    public HelperDuo() : this(OwnHelperData.UnsetCardIndex, OwnHelperData.UnsetCardIndex) { }
    public HelperDuo(long baseIdx, long supporterIdx) => (_baseIdx, _supporterIdx) = (baseIdx, supporterIdx);

    public long BaseIdx { get => _baseIdx; set => _baseIdx = value; }
    public long KizunaIdx { get => _supporterIdx; set => _supporterIdx = value; }

    public bool IsHelperEnable() => _baseIdx > 0;
    public bool IsSame(HelperDuo data) => _baseIdx == data._baseIdx && _supporterIdx == data._supporterIdx;
    public void DeepCopy(HelperDuo data) => (_baseIdx, _supporterIdx) = (data._baseIdx, data._supporterIdx);
}
