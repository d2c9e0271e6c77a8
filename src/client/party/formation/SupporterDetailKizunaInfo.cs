/*
 * Shows a supporter's ability on a card cell and explains when it has no effect. SetParameters
 * prepares the text and colours, but the button's visibility is settled in ShowButton, so
 * ResetTweens has to follow, as it does in SupporterDetail. While unfolding, the button's own
 * tween runs beside the window's.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>The ability that a supporter lends to a member of its own job. Its button rides up to the window's top.</summary>
public sealed class SupporterDetailKizunaInfo : SupporterDetailPart
{
    const string OtherJob = $"{red}因職業不同\n    效果未發動\n{end}\n", TooYoung = $"{red}    LEVEL40\n      效果覺醒\n{end}\n";
    const int Head = 30;

    [Ui] PositionTween _tweenAbility;

    Action<bool>? _toggleCallback;
    bool _isBase, _hasAbility;

    /// <param name="stateCallback">Hears whether there is room for the cell's own text.</param>
    public void Initialize(Action<bool> stateCallback, Action buttonCallback) => (_toggleCallback, _buttonCallback) = (stateCallback, buttonCallback);

    public void SetParameters(CardInfo? supporter, charaParameter? member, bool isBase)
    {
        var ability = supporter?.cacheCharaParameter is { sup1: > 0 and var id } ? DataManager.superterAbility.get(id) : null;
        (_isBase, _hasAbility) = (isBase, ability is not null);
        // Texts of an earlier supporter may remain, but _hasAbility is false by now, which hides
        // the button and blocks the toggle.
        if (ability is null)
            return;
        // The level is tested only for candidates; on a base cell the supporter never counts as
        // too young.
        var (isYoung, isSameJob) = (!isBase && supporter!.lv < PartyManager._supporterReqLv, supporter!.JobType == member?.jobtype);
        _txtButton.Text = ability.name;
        (_btnSprite.SpriteName, _btnSprite.Color) = (isSameJob ? ButtonSpriteGreen : ButtonSpriteGray, isYoung ? InvalidColor : Color.White);
        // Too low a level goes before the wrong job, so a candidate with both faults shows only
        // the level notice. The ability's own text follows in each case.
        SetText((isYoung ? TooYoung : isSameJob ? "" : OtherJob) + ability.text.WithLineBreaks(), Head, isSameJob && !isYoung);
    }

    public void ToggleKizunaAbility()
    {
        if (IsMoving || !_hasAbility)
            return;
        Unfold(!IsUnfolded);
        _buttonCallback?.Invoke();
        if (!_isBase)
            Sfx.Play("SE_TOUCH");
    }

    public override void ResetTweens()
    {
        base.ResetTweens();
        _tweenAbility.Rest(atEnd: false);
        ShowButton();
    }

    protected override void Unfold(bool open)
    {
        base.Unfold(open);
        // On a base cell the button is hidden at rest, so it must be switched on for the ride in
        // either direction; ShowButton hides it again at the end.
        _btnSprite.Object.Active = true;
        _tweenAbility.Play(open ? TweenDirection.Forward : TweenDirection.Reverse);
        // The cell's own text has room only when the window folds up, hence the negation.
        _toggleCallback?.Invoke(!open);
    }

    protected override void OnFinishTween()
    {
        base.OnFinishTween();
        ShowButton();
    }

    /// <summary>On the base cell the supporter's face is the button.</summary>
    void ShowButton() => _btnSprite.Object.Active = _hasAbility && (!_isBase || IsUnfolded);
}
