/*
 * Answers null for any character, supporter and limit break given.
 */
namespace Veylorn;

public static partial class BtlCharaUtil
{
    [Unbuilt("the skill that a supporter teaches")]
    public static BattleDenju? GetBattleDenju(int cid, int supportCid, int supportLimitBreak) => null;
}
