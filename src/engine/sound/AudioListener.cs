namespace Veylorn.Engine;

/// <summary>The ears: sounds with a place are heard from here.</summary>
public sealed class AudioListener : Component
{
    static readonly List<AudioListener> All = [];

    /// <summary>The one that came last.</summary>
    public static AudioListener? Current => All.Count == 0 ? null : All[^1];

    protected internal override void OnEnable() => All.Add(this);
    protected internal override void OnDisable() => All.Remove(this);
}
