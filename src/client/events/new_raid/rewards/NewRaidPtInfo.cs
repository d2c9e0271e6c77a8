/*
 * Shows the player's total and either the next reward or the complete mark. Initialize comes
 * first, since the icon needs the resource manager. Nothing here watches the points, so
 * NextRewardSetting must be called again after they change.
 */
namespace Veylorn;

/// <summary>The player's defeat points, and the next reward for them.</summary>
public sealed class NewRaidPtInfo : Component
{
    [Ui] Label _nextPt, _rewardNum, _totalPt;
    [Ui] CommonItemIcon _rewardIcon;
    [Ui] SceneObject _nullNext, _nullComplete;

    CardResourceManager _resourceManager;
    Action? _tapCallback;

    public void Initialize(CardResourceManager resourceManager, Action tapCallback) => (_resourceManager, _tapCallback) = (resourceManager, tapCallback);

    public void NextRewardSetting()
    {
        if (DataManager.newRaid._userData is not { } user)
            return;
        // No next reward means complete. With a border of 500 and 320 points, the label shows 180;
        // a reward value of 0 leaves the number label empty.
        var next = DataManager.newRaid.GetNextPointReward();
        (_totalPt.Text, _nullNext.Active, _nullComplete.Active) = ($"{user.smash_point:#,0}", next is not null, next is null);
        if (next is null)
            return;
        (_nextPt.Text, _rewardNum.Text) = ($"{next._border - user.smash_point:#,0}", next._val == 0 ? "" : $"×{next._val}");
        _rewardIcon.Initialize(next._type, next._id, _resourceManager, null, forceAssignIconName: false);
    }

    void OnTap()
    {
        Sfx.Play("SE_TOUCH");
        _tapCallback?.Invoke();
    }
}
