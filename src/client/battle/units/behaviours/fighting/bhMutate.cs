namespace Veylorn;

/// <summary>A mimic turns into one of the party as soon as it has nothing else to do. That gives it new behaviours, so this one never runs.</summary>
public sealed class bhMutate(CharaBehavior chara) : baseBehavior(chara, eBehaviorMode.Mutate)
{
    public override bool CheckEntry()
    {
        if (IsAtLeisure && !_chara.isMutating && BtlTargetUtil.GetEnemies(_chara).FindAll(static unit => unit.IsAvailableCopy) is { Count: > 0 } originals)
            _chara.setMutate(originals[Rng.Range(0, originals.Count)]);
        return false;
    }
}
