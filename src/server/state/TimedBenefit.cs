namespace Veylorn.Server;

/// <summary>What helps the player for a time that was promised. A wrong clock neither cuts it short nor draws it out.</summary>
public abstract class TimedBenefit
{
    /// <summary>When it began, in seconds.</summary>
    public int since;

    /// <summary>Once the clock was set back to a time before that: when it had begun until then, and by how much its end came nearer.</summary>
    public int leftSince, moved;

    protected abstract bool Runs(int now);

    /// <summary>Lets it end so much later.</summary>
    protected abstract void Move(int seconds);

    /// <summary>Whoever buys more of it counts from now: the day that the clock had left may come again in a year, and would bring that year on top.</summary>
    public void Settle() => moved = 0;

    /// <param name="latest">When the player was last here.</param>
    /// <param name="isFromBehind">It began while the clock was behind, and now that is right again.</param>
    public void FollowClock(int now, int latest, bool isFromBehind)
    {
        var passed = now - latest;
        if (since > now)
        {
            (leftSince, moved, since) = (moved > 0 ? leftSince : since, moved - passed, now);
            Move(passed);
        }
        else if (moved > 0 ? leftSince <= now : isFromBehind)
        {
            // What was over by then is over.
            if (Runs(latest))
                Move(moved > 0 ? moved : passed);
            (since, moved) = (moved > 0 ? leftSince : since + passed, 0);
        }
    }
}
