/*
 * Lists voices as buttons and keeps at most one of them playing. Initialize fills a pool of
 * buttons and requests the clips of the released voices. A tap comes back through SelectVoice,
 * which first silences everything and then either plays the cue or opens the description with the
 * condition. StopVoice is the common way back to rest: it serves a new tap, closing, and a voice
 * that has run out.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>Plays a character's voices, one at a time, and tells what releases the locked ones.</summary>
public sealed class VoiceSelectWindow : CharaInfoPopup
{
    public enum VoiceType { FirstTime, NormalSkill, DenjuSkill, Favor, Vignette, ExtraSkill, HeroicSkill, UnionOrder, UnionSkill }

    public const string TemplatePath = "2D/Prefab/Party/Ver3/VoiceSelect";

    [Ui] Grid _table;
    [Ui] ScrollView _scrollView;
    [Ui] CharaInfoPopup _description;
    [Ui] Label _descLabel;

    readonly List<CharaInfoVoiceButton> _buttonList = [];
    CharaDetailExtra _detailExtra;
    SePlayer.SEPoolCtrl? _currentVoice;

    public void Initialize(CharaVoice[] voices, CharaDetailExtra detailExtra)
    {
        _detailExtra = detailExtra;
        // The pool only grows; surplus buttons are switched off below and keep their old voice
        // until they are needed again.
        while (_buttonList.Count < voices.Length)
            _buttonList.Add(Resources.Instantiate<CharaInfoVoiceButton>(CharaInfoVoiceButton.TemplatePath, _table.Object)!);
        foreach (var (i, button) in _buttonList.Index())
            button.Object.Active = i < voices.Length;
        // Zip ends with the shorter sequence, so surplus buttons are not touched.
        foreach (var (button, voice) in _buttonList.Zip(voices))
        {
            button.Initialize(SelectVoice, voice);
            // A locked voice has no cue, hence nothing to load.
            if (!voice.IsLocked)
                AssetBundleManager.Get().LoadRequest(typeof(AudioClip), "Bundle/Voice", voice.BundleName!);
        }
        _table.Reposition();
    }

    public override void BringIn()
    {
        base.BringIn();
        _scrollView.ResetPosition();
    }

    public override void CloseWindow()
    {
        StopVoice();
        base.CloseWindow();
    }

    /// <summary>
    /// Can be called when nothing plays; it then still clears the highlights and closes the
    /// description.
    /// </summary>
    public void StopVoice()
    {
        _currentVoice?.Stop();
        _currentVoice?.ReqDestroy();
        _currentVoice = null;
        foreach (var button in _buttonList)
            button.SetSelectState(false);
        _description.CloseWindow();
    }

    protected override void OnFrame()
    {
        // A null player compares unequal to false, so the cleanup runs once at the end of a voice
        // and not on each idle frame.
        if (_currentVoice?.isPlay() == false)
            StopVoice();
    }

    void SelectVoice(CharaInfoVoiceButton button)
    {
        // The parent screen may be playing a skill voice of its own, which would otherwise sound
        // over this one.
        _detailExtra.StopSkillVoice();
        StopVoice();
        if (button.Voice.IsLocked)
        {
            _descLabel.Text = button.Voice.ConditionText;
            _description.HideWindow();
            _description.BringIn();
            return;
        }
        _currentVoice = SoundManager.GetSePlayer().PlayVoice(button.Voice.BundleName!, Vector3.Zero, 1);
        // The player must outlive its sound, because OnFrame still asks it whether it plays;
        // StopVoice requests its destruction instead.
        _currentVoice?.bAutoDestroy = false;
        // When no player was obtained, the button stays unselected.
        button.SetSelectState(_currentVoice is not null);
    }
}
