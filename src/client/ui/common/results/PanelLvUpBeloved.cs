/*
 * Plays the celebration of a risen affection level in steps: the old level comes in, the new one
 * replaces it with gains, voice and perhaps a grade animation, and then a tap is awaited.
 * SetLevelUpInfo works out the values and starts the first step. OnFrame moves on when the step's
 * time is over and its animations have stopped, while OnTap cuts a step short. The owner polls
 * IsDone, and removing the panel is left to it.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A character has grown fonder of the player: the level in the heart rises, and round levels are celebrated.</summary>
public sealed partial class PanelLvUpBeloved : Component
{
    enum STATE { PLAYING_IN, PLAYING_LVUP, SHOW_INFOMATION, WATING_TAP, END }

    const string LPUP_ANIM = "Result_Logo_Dear00", STATUSUP_ANIM = "Result_Heart_Status_01";

    [Ui] Picture _charaTex;
    [Ui] ClipPlayer _animCtrl, _animGradeUpCtrl, _animStatusUpCtrl;
    [Ui] SceneObject _belovePlate, _fadeBG;
    [Ui] Tween _heartTween;
    [Ui(Optional = true)] Tween? _heartMoveTween;
    [Ui(Optional = true)] Label? _statusUpLabel;
    /// <summary>Brings the notice that a short story has opened.</summary>
    [Ui] PositionTween _tweenInfoWindow;
    [Ui] Label _openInfoName;

    /// <summary>
    /// The effect may hang below _uiRoot, outside this panel, so OnDestroy removes it explicitly.
    /// </summary>
    SceneObject? _uiRoot, _effectObj;
    STATE _state;
    int _charaId, _nowLv, _prevLv;
    /// <summary>How long the step lasts at least, and how long a tap can't shorten it.</summary>
    float _waitTime, _skipTime;
    int _hpUpValue, _atkUpValue;
    string _lvUpVoiceName = "";
    SePlayer.SEPoolCtrl? _voiceCtrl;
    BelovedGrade _grade = BelovedGrade.Of(0, 0);

    public bool isPlayingVoice => _voiceCtrl?.isPlay() == true;

    public void SetUiRoot(SceneObject? uiRoot) => _uiRoot = uiRoot;
    public void SetBgEnable(bool enable) => _fadeBG.Active = enable;

    /// <param name="texture">Stands there until the character's glad one has come.</param>
    public void SetCharaTex(Texture? texture)
    {
        _charaTex.ShowNew(texture);
        // Uses _charaId, so SetLevelUpInfo has to be called first.
        _charaTex.LoadTextureFromBundle("Trimmed_Whole", CharaPicture.Celebrating(_charaId), Object);
    }

    public bool IsDone() => _state == STATE.END;

    public void SetLevelUpInfo(int charaId, int nowLv, int prevLv)
    {
        (_charaId, _nowLv, _prevLv, _grade) = (charaId, nowLv, prevLv, BelovedGrade.Of(nowLv, prevLv));
        if (DataManager.chara.get(charaId) is { } chara)
        {
            // The second voice is for a passed multiple of ten, a passed thousand or the top
            // level.
            _lvUpVoiceName = IsGradeUpLv(nowLv, prevLv) || IsSuperGradeUpLv(nowLv, prevLv) ? chara.Beloved2Voice : chara.Beloved1Voice;
            if (nowLv > 0)
            {
                // CalcStatusUp gives the whole bonus at a level, so the gain is a difference: 30
                // attack at the old level and 45 at the new one show as 15.
                daCharaFavorLv.CalcStatusUp(chara.isVersion3, prevLv, out var atk, out var hp);
                daCharaFavorLv.CalcStatusUp(chara.isVersion3, nowLv, out _atkUpValue, out _hpUpValue);
                (_atkUpValue, _hpUpValue) = (_atkUpValue - atk, _hpUpValue - hp);
            }
        }
        BeginIn();
    }

    protected override void OnEnable() => Gestures.Listen(this, tap: OnTap);
    /// <summary>
    /// This picture is for the grade animation, and ShowHeart switches it on again in BeginLevelUp.
    /// </summary>
    protected override void OnStart() => _heartBaseSubTex.Object.Active = false;
    protected override void OnDestroy()
    {
        EndVoice();
        _effectObj?.Destroy();
    }

    protected override void OnFrame()
    {
        // By steps of one length, so that a slow screen still shows every picture.
        _waitTime -= Time.Step;
        _skipTime -= Time.Step;
        if (_waitTime > 0)
            return;
        // The wait time is only a minimum; a longer animation, voice or notice still holds the
        // step.
        if (_state == STATE.PLAYING_IN && !_animCtrl.IsPlaying(LPUP_ANIM))
            BeginLevelUp();
        else if (_state == STATE.PLAYING_LVUP && !_heartTween.Enabled && !isPlayingVoice && !_animStatusUpCtrl.IsPlaying(STATUSUP_ANIM) && !_tweenInfoWindow.Enabled)
            BeginWait();
    }

    void BeginIn()
    {
        _state = STATE.PLAYING_IN;
        ShowLevel(_prevLv);
        ShowHeart(_prevLv, _heartBaseTex, _heartBaseEffTex);
        _belovePlate.Active = true;
        _animCtrl.Play(LPUP_ANIM);
        // Chosen by the new level, although the heart and the number still show the old one.
        ShowEffect(_nowLv <= daCharaFavorLv.HEART_ICON_CHANGE_LEVEL_01 ? "UE_Heart_Get_a" : _nowLv <= daCharaFavorLv.HEART_ICON_CHANGE_LEVEL_02 ? "UE_Heart_Get_b" : "UE_Heart_Get_c");
        (_waitTime, _skipTime) = (2, 0.25f);
        Sfx.Play("JINGLE_SHINAIDO_UP_01");
        SoundManager.GetBgmPlayer().FadeOut(0.3f, 0.25f);
    }

    void BeginLevelUp()
    {
        _state = STATE.PLAYING_LVUP;
        EndVoice();
        ShowLevel(_nowLv);
        _heartTween.Restart();
        (_waitTime, _skipTime) = (1, 0.5f);
        var clip = _animStatusUpCtrl[STATUSUP_ANIM];
        if (_atkUpValue > 0 || _hpUpValue > 0)
        {
            // A gain below 1 is left out: 0 attack and 5 HP give "HP+5", while 3 and 5 give "ATK+3
            // HP+5".
            _statusUpLabel?.Text = _atkUpValue < 1 ? $"HP+{_hpUpValue}" : _hpUpValue < 1 ? $"ATK+{_atkUpValue}" : $"ATK+{_atkUpValue} HP+{_hpUpValue}";
            _animStatusUpCtrl.Play(STATUSUP_ANIM);
        }
        if (_lvUpVoiceName.Length > 0)
            _voiceCtrl = SoundManager.GetSePlayer().PlayVoice(_lvUpVoiceName, Vector3.Zero, 1);
        // An empty clip name means that this rise has no grade animation.
        if (_grade.Clip.Length > 0)
        {
            if (_grade.Effect.Length > 0)
                ShowEffect(_grade.Effect);
            ShowHeart(_nowLv, _heartBaseSubTex);
            _animGradeUpCtrl.Play(_grade.Clip);
            clip = _animGradeUpCtrl[_grade.Clip];
            // The step lasts until one second before the time that PlaySE returns: 3.5 makes it
            // 2.5, while 1.5 leaves it at 1. The jingle gets 0.5 instead of 1 when a voice was
            // started.
            if (_grade.Jingle.Length > 0)
                _waitTime = Math.Max(_waitTime, SoundManager.GetSePlayer().PlaySE(_grade.Jingle, _voiceCtrl is null ? 1 : 0.5f) - 1);
        }
        if (!IsOpenInfoLv(_nowLv, _prevLv))
            return;
        _openInfoName.Text = DataManager.chara.get(_charaId)?.name ?? "";
        // The notice waits for the length of the grade clip, or of the status clip if there is no
        // grade. The status clip counts even when no gain is shown.
        _tweenInfoWindow.Delay = clip?.Length ?? 0;
        _tweenInfoWindow.PlayForward();
        _waitTime = Math.Max(_waitTime, 0.4f);
    }

    void BeginWait()
    {
        _state = STATE.WATING_TAP;
        SoundManager.GetBgmPlayer().FadeIn(0.5f);
        SequenceManager.ShowTouchPlease(true);
    }

    void OnTap(int finger, Vector2 at)
    {
        // The pattern covers both playing states before the && applies, so _skipTime guards both
        // of them. The last tap isn't held back by it.
        if (_state is STATE.PLAYING_IN or STATE.PLAYING_LVUP && _skipTime > 0)
            return;
        switch (_state)
        {
            case STATE.PLAYING_IN:
                End(_animCtrl, LPUP_ANIM);
                End(_heartMoveTween);
                _effectObj?.Destroy();
                BeginLevelUp();
                break;
            case STATE.PLAYING_LVUP:
                SkipLevelUp();
                // The voice goes on after this skip; the next tap ends it.
                BeginWait();
                break;
            case STATE.WATING_TAP:
                SequenceManager.ShowTouchPlease(false);
                EndVoice();
                _state = STATE.END;
                break;
        }
    }

    void SkipLevelUp()
    {
        End(_heartTween);
        End(_animStatusUpCtrl, STATUSUP_ANIM);
        if (_grade.Clip.Length > 0)
        {
            _effectObj?.Destroy();
            End(_animGradeUpCtrl, _grade.Clip);
            SoundManager.GetSePlayer().Stop(_grade.Jingle);
        }
        End(_tweenInfoWindow);
    }

    static void End(ClipPlayer player, string clip)
    {
        if (player[clip] is not { IsPlaying: true } state)
            return;
        // Sampling the last frame before the stop leaves the parts in their final pose. A clip
        // that isn't playing is left untouched.
        player.Sample(clip, state.Length);
        player.Stop(clip);
    }

    static void End(Tween? tween)
    {
        if (tween is not { Enabled: true })
            return;
        tween.Sample(1, isFinished: true);
        // OnFrame takes an enabled tween for a running one, so it is switched off here.
        tween.Enabled = false;
    }

    void EndVoice()
    {
        _voiceCtrl?.ReqDestroy();
        _voiceCtrl = null;
    }

    void ShowEffect(string name) => _effectObj = Templates.Create("Effect/Prefab/" + name, _uiRoot ? _uiRoot : Object);
}
