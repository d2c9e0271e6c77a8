namespace Veylorn;

public static partial class BtlCharaUtil
{
    public readonly record struct CalcParam(int hp, int atk);

    [Unbuilt("the bonuses of supporter and bond")]
    public static CalcParam CalcStatusParam(FriendInfo? friend)
    {
        Log.Unbuilt();
        return friend?.card is { } card ? new(card.HP, card.ATK) : default;
    }
}
