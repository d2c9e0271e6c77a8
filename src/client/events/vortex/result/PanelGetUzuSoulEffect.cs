/*
 * Fills the soul gauge with a battle's pieces under a light effect. Show sets the gauge to the
 * state before the battle, fixes the target, then starts effect and fill. The ordinary effect ends
 * with a tap; the whiteout runs through by itself and closes with a message.
 */
namespace Veylorn;

/// <summary>Adds a battle's soul pieces to the gauge. When they complete the boss, all turns white.</summary>
public sealed class PanelGetUzuSoulEffect : UzuResultStep
{
    const float StartSeconds = 0.3f, GaugeDelay = 0.5f, ShineSeconds = 3;

    [Ui] SceneObject _nullEffect, _nullWhiteout, _nullGauge;
    [Ui] Tween _messageTween;
    [Ui] Label _messageLabel;

    public void Initialize(CardResourceManager resourceManager, UzuResultInfo resultInfo) => Play(Show(resourceManager, resultInfo));

    IEnumerator Show(CardResourceManager resourceManager, UzuResultInfo result)
    {
        // With no pieces or no master there is nothing to show, and the step finishes at once.
        if (result.GetSoulPiece() == 0 || DataManager.Uzu.GetUzuMaster(result.UzuId) is not { } master)
            yield break;
        var gauge = UzuGauge.Create(_nullGauge);
        gauge.Initialize(resourceManager, master, result.PreResultUzuUser ?? new());
        // Has to come before StartAction, which fills nothing until a target is set.
        gauge.SetAddSoulPiece(result.GetSoulPiece());
        _messageLabel.Text = "從深淵之渦，\n掉落的天魔之力。";
        yield return Wait.Seconds(StartSeconds);

        var effect = Resources.Instantiate<UzuGaugeGetEffect>(result.IsGetTemma() ? "Effect/Prefab/UE_Uzu_Get_FadeOut_a" : "Effect/Prefab/UE_Uzu_Get_a", _nullEffect)!;
        effect.Initialize();
        effect.PlayAction(0);
        gauge.StartAction(GaugeDelay);
        // The loaded prefab decides the branch, by whether it carries a whiteout effect.
        if (!effect.IsWhiteout)
        {
            yield return Wait.Seconds(ShineSeconds);
            yield return WaitTouch();
            yield break;
        }
        yield return Wait.For(() => effect.IsWhiteoutFinished);
        _nullWhiteout.Active = true;
        _messageTween.PlayForward();
        yield return Wait.Seconds(_messageTween.Duration);
    }
}
