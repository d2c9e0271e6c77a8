/*
 * Answers false for every item, so none counts as new.
 */
namespace Veylorn;

public static partial class RewardManager
{
    [Unbuilt("the list of seen cards")]
    public static bool IsNewByAlreadyCardList(ItemDetail itemDetail) => false;
}
