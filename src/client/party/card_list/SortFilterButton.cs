/*
 * Keeps an on or off state, shows it by sprite and reports taps with its leader type. OnTap flips
 * the state through SetState and then calls back; SetState alone calls nobody, so an owner can set
 * buttons from within the callback without a loop.
 */
namespace Veylorn;

/// <summary>A button that stays on, for the choices that friend lists have beside their sort keys.</summary>
public sealed class SortFilterButton : Component
{
    public enum ButtonColorType { Normal, Toggle }

    const string UnselectedSpriteName = "Com_Button02_Normal06", NormalSelectedSpriteName = "Com_Button02_Normal05", ToggleSelectedSpriteName = "Com_Button02_Normal07";

    [Ui] Button _button;
    [Ui] Sprite _base;

    FriendSortSwitchState.LeaderType _leaderType;
    Action<FriendSortSwitchState.LeaderType>? _tapCallback;
    ButtonColorType _buttonColorType;
    bool _isCanOff;

    public FriendSortSwitchState.LeaderType Type => _leaderType;
    public bool IsSelected { get; private set; }

    /// <param name="leaderType">Null keeps the template's.</param>
    public void Initialize(Action<FriendSortSwitchState.LeaderType>? tapCallback, ButtonColorType colorType, bool isCanOff, FriendSortSwitchState.LeaderType? leaderType = null) =>
        (_tapCallback, _buttonColorType, _isCanOff, _leaderType) = (tapCallback, colorType, isCanOff, leaderType ?? _leaderType);

    /// <summary>
    /// The colour type is read here alone, so one newly given to Initialize shows from the next
    /// call on.
    /// </summary>
    public void SetState(bool selected)
    {
        IsSelected = selected;
        _base.SpriteName = _button.NormalSprite =
            !selected ? UnselectedSpriteName : _buttonColorType == ButtonColorType.Toggle ? ToggleSelectedSpriteName : NormalSelectedSpriteName;
    }

    public void OnTap()
    {
        // A button that cannot be turned off ignores a tap while selected, and the callback is not
        // called either.
        if (IsSelected && !_isCanOff)
            return;
        SetState(!IsSelected);
        _tapCallback?.Invoke(_leaderType);
    }
}
