/*
 * Shows the state of a benefit on a button and, in a town, switches the AP boost. SetDispParam or
 * SetDispParamTown must come first, because SetEnable does nothing without their data; after that
 * it shows or hides the button, and Refresh derives text, sprite and colours from the stored
 * flags. A press flips the boost when CanBoost holds and otherwise runs the callback. The switch
 * itself is held in ApBoostDialog.ApBoostCancel, so a change made elsewhere appears here only at
 * the next Refresh.
 */
namespace Veylorn;

/// <summary>Tells how long a benefit of the VIP pass holds. In a town it is also the switch of the AP boost.</summary>
public sealed class RoyalPlanVipButton : Component
{
    const string Plain = "Com_Button02_Normal42", Joined = "Com_Button02_Normal43", Boosting = "Com_Button02_Normal44";
    static readonly Color Dim = new(0.85f, 0.85f, 0.85f), Grey = new(0.5f, 0.5f, 0.5f);

    [Ui] Label _label;
    [Ui] Button _button;
    [Ui] RoyalPlanVipBadge _anim;

    bool _isTown, _isVip, _isVipTerm, _isLast, _vipPreviousDay, _isSetData;
    string _vipDate = "";
    Action? _buttonCallback;

    /// <summary>
    /// Outside a town this is false, so a press there goes to the callback.
    /// </summary>
    bool CanBoost => _isTown && _isVip && _isVipTerm && DataManager.navigation.GetApBoostRemainingPoint() > 0;

    /// <param name="isVip">The benefit holds, or will from tomorrow.</param>
    public void SetDispParam(bool isVip, bool isTerm, bool isPreviousDay, bool isLast, string strDate, Action? callback)
    {
        _isVip = isVip;
        _isVipTerm = isTerm;
        _vipPreviousDay = isPreviousDay;
        _isLast = isLast;
        _vipDate = strDate;
        _buttonCallback = callback;
        _isSetData = true;
    }

    public void SetDispParamTown(bool isVip, bool isTerm, bool isPreviousDay, bool isLast, Action? callback)
    {
        // Nothing sets this back, so the button keeps its town looks even after a later
        // SetDispParam.
        _isTown = true;
        SetDispParam(isVip, isTerm, isPreviousDay, isLast, "", callback);
    }

    public void SetEnable(bool enable)
    {
        if (!_isSetData)
            return;
        _button.Object.Active = enable;
        _anim.SetEnable(enable);
        _anim.SetAnimation(enable && _isVip);
        Refresh();
    }

    protected override void OnEnable() => SetEnable(true);

    void OnPressButton()
    {
        Sfx.Play("SE_TOUCH");
        if (!CanBoost)
        {
            _buttonCallback?.Invoke();
            return;
        }
        ApBoostDialog.ApBoostCancel = !ApBoostDialog.ApBoostCancel;
        Refresh();
    }

    void Refresh()
    {
        // In both looks the first matching arm wins, so in TermLook the last day goes before a
        // start tomorrow.
        var (text, isLit) = _isTown ? TownLook() : TermLook();
        (_label.Text, _label.Color) = (text, isLit ? Color.White : Dim);
        var special = _isTown ? Boosting : Joined;
        _button.NormalSprite = (_isTown ? isLit : _isVip && _isVipTerm) ? special : Plain;
        // With boost points left and ApBoostCancel set, a town's button reads BOOST OFF in Dim, on
        // the plain sprite tinted Grey; with it cleared, BOOST ON in white on the Boosting sprite.
        _button.NormalColor = CanBoost && !_vipPreviousDay && ApBoostDialog.ApBoostCancel ? Grey : Color.White;
        _button.UpdateColor();
    }

    (string Text, bool IsLit) TermLook() => this switch
    {
        { _isVip: false } => ("未加入", false),
        { _isLast: true } => ("最終日！", true),
        { _vipPreviousDay: true } => ("從明天開始生效", false),
        { _isVipTerm: true } => (_vipDate + "為止", true),
        _ => ("", false),
    };

    (string Text, bool IsLit) TownLook() => this switch
    {
        { _isVip: false } => ("未加入", false),
        { _vipPreviousDay: true } => ("從明天開始生效", false),
        { _isVipTerm: false } => ("", false),
        { CanBoost: false } => ("今日分結束", false),
        _ => ApBoostDialog.ApBoostCancel ? ("BOOST OFF", false) : ("BOOST ON", true),
    };
}
