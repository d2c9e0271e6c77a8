/*
 * Shows how many points the next reward still takes, and its icon. OnFrame polls the mop-up's
 * state, but UpdatePoint redraws only when the total differs from the one last drawn.
 */
namespace Veylorn;

/// <summary>The next reward of the mop-up and the points that it still takes; nothing once all are won.</summary>
public sealed class MopUpNextRewardItem : Component
{
    [Ui] SceneObject _nullNextReward;
    [Ui] Label _rewardRestPt;
    [Ui] CommonItemIcon _commonItemIcon;

    CardResourceManager? _texManager;
    long? _point;

    public void Initialize(CardResourceManager? texManager)
    {
        (_texManager, _point) = (texManager, null);
        UpdatePoint();
    }

    public void UpdatePoint()
    {
        var state = DataManager.cover;
        // Initialize sets _point to null, which equals no number, so the first call after it draws
        // even a total of 0.
        if (_point == state.total_point)
            return;
        (_point, _rewardRestPt.Text) = (state.total_point, CoverTexts.Points(state.next - state.total_point));
        // A next of 500 with a total of 320 shows 180 left; at a total of 500, or with a next of
        // 0, the row is hidden.
        _nullNextReward.Active = state.next >= 1 && state.next > state.total_point;
        // A missing or empty list leaves the icon as it was.
        if (state.next_reward?.item_list is [var first, ..])
            _commonItemIcon.Initialize(first.type, first.id, _texManager, _texManager?.GetDummyIconTex(), false);
    }

    protected override void OnFrame() => UpdatePoint();
}
