using System.Numerics;
using static Veylorn.CharacterFactory;

namespace Veylorn;

/// <summary>One of the three places on the stage. Clips and tweens move its outer node and shakes the inner one, so both may run at once.</summary>
public sealed class EventCharaItem : Component
{
    public enum ShakeCharaType { Small, Medium, Large }

    public static readonly Color Dimmed = new(0.5f, 0.5f, 0.5f);
    static readonly float[] ShakeAmountList = [3, 10, 30];

    /// <summary>How much more light falls on a figure the darker it is tinted: at half their brightness people with dark skin would have no face left.</summary>
    const float Lift = 0.6f;

    [Ui] SceneObject _nullCharacter, _charaSprite;
    [Ui] Picture _charaTex;
    [Ui] ColorTween _charaTweenCol;
    [Ui] PositionTween _charaTweenPos;
    [Ui] ClipPlayer _charaAnim;

    int _charaId = -1, _colorChangeTargetCharaId = -1;
    Color? _heldColor;
    Color _light = Color.White;
    Routine? _shake;

    /// <summary>It belongs to a character: whoever comes to this place after them has colours of their own.</summary>
    Color? _constCol => _charaId == _colorChangeTargetCharaId ? _heldColor : null;

    /// <summary>Where it finds the pictures.</summary>
    public DramaAssets? Assets { get; set; }

    public int GetCurCharaId() => _charaId;
    public Color GetCurCharaColor() => _charaTex.Color;
    public SceneObject GetCharaTrans() => _charaSprite;
    public float GetCharaPosX() => Object.LocalX;
    public bool IsCharaShown() => _charaSprite.Active && _charaTex.Enabled;
    public bool IsTextureSet() => _charaTex.Texture is not null;
    public bool IsAnimPlaying() => _charaAnim.IsPlaying();
    public bool IsTweening => _charaTweenCol.Enabled || _charaTweenPos.Enabled;
    public void SetDepth(int depth) => _charaTex.Depth = depth;
    public void SetLight(Color light) => _light = light;

    public void Initialize()
    {
        StopShakeCoroutines();
        ResetEffects();
        DisableCharacter();
    }

    public void ResetEffects()
    {
        _charaAnim.Stop();
        InitCharaTSR();
    }

    void InitCharaTSR()
    {
        _charaTweenPos.Enabled = false;
        _nullCharacter.ResetLocal();
    }

    public bool SetCharaTexture(int charaID)
    {
        var name = GetCharaTextureNameWhole(charaID);
        var picture = _charaTex.Texture = Assets?.Find<Texture>(name);
        DebugUtils.AssertObject(picture, "CharaTexture is NULL!! name = " + name);
        _charaId = picture is null ? -1 : charaID;
        return _charaTex.Enabled = picture is not null;
    }

    /// <summary>Takes the character's picture unless it has it.</summary>
    public bool Hold(int charaID) => charaID == _charaId ? IsTextureSet() : SetCharaTexture(charaID);

    public void ShowCharacter(int charaID)
    {
        if (Hold(charaID))
            EnableCharacter();
    }

    void EnableCharacter()
    {
        FinishTweens();
        _charaSprite.Active = _charaTex.Enabled = true;
        _charaTex.Color = _constCol ?? Color.White;
    }

    public void DisableCharacter()
    {
        FinishConstColor();
        _charaSprite.Active = _charaTex.Enabled = false;
        _charaId = -1;
    }

    public void SetCharaSpriteActive(bool active)
    {
        _charaTex.Enabled = active;
        if (!active)
            FinishTweens();
    }

    public void SetColor(Color color)
    {
        if (_constCol is not null)
            return;
        FinishTweens();
        _charaTex.Color = color;
    }

    /// <summary>A colour that stays whoever speaks. The character may be still to come.</summary>
    public void SetConstColor(int charaId, Color? color)
    {
        FinishTweens();
        (_heldColor, _colorChangeTargetCharaId) = (color, charaId);
        if (_charaTex.Alpha > 0 && charaId == _charaId)
            _charaTex.Color = color ?? Color.White;
    }

    public void FinishConstColor() => SetConstColor(_charaId, null);

    public Wait TweenCharaColor(Color from, Color to, float duration)
    {
        FinishTweens();
        _charaSprite.Active = _charaTex.Enabled = true;
        _charaTweenCol.Fade(from, to, duration);
        return _charaTweenCol.Ended();
    }

    public Wait FadeIn(float duration) => TweenCharaColor(EventPlayer.ColorClear, _constCol ?? Color.White, duration);

    public IEnumerator Redden()
    {
        yield return TweenCharaColor(Color.White, EventPlayer.EffectColorRed, 0.05f);
        yield return TweenCharaColor(EventPlayer.EffectColorRed, Color.White, 0.1f);
    }

    /// <summary>The place is empty afterwards.</summary>
    public IEnumerator FadeOut(float duration, Color? from = null)
    {
        yield return TweenCharaColor(from ?? _charaTex.Color, EventPlayer.ColorClear, duration);
        DisableCharacter();
    }

    /// <summary>Several leave together.</summary>
    /// <param name="letters">"L", "C" and "R" among other words; all places without any.</param>
    /// <returns>Null when nobody is there to leave.</returns>
    public static IEnumerator? FadeOutAll(EventCharaItem[] slots, string[] letters, float duration)
    {
        var named = letters.Select(letter => slots.ElementAtOrDefault((int)EventParser.GetCharaPosType(letter))).OfType<EventCharaItem>().ToArray();
        var leaving = Array.FindAll(named.Length > 0 ? named : slots, slot => slot.IsCharaShown());
        return leaving.Length > 0 ? Leave() : null;

        IEnumerator Leave()
        {
            foreach (var slot in leaving)
                slot.TweenCharaColor(slot._charaTex.Color, EventPlayer.ColorClear, duration);
            yield return Wait.For(() => !Array.Exists(leaving, slot => slot.IsTweening));
            foreach (var slot in leaving)
                slot.DisableCharacter();
        }
    }

    /// <summary>Both count from the place of rest, where the picture is again afterwards.</summary>
    public IEnumerator TweenCharaPosition(float fromPosX, float toPosX, float duration)
    {
        FinishTweens();
        ResetEffects();
        (_charaTweenPos.From, _charaTweenPos.To, _charaTweenPos.Duration) = (Vector3.UnitX * fromPosX, Vector3.UnitX * toPosX, duration);
        _charaTweenPos.Restart();
        yield return _charaTweenPos.Ended();
        ResetEffects();
    }

    /// <param name="seconds">0 for the clip's own length.</param>
    public void PlayCharaAnim(string animName, float seconds)
    {
        _charaTweenPos.Enabled = false;
        if (_charaAnim[animName] is not { } state)
            return;
        (state.Speed, state.Time) = (seconds > 0 ? state.Length / seconds : 1, 0);
        _charaAnim.Play(animName);
    }

    public void CrossFadeAnim(string animName) => _charaAnim.Queue(animName, 0.3f);

    /// <param name="keep">Until it is stopped.</param>
    public void ShakeCharacter(ShakeCharaType strength, bool keep)
    {
        var (amount, pace) = (ShakeAmountList[(int)strength], keep && strength == ShakeCharaType.Large ? 0.08f : 0.05f);
        Shake(new(new(-amount), new(amount, 0), pace, pace), keep ? int.MaxValue : 3);
    }

    public void Shake(DramaShake shake, int count)
    {
        StopShakeCoroutines();
        _shake = StartRoutine(shake.Play(_charaSprite, count));
    }

    public void StopShakeCoroutines() => _shake?.Stop();

    public void FinishTweens()
    {
        _charaTweenCol.Settle();
        _charaTweenPos.Settle();
    }

    protected override void OnLate()
    {
        var tint = _charaTex.Color;
        // A colour that a script holds is meant as it is.
        var lift = _constCol is null ? 1 + Lift * (1 - MathF.Max(tint.R, MathF.Max(tint.G, tint.B))) : 1;
        _charaTex.Light = _light * new Color(lift, lift, lift);
    }
}
