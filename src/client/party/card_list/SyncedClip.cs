namespace Veylorn;

/// <summary>Loops the first clip on its object by the clock, so that all its copies on screen move in step.</summary>
public sealed class SyncedClip : Component
{
    ClipPlayer Player => field ??= Get<ClipPlayer>()!;

    /// <summary>Holds the first frame instead.</summary>
    public bool IsHeld { get; set; }

    protected override void OnEnable() => OnFrame();

    protected override void OnFrame()
    {
        if (Player.States is [var clip, ..])
            Player.Sample(clip.Name, IsHeld ? 0 : (float)(Time.RealNow % clip.Length));
    }
}
