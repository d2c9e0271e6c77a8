/*
 * Shows the remaining time of the running experience campaign as one number with one unit, and
 * asks its parent for the campaign's window when tapped. Create instantiates the prefab and hands
 * the parent to Initialize, which fills the labels at once. OnFrame then refreshes them from
 * Bonus, which is null unless the campaign exists and is valid.
 */
namespace Veylorn;

/// <summary>Shows how long the player's campaign for experience still runs.</summary>
public sealed class ExpUpIcon : Component
{
    const int Minute = 60, Hour = 3600, Day = 86400;

    [Ui] Label _txtTime, _txtDay;
    [Ui] Button _buttonIcon;

    SceneObject? _parentObj;

    /// <summary>The campaign, while it runs.</summary>
    public static ExpBonus? Bonus => DataManager.navigation.data?.exp_bonus is { } bonus && bonus.isValid() ? bonus : null;

    public static ExpUpIcon? Create(SceneObject holder, SceneObject parent)
    {
        var icon = Resources.Instantiate<ExpUpIcon>("2D/Prefab/Common/Ver3/Panel_ExpUpInfo", holder);
        icon?.Initialize(parent);
        return icon;
    }

    /// <param name="parent">Hears "CreateExpUpWindow".</param>
    public void Initialize(SceneObject parent)
    {
        _parentObj = parent;
        OnFrame();
    }

    public void ShowButton(bool show) => Object.Active = show;

    public void SetButtonActive(bool active)
    {
        if (Object.Active)
            _buttonIcon.IsEnabled = active;
    }

    /// <summary>
    /// Takes seconds and keeps the largest whole unit, rounded down: 7199 gives 1 "時間" and 59 gives
    /// 59 "秒". Zero or less hides the icon; showing it again is left to the callers of ShowButton.
    /// </summary>
    public void SetTextTime(int tm)
    {
        var (number, unit) = tm switch
        {
            >= Day => (tm / Day, "日"),
            >= Hour => (tm / Hour, "時間"),
            >= Minute => (tm / Minute, "分"),
            _ => (tm, "秒"),
        };
        if (number < 1)
            ShowButton(false);
        else
            (_txtTime.Text, _txtDay.Text) = (StringUtil.IntToString(number), unit);
    }

    protected override void OnFrame()
    {
        if (DataManager.isInitialize)
            SetTextTime(Bonus?.diffTime() ?? 0);
    }

    void OnTapInfo()
    {
        Sfx.Play("SE_FIX");
        _parentObj?.Send("CreateExpUpWindow");
    }
}
