/*
 * Gives the party's units orders while the static switch is on and no tutorial runs. Each frame
 * counts down a delay; once that has run out in the Battle phase, both member lists are refilled
 * and one order is tried, for a fighter first and, if none could be sent, for a shooter. An order
 * given restarts the delay, whereas a fruitless try is repeated on the next frame. The lists are
 * fields refilled in place, and _charaBuffer serves both tries: candidate enemies in SendFighter,
 * free shooters in SendShooter.
 */
namespace Veylorn;

/// <summary>Plays the party for the player: one order at a time, such as a drag would give, and at a human pace. It fires no skills.</summary>
public sealed class AutoCtrlManager : Component
{
    const float _controlDelay = 1.5f, _vipControlDelay = 0.75f;

    public static bool enableAutoCtrl;
    static AutoCtrlManager? _mgr;

    readonly List<CharaBehavior> _party = new(10), _allEnemyList = new(10), _charaBuffer = new(10);
    readonly List<(int Lane, float Front)> _attackLineList = [];
    float _waitTime;

    public float ControlDelay => BattleManager.Get() is { IsVipBattleAuto: true } ? _vipControlDelay : _controlDelay;

    public static AutoCtrlManager? Get() => _mgr ? _mgr : null;

    protected override void OnCreate()
    {
        if (!_mgr)
            _mgr = this;
        // Creating the component switches auto control off, so the switch has to be set after
        // that.
        enableAutoCtrl = false;
    }

    protected override void OnFrame()
    {
        if (!enableAutoCtrl || SequenceManager.IsTutorial())
            return;
        // The delay also runs down outside the Battle phase, but stands still while auto control
        // is off.
        _waitTime -= Time.Delta;
        if (_waitTime > 0 || BattleManager.Get() is not { battleSeq: eBattleSeq.Battle } battle)
            return;
        _party.Clear();
        _allEnemyList.Clear();
        battle.GetMemberListBuffer(_party, eCharaType.PLAYER, onlyInGround: true);
        battle.GetMemberListBuffer(_allEnemyList, eCharaType.ENEMY).RemoveAll(static enemy => !GroundManager.isInboundX(enemy.Position));
        // The count check comes first because GetNearChara needs at least one unit to choose from.
        if (_allEnemyList.Count > 0 && (SendFighter(battle) || SendShooter(battle)))
            _waitTime = ControlDelay;
    }

    /// <summary>
    /// Sends the first idle fighter in party order whose _actionTime has come, then stops; the
    /// others have to wait for a later call.
    /// </summary>
    bool SendFighter(BattleManager battle)
    {
        foreach (var unit in _party)
            if (IsFighter(unit) && IsIdle(unit) && battle.GetBattleTime() >= unit._actionTime)
            {
                // Among equally near ones, those who have come far and those who are weak go first.
                _allEnemyList.Sort(static (a, b) => IsInside(a) != IsInside(b) ? (IsInside(a) ? -1 : 1) : a._param.hp.CompareTo(b._param.hp));
                // Who stands behind a giant is out of a fighter's reach until that has fallen.
                _charaBuffer.Clear();
                // X grows towards the party. A big boss is a candidate wherever it stands, another
                // enemy if it is less than half a cell behind the boss line or in front of it. If
                // nobody qualifies, the whole list is used.
                foreach (var enemy in _allEnemyList)
                    if (enemy._param.isBigBossType || enemy.Position.X > battle.GetBossLine() - Arena.Cell / 2)
                        _charaBuffer.Add(enemy);
                unit.RequestEnemyTarget(GetNearChara(_charaBuffer.Count > 0 ? _charaBuffer : _allEnemyList, unit), force: true, jump: false);
                return true;
            }
        return false;

        static bool IsInside(CharaBehavior enemy) => enemy.GroundX >= GroundManager.enemyAreaWidth;
    }

    /// <summary>
    /// Looks for shooters without a living target or an enemy near enough to attack. An enemy deep
    /// in the party's area that nobody aims at comes before any change of lane.
    /// </summary>
    bool SendShooter(BattleManager battle)
    {
        _charaBuffer.Clear();
        foreach (var unit in _party)
            if (HasRole(unit, ACTION_FLAG.AUTO_LONG, JOB_TYPE.ARCHERY, JOB_TYPE.WIZARD) && IsIdle(unit) && unit._enemyTarget?.IsAlive != true
                && !(unit._attackTarget && unit.GetNearEnemy(unit._attackTarget, Constants.NEAR_ATTACK_RATE)))
                _charaBuffer.Add(unit);
        if (_charaBuffer.Count == 0)
            return false;

        // The cast rounds the depth down: with a ground 9 wide and a player area of 4, 3.2 becomes
        // 3, and the emergency starts at column 6.
        var emergency = GroundManager.groundWidth - (int)(GroundManager.playerAreaWidth * 0.8f);
        foreach (var enemy in _allEnemyList)
            if (enemy.GroundX >= emergency && !IsTargeted(enemy))
            {
                GetNearChara(_charaBuffer, enemy).RequestEnemyTarget(enemy, force: true, jump: false);
                return true;
            }

        ListLanes();
        foreach (var shooter in _charaBuffer)
            if (MoveToEnemyLane(shooter, battle is { IsVipBattleAuto: true, IsVipBattleAutoMoveSetting: true }))
                return true;
        return false;
    }

    /// <summary>The lanes with enemies; the one in which they have come furthest is first.</summary>
    void ListLanes()
    {
        _attackLineList.Clear();
        for (var lane = 0; lane < GroundManager.groundDepth; lane++)
        {
            // -1 stands for a lane without enemies, which the check below leaves out.
            var front = -1f;
            foreach (var enemy in _allEnemyList)
                if (enemy.GroundZ == lane)
                    front = MathF.Max(front, enemy.Position.X);
            if (front >= 0)
                _attackLineList.Add((lane, front));
        }
        _attackLineList.Sort(static (a, b) => b.Front.CompareTo(a.Front));
    }

    /// <summary>
    /// A shooter already in a lane with enemies stays. Otherwise the lanes are tried from the most
    /// pressing on, with all columns of one lane before the next lane.
    /// </summary>
    bool MoveToEnemyLane(CharaBehavior shooter, bool mayChangeColumn)
    {
        foreach (var (lane, _) in _attackLineList)
            if (lane == shooter.GroundZ)
                return false;
        var (own, last) = (shooter.GroundX, GroundManager.GetGroundXMax());
        // The order is the preference. With 9 as the last column, a unit in column 6 tries 6, 8,
        // 9; with POS_FRONT it tries 7, 8, 9, or 7, 9, 8 if it stands in 9.
        ReadOnlySpan<int> columns = !mayChangeColumn ? [own]
            : !shooter._param.Aparam.Has(ACTION_FLAG.POS_FRONT) ? [own, last - 1, last]
            : own == last ? [last - 2, last, last - 1] : [last - 2, last - 1, last];
        foreach (var (lane, _) in _attackLineList)
            foreach (var column in columns)
                if (IsFree(column, lane))
                {
                    shooter.RequestMoveTarget(GroundManager.GetPos(column, lane), force: true, jump: false);
                    return true;
                }
        return false;
    }

    /// <summary>Fighters count where they are, the others where they will return to.</summary>
    bool IsFree(int column, int lane)
    {
        foreach (var unit in _party)
            if (GroundManager.GetGroundPos(IsFighter(unit) ? unit.Position : unit._returnTarget) == GroundManager.GetPos(column, lane))
                return false;
        return true;
    }

    /// <summary>
    /// An attack target hides the enemy target: a unit attacking one enemy while ordered to another
    /// counts for the first alone.
    /// </summary>
    bool IsTargeted(CharaBehavior enemy)
    {
        foreach (var unit in _party)
            if ((unit._attackTarget ? unit._attackTarget : unit._enemyTarget) == enemy)
                return true;
        return false;
    }

    /// <summary>
    /// The list must not be empty. Distance is the sum of the X and Z gaps, and the strict
    /// comparison leaves a tie to the earlier unit, which is how SendFighter's sorting takes
    /// effect.
    /// </summary>
    static CharaBehavior GetNearChara(List<CharaBehavior> units, CharaBehavior from)
    {
        var nearest = units[0];
        foreach (var unit in units)
            if (Way(unit) < Way(nearest))
                nearest = unit;
        return nearest;

        float Way(CharaBehavior to) => MathF.Abs(to.Position.X - from.Position.X) + MathF.Abs(to.Position.Z - from.Position.Z);
    }

    static bool IsIdle(CharaBehavior unit) => unit is { _isSubCharacter: false, _charaStatus.isStop: false, _state: eCharaState.Wait };

    static bool IsFighter(CharaBehavior unit) => HasRole(unit, ACTION_FLAG.AUTO_SHORT, JOB_TYPE.WARRIOR, JOB_TYPE.SHIELD);

    /// <summary>A character may name a role of its own; else its job decides.</summary>
    static bool HasRole(CharaBehavior unit, ACTION_FLAG role, JOB_TYPE job, JOB_TYPE otherJob)
    {
        var flags = unit._param.Aparam;
        // AUTO_HEALER counts as a role of its own although nobody asks for it here: an archer with
        // just that flag is neither fighter nor shooter, and gets no orders.
        var hasOwn = flags.Has(ACTION_FLAG.AUTO_SHORT) || flags.Has(ACTION_FLAG.AUTO_LONG) || flags.Has(ACTION_FLAG.AUTO_HEALER);
        return hasOwn ? flags.Has(role) : unit._param.jobType == job || unit._param.jobType == otherJob;
    }
}
