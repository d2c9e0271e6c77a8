/*
 * Animates experience as one number, the level plus the share of the way to the next.
 * SetExperience sets start, target and speed; OnFrame then moves on until the target is reached,
 * and SkipExperience covers the rest in one step.
 */
namespace Veylorn;

/// <summary>The gauge of a character's experience, which fills in one second however far it has to go.</summary>
public sealed class SearchLvGage : Component
{
    const int EmptyWidth = 26, FillWidth = 263;
    /// <summary>
    /// The speed covers the whole distance in one second, so 100 seconds always overshoot and the
    /// value is capped at the target.
    /// </summary>
    const float SkipSeconds = 100;

    [Ui] Sprite _gage;
    [Ui] Label _expText;
    [Ui] SceneObject _levelMax;
    [Ui] ClipPlayer _lvUp;

    /// <summary>A level, and the share of the way to the next.</summary>
    float _currentExpRate, _targetExpRate, _gageAnimSpeed;

    public void SetExperience(float baseRate, float targetRate, string text, bool maxLv)
    {
        (Object.Active, _expText.Text, _levelMax.Active) = (true, text, maxLv);
        (_currentExpRate, _targetExpRate, _gageAnimSpeed) = (baseRate, targetRate, targetRate - baseRate);
        SetExpScale(maxLv ? 1 : baseRate % 1);
    }

    public void SkipExperience() => UpdateExperience(SkipSeconds);

    public void resetLevelUp() => _lvUp.Object.Active = false;

    protected override void OnFrame() => UpdateExperience(Time.Delta);

    void UpdateExperience(float seconds)
    {
        if (_currentExpRate >= _targetExpRate)
            return;
        var level = (int)_currentExpRate;
        Sfx.Play("SE_EXP_UP");
        _currentExpRate = Math.Min(_targetExpRate, _currentExpRate + _gageAnimSpeed * seconds);
        SetExpScale(_currentExpRate % 1);
        // A changed whole part means a new level: from 5.9 to 6.1 the clip plays. Several levels
        // passed in one step play it only once.
        if ((int)_currentExpRate == level)
            return;
        _lvUp.Object.Active = true;
        _lvUp.Restart("Rise");
    }

    /// <summary>
    /// A share of 0.5 gives a width of 26 + 131 = 157. At 0 the sprite is hidden, since it would
    /// still be 26 wide.
    /// </summary>
    void SetExpScale(float fraction) => (_gage.Object.Active, _gage.Width) = (fraction > 0, EmptyWidth + (int)(FillWidth * Math.Clamp(fraction, 0, 1)));
}
