/*
 * Plays its clips in the order of SequenceType: OnFrame moves to the next value when the current
 * clip has stopped, and OnTap can move on sooner. Both go through ChangeSequence, which sets
 * _currentType, does the step's side effects and starts its clip. Before Initialize and after the
 * last clip the type is End, where neither frames nor taps have an effect; reaching End runs the
 * callback.
 */
namespace Veylorn;

/// <summary>The presentation of the special power's new level: one clip after the other, until the result waits for a tap.</summary>
public sealed class PanelVeySkillCompose : Component
{
    enum SequenceType
    {
        /// <summary>
        /// The order is both the order of play and the index into Clips. End has no clip and must
        /// stay last.
        /// </summary>
        ComposeIn_Start, ComposeTextIn_Start, ComposeMaterialIn_Start, ComposeSynthesis_Start,
        ComposeResultIn_Start, ComposeResultLoop_Start, ComposeResultOut_Start, End,
    }

    const string PowerName = "Veylorn之力", Jingle = "JINGLE_VEYLORN_LEVEL_UP";
    const float MusicFade = 0.2f;

    /// <summary>By <see cref="SequenceType"/>.</summary>
    static readonly string[] Clips =
    [
        "VeySkill_ComposeIn", "VeySkill_ComposeTextIn01", "VeySkill_ComposeMateriarlIn01", "VeySkill_ComposeSynthesis",
        "VeySkill_ComposeResultIn", "VeySkill_ComposeResultLoop", "VeySkill_ComposeResultOut",
    ];

    [Ui] ClipPlayer _anim;
    [Ui] Label _labelSkillName, _labelLevel, _labelMessage;
    [Ui] Picture _background;
    [Ui] Picture[] _corners;

    SequenceType _currentType = SequenceType.End;
    Action? _ended;

    public void Initialize(Action ended)
    {
        var level = DataManager.user.player!.veylorn_power;
        (_ended, _labelSkillName.Text, _labelMessage.Text) = (ended, PowerName, PowerName + "升級了。");
        // The player's data already hold the new level, so the old one is worked out: level 7 with
        // a gain of 2 reads 5→7.
        _labelLevel.Text = $"Lv. {level - DataManager.clientData.add_veyskill}→[00FF00]{level}[-]";
        // Cleared only after the label has used it; earlier, the old level would come out equal to
        // the new.
        DataManager.clientData.add_veyskill = 0;
        _background.LoadTextureFromBundle("Common", "BG_WorldAldra01", Object);
        foreach (var corner in _corners)
            corner.LoadTextureFromBundle("DramaItem", "AdvtStart3_Deco01", Object);
        ChangeSequence(SequenceType.ComposeIn_Start);
    }

    protected override void OnFrame()
    {
        // The result waits for a tap only as long as its loop clip keeps playing; if that clip
        // ended, the sequence would go on by itself.
        if (_currentType != SequenceType.End && !_anim.IsPlaying())
            ChangeSequence(_currentType + 1);
    }

    void ChangeSequence(SequenceType type)
    {
        switch (_currentType = type)
        {
            case SequenceType.ComposeIn_Start:
                Sfx.Play(Jingle);
                SoundManager.GetBgmPlayer().FadeOut(MusicFade, volume: 0);
                break;
            case SequenceType.ComposeResultLoop_Start:
                SequenceManager.ShowTouchPlease(true);
                break;
            case SequenceType.ComposeResultOut_Start:
                SequenceManager.ShowTouchPlease(false);
                // Taps and finished clips both pass through this step, so the music faded out at
                // the start comes back either way.
                SoundManager.GetBgmPlayer().FadeIn(MusicFade);
                break;
            case SequenceType.End:
                _ended?.Invoke();
                return;
        }
        _anim.Play(Clips[(int)type]);
    }

    void OnTap()
    {
        // A tap during these steps jumps to the result's entry. During the first clip, the
        // result's entry and its exit, taps do nothing.
        if (_currentType is >= SequenceType.ComposeTextIn_Start and <= SequenceType.ComposeSynthesis_Start)
        {
            SoundManager.GetSePlayer().GetSESource(Jingle)?.Fade(0, 1, stops: true);
            ChangeSequence(SequenceType.ComposeResultIn_Start);
        }
        else if (_currentType == SequenceType.ComposeResultLoop_Start)
        {
            Sfx.Play("SE_TOUCH");
            ChangeSequence(SequenceType.ComposeResultOut_Start);
        }
    }
}
