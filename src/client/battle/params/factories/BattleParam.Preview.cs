namespace Veylorn;

public sealed partial class BattleParam
{
    /// <summary>Just enough for a body in a menu to get the motions of the skill that it is taught.</summary>
    public static BattleParam ForTaughtSkill(charaParameter teacher, int limitBreak)
    {
        var param = new BattleParam { supporterCID = teacher.cid, supporterLimitBreak = limitBreak };
        param.InitlizeDenjuSkill(teacher, limitBreak, DataManager.limitBreakDenju.GetDenju(teacher.cid, limitBreak), null);
        return param;
    }
}
