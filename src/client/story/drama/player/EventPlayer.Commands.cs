/*
 * Carries out the stage commands of a drama: background, music, fades, shakes, items and the look
 * of a memory. ExecNormalCommand picks the action and hands back an enumerator where the line has
 * to wait, or null where play goes on; commands it doesn't know go to ExecEffectCommand. Fades,
 * flashes and the change into a memory share _effectSprite and _effectTweener, and a fade-out
 * takes its colour from the fade before it. OnLate keeps the picture up to date by filling in a
 * background that was still loading, relighting the figures and fitting the scale to the window.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using static Veylorn.EventParser;

namespace Veylorn;

// What happens around the figures. A command answers the steps for which its line waits, or null when it is over at once.
public sealed partial class EventPlayer
{
    /// <summary>
    /// The depths interlock with those of the figures, 112 to 115: items go to 111 behind them or
    /// 116 before them, a back fade covers only the usual background at 5, and a front fade at 2001
    /// covers even a front background at 2000.
    /// </summary>
    const int DefaultBgDepth = 5, BackFadeDepth = 6, BackItemDepth = 111, FrontItemDepth = 116, FrontBgDepth = 2000, FrontFadeDepth = 2001;
    const float FadeTime = 0.5f, ItemFadeTime = 0.3f;
    static readonly DramaShake BackgroundShake = new(new(-5), new(5), 0.1f, 0);

    [Ui] Picture _bgTex;
    [Ui] SceneObject _bgTrans, _nullPastScene, _fieldShade;
    [Ui] PositionTween _bgTweener;
    [Ui] DramaEffectBgDecoration _bgDeco;
    [Ui] DramaItem _item;
    [Ui] Sprite _effectSprite;
    [Ui] ColorTween _effectTweener;
    [Ui] Sprite[] _pastSceneFadeSprites;

    string _bgTexName = "";
    /// <summary>The background that the figures are lit by.</summary>
    Texture? _lamp;
    Routine? _shakeBG, _shakeCamera;

    public bool IsBgSet() => _bgTexName != "";

    public void HideBG(bool hide) => _planeBG.Active = _bgTex.Object.Active = !hide;

    /// <summary>Plays over a battle, which is dimmed so that the speakers stand out from its units.</summary>
    public void PlayOverField()
    {
        HideBG(true);
        _fieldShade.Active = true;
    }

    /// <param name="id">Negative for none.</param>
    public void SetBgTexture(int id)
    {
        // The request goes out first; if the texture is not there yet, the name stored next lets
        // OnLate try again.
        PreloadBgTexture(id);
        _bgTexName = BackgroundOf(id);
        _bgTex.Texture = GetCharaTexture(_bgTexName);
        // A negative id clears the name and the picture but leaves the object's visibility alone,
        // whereas a valid id also shows a background that was hidden.
        _bgTex.Object.Active |= id >= 0;
    }

    public void PreloadBgTexture(int id) => _assets.Request<Texture>(DramaAssets.Backgrounds, BackgroundOf(id));

    protected override void OnLate()
    {
        // A background may be set before it has arrived.
        if (_bgTex.Texture is null && IsBgSet())
            _bgTex.Texture = GetCharaTexture(_bgTexName);
        // Comes after the late texture has been filled in, so that the figures are lit by it in
        // the same pass.
        LightFigures();
        // A window that is taller than the usual ones would show a bare edge.
        _bgTrans.LocalScale = _bgDeco.Object.LocalScale = _nullPastScene.LocalScale = new(ScreenCover.Excess(Object));
    }

    void LightFigures()
    {
        // A hidden background gives no light source, so hiding it or showing it again relights the
        // figures as well.
        var lamp = _bgTex.Object.Active ? _bgTex.Texture : null;
        // Called on each late update, so the light is worked out again only when the source has
        // changed.
        if (lamp == _lamp)
            return;
        _lamp = lamp;
        var light = StageLight.Of(lamp);
        foreach (var slot in _charaItem)
            slot.SetLight(light);
    }

    static string BackgroundOf(int id) => id < 0 ? "" : $"EventBG_{id}";
    /// <summary>
    /// An argument that is not a number selects decoration 0.
    /// </summary>
    static int DecorationOf(EventItem line) => IsNumber(line._dialog, out int id) ? id : 0;

    /// <summary>A cue, an introduction and a loop parted by ":", or "stop".</summary>
    public static void PlayMusic(string argument)
    {
        var music = SoundManager.GetBgmPlayer();
        // "a:b" plays a as the introduction and b as the loop. A text without a colon is played as
        // one cue, and an empty one counts as "stop".
        if (argument is "" or "stop")
            music.FadeOut(FadeTime);
        else if (argument.Split(':', 2) is [var intro, var loop])
            music.PlayIntroLoop(intro, loop);
        else
            music.Play(argument);
    }

    /// <summary>
    /// Returned steps have not begun yet: the iterators here do nothing until the caller advances
    /// them. The other cases take effect before the method returns.
    /// </summary>
    IEnumerator? ExecNormalCommand(EventItem line, Normal_CommandType command)
    {
        var argument = line._dialog;
        switch (command)
        {
            case Normal_CommandType.BGM:
                _isPlayingDramaBGM = true;
                PlayMusic(argument);
                break;
            case Normal_CommandType.SE when argument != "":
                Sfx.Play(argument);
                break;
            case Normal_CommandType.BG or Normal_CommandType.BG_Front:
                // Anything but a number becomes -1, which takes the picture away.
                SetBgTexture(IsNumber(argument, out int id) ? id : -1);
                _bgTex.Depth = command == Normal_CommandType.BG ? DefaultBgDepth : FrontBgDepth;
                break;
            case Normal_CommandType.BG_Hide:
                // Hides for any argument except "false", which brings the background back.
                HideBG(argument != "false");
                break;
            case Normal_CommandType.FadeIn:
                var isFront = line._windowType is Window_CommandType.FadeFront or < 0;
                // The alpha of a written colour is dropped, so the fade ends opaque. In front it
                // covers the figures too, otherwise only what lies behind them.
                return FadeIn(ColorOf(argument).WithAlpha(1), FadeTime, isFront ? FrontFadeDepth : BackFadeDepth);
            case Normal_CommandType.FadeOut:
                return FadeOut(FadeTime);
            case Normal_CommandType.Flash:
                return Flash(ColorOf(argument).WithAlpha(1));
            case Normal_CommandType.MulCharaOut:
                return EventCharaItem.FadeOutAll(_charaItem, line.Arguments, line.GetSpeed(0.4f));
            case Normal_CommandType.Wait:
                return Wait.Seconds(line.GetSpeed(1)).AsSteps();
            case Normal_CommandType.Item or Normal_CommandType.ItemBG:
                var depth = command == Normal_CommandType.Item ? FrontItemDepth : BackItemDepth;
                // The item appears at the x position of the line's slot, or at 0 when the line
                // names none.
                return _item.Show(_assets, line.Arguments, SlotOf(line)?.GetCharaPosX() ?? 0, depth, ItemFadeTime);
            case Normal_CommandType.ItemOut:
                return _item.FadeOut(ItemFadeTime);
            case Normal_CommandType.Quake:
                ShakeCamera((int)line.GetSpeed(1));
                break;
            case Normal_CommandType.QuakeStart:
                ShakeBG(argument);
                break;
            case Normal_CommandType.QuakeEnd:
                StopShakeBG();
                break;
            case Normal_CommandType.PastScene:
                return SetPastScene(argument);
            case Normal_CommandType.BgDecoFront_FadeShow or Normal_CommandType.BgDecoFront_Show:
                _bgDeco.ShowDeco(DecorationOf(line), isSkip: command == Normal_CommandType.BgDecoFront_Show);
                break;
            case Normal_CommandType.BgDecoFront_FadeHide or Normal_CommandType.BgDecoFront_Hide:
                _bgDeco.HideDeco(isSkip: command == Normal_CommandType.BgDecoFront_Hide);
                break;
            default:
                ExecEffectCommand(line, command);
                break;
        }
        return null;
    }

    /// <summary>
    /// Leaves the sprite enabled at full colour when it ends; the screen stays covered until a
    /// FadeOut.
    /// </summary>
    IEnumerator FadeIn(Color color, float duration, int depth)
    {
        (_effectSprite.Enabled, _effectSprite.Depth) = (true, depth);
        _effectTweener.Fade(color.WithAlpha(0), color, duration);
        yield return _effectTweener.Ended();
    }

    IEnumerator FadeOut(float duration, float delay = 0)
    {
        // To still holds the colour of the last fade, so the cover vanishes in the colour in which
        // it came. Its alpha may be 0 after an earlier fade-out, hence the explicit 1 at the
        // start.
        _effectTweener.Fade(_effectTweener.To.WithAlpha(1), _effectTweener.To.WithAlpha(0), duration, delay);
        yield return _effectTweener.Ended();
        _effectSprite.Enabled = false;
    }

    IEnumerator Flash(Color color)
    {
        yield return FadeIn(color, 0.1f, FrontFadeDepth);
        yield return FadeOut(FadeTime);
    }

    void ShakeCamera(int count)
    {
        // A quake still running is stopped first, so that two routines don't move _baseTrans at
        // once.
        _shakeCamera?.Stop();
        _shakeCamera = StartRoutine(DramaShake.Quake.Play(_baseTrans, count));
    }

    /// <param name="argument">"r" for random jolts, or "h:0.3" and "v:0.3" to sway in so many seconds.</param>
    void ShakeBG(string argument)
    {
        // Clears both kinds of shake, the routine and the tween, since either may be running and
        // both move the background.
        StopShakeBG();
        if (argument is "" or ['r', ..])
        {
            _shakeBG = StartRoutine(BackgroundShake.Play(_bgTrans));
            return;
        }
        (_bgTweener.From, _bgTweener.To) = argument[0] switch
        {
            'h' => (new(-7, 0, 0), new(7, 0, 0)),
            'v' => (Vector3.Zero, new(0, 14, 0)),
            _ => (Vector3.Zero, Vector3.Zero),
        };
        // "h:0.3" gives 0.3 seconds, and a longer time is cut to LongestPause. A bare "h", or a
        // time that can't be read, gives 0.5.
        _bgTweener.Duration = argument.Length > 2 && IsNumber(argument[2..], out float seconds) ? Math.Min(seconds, LongestPause) : 0.5f;
        _bgTweener.Restart();
    }

    void StopShakeBG()
    {
        // The position goes back to zero because a shake may be cut off halfway.
        _shakeBG?.Stop();
        (_bgTweener.Enabled, _bgTrans.LocalPosition) = (false, Vector3.Zero);
    }

    /// <summary>The edges of the picture fade while somebody remembers.</summary>
    IEnumerator? SetPastScene(string argument)
    {
        // Without a mode the memory look is hidden, and of several modes the last one counts.
        // "black:show" shows black edges at once, while "start" and "end" go through a white
        // screen.
        var (color, mode) = (Color.White, "hide");
        foreach (var token in Tokens().Matches(argument).Select(match => match.Value))
            if (token is "white" or "black" or "red" || token.StartsWith("Color[", StringComparison.Ordinal))
                color = ColorOf(token);
            else
                mode = token;
        // Each edge runs from the full colour to the same colour with alpha 0, so it blends into
        // the picture.
        foreach (var edge in _pastSceneFadeSprites)
            edge.Gradient = (color, color.WithAlpha(0));
        if (mode is "start" or "end")
            return Toggle(mode == "start" ? 1 : FadeTime);
        _nullPastScene.Active = mode == "show";
        return null;

        IEnumerator Toggle(float duration)
        {
            yield return FadeIn(Color.White, duration, FrontFadeDepth);
            // The switch happens between the two fades, while white covers the stage, so the
            // change itself is not seen. The delay then holds the white for another half second.
            _nullPastScene.Active = !_nullPastScene.Active;
            yield return FadeOut(FadeTime, delay: FadeTime);
        }
    }

    static Color ColorOf(string word) => word switch
    {
        "black" => Color.Black,
        "red" => EffectColorRed,
        _ => (word.StartsWith("Color[", StringComparison.Ordinal) ? GetEditorFormatColor(word) : null) ?? Color.White,
    };

    /// <summary>Reads "[r:g:b:a]", each from 0 to 255, anywhere in a text.</summary>
    static Color? GetEditorFormatColor(string text)
    {
        // "[255:128:0:255]" gives 1, about 0.5, 0 and 1. Fewer than four numbers give null, which
        // ColorOf turns into white.
        if (Channels().Match(text) is not { Success: true } match)
            return null;
        return new(Share(1), Share(2), Share(3), Share(4));

        // The pattern lets through digits only, so the fallback of 1 is left for numbers too large
        // for an int.
        float Share(int channel) => IsNumber(match.Groups[channel].Value, out int value) ? value / 255f : 1;
    }

    /// <summary>
    /// The colour form comes first because it contains colons itself: "Color[255:0:0:255]:start"
    /// yields two tokens, not five.
    /// </summary>
    [GeneratedRegex(@"Color\[[^\]]*\]|[^:]+")]
    private static partial Regex Tokens();

    [GeneratedRegex(@"\[(\d+):(\d+):(\d+):(\d+)[^\]]*\]")]
    private static partial Regex Channels();
}
