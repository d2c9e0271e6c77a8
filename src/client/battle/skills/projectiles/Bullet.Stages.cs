using System.Numerics;

namespace Veylorn;

// A shot that is strongest at close range, and goes through stages as it flies.
public partial class Bullet
{
    SceneObject?[] _attenuationEffectList = [];
    int[] _nAttenuationDamageArray = [];
    int _nEffectListIndex;
    float _fAttenuationLength, _fLength;

    /// <summary>How strong its hit looks: 2 in the first stages, 1 in those between, 0 in the last.</summary>
    public int NearStrongBullet => (_nAttenuationDamageArray.Length - 1) is var last && _nEffectListIndex >= last ? 0 : _nEffectListIndex < last / 2 ? 2 : 1;

    /// <param name="length">The way after which it has come to its last stage.</param>
    public void Initialize(SceneObject?[] effects, CharaBehavior owner, eCharaType side, Vector2 velocity, int[] stageDamages, long flags, float pushPower,
        eDamageType damageType, bool checkAbility, float length)
    {
        (_attenuationEffectList, _nAttenuationDamageArray, _fAttenuationLength) = (effects, stageDamages, MathF.Abs(length));
        Initialize(effects[0], owner, side, velocity, stageDamages[0], flags, pushPower, damageType, checkAbility);
        foreach (var later in effects.AsSpan(1))
            Wear(later)?.Active = false;
    }

    void sumLength(float way)
    {
        var last = _attenuationEffectList.Length - 1;
        if (_nEffectListIndex >= last)
            return;
        var stage = (_fLength += way) >= _fAttenuationLength ? last : (int)(_fLength / _fAttenuationLength * last);
        if (stage == _nEffectListIndex)
            return;
        BattleEffectManager.Release(_myEffect);
        (_nEffectListIndex, _myEffect) = (stage, _attenuationEffectList[stage]);
        _myEffect?.Active = true;
        if (stage < _nAttenuationDamageArray.Length)
            _damage = _nAttenuationDamageArray[stage];
    }
}
