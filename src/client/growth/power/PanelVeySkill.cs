using System.Collections;

namespace Veylorn;

/// <summary>The scene "VeySkill": it shows that the party's special power has risen, and goes back to the map.</summary>
public sealed class PanelVeySkill : Component
{
    const string PowerName = "Veylorn之力", Jingle = "JINGLE_VEYLORN_LEVEL_UP";
    const float MusicFade = 0.2f;

    static readonly string[] SkippableClips = ["VeySkill_ComposeTextIn01", "VeySkill_ComposeMateriarlIn01", "VeySkill_ComposeSynthesis"];

    [Ui] ClipPlayer _anim;
    [Ui] Label _labelSkillName, _labelLevel, _labelMessage;
    [Ui] Picture _background;
    [Ui] Picture[] _corners;

    bool _isTapped;

    protected override void OnStart()
    {
        var level = DataManager.user.player!.veylorn_power;
        (_labelSkillName.Text, _labelMessage.Text) = (PowerName, PowerName + "升級了。");
        _labelLevel.Text = $"Lv. {level - DataManager.clientData.add_veyskill}→[00FF00]{level}[-]";
        DataManager.clientData.add_veyskill = 0;
        _background.LoadTextureFromBundle("Common", "BG_WorldAldra01", Object);
        foreach (var corner in _corners)
            corner.LoadTextureFromBundle("DramaItem", "AdvtStart3_Deco01", Object);
        SequenceManager.FinishTransition();
        StartRoutine(Present());
    }

    IEnumerator Present()
    {
        SoundManager.GetSePlayer().PlaySE(Jingle);
        SoundManager.GetBgmPlayer().FadeOut(MusicFade, volume: 0);
        yield return Play("VeySkill_ComposeIn");
        _isTapped = false;
        foreach (var clip in SkippableClips.TakeWhile(_ => !_isTapped))
            yield return Play(clip, endsOnTap: true);
        if (_isTapped)
            SoundManager.GetSePlayer().GetSESource(Jingle)?.Fade(0, 1, stops: true);
        yield return Play("VeySkill_ComposeResultIn");

        _isTapped = false;
        SequenceManager.ShowTouchPlease(true);
        yield return Play("VeySkill_ComposeResultLoop", endsOnTap: true);
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        SequenceManager.ShowTouchPlease(false);
        SoundManager.GetBgmPlayer().FadeIn(MusicFade);
        yield return Play("VeySkill_ComposeResultOut");
        SequenceManager.ChangeSequence("Map");
    }

    Wait Play(string clip, bool endsOnTap = false)
    {
        _anim.Play(clip);
        return Wait.For(() => !_anim.IsPlaying(clip) || endsOnTap && _isTapped);
    }

    void OnTap() => _isTapped = true;
}
