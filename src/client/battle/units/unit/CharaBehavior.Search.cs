using System.Numerics;

namespace Veylorn;

// Whom the unit has within reach.
public sealed partial class CharaBehavior
{
    const int IdleSearchSteps = 3;

    /// <summary>Without the abilities that lengthen a blow.</summary>
    public float Reach => _param.attackRadius * _param.statusAtkRadius;

    /// <summary>Alive, landed and inside the field.</summary>
    public bool CanBeFound => _isActive && IsAlive && !isParachuting && GroundManager.isInboundX(Position);

    public bool IsLevelWith(CharaBehavior other) => Math.Abs(_fJumpHeight - other._fJumpHeight) <= _NoSearchHeight;

    public bool IsNear(CharaBehavior? other)
    {
        foreach (var near in _nearEnemyList)
            if (other && near.Chara == other)
                return true;
        return false;
    }

    public void UpdateNearEnemyListForce() => UpdateNearEnemyListF(Reach * _param.GetAbilityNearAtkRangeRate(), _param.GetAbilityNearAtkScopeXXYY());

    public void UpdateNearEnemyListF(float attack_radius, int xxyy = 0)
    {
        BtlTargetUtil.GetEnemies_Near(_nearEnemyList, this, attack_radius, xxyy);
        _nearAttackChara = GetNearEnemy(null, Constants.NEAR_ATTACK_RATE);
    }

    /// <summary>The one that it touches, as of the last search.</summary>
    public CharaBehavior? GetNearEnemy() => _nearAttackChara;

    /// <summary>The target, or without one the nearest enemy, if it stands within that share of the reach.</summary>
    public CharaBehavior? GetNearEnemy(CharaBehavior? target, float nearRate)
    {
        if (_nearEnemyList.Count == 0)
            return null;
        var range = _param.GetAbilityNearAtkRangeRate();
        var limit = _param.GetAbilityNearAtkScopeXXYY() > 0 ? float.MaxValue : Reach * range * (range > 1 ? Constants.NEAR_ATTACK_RATE : nearRate);
        foreach (var (enemy, distance) in _nearEnemyList)
            if (enemy && distance <= limit && (!target || enemy == target) && IsLevelWith(enemy))
                return enemy;
        return null;
    }

    /// <summary>For a big boss, the first opponent that stands at the line before it.</summary>
    public CharaBehavior? GetNearEnemyBossLine()
    {
        const float margin = 0.2f;
        if (!_param.isBigBossType || BattleManager.Get() is not { } battle)
            return null;
        foreach (var other in Arena.Units(OtherSide))
            if (other && other.IsAlive && other._isActive && (other.Position.X - Position.X) * Forward - other._param.bodyRadius < battle._bossLineDistance + margin)
                return other;
        return null;
    }

    /// <summary>Fills the list with those whom the unit has passed on its way from there.</summary>
    public void UpdateNearEnemyListF2(List<NearEnemy> find_list, Vector3 prePos, bool bHeight)
    {
        find_list.Clear();
        Sweep(find_list, prePos, bHeight);
    }

    /// <summary>The same, but the list keeps what it holds.</summary>
    public void UpdateSkillHitList(List<NearEnemy> find_list, Vector3 prePos) => Sweep(find_list, prePos, level: true);

    void Sweep(List<NearEnemy> found, Vector3 from, bool level)
    {
        foreach (var other in Arena.Units(OtherSide))
            if (other && other.CanBeFound && (!level || IsLevelWith(other))
                && BtlHitUtil.IsHit_P2PCircle(Position, from, other.Position, Reach + other._param.bodyRadius, out var distance))
                found.Add(new(other, distance - other._param.bodyRadius));
        found.Sort();
    }

    /// <summary>Units that see nobody take turns in looking.</summary>
    void UpdateNearEnemyList()
    {
        if (_nearEnemyList.Count > 0 || _nFixedUpdateCount == 0 || (_nFixedUpdateCount + _index) % IdleSearchSteps == 0)
            UpdateNearEnemyListForce();
    }
}
