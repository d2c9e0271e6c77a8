/*
 * Hides itself when there is no reward; otherwise the icon is filled only if the reward has a kind
 * and a CardResourceManager stands above.
 */
namespace Veylorn;

/// <summary>What the next quest of a story brings.</summary>
public sealed class StoryBonusIcon : Component
{
    [Ui] CommonItemIcon _bonusIcon;

    public void SetRewardItem(RewardBoxData? reward)
    {
        Object.Active = reward is not null;
        if (reward?.Kind is { } kind && Object.GetAbove<CardResourceManager>() is { } cards)
            _bonusIcon.Initialize(kind, reward.id, cards, cards.GetDummyIconTex(), forceAssignIconName: false);
    }
}
