namespace Veylorn;

/// <summary>What the player gets when the characters' favor levels add up to the border.</summary>
public sealed class TotalFavorReward
{
    public int id, group_id, border;
    public ItemDetail? reward;
}
