using System.Globalization;

namespace Veylorn;

/// <summary>A bonus on the listed quests from its start up to, not including, its end.</summary>
public sealed class QuestEventData
{
    public int start, end;
    public QuestEventList[]? quest_list;
    public QuestEventParam? param;

    /// <summary>The lines that a quest's cell shows.</summary>
    public List<string> GetQuestEventParamTxt()
    {
        if (param is null)
            return [];
        string[] lines =
        [
            string.IsNullOrEmpty(param.ap_text) ? Line("AP", param.ap) : param.ap_text,
            Line("RankEXP", param.exp),
            Line("角色EXP", param.chara_exp),
            Line("金幣", param.gold),
        ];
        return [.. lines.Where(line => line != "")];

        static string Line(string what, float rate) =>
            rate == 1 ? "" : string.Create(CultureInfo.InvariantCulture, $"{what} {rate}倍");
    }
}

public sealed class QuestEventList
{
    public int type, quest_id;
}

/// <summary>What a quest event multiplies; 1 changes nothing.</summary>
public sealed class QuestEventParam
{
    public float ap, exp, chara_exp, gold;
    /// <summary>Shown in place of the AP line.</summary>
    public string ap_text = "";
}
