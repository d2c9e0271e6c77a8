/*
 * Checks the rules on how many members must come from given homes, and words such a rule for the
 * player. IsValidLimitBattleData is the gate that the other two methods put a home rule through
 * first. It accepts the comparison "only", so each of them turns that one away itself. No state is
 * kept, and a bad rule ends in an error log and a plain result rather than an exception.
 */
namespace Veylorn;

// Battles that ask for at least, or at most, so many members of certain homes.
public sealed partial class PartyManager
{
    public static bool IsValidLimitBattleData(LimitBattleData? data)
    {
        var fault = data switch
        {
            null or { param: null } => "Invalid argument",
            { category: LimitBattleType.home, param.compare: LimitParamType.only } => null,
            { category: LimitBattleType.home, param: { compare: LimitParamType.under or LimitParamType.over } rule } =>
                rule is { border: > 0, home.Length: > 0 } ? null : $"Invalid limit_lower condition! ({rule.border}, {rule.home is not null})",
            _ => $"Invalid category :{data.category}",
        };
        if (fault is not null)
            DebugUtils.LogError(fault);
        return fault is null;
    }

    public static bool CheckLimitBattleHomeCompare(LimitBattleParam? param, IEnumerable<charaParameter?> charas, bool containBattleHome)
    {
        // Wrapping the parameter in a home rule reuses the gate, which also rejects null; that is
        // why param! holds below.
        if (!IsValidLimitBattleData(new() { category = LimitBattleType.home, param = param }))
            return false;
        if (param!.compare == LimitParamType.only)
        {
            DebugUtils.LogError($"Invalid LimitParamType : {param.compare}");
            return false;
        }
        // A member counts once even if both homes match. The border itself passes either way: with
        // a border of 3, three members satisfy "under" and "over" alike.
        var count = charas.Count(chara => chara is not null && (param.home.Contains(chara.home) || containBattleHome && param.home.Contains(chara.battle_home)));
        return param.compare == LimitParamType.under ? count <= param.border : count >= param.border;
    }

    public static void SetLimitBattleWarningText(LimitBattleData[]? rules, out string title, out string warning)
    {
        // These texts stand for each early return; a usable rule replaces only the title.
        title = warning = "所屬條件人數不足無法出擊。";
        if (rules is not [{ } rule] || rule.category == LimitBattleType.home && !IsValidLimitBattleData(rule))
            return;
        if (rule is not { category: LimitBattleType.home, param: { compare: not LimitParamType.only } param })
        {
            DebugUtils.LogError($"Invalid LimitBattleType : {rule.category}");
            return;
        }
        title = string.Concat(param.home!.Select(home => $"【{DataManager.home.GetName(home)}】"))
            + (param.compare == LimitParamType.under ? $"的人數\n合計超過{param.border}人" : $"的人數\n合計需要{param.border}人");
    }
}
