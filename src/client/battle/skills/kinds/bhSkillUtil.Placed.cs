/*
 * Turns a skill row's numbered parameters into objects that outlast the step: walls, won cells,
 * lines hung on a unit, firing points, echo areas and timed weapons. A skillparam slot has a
 * meaning only within one Exec method and the helpers it calls, so a helper such as LayLine or
 * SetFirePoint ties its callers to the same slots. Where the user's earlier object has to go, it
 * is removed before the new one is made and registered with the battle. Damage is worked out
 * before CreateAttackEffectCtrl is called, because that carrier remembers the attack.
 */
using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

// Kinds that leave something on the field: walls, areas, firing points.
public sealed partial class bhSkillUtil
{
    const string AreaObject = "BtEffect_Line", Geyser = "Prefab/BE_FireGeyser", OwnRing = "BE_CautionRing_a_blue", FoeRing = "BE_CautionRing_a_red";

    /// <summary>Areas lie just under their bearer's feet.</summary>
    const float AreaSink = 0.025f;

    /// <summary>The column at which the party's area grows: the first from there outwards that it doesn't have yet.</summary>
    public static int Exec_MAKE_AREA_sub_PositionAdjust(int x, int z)
    {
        // Back from x to column 0 first, so a gap behind is filled before the area grows forward.
        // With columns 0, 2 and 3 taken, x = 3 gives 1.
        for (var column = x; column >= 0; column--)
            if (!GroundManager.isPlayerArea(column, z))
                return column;
        // Reached when 0 to x are all taken, or when x is negative and the first loop never ran.
        // With 0 to 3 taken, x = 2 gives 4, provided that 4 is below frontLine.
        for (var column = 0; column < GroundManager.frontLine; column++)
            if (!GroundManager.isPlayerArea(column, z))
                return column;
        // The whole row is taken: x comes back unchanged, so a caller can't read the result as a
        // free cell.
        return x;
    }

    /// <summary>
    /// The walls get no attacker here; the edge switch in skillparam4 is read only by ATTACK_WALL.
    /// </summary>
    internal void Exec_CREATE_WALL() => RaiseWalls(edge: false, attacker: null);

    internal void Exec_ATTACK_WALL() => RaiseWalls(edge: (int)skillparam4 != 0, _attacker);

    /// <summary>The party wins cells at once; an enemy breaks one of them.</summary>
    internal void Exec_MAKE_AREA()
    {
        // A player passes at once, while an enemy comes back here until the step is due. A step
        // whose _bAttack is set does nothing more.
        if (_step._bAttack || !(_attacker.IsPlayer || _step.IsDue))
            return;
        MarkLastStrike();
        // An enemy breaks the first area in the battle's list, or none if it is empty. Without a
        // shape in skillparam3 the party's search starts one column below the user's own. It has
        // to run before MakeArea, which rejects a negative column: a user in column 0 passes -1,
        // and the search turns that into the first free column from 0.
        if (!_attacker.IsPlayer)
            Battle?.getMakeArea().FirstOrDefault()?.AreaBreak();
        else if ((int)skillparam3 != 0)
            foreach (var (x, z) in CellsOf(skillparam3, edge: (int)skillparam4 != 0))
                MakeArea(x, z);
        else
            MakeArea(Exec_MAKE_AREA_sub_PositionAdjust(OwnCell.X - 1, OwnCell.Z), OwnCell.Z);
        _step.Acted();
    }

    internal void Exec_DAMAGE_AREA()
    {
        var (area, damage) = (AreaCode.Of(skillparam2), Damage(skillparam0));
        // LayArea gives null when the effect can't be made, and then neither Initialize nor the
        // carrier below is evaluated.
        var line = LayArea<BtEffect_DamageLine>(_attacker, area);
        line?.Initialize(area, max_time: skillparam4, gap_time: skillparam1, damage, atk: skillparam5, def: skillparam6, target_type: (int)skillparam3,
            skillflag, flag_rate: skillparam7, isDispel: skillparam8 == 1, str0, str1, _attacker);
        line?.atkEffCtrl = CreateAttackEffectCtrl();
    }

    internal void Exec_SUPPORT_AREA() =>
        LayLine(skillparam9, lifeTime: skillparam7, interval: skillparam8, _type, BtEffect_Line.EffectColor.Red, "", "", GrowingSupport(withUser: (int)skillparam6 != 0));

    internal void Exec_SUPPORT_AREA2()
    {
        const int WithUser = 1, OnFoes = 2;
        // Red is what strengthens, blue what weakens. A mixed one is blue when it forbids chains.
        var (attack, defense) = (IsSet(skillparam1) ? MathF.Sign(skillparam1) : 0, IsSet(skillparam2) ? MathF.Sign(skillparam2) : 0);
        // A positive defense value counts as weakening: attack 0 against defense 1 is blue, attack
        // 1 against defense 0 is red. Equal signs, two unset values included, are the mixed case.
        var isBlue = attack == defense ? (POWERUP_FLAG)(int)skillparam5 == POWERUP_FLAG.NO_CHAIN_RATE : attack < defense;
        // The value 2 in skillparam6 turns the area on the other side; 1 keeps the user's side and
        // includes the user; others keep the side without the user.
        LayLine(skillparam9, lifeTime: skillparam7, interval: skillparam8, (int)skillparam6 == OnFoes ? _attacker.OtherSide : _type,
            isBlue ? BtEffect_Line.EffectColor.Blue : BtEffect_Line.EffectColor.Red, str0, str1, GrowingSupport((int)skillparam6 == WithUser));
    }

    internal void Exec_HEAL_AREA()
    {
        // The rows are tuned to a heal that takes the chain rate twice.
        var chain = _skillChainRate;
        var heal = new BtEffect_LineExec_ContHeal(_attacker, getBasicSkillAttack() * skillparam1 * chain, skillflag,
            atk: skillparam5 * chain, def: skillparam6 * chain, spd: skillparam7 * chain, isAll: (int)skillparam8 == 0);
        LayLine(skillparam4, lifeTime: skillparam3, interval: skillparam2, _type, BtEffect_Line.EffectColor.Green, str0, str1, heal, supportGap: 1);
    }

    internal void Exec_SET_AREA()
    {
        // Must come before SetFirePoint, which registers the new point and would otherwise put it
        // within reach of this removal.
        Battle?.deleteFirePointTransform(_attacker, bAll: false);
        var shot = Shot(Damage(skillparam1), skillparam7, AirFlags());
        // Tuple items are evaluated from left to right, so CircleOf has filled radius and search
        // before the second item reads them.
        SetFirePoint(shot, (CircleOf(skillparam3, out var radius), radius), (CircleOf(skillparam2, out var search), search), str0, Geyser);
    }

    internal void Exec_SET_AREA2()
    {
        // A skillparam9 other than 0 keeps the earlier points, so repeated uses add up.
        if ((int)skillparam9 == 0)
            Battle?.deleteFirePointTransform(_attacker, bAll: true);
        var shot = Shot(Damage(skillparam1), skillparam7, AirFlags());
        foreach (var (x, z) in CellsOf(skillparam8, edge: true))
        {
            var cell = GroundManager.GetPos(x, z);
            // Both radii are in tenths here, so 15 means 1.5, and the point strikes and watches
            // around the same cell. A str3 replaces the falling effect and drops the geyser as
            // burst.
            SetFirePoint(shot, (cell, skillparam3 / 10), (cell, skillparam2 / 10), str3.Or(str0), str3.Length == 0 ? Geyser : "").SetSE(str4.Or(SkillCues.Bomb));
        }
    }

    internal void Exec_ECHO_AREA()
    {
        const int EchoedFlags = 0xFFFF;
        Battle?.deleteEchoAreaTransform(_attacker);
        var middle = CircleOf(skillparam2, out var radius);
        // One strike on those already inside, without push, before the area starts to echo. A
        // skillparam5 of 0 leaves it out.
        if (skillparam5 > float.Epsilon)
            AttackList_Common(Near(_attacker, middle, radius), skillparam5, 0, DrawnFlags(skillflag));
        var area = Place<EchoArea>("EchoArea", middle);
        // A value that isn't finite has no meaningful int, so it counts as no flags. Otherwise the
        // low 16 bits are kept: 65541 becomes 5.
        area.initialize(_attacker, echoRate: skillparam1, radius, timeLimit: skillparam3, interval: skillparam4, skillflag,
            echoAtkFlag: float.IsFinite(skillparam7) ? (int)skillparam7 & EchoedFlags : 0, echoSetting: (int)skillparam6, Effect(str0, "Prefab/BE_ChainImpact_a"));
        area.atkEffCtrl = CreateAttackEffectCtrl();
        Battle?.addEchoAreaTransform(area);
    }

    /// <summary>A delay that is no number leaves it to the weapon.</summary>
    internal void Exec_INTERVAL_FALL(float hitDelay, float effectDelay)
    {
        Battle?.deletePutMapWeapon(_attacker, PutMapWeapon.PUT_CATEGORY.INTARVAL_FALL);
        // Read once, so that the direct hit and the explosion are shares of the same attack.
        var attack = getBasicSkillAttack();
        var weapon = Place<IntervalFallWeapon>("IntervalFallWeapon", Position);
        weapon.initialize(Shot(Share(attack, skillparam4), skillparam5), (TARGET_TYPE)(int)skillparam3, effTime: skillparam0, interval: skillparam1,
            shootNum: (int)skillparam2, expRange: skillparam6, expAtkValue: Share(attack, skillparam7),
            Effect(str0, "Prefab/BtEffect_SP_Thunderbolt_01_Nml"), Prefab + str1.Or(OwnRing), se_name: str2, effectDelay, hitDelay);
        weapon.atkEffCtrl = CreateAttackEffectCtrl();
    }

    (int X, int Z) OwnCell =>
        (Math.Clamp(_attacker.GroundX, 0, GroundManager.GetGroundXMax()), Math.Clamp(_attacker.GroundZ, 0, GroundManager.GetGroundZMax()));

    void RaiseWalls(bool edge, CharaBehavior? attacker)
    {
        const int UsualDamage = 10;
        if (Battle is not { } battle)
            return;
        // A skillparam1 of 0 or less falls back on 10, so a chain rate of 1.5 makes it 15.
        var damage = SaturationUtils.CastToInt(_skillChainRate * (skillparam1 > 0 ? skillparam1 : UsualDamage));
        // Without a shape there is one wall, a column ahead of the user. A big boss gets a random
        // row instead of its own.
        var cells = (int)skillparam3 != 0 ? CellsOf(skillparam3, edge) : [(_attacker.GroundX + (int)Forward, Param.isBigBossType ? randomLine() : _attacker.GroundZ)];
        foreach (var (x, z) in cells)
            bhSkill.makeWallObject(battle, x, z, skillparam2 * _skillChainRate, damage, attacker);
    }

    void MakeArea(int x, int z)
    {
        // A column off the field is dropped here, before the search could move it onto the field.
        if (x < 0 || x >= GroundManager.groundWidth || Battle is not { } battle)
            return;
        x = Exec_MAKE_AREA_sub_PositionAdjust(x, z);
        // A free column at or past the front line comes back from the search as it is, so shape
        // cells out there win nothing.
        if (x >= GroundManager.frontLine)
            return;
        // At the frame's end the old one would give up the cell that the new one holds.
        battle.getMakeArea().FindAll(old => old.PosX == x && old.PosZ == z).ForEach(static old => old.Object.DestroyNow());
        if (MakeEffect("Prefab/BtEffect_makeArea")?.Get<BtEffect_makeArea>() is not { } area)
            return;
        area.Object.SetParent(battle._Group_Other);
        area.Initialize(x, z, skillparam2 * _skillChainRate);
        battle.addMakeArea(area);
    }

    /// <summary>At once: the old area must take its supports back before a new one gives its own.</summary>
    static void DeleteBtEffectLine(CharaBehavior attacker)
    {
        attacker.Object.Child(AreaObject)?.DestroyNow();
        Battle?.deletePutMapWeapon(attacker, PutMapWeapon.PUT_CATEGORY.DAMAGE_AREA);
    }

    /// <summary>A new area in front of a unit, which has only one.</summary>
    static T? LayArea<T>(CharaBehavior unit, AreaCode area) where T : BtEffect_Area
    {
        // The old area goes first and stays gone even if the new effect can't be made.
        DeleteBtEffectLine(unit);
        // The prefab is found by the class name, so renaming T's class means renaming its prefab
        // too.
        var made = MakeEffect(Prefab + typeof(T).Name).Hang(unit.Object, new(unit.Forward * area.Offset, -AreaSink, 0));
        // Prefabs of different classes get the one name by which DeleteBtEffectLine finds them;
        // without it the next area would be laid beside this one.
        made?.Name = AreaObject;
        return made?.Get<T>();
    }

    void LayLine(float code, float lifeTime, float interval, eCharaType side, BtEffect_Line.EffectColor color, string crystal, string extra,
        BtEffect_LineExecBase action, float supportGap = 0)
    {
        var area = AreaCode.Of(code);
        if (LayArea<BtEffect_Line>(_attacker, area) is not { } line)
            return;
        line.Initialize(area, lifeTime, interval, _attacker, side, iparam0, supportGap, crystal, extra, color);
        // Pins the area where it was just laid; otherwise it stays hung on the unit. This has to
        // follow LayArea, which sets the position.
        if ((int)skillparam0 == 1)
            line.SetFiexdPosition(line.Object.Position);
        line.AddExecBase(action);
    }

    /// <summary>
    /// The support lasts 1 longer than the interval in skillparam8: with an interval of 2 it lasts
    /// 3, so it still holds when the next one comes. skillparam5 is a bit's index, so 3 gives 8,
    /// and 0 or less gives no flag.
    /// </summary>
    BtEffect_LineExec_ContSupport GrowingSupport(bool withUser) => new(_attacker, supportTime: skillparam8 + 1,
        addAtk: skillparam1 * _skillChainRate, addDef: skillparam2 * _skillChainRate, atkRange: skillparam3 * _skillChainRate, defRange: skillparam4 * _skillChainRate,
        (int)skillparam5 > 0 ? 1L << (int)skillparam5 : 0, SkillType, withUser);

    CoveringFirePoint SetFirePoint(BulletShot shot, (Vector3 Middle, float Radius) strikes, (Vector3 Middle, float Radius) watches, string falling, string burst)
    {
        var point = Place<CoveringFirePoint>("fire_point", strikes.Middle);
        // A falling name that already starts with the prefab folder is used as it is; a short one
        // goes through Effect. The ring depends on the user's side: str1 for the party, str2 for
        // enemies.
        point.initialize(shot, strikes.Radius, watches.Middle, watches.Radius, interval: skillparam4, fireCount: (int)skillparam5, timeLimit: skillparam6,
            (int)skillparam0 == 1 ? CoveringFirePoint.FIRE_TYPE.IN_ENEMY : CoveringFirePoint.FIRE_TYPE.AUTO,
            falling.StartsWith(Prefab, StringComparison.Ordinal) ? falling : Effect(falling), burst, Prefab + (_attacker.IsPlayer ? str1.Or(OwnRing) : str2.Or(FoeRing)));
        point.atkEffCtrl = CreateAttackEffectCtrl();
        Battle?.addFirePointTransform(point);
        return point;
    }
}
