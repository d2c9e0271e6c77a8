/*
 * Moves the user through dashes and leaps and strikes whom it meets. A dash fixes _moveGoal in its
 * first step, then Dash moves a share of the rest in each call and tells whether it is still fast
 * enough to strike. A leap stores _backPosition, flies by Leap, strikes when HasLanded reports the
 * first landing, and returns by JumpHome; the next landing ends the step. _targetList remembers by
 * index who was struck, and _targetBehaviorCounterList holds those a repeating dash has caught,
 * with a count and a timer for each.
 */
using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

// Dashes and leaps.
public sealed partial class bhSkillUtil
{
    /// <summary>A dash covers this share of the rest in each step, and strikes until so little is left.</summary>
    const float DashEase = 0.1f, DashRest = 0.2f;

    /// <summary>The leap home takes the last half second of the motion.</summary>
    const float HomeTime = 0.5f, LeapHeightPerSecond = 8;

    /// <summary>A jump that has not begun would wait until the unit is free.</summary>
    const float JumpBegun = 0.001f;

    /// <summary>
    /// One list that is refilled for each sweep, so its entries hold only until the next one.
    /// </summary>
    readonly List<NearEnemy> _swept = [];

    float MotionLength => _attacker._animState?.Length ?? 0;

    internal void Exec_ATTACK_DASH()
    {
        // The share grows with the battle's speed: at speed 2 each step covers 0.2 of the rest.
        // The call comes before the tests, since the user must go on moving after it has struck.
        var strikes = Dash(skillparam2, DashEase * (Battle?.GetBattleSpeed() ?? 1), out var from);
        if (_step._bAttack || !strikes || Swept(from, checkHeight: true).Count == 0)
            return;
        MarkLastStrike();
        var (damage, flags) = (Damage(skillparam1), DrawnFlags(skillflag));
        // With MULTIHIT each foe on the way is struck once and the dash stays open for more.
        // Without it, the first foe swept takes the one strike and _bAttack closes the dash.
        if (flags.Has(ATTACK_FLAG.MULTIHIT))
        {
            foreach (var (foe, _) in _swept)
                if (IsNewTarget(foe))
                    Strike(foe, damage, skillparam3, flags);
            return;
        }
        Strike(_swept[0].Chara, damage, skillparam3, flags);
        _step._bAttack = true;
    }

    internal void Exec_ATTACK_DASH_REPEAT()
    {
        // Foes are caught only while the dash is fast, but the repeated hits run on their own
        // timers and must go on after it has slowed.
        if (Dash(skillparam2, DashEase, out var from))
        {
            _swept.Clear();
            _attacker.UpdateSkillHitList(_swept, from);
            foreach (var (foe, _) in _swept)
                Catch(foe);
        }
        ATTACK_DASH_REPEAT_sub();
    }

    /// <summary>skillparam2 packs the dash's length and its width.</summary>
    internal void Exec_ATTACK_DASH_REPEAT2()
    {
        // The part below 100 is the width in tenths, the rest the length: 3025 gives a length of
        // 3.025 and a width of 25 / 10 = 2.5.
        if (Dash(skillparam2 / 100 / 10, DashEase, out _))
            foreach (var foe in Foes((float)TARGET_TYPE.oDISTANCE_LOW, out _))
                if (IsInFront(foe, _attacker.Reach, width: skillparam2 % 100 / 10))
                    Catch(foe);
        ATTACK_DASH_REPEAT_sub();
    }

    /// <summary>Switches on or off that the user strikes whom it passes in the pattern's later steps.</summary>
    internal void Exec_RS_ATTACK_DASH()
    {
        // Serves here as the last known position, from which RSFUNC_RS_ATTACK_DASH sweeps, so it
        // must be set before that function first runs.
        _backPosition = Position;
        if ((int)skillparam0 != 0)
            _attacker.addRSFunc(RSFUNC_RS_ATTACK_DASH, SKILL_TYPE.RS_ATTACK_DASH, _skillid);
        else
            _attacker.removeRSFunc(SKILL_TYPE.RS_ATTACK_DASH);
    }

    internal void Exec_ATTACK_HIGHJUMP() => HighJump(MotionLength);

    /// <summary>
    /// What the motion has already played is taken off, so the leap still ends with it: 2 seconds
    /// with 0.4 played leave 1.6. HighJump reads the value only in the first step.
    /// </summary>
    internal void Exec_ATTACK_HIGHJUMP2()
    {
        // Without a request the leap never begins, and the step ends with its motion.
        if (_initFlag || _step._bAttackReq)
            HighJump(MotionLength - (_attacker._animState?.Time ?? 0));
    }

    /// <summary>Leaps from foe to foe, and then home.</summary>
    internal void Exec_HIGHJUMP_TARGET()
    {
        if (IsFirstStep())
        {
            (_backPosition, _attacker._bForceSkillProcess) = (Position, true);
            next_HIGHJUMP_TARGET([]);
        }
        if (!HasLanded())
            return;
        var struck = WithinReach();
        if (struck.Count > 0)
        {
            var (damage, flags) = (Damage(skillparam1), DrawnFlags(skillflag));
            // With MULTIHIT only this landing's foes are remembered, so earlier ones may be chosen
            // again. Otherwise one foe is struck per landing and the memory grows.
            if (flags.Has(ATTACK_FLAG.MULTIHIT))
                _targetList.Clear();
            else
                struck = [struck[0]];
            StrikeAll(struck, damage, skillparam6, flags);
            _targetList.AddRange(struck.Select(foe => foe._index));
        }
        Quake(struck.Count > 0);
        _numCounter++;
        // skillparam3 is the number of landings: at 3, the first two lead to another leap and the
        // third leads home. _bAttack stays false until JumpHome, so HasLanded can tell these
        // landings from the return.
        if (_numCounter < (int)skillparam3 && Arena.IsFighting)
        {
            _attacker.replayState();
            next_HIGHJUMP_TARGET(struck);
        }
        else
            JumpHome();
    }

    /// <returns>Whether it is still fast enough to strike.</returns>
    bool Dash(float length, float ease, out Vector3 from)
    {
        if (IsFirstStep())
            _moveGoal = Ahead(length);
        from = Position;
        // Each step is a share of what is left, so the dash slows down: from 4 away at 0.1 it
        // moves 0.4, then 0.36. After some 29 unhindered steps the rest is under DashRest. Z is
        // left alone.
        _attacker.MoveTo(from + Vector3.UnitX * (_moveGoal.X - from.X) * ease, force: true);
        return MathF.Abs(_moveGoal.X - Position.X) > DashRest;
    }

    List<NearEnemy> Swept(Vector3 from, bool checkHeight)
    {
        _swept.Clear();
        _attacker.UpdateNearEnemyListF2(_swept, from, checkHeight);
        return _swept;
    }

    bool IsNewTarget(CharaBehavior unit)
    {
        if (_targetList.Contains(unit._index))
            return false;
        _targetList.Add(unit._index);
        return true;
    }

    void ATTACK_DASH_REPEAT_sub()
    {
        if (_targetBehaviorCounterList is not [var first, ..])
            return;
        var (limit, damage, flags) = ((int)skillparam4, Damage(skillparam1), DrawnFlags(skillflag));
        // Without MULTIHIT only the first one caught is ever struck; the others on the list are
        // passed over.
        if (!flags.Has(ATTACK_FLAG.MULTIHIT))
        {
            // The limit itself is included: counts 0, 1 and 2 with a limit of 2 make three hits,
            // skillparam3 seconds apart.
            if (first._counter <= limit && first._timer <= 0)
                Hit(first);
            first._timer -= Time.Step;
            return;
        }
        var isOwed = false;
        foreach (var caught in _targetBehaviorCounterList)
        {
            if (caught._counter <= limit)
            {
                caught._timer -= Time.Step;
                if (caught._timer <= 0)
                    Hit(caught);
            }
            // Tested after the hit, so the step in which the last hit falls already finds nobody
            // owed.
            isOwed |= caught._counter <= limit;
        }
        if (!isOwed)
            MarkLastStrike();

        void Hit(TargetBehaviorCounter caught)
        {
            // The last hit pushes by skillparam6, the first by skillparam7, those between not at
            // all. With a limit of 0 the single hit is both and counts as the last.
            var push = caught._counter == limit ? skillparam6 : caught._counter == 0 ? skillparam7 : 0;
            Strike(caught._behavior, damage, push, flags, hitEffect: skillparam5 <= 0 || caught._counter == 0);
            (caught._counter, caught._timer) = (caught._counter + 1, skillparam3);
        }
    }

    bool RSFUNC_RS_ATTACK_DASH()
    {
        (var from, _backPosition) = (_backPosition, Position);
        // A user that moved 0.01 or less sweeps nothing, and the memory of whom it touches stays
        // as it was.
        if (Vector3.DistanceSquared(from, Position) <= 0.0001f)
            return true;
        if (Swept(from, checkHeight: false).Count > 0)
        {
            var (damage, flags) = (Damage(skillparam1), DrawnFlags(skillflag));
            foreach (var (foe, _) in _swept)
            {
                // Someone still in contact since the last sweep is on _targetList and isn't struck
                // again.
                if (!IsNewTarget(foe))
                    continue;
                Strike(foe, damage, skillparam3, flags);
                ShowMinor(Effect(str0), (foe.BodyTransform ?? foe.Object).Position + GroundManager._vOffsetEffect * 0.1f, foe.BodyScale);
            }
        }
        // Who has come free is struck again at the next contact.
        _targetList.Clear();
        foreach (var (foe, _) in _swept)
            _targetList.Add(foe._index);
        return true;
    }

    void HighJump(float seconds)
    {
        if (IsFirstStep())
        {
            (_backPosition, _attacker._bForceSkillProcess) = (Position, true);
            // A big boss on the foes' side stops short of the far edge by its boss line distance;
            // others may use the whole field.
            var farthest = GroundManager.GetPosXMax() - (!_attacker.IsPlayer && Param.isBigBossType ? Battle?.GetBossLineDist() ?? 0 : 0);
            Leap(seconds, Position with { X = MathF.Max(GroundManager.GetPosXMin(), MathF.Min(Ahead(skillparam2).X, farthest)) }, null);
        }
        if (!HasLanded())
            return;
        var flags = DrawnFlags(skillflag);
        // Without a radius of its own the skill takes the user's attack radius; the status factor
        // applies to both.
        var targets = BtlTargetUtil.GetEnemies_SkillJump(_attacker, (skillparam4 > 0 ? skillparam4 : Param.attackRadius) * Param.statusAtkRadius, flags);
        AttackList_Common(targets, skillparam1, skillparam3, flags);
        Quake(targets.Count > 0);
        JumpHome();
    }

    /// <summary>
    /// HomeTime is kept back for the way home: with 2 seconds the leap lasts 1.5 and rises 2 * 8 =
    /// 16, and the return fills the last 0.5.
    /// </summary>
    void Leap(float seconds, Vector3 goal, CharaBehavior? onto) =>
        _attacker.setJump(seconds - HomeTime, seconds * LeapHeightPerSecond, goal, onto, pass_time: JumpBegun);

    /// <summary>True when the user is down and has yet to strike; once it is home again, the step ends.</summary>
    bool HasLanded()
    {
        if (_attacker.isJump)
            return false;
        // _bAttack tells the two landings apart: it is still false at the target and set by
        // JumpHome, so being down with it set means home.
        if (_step._bAttack)
            _step._bEndReq = true;
        else
            MarkLastStrike();
        return !_step._bAttack;
    }

    void JumpHome()
    {
        _attacker.setJump(HomeTime, 1, _backPosition, pass_time: JumpBegun);
        _step._bAttack = true;
    }

    /// <summary>Onto one who was not struck yet; when all were, not onto those of the last landing.</summary>
    void next_HIGHJUMP_TARGET(List<CharaBehavior> justStruck)
    {
        var foes = Arena.Chosen(_attacker, _attacker.OtherSide, skillparam4, out _, onlyInGround: true);
        if ((int)skillparam5 != 0)
        {
            var circle = AreaCode.Of(skillparam5);
            // The circle is laid around the place where the leaps began, not the present one, so
            // the hunt doesn't wander across the field. A foe may stand outside by its own radius.
            var middle = new Vector2(GroundManager.ClampPosX(_backPosition.X + Forward * circle.Offset), _backPosition.Z);
            foes.RemoveAll(foe => Vector2.Distance(new(foe.Position.X, foe.Position.Z), middle) > circle.Depth + foe.Radius);
        }
        var next = foes.Find(foe => !_targetList.Contains(foe._index));
        // When all were struck, a new round begins. It avoids those just struck if it can; if
        // nobody else is left, the last foe of the list is taken again.
        if (next is null && foes.Count > 0)
        {
            _targetList.Clear();
            next = foes.Find(foe => !justStruck.Contains(foe)) ?? foes[^1];
        }
        // With no foe at all, next is null and the user leaps on the spot.
        Leap(MotionLength, Position, next);
    }
}
