namespace Veylorn;

/// <summary>What the next quest of a story brings.</summary>
public sealed class StoryBonusIcon : Component
{
    [Ui] CommonItemIcon _bonusIcon;

    public void SetRewardItem(RewardBoxData? reward)
    {
        TreasureKind? kind = reward?.type switch
        {
            TreasureBoxType.stone => TreasureKind.stone,
            TreasureBoxType.card => TreasureKind.card,
            TreasureBoxType.item => TreasureKind.item,
            TreasureBoxType.honor_phrase => TreasureKind.honor_phrase,
            TreasureBoxType.honor_plate => TreasureKind.honor_plate,
            _ => null,
        };
        Object.Active = reward is not null;
        if (kind is not null && Object.GetAbove<CardResourceManager>() is { } cards)
            _bonusIcon.Initialize(kind.Value, reward!.id, cards, cards.GetDummyIconTex(), forceAssignIconName: false);
    }
}
