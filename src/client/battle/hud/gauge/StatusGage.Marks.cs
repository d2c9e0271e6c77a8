/*
 * Controls the signs around the bar: the three status icons, the counts, the buddy sign, the other
 * icon and the target marks. Setters mostly store flags and texts, and UpdateStatusIcons and
 * UpdateOtherIcon, run from OnFrame, turn them into what is seen. When resistance is on together
 * with a shield or reflection, TakeTurns alternates the two; otherwise a single icon is shown.
 * _iconState and _statusDispCount hold the icon in front and its time there, and BringToFront
 * restarts that time.
 */
using System.Numerics;

namespace Veylorn;

// The small signs around the bar. Resistance, shield and reflection share one place and take turns in it.
public sealed partial class StatusGage
{
    public enum IconState { None, AntiIcon, ShieldIcon, ReflectionIcon }

    /// <summary>
    /// Both CrossCount values are seconds, since they are compared with a sum of Time.Delta.
    /// </summary>
    const float IconScale = 0.7f, _antiStatusDispCrossCount = 2, _shieldStatusDispCrossCount = 3;
    /// <summary>
    /// Length of one blink phase, shared by the resistance icon and the other icon.
    /// </summary>
    const int BlinkFrames = 3;

    [Ui] Tween _tweenAntiStatus, _tweenShieldStatus, _tweenReflectionStatus;
    [Ui] Label _shieldCountText, _reflectionCountText, _deathCountText;
    [Ui] SceneObject _nullEntGuts, _nullDeathCount, _nullBuddyIcon, _nullOtherIcon, _nullTargetInfo, _targetLabelIn, _targetLabelOut, _nullTargetEffect;
    [Ui] Sprite _sprBuddyIcon, _sprIcon, _sprIconCaseEffect, _sprTargetIcon;
    [Ui] public ClipPlayer _animTargetArrow;
    [Ui] ClipPlayer _nullGageAnim;

    /// <summary>
    /// Read on each frame by UpdateStatusIcons, so a new value shows without a further call.
    /// </summary>
    public bool _enableEnchantGuts, _enableDeathCount;
    public float _deathCount;

    bool _enableAntiStatus, _enableShieldStatus, _enableReflectionStatus, _enableAntiStatusBlink;
    /// <summary>
    /// For the other icon, 0 means no blinking, and a positive value is the running frame count.
    /// </summary>
    int _antiStatusBlinkCount, _bOtherIconBlinkClunt;
    IconState _iconState;
    float _statusDispCount;
    string _buddyIconActiveName = "", _buddyIconDeactiveName = "";
    Vector3 _otherIconBasePos;

    /// <summary>A reflection hides a shield.</summary>
    IconState GuardIcon => _enableReflectionStatus ? IconState.ReflectionIcon : _enableShieldStatus ? IconState.ShieldIcon : IconState.None;

    /// <summary>
    /// None would fall to the reflection icon, so callers must pass a real icon.
    /// </summary>
    Tween IconOf(IconState state) => state switch
    {
        IconState.AntiIcon => _tweenAntiStatus,
        IconState.ShieldIcon => _tweenShieldStatus,
        _ => _tweenReflectionStatus,
    };

    public void SetAntiStatus(bool enable, bool blink)
    {
        // Takes the place only if it is empty; otherwise resistance waits for its turn.
        if (enable && _iconState == IconState.None)
            BringToFront(IconState.AntiIcon);
        (_enableAntiStatus, _enableAntiStatusBlink) = (enable, blink);
        if (!blink)
            _antiStatusBlinkCount = 0;
    }

    /// <param name="force">It has just taken a blow, and shall be seen.</param>
    public void SetShieldStatus(bool enable, int num, bool force)
    {
        // A blow can bring the shield in front of resistance, but not in front of a reflection,
        // which hides it.
        if (enable && (_iconState == IconState.None || force && _iconState != IconState.ReflectionIcon))
            BringToFront(IconState.ShieldIcon);
        _enableShieldStatus = enable;
        ShowCount(_shieldCountText, num);
    }

    public void SetReflectionStatus(bool enable, int num, bool force)
    {
        if (enable && (_iconState == IconState.None || force))
            BringToFront(IconState.ReflectionIcon);
        _enableReflectionStatus = enable;
        ShowCount(_reflectionCountText, num);
    }

    /// <summary>
    /// The label's own text serves as the memory of the last count. A text that isn't a number
    /// fails to parse and is overwritten, so the first count is written as well.
    /// </summary>
    static void ShowCount(Label label, int count)
    {
        if (label.IsLive && !(int.TryParse(label.Text, out var shown) && shown == count))
            label.Text = $"{count}";
    }

    void BringToFront(IconState state)
    {
        _statusDispCount = 0;
        ShowAlone(_iconState = state);
    }

    /// <summary>
    /// Switches the tweens off and restores the plain scale, so that an interrupted turn leaves no
    /// half-shrunk icon. None matches no icon and hides all three.
    /// </summary>
    void ShowAlone(IconState state)
    {
        for (var kind = IconState.AntiIcon; kind <= IconState.ReflectionIcon; kind++)
        {
            var icon = IconOf(kind);
            (icon.Enabled, icon.Object.Active, icon.Object.LocalScale) = (false, kind == state, new(IconScale, IconScale, 1));
        }
    }

    void UpdateStatusIcons()
    {
        var guard = GuardIcon;
        if (_enableAntiStatus && guard != IconState.None)
            TakeTurns(guard);
        else
        {
            (_iconState, _statusDispCount) = (_enableAntiStatus ? IconState.AntiIcon : guard, 0);
            // The count advances only while resistance blinks alone. From 0 it hides the icon at 1
            // and 2, shows it from 3 to 5 and hides it from 6 to 8.
            var blinksOff = _enableAntiStatus && _enableAntiStatusBlink && ++_antiStatusBlinkCount / BlinkFrames % 2 == 0;
            ShowAlone(blinksOff ? IconState.None : _iconState);
        }
        _nullEntGuts.Active = _enableEnchantGuts;
        _nullDeathCount.Active = _enableDeathCount;
        // Cuts the fraction and stops at zero: 4.9 shows 4, and -1 shows 0.
        ShowCount(_deathCountText, Math.Max(0, (int)_deathCount));
    }

    /// <summary>
    /// Expects resistance to be on and guard not to be None. Resistance stays for two seconds, the
    /// guard for three.
    /// </summary>
    void TakeTurns(IconState guard)
    {
        var isAnti = _iconState == IconState.AntiIcon;
        // If a reflection starts during the shield's turn, it replaces the shield at once and
        // takes over the time already spent.
        if (!isAnti)
            _iconState = guard;
        // An enabled tween belongs to a turn under way, which ShowAlone would cut off by disabling
        // it.
        if (!IconOf(_iconState).Enabled)
            ShowAlone(_iconState);
        _statusDispCount += Time.Delta;
        if (_statusDispCount <= (isAnti ? _antiStatusDispCrossCount : _shieldStatusDispCrossCount))
            return;
        IconOf(_iconState).PlayReverse();
        IconOf(_iconState).ResetToStart();
        (_iconState, _statusDispCount) = (isAnti ? guard : IconState.AntiIcon, 0);
        // Only the newcomer is switched on; the leaving icon stays active so that its reversed
        // tween can be seen.
        IconOf(_iconState).Object.Active = true;
        IconOf(_iconState).Restart();
    }

    public void SetEnchantGuts(bool enable) => _enableEnchantGuts = enable;
    public void SetDeathCount(bool enable, float seconds) => (_enableDeathCount, _deathCount) = (enable, seconds);

    /// <summary>A helper and their buddy stand so close that one word must do for both.</summary>
    public void ShowBuddyIcon(bool isHelper, bool show)
    {
        (_nullBuddyIcon.Active, _sprGuest.Object.Active) = (show, isHelper && !show);
        (_buddyIconActiveName, _buddyIconDeactiveName) = isHelper ? ("btl_gui_buddy03", "btl_gui_buddy04") : ("btl_gui_buddy01", "btl_gui_buddy02");
        // Needs the pair of names chosen above, and puts the right one on the sprite at once.
        SetBuddyIconSkill(true);
    }

    /// <param name="enable">The buddy would join the unit's skill.</param>
    public void SetBuddyIconSkill(bool enable) => _sprBuddyIcon.SpriteName = enable ? _buddyIconActiveName : _buddyIconDeactiveName;

    /// <summary>The sign of stronger plain attacks.</summary>
    public void enableOtherIcon(bool enable)
    {
        // Repeated calls with true leave a playing clip alone, so it doesn't start over each time.
        _nullOtherIcon.Active = enable;
        if (!enable)
            _nullGageAnim.Stop();
        else if (!_nullGageAnim.IsPlaying())
            _nullGageAnim.Play();
    }

    public void setOtherIcon(string sprite) => _sprIcon.SpriteName = sprite;

    public void setOtherIconBlink(bool blink)
    {
        // The maximum keeps a running count when blinking is requested again, so the rhythm
        // doesn't restart.
        _bOtherIconBlinkClunt = blink ? Math.Max(1, _bOtherIconBlinkClunt) : 0;
        _sprIconCaseEffect.Enabled = !blink;
    }

    void UpdateOtherIcon()
    {
        // The count is tested before it grows: 1 and 2 flip the icon on each frame, 3 to 5 leave
        // it, and 6 to 8 flip it again.
        if (_bOtherIconBlinkClunt > 0 && _bOtherIconBlinkClunt++ / BlinkFrames % 2 == 0)
            _nullOtherIcon.Active = !_nullOtherIcon.Active;
    }

    /// <summary>Marks an enemy that gives event points.</summary>
    public void InitTargetInfo(bool rare)
    {
        (_nullTargetInfo.Active, _animTargetArrow.Object.Active) = (true, false);
        SetTargetIcon(rare);
        SetTargetText(true);
    }

    public void SetTargetIcon(bool rare) => _sprTargetIcon.SpriteName = TargetInfo.IconOf(rare);
    public void SetTargetText(bool appear) => (_targetLabelIn.Active, _targetLabelOut.Active) = (appear, !appear);
    public void StartTargetEffect() => Templates.Create("Battle/GUI_Effect_MopUpEnemy_01", _nullTargetEffect)?.Destroy(2);

    /// <summary>
    /// Shared by Initialize and ResetMarks. The flags must go as well as the icons, or the next
    /// UpdateStatusIcons would show them again.
    /// </summary>
    void ClearStatusIcons()
    {
        _enableAntiStatus = _enableShieldStatus = _enableReflectionStatus = _enableDeathCount = _enableEnchantGuts = false;
        _nullEntGuts.Active = _nullDeathCount.Active = _nullTargetInfo.Active = false;
        _antiStatusBlinkCount = 0;
        BringToFront(IconState.None);
    }

    void ResetMarks()
    {
        ClearStatusIcons();
        // Stopping the blink sets its count to 0; otherwise UpdateOtherIcon could switch the
        // hidden icon back on.
        setOtherIconBlink(false);
        (_deathCount, _nullOtherIcon.LocalPosition) = (0, _otherIconBasePos);
        _nullOtherIcon.Active = _nullBuddyIcon.Active = false;
    }
}
