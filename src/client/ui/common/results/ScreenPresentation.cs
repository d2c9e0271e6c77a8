using System.Numerics;

namespace Veylorn;

/// <summary>Something to celebrate, over the whole screen: a jingle over lowered music, and a tap that leads on.</summary>
public abstract class ScreenPresentation : Component
{
    protected const string LevelUpJingle = "JINGLE_LEVEL_UP";
    protected const float LevelUpSeconds = 1.5f;

    /// <summary>While the jingle plays, the music stays low.</summary>
    protected float _jingleTime;
    /// <summary>Taps that were meant for the screen before must not end this one.</summary>
    protected float _touchTime;
    protected float _touchTimeMax = 1;
    protected bool _showTouchIcon = true, _isPlayStartBgm = true;

    public abstract bool IsDone();

    /// <summary>Whether the music makes room for the first jingle. To be said before the first frame.</summary>
    public void InitSetPlayStartBgm(bool isPlayStartBgm) => _isPlayStartBgm = isPlayStartBgm;

    /// <summary>The player leads on.</summary>
    protected abstract void OnTap();

    /// <summary>It is over, after a tap or an explanation.</summary>
    protected abstract void End();

    protected override void OnCreate() => _touchTime = _touchTimeMax;
    protected override void OnEnable() => Gestures.Listen(this, tap: Tap);

    protected override void OnStart() => Begin(LevelUpJingle, LevelUpSeconds, music: 0.25f);

    protected void Begin(string jingle, float seconds, float music)
    {
        PlayJingle(jingle, seconds);
        if (_isPlayStartBgm)
            SoundManager.GetBgmPlayer().FadeOut(0.3f, music);
    }

    protected void PlayJingle(string jingle = LevelUpJingle, float seconds = LevelUpSeconds)
    {
        SoundManager.GetSePlayer().Stop(jingle);
        Sfx.Play(jingle);
        _jingleTime = seconds;
    }

    protected override void OnFrame()
    {
        if (RunsOut(ref _jingleTime))
            RaiseMusic();
        if (RunsOut(ref _touchTime) && _showTouchIcon)
            SequenceManager.ShowTouchPlease(true);
    }

    /// <summary>A new step that the player shall see before a tap leads on.</summary>
    protected void AwaitTap()
    {
        _touchTime = _touchTimeMax;
        SequenceManager.ShowTouchPlease(false);
    }

    protected virtual void Finish()
    {
        // Raised later on, it would come back while the next scene fades it out.
        if (_jingleTime > 0)
            RaiseMusic();
        _jingleTime = 0;
        if (_showTouchIcon)
            SequenceManager.ShowTouchPlease(false);
        End();
    }

    /// <summary>Ends it, after an explanation if the player has not read that yet.</summary>
    /// <returns>Whether the explanation is shown.</returns>
    protected bool FinishWith(eFirstDescID explanation, USER_FLAGS read)
    {
        if (DataManager.user.player?.CheckClientFlag((int)read) == true)
        {
            Finish();
            return false;
        }
        SequenceManager.ShowTouchPlease(false);
        FirstDesc.ShowFirstDesc(() =>
        {
            if (!this.IsDestroyedWithAssert())
                Finish();
        }, explanation, Object.Parent!, resetPosition: false);
        return true;
    }

    /// <summary>Sparks that end by themselves.</summary>
    protected static SceneObject? ShowEffect(SceneObject parent) => Templates.Create("2D/Prefab/Common/Panel_LvUpEffect", parent);

    void Tap(int finger, Vector2 at)
    {
        if (_touchTime <= 0)
            OnTap();
    }

    static void RaiseMusic() => SoundManager.GetBgmPlayer().FadeIn(0.5f);

    static bool RunsOut(ref float time) => time > 0 && (time -= Time.Delta) <= 0;
}
