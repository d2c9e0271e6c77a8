/*
 * Presents a finished search as one coroutine: the character slides in, the grade appears, the
 * reward text follows, then come experience and, if the level rose, the level-up screen. Each step
 * starts its clip, waits in Until, and jumps the clip to its end so that a tap leaves the same
 * picture as waiting. The steps share _isTapped, which OnTap sets and Until clears. The store must
 * hold the reward text and growth before Initialize is called.
 */
using static Veylorn.SearchUtil;

namespace Veylorn;

/// <summary>The character is back: how well the search went, what it has found, and what it has learned. A tap cuts each step short.</summary>
public sealed class PanelSearchResult : Component, IWindow
{
    public enum EffectType { None, NormalSuccess, GreatSuccess, SuperSuccess }

    const string CharaClip = "Special_2", TextClip = "BattleHissatuJimaku_1";
    const float CharaSeconds = 1, SuccessSoundAt = 0.28f, TextSeconds = 3, ExpSeconds = 2, MusicFade = 0.2f, LowMusic = 0.3f;

    /// <summary>
    /// Indexed by EffectType, so the order must match the enum; the reward window uses it too, with
    /// the store's result type.
    /// </summary>
    public static readonly string[] GradeTexts = ["", "成功", "大成功！", "超成功！！"];

    [Ui] Picture _chara;
    [Ui] Label _grade, _resultText;
    [Ui] ClipPlayer _charaAnimation, _successAnimation, _textAnimation;
    [Ui] TreasureChest _treasureBox;
    [Ui] SceneObject _superTiles, _superEffect, _nullOutcome, _nullLvUp;
    [Ui] SearchLvGage _LvGauge;

    bool _isTapped;

    public static PanelSearchResult Create(SceneObject parent) => Resources.Instantiate<PanelSearchResult>(SearchUtil.Templates + "Search_Result", parent)!;

    public bool IsOpen() => true;

    /// <param name="finishCallback">Called once. The presentation stays behind whatever follows, until it is destroyed.</param>
    public void Initialize(int charaId, EffectType type, Action finishCallback) => StartRoutine(Present(charaId, type, finishCallback));

    public void DestroyWindow() => Object.Destroy();

    void OnTap() => _isTapped = true;

    IEnumerator Present(int charaId, EffectType type, Action finished)
    {
        // The picture is loaded before the first clip starts, so the character does not slide in
        // blank.
        var picture = new AssetWait<Texture>("Trimmed_Whole", CharaPicture.Whole(charaId));
        yield return picture;
        _chara.Texture = picture.Asset;
        yield return CharaIn(type);
        yield return SuccessIn(type);
        yield return TextIn(type);
        // Experience is skipped as a whole if the result, the earlier level or the new one is
        // missing.
        if (Store._charaResult is { prev: { } prev, now: { } now } growth)
        {
            yield return GetEXP(prev, now);
            if (now.lv > prev.lv)
                yield return LevelUp(growth);
        }
        // Only the outcome is hidden here. The object itself stays until DestroyWindow is called.
        _nullOutcome.Active = false;
        finished();
    }

    IEnumerator CharaIn(EffectType type)
    {
        Sfx.Play("SE_SUCCESS_SLIDE");
        _superTiles.Active = type >= EffectType.GreatSuccess;
        Start(_charaAnimation, CharaClip);
        // Ends at whichever comes first, one second or the end of the clip, unlike TextIn, which
        // waits for both.
        yield return Until(seconds => seconds > CharaSeconds || !_charaAnimation.IsPlaying());
        _charaAnimation.JumpToEnd(CharaClip);
    }

    IEnumerator SuccessIn(EffectType type)
    {
        // Clip numbers start at 0 and sound numbers at 1: GreatSuccess, which is 2, plays
        // Search_result_01_in and SE_SUCCESS_02.
        var clip = $"Search_result_{(int)type - 1:D2}_in";
        SoundManager.GetBgmPlayer().FadeOut(MusicFade, LowMusic);
        _grade.Text = GradeTexts[(int)type];
        Start(_successAnimation, clip);
        yield return Until(static seconds => seconds > SuccessSoundAt);
        Sfx.Play($"SE_SUCCESS_0{(int)type}");
        // The next Until would clear the tap and wait for the whole clip, so a tap during the
        // first wait has to be checked here. The sound plays either way.
        if (!_isTapped)
            yield return Until(_ => !_successAnimation.IsPlaying());
        _successAnimation.JumpToEnd(clip);
        SoundManager.GetBgmPlayer().FadeIn(MusicFade);
    }

    IEnumerator TextIn(EffectType type)
    {
        Sfx.Play("SE_ITEM_GET_MANY");
        (_superEffect.Active, _treasureBox.kind, _resultText.Text) = (type == EffectType.SuperSuccess, (int)type, Store._rewardText ?? "");
        Start(_textAnimation, TextClip);
        yield return Until(seconds => seconds > TextSeconds && !_textAnimation.IsPlaying());
        _textAnimation.JumpToEnd(TextClip);
    }

    IEnumerator GetEXP(CharaLvInfo prev, CharaLvInfo now)
    {
        // Level and progress in one number: level 5 with a rate of 0.25 becomes 5.25. The gauge is
        // shown as maxed only if nothing was gained and the level is the highest.
        var (from, to) = (prev.lv + prev.expRate, now.lv + now.expRate);
        _LvGauge.SetExperience(from, to, $"EXP+{Store._expData?.exp}", maxLv: from == to && now.lv == now.maxlv);
        yield return Until(static seconds => seconds > ExpSeconds);
        // Brings the gauge to its target if a tap cut the filling short. That can set off the
        // level-up clip, so it is hidden afterwards.
        _LvGauge.SkipExperience();
        _LvGauge.resetLevelUp();
    }

    IEnumerator LevelUp(CharaResultInfo growth)
    {
        (growth.charaTex, _nullOutcome.Active, _chara.Enabled) = (_chara.Texture, false, false);
        // The level-up screen gets the texture already loaded, and this picture is hidden until
        // that screen is done.
        var screen = PanelLvUpSearch.Create(_nullLvUp);
        screen.SetLevelUpInfo(growth);
        yield return Wait.For(screen.IsDone);
        screen.Object.Destroy();
        _chara.Enabled = true;
    }

    static void Start(ClipPlayer animation, string clip)
    {
        animation.Object.Active = true;
        animation.Restart(clip);
    }

    /// <summary>Ends with a tap, too.</summary>
    IEnumerator Until(Func<float, bool> isOver)
    {
        // Forgets earlier taps, so each tap ends one wait and not the following ones as well.
        _isTapped = false;
        for (var seconds = 0f; !_isTapped && !isOver(seconds); seconds += Time.Delta)
            yield return null;
    }
}
