namespace Veylorn;

/// <summary>Plays clips one after another, if wanted after a pause in which it can't be seen.</summary>
public sealed class AnimationObject : Component
{
    const float Blend = 0.25f;

    string[] m_MotionList = [""];
    /// <summary>What follows the end of the last clip.</summary>
    ClipWrap m_PlayMode;
    float m_Speed = 1;
    /// <summary>Seconds: where the first clip begins, and how long the pause is.</summary>
    float m_StartTime, m_SleepTime;
    [Ui(Optional = true)] ClipPlayer? _animation;

    int m_SleepCount, m_MotionCue;
    List<Renderer> m_RendererList = [];

    public bool isFinish() => m_SleepCount <= 0 && _animation?.IsPlaying() != true;

    public void setHide(bool hide)
    {
        foreach (var renderer in m_RendererList)
            renderer.Enabled = !hide;
    }

    /// <param name="clip">Its number in the list.</param>
    public void Play(int clip)
    {
        m_MotionCue = clip;
        if (_animation?[m_MotionList[clip]] is not { } state)
            return;
        state.Wrap = clip == m_MotionList.Length - 1 ? m_PlayMode : ClipWrap.Once;
        (state.Layer, state.Speed, state.Time) = (0, m_Speed, clip == 0 ? m_StartTime : 0);
        _animation.CrossFade(state.Name, clip == 0 ? 0 : Blend);
    }

    protected override void OnStart()
    {
        _animation ??= Get<ClipPlayer>();
        if (!_animation)
            return;
        if (m_MotionList is [] or ["", ..])
            m_MotionList = [_animation.Default, .. m_MotionList.Skip(1)];
        // A little more than half a millionth of a step would else be lost to rounding.
        m_SleepCount = (int)(m_SleepTime / Time.Step + 0.0001f);
        if (m_SleepCount < 1)
        {
            Play(0);
            return;
        }
        m_RendererList = Object.GetAllBelow<Renderer>();
        setHide(true);
        _animation.Stop();
    }

    protected override void OnStep()
    {
        if (!_animation)
            return;
        if (m_SleepCount > 0)
        {
            m_SleepCount--;
            if (m_SleepCount > 0)
                return;
            Play(0);
            setHide(false);
        }
        else if (m_MotionCue < m_MotionList.Length - 1 && !_animation.IsPlaying())
            Play(m_MotionCue + 1);
    }
}
