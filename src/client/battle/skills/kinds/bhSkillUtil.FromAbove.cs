/*
 * Turns skill rows into strikes that come down on foes, cells, rows or columns. The volleys pick
 * their targets in the current step, let AirBlow work out damage, push and flags once, and hand
 * Run a strike with a delay for each target. Strikes on a bare position get no blow, so foes in a
 * marked area need strikes of their own. The random kinds act only when NextBeat allows it, and
 * the area falls share Fall, which starts its one strike in the first step.
 */
using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

// Volleys, falls and breaths: they choose now, and strike when their effect has landed.
public sealed partial class bhSkillUtil
{
    /// <summary>Seconds that the great falls take.</summary>
    const float FallTime = 1.8f;

    /// <summary>A volley on the rearmost foe of the lane.</summary>
    internal void Exec_SHOOT_BACK()
    {
        var blow = AirBlow(skillparam1);
        var from = Param.isBitBossRandomZLine ? Position with { Z = randomLinePosZ() } : Position;
        // The pattern takes the last entry, so it relies on FindLine listing the line from near to
        // far. An empty line or a missing battle doesn't match, and no shot is made.
        if (Battle?.FindLine(_attacker, _attacker.OtherSide, from, Constants.FIND_LINE, checkRight: !_attacker.IsPlayer, checkLeft: _attacker.IsPlayer) is [.., var last])
            Run(AirStrike(last.Chara, blow, 0, ArrowRain(str0)));
    }

    internal void Exec_SHOOT_RANDOM()
    {
        // The order of the conditions matters: the target is drawn only once a beat is due, so
        // other steps use up no random number here.
        if (NextBeat() && AirBlow(skillparam1) is var blow && AnyOf(Foes()) is { } target)
            Run(AirStrike(target, blow, 0, ArrowRain(str0)));
    }

    /// <summary>Volleys on a column ahead.</summary>
    internal void Exec_SHOOT_FRONT()
    {
        const float Cell = GroundManager.boxWidth;
        var (blow, effect) = (AirBlow(skillparam1, skillparam3), ArrowRain(str1));
        // The middle lies ahead of the user in X, but in Z at the centre of the field, whatever
        // row the user stands in.
        var middle = AheadOnField(skillparam2) with { Z = (GroundManager.GetPosZMin() + GroundManager.GetPosZMax()) / 2 };
        var (width, delay) = (skillparam4 > 0 ? skillparam4 : Cell, 0f);
        foreach (var foe in Foes())
        {
            // A foe counts when its box overlaps the area, with half its radius as margin. With a
            // width of 2 and a radius of 0.5, it must be less than 1 + 0.25 = 1.25 away in X.
            var off = Vector3.Abs(foe.Position - middle);
            if (off.X >= width / 2 + foe.Radius / 2 || off.Z >= foe.Radius / 2 + GroundManager.groundDepth * Cell / 2)
                continue;
            Run(AirStrike(foe, blow, delay, effect, str0));
            delay += 0.07f;
        }
        // The columns take over the running delay: after three foes at 0, 0.07 and 0.14 the first
        // column starts at 0.21. A width below one cell still gives one column.
        var columns = Math.Max(1, Things(width / Cell));
        for (var i = 0; i < columns; i++, delay += 0.2f)
        {
            // Spreads the columns evenly about the middle: two lie at -0.5 and 0.5 cells, three at
            // -1, 0 and 1.
            var place = middle + new Vector3((i - (columns - 1) / 2f) * Cell, -0.5f, -1);
            Run(AirStrikePosition(place, delay, effect));
            Run(AirStrikePosition(place with { Z = place.Z - Cell }, delay + 0.1f, effect));
            Run(AirStrikePosition(place with { Z = place.Z + Cell }, delay + 0.2f, effect));
        }
    }

    internal void Exec_SNIPE_AREA()
    {
        var (blow, effect, delay) = (AirBlow(skillparam1, skillparam3), BtlEffectUtil.GetAirStrike_EffectName((int)skillparam4, _attacker, str0), 0f);
        // The search for foes is handed this area and Cells reads it afterwards, so the loop over
        // foes has to stay first.
        var empty = BtlTargetUtil.MakeEmptyFieldBitArea();
        foreach (var foe in BtlTargetUtil.GetEnemies_SkillBitArea(_attacker, (int)skillparam2, true, empty))
        {
            Run(AirStrike(foe, blow, delay, effect));
            delay += 0.05f;
        }
        foreach (var (x, z) in Cells(empty))
        {
            Run(AirStrikePosition(GroundManager.GetPos(x, z), delay, effect));
            delay += 0.03f;
        }
    }

    internal void Exec_SHOOT_TARGET()
    {
        var blow = AirBlow(skillparam1);
        if (Foes(skillparam2, out _) is [var first, ..])
            Run(AirStrike(first, blow, 0, BtlEffectUtil.GetAirStrike_EffectName((int)skillparam3, _attacker, str0)));
    }

    /// <summary>The jobs of iparam0 come first, then those of iparam1.</summary>
    internal void Exec_SHOOT_PRIORITY()
    {
        var (blow, effect) = (AirBlow(skillparam1), BtlEffectUtil.GetAirStrike_EffectName((int)skillparam5, _attacker, ""));
        // OrderByDescending is stable, so the sort done last weighs most. Say A has a job of
        // iparam1, B and D have one of iparam0, and C has neither: A, B, C, D becomes B, D, A, C.
        var foes = sortJobFlag(sortJobFlag(Foes(skillparam2, out _), iparam1), iparam0);
        foreach (var (index, foe) in foes.Take((int)skillparam3).Index())
            Run(AirStrike(foe, blow, skillparam4 * index, effect));
    }

    /// <summary>Marks cells, on which shells land a while later.</summary>
    internal void Exec_SHOOT_ALERT()
    {
        var shot = Shot(Damage(skillparam0), skillparam2, AirFlags());
        var (falling, burst) = (BtlEffectUtil.GetShootAlert_BulletEffectName(0, str0), BtlEffectUtil.GetShootAlert_BurstEffectName(0, str1));
        // Each cell gets a shell of its own, but only the first carries a sound, or the same cue
        // would play once per cell.
        foreach (var (index, (x, z)) in CellsOf(skillparam1, edge: true).Index())
            NewBullet<BulletDelay>("bullet_delay").Initialize(MakeEffect(BtlEffectUtil.GetShootAlert_MakerEffectName(0, "")), shot, Position, (x, z),
                delay: skillparam3, falling, burst, sound: index == 0 ? str2.Or(SkillCues.Bomb) : "", isDeadRemove: true);
    }

    internal void Exec_MAGIC_RANDOM()
    {
        if (!NextBeat())
            return;
        var blow = AirBlow(skillparam1);
        if (AnyOf((int)skillparam5 != 0 ? BtlTargetUtil.GetEnemies_SkillRectXXYYZZ(_attacker, (int)skillparam5, 0.5f) : Foes()) is { } target)
            Run(AirStrike_BombMagic(target, blow, BtlEffectUtil.GetAirStrike_BombMagicEffName(Param.effectFlag, str0),
                BtlEffectUtil.GetAirStrike_BombMagicExplosionEffName(Param.effectFlag, str1)));
    }

    /// <summary>
    /// Falls at once and lasts FallTime; FALL_AREA2 reads both times from the row instead and has
    /// no thunderbolt.
    /// </summary>
    internal void Exec_FALL_AREA() => Fall(delay: 0, FallTime, isThunder: (int)skillparam6 != 0);

    internal void Exec_FALL_AREA2() => Fall(delay: skillparam8, wait: skillparam7, isThunder: false);

    internal void Exec_ATTACK_BREATH()
    {
        var given = (int)skillparam4;
        if ((int)skillparam3 == 0)
        {
            // The row counts from 1, as 0 means a random one: a given 3 is row 2. Clamping keeps a
            // number that is too high on the field.
            Run(BombLineH(Math.Clamp(given != 0 ? given - 1 : randomLine(), 0, GroundManager.GetGroundZMax())));
            return;
        }
        // A big boss counts its columns from its boss line; without a battle, or with a line of 0
        // or less, the user's own X serves.
        var own = GroundManager.GetGroundX(Param.isBigBossType && Battle?.GetBossLine() is > 0 and var line ? line : Position.X);
        // A given distance makes both ends equal, which leaves one column. Otherwise the range
        // covers what lies ahead: a foe of the player in column 3 of a field that ends at 9 draws
        // from 4 to 9.
        var (first, last) = given != 0 ? (own + (int)Forward * given, own + (int)Forward * given)
            : _attacker.IsPlayer ? (0, own - 1) : (own + 1, GroundManager.GetGroundXMax());
        Run(BombLineV(AnyColumn(first, last)));
    }

    /// <summary>
    /// The upper end is exclusive, hence the + 1. Both ends are clamped, so a player's unit in
    /// column 0, which asks for 0 to -1, still gets column 0.
    /// </summary>
    internal static int AnyColumn(int first, int last) =>
        Rng.Range(Math.Clamp(first, 0, GroundManager.GetGroundXMax()), Math.Clamp(last, 0, GroundManager.GetGroundXMax()) + 1);

    /// <summary>It doesn't wait for the action event: the fall takes long enough.</summary>
    void Fall(float delay, float wait, bool isThunder)
    {
        if (!IsFirstStep())
            return;
        MarkLastStrike();
        var usual = isThunder ? BtlEffectUtil.GetAirStrike_MagicEffNameThunderbolt(Param.effectFlag) : BtlEffectUtil.GetAirStrike_MagicEffName(Param.effectFlag);
        Run(AirAreaStrike(AheadOnField(skillparam3), delay, Effect(str0, usual), wait));
        // Set as soon as the strike is started, not when it lands; the strike keeps its own time
        // from here on.
        _step._bAttack = true;
    }

    long AirFlags() => SureFlags(skillflag) | ATTACK_FLAG.ISAIRSTRIKE.Bit();

    Blow AirBlow(float rate, float push = 0) => new(Damage(rate), push, AirFlags());

    string ArrowRain(string name) => BtlEffectUtil.GetAirStrike_ArrowEffName(Param, name);


    /// <summary>Those of these jobs first; else the order stays.</summary>
    static IEnumerable<CharaBehavior> sortJobFlag(IEnumerable<CharaBehavior> charaList, int flag) => charaList.OrderByDescending(unit => flag.Has(unit._param.jobType));

    /// <summary>
    /// An empty list gives null without drawing a number, and callers treat null as nobody to act
    /// on.
    /// </summary>
    static CharaBehavior? AnyOf(List<CharaBehavior> units) => units.Count > 0 ? units[Rng.Range(0, units.Count)] : null;
}
