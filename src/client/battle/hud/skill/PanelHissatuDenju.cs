/*
 * Loads both portraits and the skill's texts, then runs a routine: clip and jingle with the music
 * faded down, then a wait for a tap, after which IsEnd turns true. That flag is the only sign of
 * the end; nothing here closes the panel.
 */
namespace Veylorn;

/// <summary>Announces that one character has taught its skill to another.</summary>
public sealed class PanelHissatuDenju : Component
{
    [Ui] Picture _toCharaTex, _fromCharaTex;
    [Ui] Label _denjuText, _skillName, _skillText;
    [Ui] ClipPlayer _animation;

    bool _reqTapScreen, _isEnd;

    public bool IsEnd() => _isEnd;
    public void OnTapScreen() => _reqTapScreen = true;

    public void Initialize(int learnerId, int teacherId, int teacherLimitBreak)
    {
        _toCharaTex.LoadPortrait(CharacterFactory.GetCharaTextureNameWhole(learnerId));
        _fromCharaTex.LoadPortrait(CharacterFactory.GetCharaTextureNameWhole(teacherId));
        // Without a record the texts stay as they were. The data writes a line break as a
        // backslash and an n, hence the replacement.
        if (DataManager.limitBreakDenju.GetDenju(teacherId, teacherLimitBreak) is { } skill)
            (_denjuText.Text, _skillName.Text, _skillText.Text) = (skill.skillname + " 傳授！", skill.skillname, skill.skilltext.Replace("\\n", "\n"));
        StartRoutine(Present());
    }

    IEnumerator Present()
    {
        _animation.Play("HissatuInitiation_In");
        Sfx.Play("JINGLE_DENJU_KAKUTOKU_01");
        SoundManager.GetBgmPlayer().FadeOut(0.3f, 0.25f);
        yield return Wait.For(() => !_animation.IsPlaying());
        SoundManager.GetBgmPlayer().FadeIn(0.5f);
        // Drops a tap made during the clip, so that only a later one ends the wait.
        _reqTapScreen = false;
        SequenceManager.ShowTouchPlease(true);
        yield return Wait.For(() => _reqTapScreen);
        SequenceManager.ShowTouchPlease(false);
        _isEnd = true;
    }
}
