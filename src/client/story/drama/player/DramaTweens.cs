namespace Veylorn;

/// <summary>What the commands of a script do with their tweens.</summary>
static class DramaTweens
{
    public static void Fade(this ColorTween tween, Color from, Color to, float seconds, float delay = 0)
    {
        (tween.From, tween.To, tween.Duration, tween.Delay) = (from, to, seconds, delay);
        tween.Restart();
    }

    /// <summary>Ends a running tween at its goal, within this call.</summary>
    public static void Settle(this Tween tween)
    {
        if (!tween.Enabled)
            return;
        tween.Finish();
        tween.Enabled = false;
    }

    public static Wait Ended(this Tween tween) => Wait.For(() => !tween.Enabled);

    public static IEnumerator AsSteps(this Wait wait)
    {
        yield return wait;
    }
}
