/*
 * Moves, scales and fades a floating text for a limited time, then hands it to a callback. A use
 * runs from initializeDefault through SetDamageTxt to Show, which starts the countdown in
 * _counter; StandAbove must come before Show to have an effect on it, and StandAside needs the
 * measures that SetDamageTxt takes. Each frame OnFrame lets Move place the text and LetterScale
 * shape its letters. When the countdown is spent, RunOut leads to DestroyDamageObject, whose flag
 * blocks further orders until the next initializeDefault.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A number or word that rises from a unit, fades, and hands itself back.</summary>
public class TxtDamageBase : Component
{
    const float PopSeconds = 0.15f, StartY = -30, RiseSpeed = 75, RiseHeight = 37.5f, StepSpeed = 400, WeakSize = 2, Degrees = MathF.PI / 180, Gap = 18;

    [Ui] Label _damageTxt, _damageNumTxt, _weakTxt;
    [Ui] Sprite _iconSprite, _weakCase;
    [Ui] SceneObject _weakNode;

    /// <summary>Seconds that it is seen, and that it rises.</summary>
    public float _dispTime = 1, _animMaxTime;
    public bool _alphaAnim = true;

    /// <summary>
    /// Here -1 means "not set": no usual time recorded yet, or no pop of the count running.
    /// _counter runs down to the end, while _timeCount runs up from the start.
    /// </summary>
    float _usualDispTime = -1, _timeCount, _counter, _textY, _scale = 1, _attackMergeTimeCount = -1, _lift, _left, _middle, _aside;
    Vector3 _textPos;
    eMoveType _moveType;
    eTextAnim _textAnim;
    bool _bDestroy;
    Color _darkOutline;
    Action<TxtDamageBase>? _destroyCallback;

    /// <summary>It is back in its pool, and takes no more orders.</summary>
    public bool IsDestroy => _bDestroy || IsDestroyed;

    protected override void OnCreate()
    {
        // Kept because SetDamageTxt may turn the label's outline white and needs this colour to
        // restore it.
        _darkOutline = _damageTxt.EffectColor;
        if (_usualDispTime < 0)
            initializeDefault();
    }

    public void SetDestroyCallback(Action<TxtDamageBase>? callback)
    {
        _destroyCallback = callback;
        if (callback is null)
            DebugUtils.LogError("引数のコールバックが指定されていません.");
    }

    public virtual void initializeDefault()
    {
        // The first call records the display time, and later calls restore it, so a time changed
        // for one use does not leak into the next.
        if (_usualDispTime < 0)
            _usualDispTime = _dispTime;
        _iconSprite.Object.Active = _damageNumTxt.Object.Active = _weakNode.Active = Object.Active = false;
        _damageTxt.Object.LocalScale = _damageNumTxt.Object.LocalScale = Vector3.One;
        _bDestroy = false;
        _alphaAnim = true;
        _dispTime = _usualDispTime;
        _counter = 0;
        _attackMergeTimeCount = -1;
        _lift = _aside = 0;
        Side = 0;
    }

    public virtual void SetDamageTxt(string? text, Color color, float scale, eMoveType move, eIconType icon, string? mark, eTextAnim anim)
    {
        if (IsDestroy)
            return;
        (_damageTxt.Text, _damageTxt.Color) = (text ?? "", color);
        // Pure blue, for a blow that hardly hurts, would be lost in a dark line.
        _damageTxt.EffectColor = Brightness(color) < 0.31f ? Color.White : _darkOutline;
        _scale = scale;
        _timeCount = 0;
        _moveType = move;
        _textAnim = anim;
        // This line and the next overwrite what TxtDamage.SetAnimationParameter sets, so that
        // method has to be called after this one.
        _alphaAnim = true;
        _animMaxTime = _dispTime;
        _left = _damageTxt.Min.X;
        if (icon == eIconType.None && string.IsNullOrEmpty(mark))
            return;
        // The signs line up before the number, however long it is.
        var x = _damageTxt.Min.X - Gap;
        if (icon != eIconType.None)
        {
            _iconSprite.SpriteName = icon == eIconType.Fire ? "btl_gui_StatusMark01" : "btl_gui_StatusMark02";
            (_iconSprite.Object.Active, _iconSprite.Object.LocalX) = (true, x);
            x -= 2 * Gap;
        }
        _weakCase.SpriteName = move == eMoveType.Weak ? "btl_gui_status_upBase_02" : "btl_gui_status_upBase_01";
        (_weakNode.Active, _weakNode.LocalX, _weakTxt.Text) = (!string.IsNullOrEmpty(mark), x, mark ?? "");
        // The left edge lies one Gap beyond the middle of the last sign. With Min.X at -30, an
        // icon sits at -48 and a mark after it at -84, which gives -102; with the icon alone x is
        // already one step too far, so -84 + 18 gives -66.
        _left = _weakNode.Active ? x - Gap : x + Gap;
    }

    /// <summary>Leaves room below for another text that stays as long.</summary>
    public void StandAbove(int lift) => _lift = lift;

    public bool StandsAbove => _lift != 0;

    /// <summary>1 is right of the middle, -1 left of it, with all its signs.</summary>
    public int Side { get; private set; }

    /// <summary>Leaves the other half to another text. One that is already seen goes there.</summary>
    public void StandAside(int side)
    {
        // A Weak text grows to WeakSize, so its room is measured at full size. At scale 1 with
        // _left at -66, side 1 shifts a normal text by 66 and a weak one by 132, which puts its
        // left edge on the middle.
        var size = _moveType == eMoveType.Weak ? _scale * WeakSize : _scale;
        (Side, _aside) = (side, size * (side > 0 ? -_left : side < 0 ? -_damageTxt.Max.X : 0));
    }

    public virtual void Show(Vector3 at)
    {
        if (IsDestroy)
            return;
        // The middle is kept without the shift, so that a later StandAside can still move the text
        // and Move can slide it over.
        _middle = at.X;
        Object.LocalPosition = _textPos = new(_middle + _aside, at.Y + StartY + _lift, 0);
        Object.LocalScale = new(_scale);
        (_timeCount, _textY, _counter, Object.Active) = (0, 0, _dispTime, true);
    }

    public virtual void DestroyDamageObject()
    {
        if (IsDestroy)
            return;
        // Set before the callback, so a call back into this method returns at once.
        _bDestroy = true;
        _destroyCallback?.Invoke(this);
    }

    /// <summary>One more blow like this one: it shows how many, and stays a while longer.</summary>
    protected void ShowTimes(int times)
    {
        (_damageNumTxt.Object.Active, _damageNumTxt.Object.LocalX, _damageNumTxt.Text) = (true, _damageTxt.Max.X, $"×{times}");
        (_attackMergeTimeCount, _counter) = (0, _dispTime);
    }

    /// <summary>
    /// Green weighs most. Pure blue gives 0.11 and pure red 0.3, both under the 0.31 limit in
    /// SetDamageTxt, so both get the white outline; pure green, at 0.59, keeps the dark one.
    /// </summary>
    static float Brightness(Color color) => 0.3f * color.R + 0.59f * color.G + 0.11f * color.B;

    /// <summary>
    /// Only the end of the countdown comes through here. TxtDamage uses that to tell its gauge,
    /// which a direct call to DestroyDamageObject does not do.
    /// </summary>
    protected virtual void RunOut() => DestroyDamageObject();

    protected override void OnFrame()
    {
        if (_bDestroy || Hud.IsPaused)
            return;
        if (_attackMergeTimeCount >= 0)
        {
            var share = Math.Min(1, (_attackMergeTimeCount += Time.Delta) / PopSeconds);
            // The count starts near 2.2 times its size and settles at 1 as the cosine falls to 0;
            // halfway through it is about 1.85.
            _damageNumTxt.Object.LocalScale = new(1 + 1.2f * MathF.Cos(share * MathF.PI / 2));
            if (share >= 1)
                _attackMergeTimeCount = -1;
        }
        // Without elapsed time a trembling text would still jump about, so such a frame changes
        // nothing.
        if (_counter <= 0 || Time.Delta <= 0)
            return;
        Move();
        // The text stays opaque for the first 0.2 seconds and then fades evenly. With _dispTime at
        // 1, a _counter of 0.3 gives an alpha of 0.5.
        if (_alphaAnim)
            _damageTxt.Alpha = Math.Min(1, (_counter + 0.2f) / _dispTime);
        _damageTxt.Object.LocalScale = LetterScale();
        // ShowTimes refills _counter but leaves this alone, so a merged text stays longer without
        // swelling its letters again.
        _timeCount += Time.Delta;
        _counter -= Time.Delta;
        if (_counter <= 0)
            RunOut();
    }

    void Move()
    {
        // The step is limited both by speed and by the distance left, so it cannot overshoot: 0.02
        // seconds allow at most 8 units.
        _textPos.X += Math.Clamp(_middle + _aside - _textPos.X, -StepSpeed * Time.Delta, StepSpeed * Time.Delta);
        switch (_moveType)
        {
            // Speed and height both grow with _scale, so the rise takes half a second at any size.
            // Past _animMaxTime no case matches and the text stays where it is.
            case eMoveType.Normal when _timeCount <= _animMaxTime:
                _textY = Math.Min(_textY + Time.Delta * RiseSpeed * _scale, RiseHeight * _scale);
                Object.LocalPosition = _textPos with { Y = _textPos.Y + _textY };
                break;
            case eMoveType.Weak:
                Tremble(Math.Min(Object.LocalScale.X + 10 * Time.Delta, WeakSize), 5);
                break;
            case eMoveType.Protect:
                // Measured against its own size, or a large text would grow without end.
                Tremble(Math.Max(Object.LocalScale.X / _scale - 10 * Time.Delta, 0.75f), 2);
                break;
            case eMoveType.Jump:
                // The share of the time that has passed. The hop peaks at 0.35, is back down at
                // 0.7, and the text reaches its full height at 0.2.
                var passed = 1 - _counter / _dispTime;
                Object.LocalY = _textPos.Y + MathF.Sin(Math.Clamp(passed / 0.7f, 0, 1) * MathF.PI) * _scale * 20;
                Object.LocalScale = Object.LocalScale with { Y = _scale * MathF.Sin(Math.Clamp(passed / 0.2f, 0, 1) * MathF.PI / 2) };
                break;
        }
    }

    void Tremble(float size, float reach)
    {
        Object.LocalScale = new(_scale * size);
        // Each offset starts from _textPos, not from the last place, so the trembling never drifts
        // away.
        Object.LocalPosition = _textPos + reach * new Vector3(Arena.LookDraws.NextSingle() * 2 - 1, Arena.LookDraws.NextSingle() * 2 - 1, 0);
    }

    Vector3 LetterScale()
    {
        return _textAnim switch
        {
            eTextAnim.Strong0 => new(1 + 0.5f * Left(0.7f)),
            eTextAnim.Strong1 => new(1 + 1.05f * Left(0.5f)),
            eTextAnim.Strong2 => Shake(0.2f, 1.4f, 0.2f, 1.9f),
            eTextAnim.Strong3 => Shake(0.3f, 1.9f, 0.4f, 2.4f),
            _ => Vector3.One,
        };

        // Falls from 1 to 0 over the given share of the display time. For Strong0 with _dispTime
        // at 1, it is 0.5 after 0.35 seconds, which makes the letters 1.25 times as large.
        float Left(float share) => 1 - Math.Min(_timeCount / (share * _dispTime), 1);

        Vector3 Shake(float x, float speedX, float y, float speedY) => new(
            1 + x * MathF.Sin(_timeCount * 3600 * speedX * Degrees) * Left(0.95f),
            1 + y * MathF.Cos((_timeCount + 45) * 3600 * speedY * Degrees) * Left(0.95f), 1);
    }
}
