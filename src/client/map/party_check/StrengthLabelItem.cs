/*
 * Shows the time left of one boost, read anew from the player's data in each frame, or a fixed
 * notice for ITEM_DISABLE.
 */
namespace Veylorn;

/// <summary>Counts down one of the party's boosts, or says that boosts don't work in this battle.</summary>
public sealed class StrengthLabelItem : Component
{
    public enum Type { ATK, HP, SPD, EXP, ITEM_DISABLE, Num }

    static readonly string[] Prefixes = ["ATK UP! 剩餘", "HP UP! 剩餘", "移動速度 UP! 剩餘", "EXP UP! 剩餘"];

    [Ui] Label _label;
    Type _type = Type.Num;
    int _shownSeconds;

    public static bool IsRunning(Type type) => SecondsLeft(type) is not null;

    public void Initialize(Type type)
    {
        (_type, _shownSeconds) = (type, -1);
        if (type == Type.ITEM_DISABLE)
            _label.Text = "※[疾風藥水][活力藥水][鬥志藥水][祝福之像]的效果沒有發動";
        OnFrame();
    }

    protected override void OnFrame()
    {
        // The text is rebuilt when the second changes, and the -1 from Initialize forces the first
        // writing. 125 seconds read " 2:05". Once the boost ends, the last text stays.
        if (SecondsLeft(_type) is { } left && left != _shownSeconds)
            (_shownSeconds, _label.Text) = (left, $"{Prefixes[(int)_type]}{left / 60,2}:{left % 60:D2}");
    }

    /// <summary>
    /// ITEM_DISABLE and Num also give null, so OnFrame leaves the notice alone.
    /// </summary>
    static int? SecondsLeft(Type type) => (type, DataManager.user.player) switch
    {
        (Type.ATK, { onAtkUpAffect: true } player) => player.AtkUpAffectTime,
        (Type.HP, { onHpUpAffect: true } player) => player.HpUpAffectTime,
        (Type.SPD, { onSpdUpAffect: true } player) => player.SpdUpAffectTime,
        (Type.EXP, { onExpUpAffect: true } player) => player.ExpUpAffectTime,
        _ => null,
    };
}
