/*
 * Gives the user helpers that go on after the step: rings of bits, drones, summoned units, a
 * buddy, or allies told to use a pattern. The ring kinds get their bearers from RingBearers, clear
 * old rings with DropRing, attach new ones and fill them with bits. The drone kinds set up a flock
 * and leave the rest to AddDrones. Summons and buddies run as routines that wait first and then
 * check that the user is still alive.
 */
using static Veylorn.SkillScene;

namespace Veylorn;

// Kinds that give their user company: rings of bits, drones, and other units.
public sealed partial class bhSkillUtil
{
    const string EntranceEffect = "Prefab/EnemyIn01";

    /// <summary>Bits that strike once; a second use throws the old ring at the foe.</summary>
    internal void Exec_MAGIC_CIRCLE()
    {
        var damage = Damage(skillparam1);
        // Returns before DropRing, so without a look the bearers keep the rings they have.
        if (BattleEffectManager.getBullet_MAGIC_CIRCLE(Param) is not { } look)
            return;
        var shot = Shot(damage, 0, DrawnFlags(skillflag) | ATTACK_FLAG.GUARDABLE.Bit());
        var bearers = RingBearers(iparam0);
        foreach (var bearer in bearers)
            DropRing(bearer).createBitBulletCtrl(skillparam4, skillparam5, new(Forward * skillparam3, 0), _attacker);
        // With nobody to pick, a ring that the user has already takes the bits.
        foreach (var bearer in bearers.Count > 0 ? bearers : Enumerable.Repeat(_attacker, Things(skillparam7)))
            sub_Exec_MAGIC_CIRCLE_CreateBullet(bearer, look, shot, BitBullet.HitType.Normal, delay: (int)skillparam7 == 0 ? 0 : 0.1f);
    }

    /// <summary>Bits that strike all whom they cross, for a time.</summary>
    internal void Exec_MAGIC_CIRCLE2()
    {
        // Used when skillparam3 gives no time for a round. A skillparam3 of 4 turns at 360 / 4 =
        // 90, and below 0.001 this value avoids a division by zero.
        const float UsualTurnRate = 180;
        if (_step._bAttack)
            return;
        MarkLastStrike();
        var damage = Damage(skillparam1);
        if ((str0.Length == 0 ? BattleEffectManager.getBullet_MAGIC_CIRCLE(Param) : BattleEffectManager.Get()?.ResourcesLoadEffect(Effect(str0))) is not { } look)
            return;
        // The step's own flags are joined after DrawnFlags and so don't pass through it. The bits
        // can be guarded only when skillparam9 is 0, unless one of the other flags already says
        // so.
        var shot = Shot(damage, skillparam8, DrawnFlags(0) | skillflag | ((int)skillparam9 == 0 ? ATTACK_FLAG.GUARDABLE.Bit() : 0));
        var bearers = RingBearers(jobs: 0);
        // A bearer may be listed several times. It gets one ring here, and the next loop adds a
        // set of bits to that ring for each entry.
        foreach (var bearer in bearers.Distinct())
            DropRing(bearer).createBitBulletCtrl2(skillparam4, skillparam3 >= 0.001f ? 360 / skillparam3 : UsualTurnRate, skillparam5, _attacker);
        foreach (var bearer in bearers)
            sub_Exec_MAGIC_CIRCLE_CreateBullet(bearer, look, shot, BitBullet.HitType.Multi, delay: 0, skillflag1, flagRate: skillparam0);
        _step.Acted();
    }

    internal void Exec_ADD_FUNNEL()
    {
        // The old drones go first. Exec_ADD_FUNNEL2 makes no such call and sets maxNum from
        // skillparam5, which serves as the gauge here.
        _attacker.FunnelCtrlBase?.DeleteAllFunnel();
        AddDrones(_attacker.createFunnelCtrl(_attacker, _skillid), Things(skillparam2), skillflag, gauge: (int)skillparam5);
    }

    internal void Exec_ADD_FUNNEL2()
    {
        var flock = _attacker.createFunnelCtrl(_attacker, _skillid);
        (flock.isRotWait, flock.rotateRate, flock.maxNum) = (true, 0.1f, (int)skillparam5);
        AddDrones(flock, Things(skillparam2), skillflag, byChance: skillflag1);
    }

    internal void Exec_CREATE_FUNNELS()
    {
        const int Most = 12;
        var flock = _attacker.createFunnelCtrl2(_attacker);
        flock.findAttackFlag = skillflag1;
        // At most 12 drones per use, so a skillparam2 of 20 still makes 12. The step's flags are
        // passed as those added by chance, and none are fixed.
        AddDrones(flock, Math.Min((int)skillparam2, Most), 0, byChance: skillflag, hitEffect: str1);
    }

    internal void Exec_SUMMON()
    {
        // Summoned units come from the EnemyManager, so a user on the player's side gets none.
        if (_attacker.IsPlayer)
            return;
        Exec_SUMMON_sub((int)skillparam1, area: skillparam2);
        Exec_SUMMON_sub((int)skillparam3, area: skillparam4);
        Exec_SUMMON_sub((int)skillparam5, area: skillparam6);
    }

    internal void Exec_CALL_BUDDY()
    {
        // The cell is read now, so a user that moves during BuddyCreate's wait still gets the
        // buddy at the cell of the call.
        if (!_attacker.buddyChara)
            Run(BuddyCreate((int)skillparam1, OwnCell.X, OwnCell.Z));
    }

    /// <summary>Has allies of the user's build use a pattern, one after the other.</summary>
    internal void Exec_UNION_SKILL()
    {
        // The index also counts allies that are passed over, which leaves gaps in the delays. If
        // allies 0 and 2 qualify and skillparam3 is 0.5, they start after 0 and 1.
        foreach (var (index, ally) in Allies(skillparam1, out var all).Index())
        {
            var param = ally._param;
            if (ally == _attacker || ally is { _isSubCharacter: true } or { _state: eCharaState.Skill } || ally._charaStatus is { isChangedForm: true } or { isChangedForm2: true }
                || param.boneType != Param.boneType || !iparam0.Admits(param.jobType) || (skillflag != 0 && (skillflag & param.weaponTypeAttackFlag) == 0)
                || !BattleParam.IsTargetHome((int)skillparam2, ally))
                continue;
            Run(RequestSkillDelay(ally, skillparam3 * index, (int)skillparam0));
            if (!all)
                return;
        }
    }

    /// <summary>One entry for each set of bits: the user for a count of 0, else the chosen allies in turn.</summary>
    List<CharaBehavior> RingBearers(int jobs)
    {
        var allies = Allies(skillparam6, out _).OfJobs(jobs);
        if ((int)skillparam7 == 0)
            return [_attacker];
        // A negative count takes each chosen ally once. A count of 5 with allies A and B gives A,
        // B, A, B, A. The empty list is returned first, since the remainder by 0 would throw.
        return (int)skillparam7 < 0 || allies.Count == 0 ? allies : [.. Enumerable.Range(0, Things(skillparam7)).Select(i => allies[i % allies.Count])];
    }

    static CharaBehavior DropRing(CharaBehavior bearer)
    {
        // The throw needs the ring that the field holds, so it comes before the field is cleared.
        bearer.BitBulletCtrl?.throwBitBullet();
        bearer.BitBulletCtrl = null;
        return bearer;
    }

    void sub_Exec_MAGIC_CIRCLE_CreateBullet(CharaBehavior bearer, SceneObject look, BulletShot shot, BitBullet.HitType hitType, float delay,
        long byChance = 0, float flagRate = 1)
    {
        var bullet_num = Math.Max(1, Things(skillparam2));
        // The ring is looked up again for each bit, so the loop stops if the bearer has none or
        // loses it. At least one bit is tried, even for a count of 0.
        for (var i = 0; i < bullet_num && bearer.BitBulletCtrl is { } ring && ring; i++)
        {
            var bit = NewBullet<BitBullet>();
            bit.Initialize(BattleEffectManager.Get()?.Instantiate(look), shot, byChance, flagRate, hitType);
            ring.addBitBullet(bit, delay);
        }
    }

    void AddDrones(FunnelBulletCtrlBase flock, int count, long flags, int gauge = 0, long byChance = 0, string hitEffect = "")
    {
        (flock.interval, flock.speedRate, flock.targetType) = (skillparam0, skillparam8, (TARGET_TYPE)(int)skillparam4);
        // NaN and infinity have no meaningful int value, so they fall back to find type 0.
        flock.findType = (FunnelBulletCtrlBase.FIND_TYPE)(float.IsFinite(skillparam3) ? (int)skillparam3 : 0);
        var (damage, allFlags) = (Damage(skillparam1), DrawnFlags(flags) | ATTACK_FLAG.GUARDABLE.Bit());
        for (var i = 0; i < count; i++)
        {
            var drone = NewBullet<FunnelBullet>("funnel_bullet");
            drone.Initialize(MakeEffect(Effect(str0, CutterEffect)), _attacker, _type, damage, allFlags, 0, eDamageType.Skill, lifeTime: skillparam7, Position, gauge);
            // For ADD_FUNNEL the rate is 0 whatever skillparam9 says.
            drone.SetRateAddFlag(SkillType == SKILL_TYPE.ADD_FUNNEL ? 0 : skillparam9, byChance);
            drone.hitEffName = hitEffect;
            flock.addFunnel(drone);
        }
    }

    void Exec_SUMMON_sub(int cid, float area)
    {
        // Each cell gets a routine of its own, so the units of one area arrive together and not in
        // turn.
        foreach (var (x, z) in CellsOf(area, edge: true))
            Run(SummonCreate(cid, x, z));
    }

    IEnumerator SummonCreate(int cid, int xi, int zi)
    {
        var place = GroundManager.GetPos(xi, zi);
        ShowOver(EntranceEffect, place);
        yield return Wait.Seconds(1.5f);
        // Checked after the wait, because the user may have died while the entrance effect was
        // showing. In that case no unit is made.
        if (!_attacker.IsAlive || EnemyManager.Get()?.GenerateSummonEnemy(cid, xi, zi, _attacker) is not { } summoned)
            yield break;
        summoned.Position = place;
        summoned.RequestMoveTarget(place, force: false, jump: false);
    }

    IEnumerator BuddyCreate(int cid, int xi, int zi)
    {
        yield return Wait.Seconds(0.1f);
        if (!_attacker.IsAlive)
            yield break;
        var place = GroundManager.GetPos(xi, zi);
        if (!_attacker.IsPlayer)
            ShowOver(EntranceEffect, place);
        // The user's side decides which manager makes the buddy. Either may return null, and then
        // there is nothing to place.
        var buddy = _attacker.IsPlayer ? PlayerManager.Get()?.GenerateCallBuddy(cid, xi, zi, _attacker) : EnemyManager.Get()?.GenerateSummonEnemy(cid, xi, zi, _attacker);
        buddy?.Position = place;
    }
}
