namespace Veylorn;

/// <summary>
/// Walks the living units of a side without a list of its own. Abilities heal and strike while they walk,
/// and a hit may ask for the same side again or add a unit to it.
/// </summary>
internal struct Members
{
    enum Place { Anywhere, OnField, Fighting }

    readonly List<CharaBehavior> _units;
    readonly Place _place;
    readonly int _count;
    int _next;

    Members(eCharaType side, Place place)
    {
        _units = Arena.Units(side);
        (_place, _count) = (place, _units.Count);
    }

    /// <summary>On the field and in reserve.</summary>
    public static Members Living(eCharaType side) => new(side, Place.Anywhere);
    public static Members OnField(eCharaType side) => new(side, Place.OnField);

    /// <summary>As <see cref="Arena.Present(eCharaType)"/> lists them.</summary>
    public static Members Fighting(eCharaType side) => new(side, Place.Fighting);

    /// <summary>Those that a target code picks for a unit: all of them, or only the best.</summary>
    /// <param name="limit">Above 0, that many whatever the code says.</param>
    public static List<CharaBehavior> Chosen(BattleParam chooser, float code, int jobs = 0, int home = 0, int limit = 0)
    {
        var (units, all) = (new List<CharaBehavior>(), false);
        var me = chooser.myCharaBehavior;
        BattleManager.Get()?.GetMemberList(units, chooser._CharaType, (TARGET_TYPE)(int)code, me, me, out all);
        units.RemoveAll(unit => unit == null || !unit.IsAlive || !unit._param.Matches(jobs, 0, home));
        return units[..Math.Min(units.Count, limit > 0 ? limit : all ? units.Count : 1)];
    }

    public static int FieldJobs(eCharaType side) =>
        (side == eCharaType.PLAYER ? PlayerManager.Get()?.FieldJobType : EnemyManager.Get()?.FieldJobType) ?? 0;

    public CharaBehavior Current { get; private set; } = null!;
    public readonly Members GetEnumerator() => this;

    public bool MoveNext()
    {
        while (_next < Math.Min(_count, _units.Count))
        {
            Current = _units[_next++];
            if (Current != null && Current.IsAlive && IsInPlace(Current))
                return true;
        }
        return false;
    }

    public readonly int Count() => Count(0, static (_, _) => true);

    public readonly int Count<T>(T with, Func<T, BattleParam, bool> test)
    {
        var count = 0;
        foreach (var unit in this)
            count += test(with, unit._param) ? 1 : 0;
        return count;
    }

    readonly bool IsInPlace(CharaBehavior unit) =>
        _place == Place.Anywhere || unit._isActive && (_place == Place.OnField || !unit._isEnableAppearAnim || unit._heroWork._bHero);
}
