namespace Veylorn.Engine;

/// <summary>The ears: sounds with a place are heard from here.</summary>
public sealed class AudioListener : Component
{
    public static AudioListener? Current { get; private set; }

    protected internal override void OnEnable() => Current = this;

    protected internal override void OnDisable()
    {
        if (ReferenceEquals(Current, this))
            Current = null;
    }
}
