/*
 * Answers which units of a side are active, alive or on the ground, and whom a target type picks.
 * The member methods filter through Passes; those built on GetMemberListBuffer also leave out
 * units that are still appearing. For target types, Split parts the value into a kind and a reach,
 * getTargetCharaType turns the reach into a side, and GetMemberList fills the list and then trims,
 * shuffles or sorts it by Rank. The rented buffers spare a new list per query, but each must be
 * given back before its side is rented again.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using static Veylorn.TARGET_TYPE;

namespace Veylorn;

// Choosing units by state and by target type. "onlyVisible" is taken everywhere and filters nobody: the unseen can be hit.
public sealed partial class BattleManager
{
    /// <summary>
    /// A single-target type is reach times 16 plus kind, as Split takes it apart.
    /// </summary>
    const int KindsPerSide = 16;

    /// <summary>
    /// Indexed by the side's number. ALL has no buffer here and must be turned away before either
    /// array is touched.
    /// </summary>
    readonly List<CharaBehavior>[] _rentCharaBuffer = [new(32), new(32)];
    readonly bool[] _isRented = new bool[2];

    /// <summary>Those who are still appearing count as active here.</summary>
    public int GetMemberCount(eCharaType side, bool onlyActive = true, bool onlyVisible = false, bool onlyAlive = true, bool onlyInGround = false)
    {
        var count = 0;
        foreach (var unit in GetAllCharaList(side))
            if (Passes(unit, onlyActive, onlyAlive, onlyInGround))
                count++;
        return count;
    }

    /// <summary>Appends to a list; those who are still appearing count as active here.</summary>
    public void GetMemberList(List<CharaBehavior> list, eCharaType side, bool onlyActive = true, bool onlyVisible = false, bool onlyAlive = true, bool onlyInGround = false)
    {
        // The list isn't cleared first, so units already in it stay.
        foreach (var unit in GetAllCharaList(side))
            if (Passes(unit, onlyActive, onlyAlive, onlyInGround))
                list.Add(unit);
    }

    /// <summary>
    /// Makes a new list with each call. Unlike the overload that fills a given list, it leaves out
    /// units that are still appearing, since it goes through GetMemberListBuffer.
    /// </summary>
    public List<CharaBehavior> GetMemberList(eCharaType side, bool onlyActive = true, bool onlyVisible = false, bool onlyAlive = true, bool onlyInGround = false) =>
        GetMemberListBuffer([], side, onlyActive, onlyVisible, onlyAlive, onlyInGround);

    public List<CharaBehavior> GetMemberList_Enemy(eCharaType side, bool onlyActive = true, bool onlyVisible = false, bool onlyAlive = true, bool onlyInGround = false) =>
        GetMemberList(Opposite(side), onlyActive, onlyVisible, onlyAlive, onlyInGround);

    /// <summary>Appends to a list and answers it.</summary>
    public List<CharaBehavior> GetMemberListBuffer(
        List<CharaBehavior> list, eCharaType side, bool onlyActive = true, bool onlyVisible = false, bool onlyAlive = true, bool onlyInGround = false)
    {
        // A unit that is still appearing is left out unless it is a hero. With onlyActive false
        // this test is off as well.
        foreach (var unit in GetAllCharaList(side))
            if (Passes(unit, onlyActive, onlyAlive, onlyInGround) && !(onlyActive && unit._isEnableAppearAnim && !unit._heroWork._bHero))
                list.Add(unit);
        return list;
    }

    /// <summary>Lends the side's one buffer: read it at once, and give it back.</summary>
    public ReadOnlySpan<CharaBehavior> GetMemberList_RentBuffer(
        eCharaType side, bool onlyActive = true, bool onlyVisible = false, bool onlyAlive = true, bool onlyInGround = false)
    {
        if (side == eCharaType.ALL)
            return default;
        // A second rental is logged and then goes on with the same buffer, so the view lent out
        // before no longer shows what its borrower asked for.
        if (_isRented[(int)side])
            DebugUtils.LogError($"error. Buffer Already rented out. {side}");
        _isRented[(int)side] = true;
        var buffer = _rentCharaBuffer[(int)side];
        buffer.Clear();
        // The view lies directly on the list's own array. It holds until the buffer is cleared or
        // grows.
        return CollectionsMarshal.AsSpan(GetMemberListBuffer(buffer, side, onlyActive, onlyVisible, onlyAlive, onlyInGround));
    }

    public void GetMemberList_RetrunBuffer(eCharaType side, ReadOnlySpan<CharaBehavior> view)
    {
        // Renting for ALL lends an empty view, and giving that back is no error.
        if (view.IsEmpty && side == eCharaType.ALL)
            return;
        // The comparison is about the same memory and length, not equal contents, so the very view
        // that was lent must come back, uncut. After an error the side stays marked as rented.
        if (side != eCharaType.ALL && !_isRented[(int)side])
            DebugUtils.LogError($"error. buffer not rented. {side}");
        else if (side == eCharaType.ALL || view != CollectionsMarshal.AsSpan(_rentCharaBuffer[(int)side]))
            DebugUtils.LogError("error. different buffer.");
        else
            _isRented[(int)side] = false;
    }

    /// <summary>The side among which a target type chooses.</summary>
    public static eCharaType getTargetCharaType(eCharaType side, TARGET_TYPE type, CharaBehavior asker) => Split(type).Reach switch
    {
        Reach.Own => asker._type,
        Reach.Other => Opposite(asker._type),
        Reach.All => eCharaType.ALL,
        _ => side,
    };

    public List<CharaBehavior> GetMemberList(eCharaType side, TARGET_TYPE type, CharaBehavior asker, CharaBehavior? baseUnit, out bool bAll,
        bool onlyActive = true, bool onlyVisible = false, bool onlyAlive = true, bool onlyInGround = false) =>
        GetMemberList([], side, type, asker, baseUnit, out bAll, onlyActive, onlyVisible, onlyAlive, onlyInGround);

    /// <summary>Fills the list with whom a target type chooses, the first choice first, and answers it.</summary>
    /// <param name="baseUnit">From whom distances count, if not from the asker.</param>
    /// <param name="bAll">The type means all of them, not only the first few.</param>
    public List<CharaBehavior> GetMemberList(List<CharaBehavior> list, eCharaType side, TARGET_TYPE type, CharaBehavior asker, CharaBehavior? baseUnit, out bool bAll,
        bool onlyActive = true, bool onlyVisible = false, bool onlyAlive = true, bool onlyInGround = false)
    {
        // The steps below work on the whole list, so what it held before is sorted, shuffled or
        // dropped along with the rest. Pass it empty to get the chosen units alone.
        GetMemberListBuffer(list, getTargetCharaType(side, type, asker), onlyActive, onlyVisible, onlyAlive, onlyInGround);
        var kind = Split(type).Kind;
        bAll = kind is GROUP_ALL or GROUP_ALL_NOMYSELF or GROUP_BUDDY or GROUP_ALL_POSSESSIONBUDDY;
        switch (kind)
        {
            case GROUP_ALL:
                break;
            case GROUP_ALL_NOMYSELF:
                list.Remove(asker);
                break;
            // The filters don't matter here: the asker is listed even if dead or inactive, a buddy
            // only if alive. A list without a living buddy comes back empty.
            case MYSELF or BUDDY:
                list.Clear();
                if (kind == MYSELF || asker.buddyChara is { IsAlive: true })
                    list.Add(kind == MYSELF ? asker : asker.buddyChara!);
                break;
            case GROUP_BUDDY:
                // Keeps the living whose buddy is a living sub-character, then puts the buddy in
                // each one's place. The loop relies on this for a buddy that isn't null. The flags
                // were asked of the owner, not of the buddy.
                list.RemoveAll(static unit => unit is not { IsAlive: true, buddyChara: { IsAlive: true, _isSubCharacter: true } });
                for (var i = 0; i < list.Count; i++)
                    list[i] = list[i].buddyChara!;
                break;
            case GROUP_ALL_POSSESSIONBUDDY:
                // Here the owners themselves stay, and their buddy may be dead; sub-characters are
                // left out.
                list.RemoveAll(static unit => unit is not { IsAlive: true, buddyChara: not null, _isSubCharacter: false });
                break;
            case RANDOM:
                // Each place swaps with one drawn from itself or those after it, so places already
                // settled are not touched again.
                for (var i = 0; i < list.Count; i++)
                {
                    var drawn = Rng.Range(i, list.Count);
                    (list[i], list[drawn]) = (list[drawn], list[i]);
                }
                break;
            default:
                // Each rank is worked out once, and the sort moves the units along with their
                // ranks. Units of equal rank come in no promised order.
                Span<double> ranks = stackalloc double[list.Count];
                for (var i = 0; i < list.Count; i++)
                    ranks[i] = Rank(kind, list[i], asker, baseUnit ? baseUnit : asker);
                ranks.Sort(CollectionsMarshal.AsSpan(list));
                break;
        }
        return list;
    }

    /// <summary>Lower ranks come first.</summary>
    static double Rank(TARGET_TYPE kind, CharaBehavior unit, CharaBehavior asker, CharaBehavior from)
    {
        var param = unit._param;
        // For a player's asker the greater X is nearer to the own end: units at X 2 and 8 get -2
        // and -8, so the one at 8 comes first for APPANAGE_NEAR. For an enemy it is the other way
        // round.
        var fromOwnEnd = asker._type == eCharaType.PLAYER ? -unit.Position.X : unit.Position.X;
        // Kinds that want the highest first turn the sign. The cast keeps hp 50 of 200 at 0.25
        // instead of 0. Squared distances give the same order as true ones. MaxValue puts the unit
        // itself last, so it is chosen when nobody else is left; DISTANCE_HIGHT needs no such arm,
        // since its own distance of 0 ranks last anyway.
        return kind switch
        {
            HP_LOW => param.hp,
            HP_HIGHT => -param.hp,
            HPMAX_LOW => param.hpMax,
            HPMAX_HIGHT => -param.hpMax,
            ATK_LOW => param.normalAtk,
            ATK_HIGHT => -param.normalAtk,
            LEVEL_LOW => param.lv,
            LEVEL_HIGHT => -param.lv,
            HP_LOWRATE => (double)param.hp / param.hpMax,
            HP_HIGHTRATE => -(double)param.hp / param.hpMax,
            DISTANCE_LOW when unit == from => double.MaxValue,
            DISTANCE_LOW => Vector3.DistanceSquared(unit.Position, from.Position),
            DISTANCE_HIGHT => -Vector3.DistanceSquared(unit.Position, from.Position),
            APPANAGE_NEAR2 or APPANAGE_FAR2 when unit == asker => double.MaxValue,
            APPANAGE_NEAR or APPANAGE_NEAR2 => fromOwnEnd,
            _ => -fromOwnEnd,
        };
    }

    /// <summary>
    /// The order is part of the encoding, as Split casts numbers to it. Below MYSELF, 18 is 1 times
    /// 16 plus 2: kind 2 with reach Own. From GROUP_ALL_NOMYSELF on, the step is 4: an offset of 5
    /// has remainder 1, again Own, and the kind at offset 4.
    /// </summary>
    enum Reach { Given, Own, Other, All }

    /// <summary>A target type without its prefix, and what the prefix says.</summary>
    static (TARGET_TYPE Kind, Reach Reach) Split(TARGET_TYPE type) => type switch
    {
        >= RANDOM and < MYSELF => ((TARGET_TYPE)((int)type % KindsPerSide), (Reach)((int)type / KindsPerSide)),
        MYSELF or BUDDY => (type, Reach.Own),
        >= GROUP_ALL_NOMYSELF and < BUDDY => (type - (type - GROUP_ALL_NOMYSELF) % 4, (Reach)((type - GROUP_ALL_NOMYSELF) % 4)),
        GROUP_BUDDY or GROUP_ALL_POSSESSIONBUDDY => (type, Reach.Given),
        _ => (RANDOM, Reach.Given),
    };

    /// <summary>
    /// ALL is its own opposite.
    /// </summary>
    static eCharaType Opposite(eCharaType side) => side == eCharaType.ALL ? side : side == eCharaType.PLAYER ? eCharaType.ENEMY : eCharaType.PLAYER;

    /// <summary>
    /// Each flag switches its test on; with all three false everybody passes.
    /// </summary>
    static bool Passes(CharaBehavior unit, bool onlyActive, bool onlyAlive, bool onlyInGround) =>
        (!onlyActive || unit._isActive) && (!onlyAlive || unit.IsAlive) && (!onlyInGround || GroundManager.isInbound(unit.Position));
}
