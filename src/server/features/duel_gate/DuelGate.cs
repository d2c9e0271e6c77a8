namespace Veylorn.Server;

/// <summary>The duel gate is one quest that stands in no town. The rank alone opens it.</summary>
public static class DuelGate
{
    const int Quest = 220102, OpenRank = 120;

    public static bool Admits(Player player, QuestRow quest) => quest.quest_id == Quest && player.user.lv >= OpenRank;
}
