namespace Veylorn;

/// <summary>Walks a unit's works of one class.</summary>
internal struct WorksOf<T>(AbilityWork[] works) where T : AbilityWork
{
    int _next;

    public readonly T Current => (T)works[_next - 1];
    public readonly WorksOf<T> GetEnumerator() => this;

    public bool MoveNext()
    {
        while (_next < works.Length)
            if (works[_next++] is T)
                return true;
        return false;
    }

    /// <summary>The first, or the first of a kind where several kinds share the class.</summary>
    public readonly T? First(ABILITY_TYPE? kind = null)
    {
        foreach (var work in this)
            if (kind is null || work.Row.ability == kind)
                return work;
        return null;
    }
}
