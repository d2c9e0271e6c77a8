namespace Veylorn;

static class ClipExtensions
{
    /// <summary>Plays a clip from its beginning, or from its end back to there.</summary>
    public static void Restart(this ClipPlayer player, string name, bool backwards = false)
    {
        if (player[name] is not { } state)
            return;
        state.Speed = backwards ? -1 : 1;
        state.Time = backwards ? state.Length : 0;
        player.Play(name);
    }

    /// <summary>Stops, and shows how a clip ends. Its events are passed over.</summary>
    public static void JumpToEnd(this ClipPlayer player, string name)
    {
        player.Stop();
        player.Sample(name, player[name]?.Length ?? 0);
    }
}
