namespace Veylorn.Engine;

/// <summary>What a routine may yield besides null (the next frame), another routine or its steps, and a task.</summary>
public abstract class Wait
{
    /// <summary>Asked once a frame.</summary>
    public abstract bool IsOver { get; }

    /// <summary>Only a condition may hold at once; all else takes a frame, even no seconds.</summary>
    public virtual bool MayBeOverAtOnce => false;

    /// <summary>Game seconds: they stand still while the time scale is 0.</summary>
    public static Wait Seconds(float seconds) => new Until(Time.Now + seconds, real: false);
    public static Wait RealSeconds(float seconds) => new Until(Time.RealNow + seconds, real: true);
    public static Wait For(Func<bool> condition) => new Condition(condition);

    /// <summary>Goes on in the same frame, when everything else is done and only the drawing is left.</summary>
    public static readonly Wait FrameEnd = new Until(0, real: true);

    sealed class Until(double time, bool real) : Wait
    {
        public override bool IsOver => (real ? Time.RealNow : Time.Now) >= time - 0.0001;
    }

    sealed class Condition(Func<bool> condition) : Wait
    {
        public override bool IsOver => condition();
        public override bool MayBeOverAtOnce => true;
    }
}
