namespace Veylorn;

/// <summary>Walks the rows of one kind whose condition holds. It keeps its place by itself, so a hit inside a hit may walk them again.</summary>
public struct EnabledAbilities(BattleParam owner, skillParameter[] rows)
{
    int _next, _found;

    public readonly skillParameter Current => rows[_next - 1];
    public readonly EnabledAbilities GetEnumerator() => this;

    public bool MoveNext()
    {
        while (_next < rows.Length && _found < BattleParam._abilityGetBufferSize)
        {
            if (!owner.IsEnableAbility(rows[_next++]))
                continue;
            _found++;
            return true;
        }
        return false;
    }

    public readonly bool IsEmpty => !GetEnumerator().MoveNext();

    /// <summary>Adds up one parameter of the rows.</summary>
    public readonly float Sum(int param)
    {
        var sum = 0f;
        foreach (var row in this)
            sum += row.GetParam(param);
        return sum;
    }
}
