using System.Numerics;

namespace Veylorn;

[Unbuilt("the choice of a pattern")]
public partial class bhExAttack
{
    public static BattleBossPattern? think_attack(BattleParam param, List<BossPatternCtrl> list, int cost, bool first, bool random, bool counts, bool subMana, bool nextChain) => null;
}
