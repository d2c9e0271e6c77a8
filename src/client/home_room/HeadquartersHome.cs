namespace Veylorn;

/// <summary>The home room as the server keeps it.</summary>
[Unbuilt("everything but the quests of other worlds and the rank")]
public sealed partial class HeadquartersHome
{
    public int lv;
    public int[]? quest_id;
    public int is_xwr_quest;

    public int Rank => Math.Max(lv, 1);

    public bool IsOpenedUniverseQuest(int questId) => quest_id?.Contains(questId) ?? false;
    public bool IsXwrUniverseOccured() => is_xwr_quest == 1;
}
