namespace Veylorn.Engine;

/// <summary>A sprite that shows several pictures in turn, on real time.</summary>
public class SpriteStrip : Sprite
{
    float _time;

    public string[] Frames { get; set { field = value; Restart(); } } = [];

    /// <summary>Pictures a second.</summary>
    public float Rate { get; set; } = 12;

    /// <summary>Else it stays on the last one.</summary>
    public bool Loops { get; set; } = true;

    public bool IsPlaying { get; set; } = true;

    public void Restart()
    {
        (_time, IsPlaying) = (0, true);
        if (Frames.Length > 0)
            SpriteName = Frames[0];
    }

    protected internal override void OnFrame()
    {
        if (!IsPlaying || Frames.Length == 0)
            return;
        _time += Time.RealDelta * Rate;
        IsPlaying = Loops || _time < Frames.Length;
        _time %= Frames.Length;
        SpriteName = Frames[IsPlaying ? (int)_time : ^1];
    }
}
