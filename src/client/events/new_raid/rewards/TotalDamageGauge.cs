/*
 * Draws up to three borders as steps and fills the gauge between the first and last of them.
 * Initialize must come first, because the steps need the resource manager. Steps and filling share
 * one scale, so the filling reaches a step just when the damage reaches its border.
 */
namespace Veylorn;

/// <summary>The damage of all players between the borders nearest to it.</summary>
public sealed class TotalDamageGauge : Component
{
    const int TotalStepNumMax = 3;
    const float GaugeEndPosX = 335;

    [Ui] SceneObject _nullAdvice, _nullComplete, _nullStepBase;
    [Ui] Sprite _gauge;

    readonly List<TotalDamageGaugeStep> _stepList = [];
    CardResourceManager _resourceManager;
    Action? _tapCallback;

    /// <summary>The last border reached and those after it; at the end, the last ones.</summary>
    public static List<NewRaidRewardBorder> BordersAround(List<NewRaidRewardBorder> borders, long damage)
    {
        // Borders must ascend. With 0, 100, 200, 300 and 400, a damage of 250 gives 200, 300 and
        // 400; 400 gives the same, as the start is held at 5 - 3 = 2. Damage below the first
        // border starts at 0.
        var count = Math.Min(borders.Count, TotalStepNumMax);
        return borders.GetRange(Math.Clamp(borders.FindLastIndex(border => border._border <= damage), 0, borders.Count - count), count);
    }

    public void Initialize(CardResourceManager resourceManager, Action tapCallback) => (_resourceManager, _tapCallback) = (resourceManager, tapCallback);

    public void SetGauge(NewRaidQuestInfo questInfo, int nowTime)
    {
        var (borders, damage) = (DataManager.gameinfo.new_raid?.GetTotalDamageRewardListWithZero() ?? [], questInfo.TotalDamage);
        _nullAdvice.Active = questInfo.IsPlayable(nowTime);
        // A scale needs two ends, so fewer borders leave the steps and filling untouched.
        if (borders.Count < 2)
        {
            DebugUtils.LogError($"総ダメージ報酬が未設定です。 count={borders.Count}");
            return;
        }
        var shown = BordersAround(borders, damage);
        _stepList.Refill(shown, PanelNewRaid.Folder + "TotalDamageGaugeStep", _nullStepBase, (step, border) =>
        {
            step.SetReward(_resourceManager, border, cleared: damage >= border._border);
            step.Object.LocalX = Share(border._border) * GaugeEndPosX;
        });
        (_gauge.FillAmount, _nullComplete.Active) = (Math.Clamp(Share(damage), 0, 1), damage >= borders[^1]._border);

        // From 200 to 400, a damage of 250 gives 0.25, and the border 300 sits at 0.5 × 335 =
        // 167.5. A range below 1 gives 0 instead of a division by zero.
        float Share(long value) => shown[^1]._border - shown[0]._border is >= 1 and var range ? (float)((value - shown[0]._border) / (double)range) : 0;
    }

    void OnTapGauge()
    {
        Sfx.Play("SE_TOUCH");
        _tapCallback?.Invoke();
    }
}
