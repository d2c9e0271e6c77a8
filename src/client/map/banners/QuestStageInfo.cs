/*
 * Swings the badge between level and stage by playing its tweens forward and back at an interval;
 * Initialize must come before SetColor, which reads the stored level.
 */
namespace Veylorn;

/// <summary>The badge of a vortex's quest: its level and its stage in turn.</summary>
public sealed class QuestStageInfo : Component
{
    public enum ColorMode { Default, Dark }

    const int ColorChangeMinLv = 100;

    [Ui] Sprite _questLvIcon;
    [Ui] Label _questLv, _questStage;
    [Ui] Tween[] _tweens;

    int _level;
    float _interval, _counter;
    bool _showsStage;

    public void Initialize(int level, string stage, float interval)
    {
        _level = level;
        _questLv.Text = StringUtil.IntToString(level);
        _questStage.Text = stage;
        _interval = interval;
        _counter = 0;
        _showsStage = false;
    }

    public void SetColor(ColorMode mode)
    {
        // Level 99 keeps the plain outline and level 100 gets the red one; the icon and the stage
        // stay plain.
        var (plain, hard) = mode == ColorMode.Dark ? (new Color(0.5f, 0.5f, 0.5f), new Color(76 / 255f, 0, 0)) : (Color.White, new Color(1, 0, 0));
        (_questLvIcon.Color, _questStage.EffectColor, _questLv.EffectColor) = (plain, plain, _level < ColorChangeMinLv ? plain : hard);
    }

    protected override void OnFrame()
    {
        // An interval of zero or less, or an empty stage, keeps the badge as it is.
        if (_interval <= 0 || _questStage.Text == "")
            return;
        _counter += Time.Delta;
        if (_counter < _interval)
            return;
        (_counter, _showsStage) = (0, !_showsStage);
        foreach (var tween in _tweens)
            tween.Play(_showsStage ? TweenDirection.Forward : TweenDirection.Reverse);
    }
}
