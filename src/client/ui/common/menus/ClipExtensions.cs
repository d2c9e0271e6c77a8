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
}
