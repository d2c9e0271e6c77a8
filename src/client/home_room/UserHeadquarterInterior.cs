/*
 * Answers that no character's goods have been fetched, and logs each time it is asked.
 */
namespace Veylorn;

public sealed class UserHeadquarterInterior
{
    [Unbuilt("the goods that the player fetched")]
    public bool IsCharaGoodsReceived(int cid, int goodsType)
    {
        Log.Unbuilt();
        return false;
    }
}
