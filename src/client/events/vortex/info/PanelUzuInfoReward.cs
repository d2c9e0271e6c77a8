/*
 * Shows the next reward of the player's lap with the points still missing, and opens the progress
 * window on a tap. Initialize keeps its arguments because the window is built later, on the first
 * tap, and is then hidden and reused.
 */
namespace Veylorn;

/// <summary>The next reward for points, and the way to all of the lap.</summary>
public sealed class PanelUzuInfoReward : Component
{
    [Ui] Label _restPointLabel;
    [Ui] CommonItemIcon _itemIcon;

    SceneObject _nullProgressDetail;
    CardResourceManager _resourceManager;
    PanelUzuProgressWindow? _progressWindow;
    UzuMasterData _uzuMaster;
    UzuUserData _uzuUser;

    public bool IsOpenProgressWindow => _progressWindow is { IsLive: true };

    public void Initialize(SceneObject nullProgressDetail, CardResourceManager resourceManager, UzuMasterData uzuMaster, UzuUserData uzuUser, Texture? dummyIcon)
    {
        (_nullProgressDetail, _resourceManager, _uzuMaster, _uzuUser) = (nullProgressDetail, resourceManager, uzuMaster, uzuUser);
        var next = uzuMaster.GetOneCyclePointReward(uzuUser.lap)?.GetNextRewardItem(uzuUser.point);
        _itemIcon.Initialize(next?.type ?? TreasureKind.item, next?.id ?? 0, resourceManager, dummyIcon, false);
        // The subtraction binds before the ??, so with no next reward the whole result is null and
        // reads 0pt; a border of 500 with 320 points reads 180pt.
        _restPointLabel.Text = $"{next?.border - uzuUser.point ?? 0}pt";
    }

    void OnTapInfo()
    {
        Sfx.Play("SE_TOUCH");
        _progressWindow ??= PanelUzuProgressWindow.Create(_nullProgressDetail);
        _progressWindow.Object.Active = true;
        _progressWindow.Initialize(Object, _resourceManager, _uzuMaster, _uzuUser.lap, _uzuUser.point);
        _progressWindow.BringIn(filter: true, exitFlag: true, tweenPlay: true);
    }

    /// <summary>
    /// Sent by name from the progress window when its closing tween ends, since OnTapInfo passes
    /// this Object as parent.
    /// </summary>
    void RewardWindowCloseFinish() => _progressWindow?.Object.Active = false;
}
