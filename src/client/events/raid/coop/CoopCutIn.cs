/*
 * Plays the entrance as one routine: lower the music, play WindowIn, explain if needed, wait for a
 * tap, restore the music, play WindowOut, then destroy itself and call back. Subclasses supply the
 * tips and fill the labels through SetBoss, which should happen before BringIn.
 */
namespace Veylorn;

/// <summary>The entrance of a raging boss in either raid, explained once on each device. It ends itself.</summary>
public abstract class CoopCutIn : TappedScreen
{
    const float MusicFade = 0.2f, MusicLow = 0.3f, TipsDelay = 0.3f;

    [Ui] protected Label _labelName, _labelMessage;
    [Ui] protected ClipPlayer _anim;

    protected abstract (string Key, string Title, string Message) Tips { get; }

    bool IsShowTips => LocalSettings.GetInt(Tips.Key) == 0;

    public void BringIn(Action callback) => StartRoutine(Run(callback));

    /// <summary>
    /// The comment carries its line breaks as a backslash and an n, which become real ones here.
    /// </summary>
    protected void SetBoss(string name, string comment) => (_labelName.Text, _labelMessage.Text) = (name, comment.Replace("\\n", "\n"));

    IEnumerator Run(Action callback)
    {
        SoundManager.GetBgmPlayer().FadeOut(MusicFade, MusicLow);
        Sfx.Play("SE_BOSS_APPEAR_02");
        yield return Played("WindowIn");
        if (IsShowTips)
            yield return ShowTips();
        // Taps made before this point don't count, since TappedScreen heeds them only while Tapped
        // runs.
        yield return Tapped();
        SoundManager.GetBgmPlayer().FadeIn(MusicFade);
        yield return Played("WindowOut");
        Object.Destroy();
        callback();
    }

    Wait Played(string clip)
    {
        _anim.Play(clip);
        return Wait.For(() => !_anim.IsPlaying());
    }

    IEnumerator ShowTips()
    {
        yield return Wait.Seconds(TipsDelay);
        var isRead = false;
        // Stored before the dialog is answered, so the tips count as shown even if the game is
        // closed while they are open.
        LocalSettings.Set(Tips.Key, 1);
        PanelCommonDialog.Ask(Object, Tips.Message, _ => isRead = true, title: Tips.Title, titleType: PanelCommonDialog.TitleType.CommonBase);
        yield return Wait.For(() => isRead);
    }
}
