namespace Veylorn;

/// <summary>An enemy flees off its own end of the field: straight, in the cover of its friends, or out of the party's way.</summary>
public sealed class bhMoveBack(CharaBehavior chara) : bhChooseLane(chara, eBehaviorMode.MoveBack)
{
    const int Threat = 50;

    enum Style { Normal, AvoidFriend, AvoidEnemy }

    readonly Style _moveType = (Style)Rng.Range(0, 3);
    readonly int[] _lineScore = new int[Arena.Rows];

    public override bool CheckEntry()
    {
        if (_chara._isWaitReq || !IsReady)
            return false;
        if (_chara.IsMopUpTarget)
            _chara._statusGage?.SetTargetText(false);
        Look();
        _aim = _chara.GroundZ;
        return !IsPastTheEnd && Walk();
    }

    public override bool Execute()
    {
        if (MustStop)
            return true;
        Look();
        // It remembers where its friends have been strong all along.
        for (var lane = 0; lane < _lineScore.Length; lane++)
            _lineScoreSum[lane] = SaturationUtils.Add(_lineScore[lane], _moveType == Style.AvoidFriend ? _lineScoreSum[lane] : Detour(lane));
        StepAlong(_moveType == Style.Normal ? _chara.GroundZ : ChooseLane(_moveType == Style.AvoidFriend ? -1 : 1), -1);
        return _chara.charaDisappearance |= Position.X < Constants.POSITION_DIFF_THRES;
    }

    void Look()
    {
        if (_moveType == Style.Normal || !IsTimeToLook())
            return;
        for (var lane = 0; lane < _lineScore.Length; lane++)
            _lineScore[lane] /= Fading;
        foreach (var unit in Arena.Units(_moveType == Style.AvoidFriend ? _chara._type : _chara.OtherSide))
            if (IsInPlay(unit) && unit != _chara)
                _lineScore[LaneOf(unit)] = SaturationUtils.Add(_lineScore[LaneOf(unit)], _moveType == Style.AvoidFriend ? unit._param.hp : Threatens(unit) ? Threat : 0);
    }

    /// <summary>A sword on its way out, or a bow at its back.</summary>
    bool Threatens(CharaBehavior unit) => unit._param.battleType == (unit.GroundX < _chara.GroundX ? BATTLE_TYPE.SHORT_ATTACK : BATTLE_TYPE.LONG_ATTACK);
}
