/*
 * Turns an entry answer into the battle's start data. processBattleEntry clears the previous
 * battle's values, checks the battleInfo node, and only then fills the battle store and hands the
 * enemies to BattleDataManager. EnterBattle calls it and takes the returned code as the answer's
 * result.
 */
using static Veylorn.DataManager;

namespace Veylorn;

// From the entry answer to the battle's start data.
public sealed partial class DataAccessor
{
    static DP_RESULT processBattleEntry(Answer answer)
    {
        // Cleared before the check, so that a failed entry shows no enemies or rules of the
        // previous battle.
        battle.eneset = null;
        (battle.bg, battle.bgm, battle.field_type) = (0, -1, 0);
        battle.rule = null;
        battle.condition = null;
        battle.mopupTarget = null;
        battle.isChanceDirection = answer.Flag("chanceCutIn");

        // Remove both tests for a key and takes it out, so ReadRow below does not meet these
        // nodes. An empty list of waves or a single null wave fails the entry.
        if (answer.Part("battleInfo") is not { } info || !info.ContainsKey("timestamp")
            || !info.Remove("eneset", out var waves) || !info.Remove("chara", out var nodes)
            || Json.ToObjectArray<EnesetList[]>(Json.Deserialize(Json.ToConvertString(waves))) is not { Length: > 0 } eneset
            || Array.Exists(eneset, wave => wave is null))
            return DP_RESULT.ERR_BATTLE_ENTRY_FAILURE;

        dispatchServerData(new() { ["body"] = Json.Deserialize(Json.ToConvertString(nodes)) });
        info.Remove("rule", out var rule);
        Json.ReadRow(battle, info);
        // Set after ReadRow, which fills the same object from the remaining keys.
        battle.eneset = eneset;
        battle.rule = ReadPart<daBattleRule>(rule);
        battle.condition = ReadPart<daBattleCondition>(Json.Deserialize(Json.ToConvertString(info.GetValueOrDefault("conditions"))));
        battle.mopupTarget = ReadPart<MopUpTargetData>(info.GetValueOrDefault("mop_up_target_data"));
        battle.RefreshSelectedHelper();

        BattleDataManager.SetEnemyList(battle.id, eneset);
        // Without a target the rare list must be emptied, or the previous battle's would remain.
        if (battle.mopupTarget is { } target)
            BattleDataManager.SetRareEnemyList(target.normal, target.rare);
        else
            BattleDataManager.ClearRareEnemyList();
        return DP_RESULT.OK;

        static T? ReadPart<T>(object? value) where T : class, new()
        {
            // A missing node, or one that is no JSON object, gives null rather than an empty part.
            if (value is not Dictionary<string, object?> members)
                return null;
            var part = new T();
            Json.ReadRow(part, members);
            return part;
        }
    }
}
