using System.Numerics;

namespace Veylorn;

// The link between a party member and its buddy. Both ends have it.
public sealed partial class CharaBehavior
{
    const float BuddyGap = 0.6f, BuddyGauge = 0.6f;

    (float ChainRate, bool IsSuper)? _heldBackSkill;

    public CharaBehavior? buddyChara { get => field ? field : null; private set; }
    public bool isManaDropOnDead => !_isSubCharacter;
    public bool isAppearSubOnDead => !_isSubCharacter;

    /// <summary>The partner is there and able to lead.</summary>
    public bool IsBuddyMoveTarget => buddyChara is { _isDownReq: false, _charaStatus.isStop: false };

    public void SetBuddyChara(CharaBehavior? buddy, bool isSub)
    {
        (buddyChara, _isSubCharacter) = (buddy, isSub);
        _statusGage?.DisableJem(isSub);
        _statusGage?.ShowBuddyIcon(_param.isHelper, isSub);
        _statusGage?.Object.LocalScale = new(isSub ? BuddyGauge : 1);
        var move = isSub ? _param.moveType : MOVE_TYPE.NONE;
        _isBuddyMoveTracking = move is MOVE_TYPE.BUDDY_TRACKING or MOVE_TYPE.BUDDY_TRACKING_OPERATION;
        _isBuddyMoveSupport = move is MOVE_TYPE.BUDDY_SUPPORT or MOVE_TYPE.BUDDY_SUPPORT_OPERATION;
        _isBuddyMoveCharget = move is MOVE_TYPE.BUDDY_CHARGE or MOVE_TYPE.BUDDY_CHARGE_OPERATION;
        // One that fights from afar doesn't follow a swordsman into the fray.
        _isSavePlayerArea |= isSub && _param.battleType is BATTLE_TYPE.LONG_ATTACK or BATTLE_TYPE.HEAL && buddy?._param.battleType == BATTLE_TYPE.SHORT_ATTACK;
    }

    public void ClearBuddy() => buddyChara = null;

    /// <summary>The partner has fallen; a buddy falls with it.</summary>
    public void OnDeadBuddy()
    {
        if (_isSubCharacter)
            forceDead();
        ClearBuddy();
    }

    public void RequestBuddyReturn() => _isMoveReq |= _isSubCharacter;

    public Vector3 GetBuddyWaitPosition() => GetBuddyWaitPosition((buddyChara ?? this).Position);
    public Vector3 GetBuddyWaitPosition(Vector3 buddyPos) => buddyChara is { } partner ? ClampBuddyPos(buddyPos + OffsetFrom(partner)) : buddyPos;

    /// <summary>A buddy stays on the field, a supporting one in the party's half.</summary>
    public Vector3 ClampBuddyPos(Vector3 pos)
    {
        pos.X = Math.Min(pos.X, Arena.Length - 0.1f);
        if (_isBuddyMoveSupport && buddyChara is { } partner)
            pos.X = Math.Max(pos.X, OffsetFrom(partner).X + Arena.EnemyColumns * Arena.Cell);
        return pos;
    }

    /// <summary>The buddy joins its partner's skill: now, or when the one that it is busy with lets it.</summary>
    public void RequestSkillBuddy(float chainRate, bool isSuper)
    {
        if (_bSkillAction)
            _heldBackSkill = (chainRate, isSuper || _heldBackSkill is { IsSuper: true });
        else
            RequestSkill(chainRate, isSuperSkill: isSuper);
    }

    public void SetRequestSkillBuddy()
    {
        if (_heldBackSkill is var (chainRate, isSuper))
            RequestSkill(chainRate, isSuperSkill: isSuper);
        _heldBackSkill = null;
    }

    Vector3 OffsetFrom(CharaBehavior partner) =>
        bhMoveToBuddy.GetOffset(_param.jobType, partner._param.jobType) * (_param.bodyRadius + partner._param.bodyRadius) * BuddyGap;
}
