namespace Veylorn.Server;

/// <summary>Quests that a quest of the third story uncovers. The client shows them only when it is told so.</summary>
public sealed class SecretQuests : Feature
{
    const int Secret = 9;

    public override void TellAll(Call call) => call.Answer.Add(NodeType.SecretQuests, Proc.Replace, new { quest_id = Uncovered(call.World, call.Player) });

    public override void OnChange(Call call, Player before)
    {
        if (Uncovered(call.World, call.Player).Except(Uncovered(call.World, before)).ToArray() is not { Length: > 0 } found)
            return;
        TellAll(call);
        call.Answer["open_quest"] = found;
    }

    static IEnumerable<object> Uncovered(GameWorld world, Player player) =>
        from quest in world.Quests.Values
        where quest is { Type: Secret, flag.quest.Length: > 0 } && quest.flag.quest.All(needed => player.finished.Contains(needed.qid))
        select new { id = quest.quest_id, border_id = quest.flag!.quest[0].qid };
}
