/*
 * Polls the cover data each frame to show the plate of the current fever mode and its remaining
 * time.
 */
namespace Veylorn;

/// <summary>Shows a running fever and its time.</summary>
public sealed class FeverPlate : Component
{
    [Ui] SceneObject _nullFever, _nullNormalFever, _nullGreatFever;
    [Ui] Label _lavelFeverTime;

    int _second;

    protected override void OnFrame()
    {
        var mode = DataManager.cover.feverMode;
        (_nullFever.Active, _nullNormalFever.Active, _nullGreatFever.Active) = (mode != FeverType.None, mode == FeverType.Fever, mode == FeverType.GreatFever);
        // The text is rebuilt only when the server time has changed, not in every frame.
        if (mode != FeverType.None && _second != DataManager.getServerTime())
            (_second, _lavelFeverTime.Text) = (DataManager.getServerTime(), "剩 " + DataManager.cover.timeLeft);
    }
}
