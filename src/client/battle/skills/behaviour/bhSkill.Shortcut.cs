namespace Veylorn;

// The ability that shortens a charge: for a unit in battle, and for a card whose motion a menu shows.
public sealed partial class bhSkill
{
    /// <summary>Supporter abilities that lend their rows: to anybody, and to a card of the supporter's job.</summary>
    const int LendsAlways = 1, LendsToSameJob = 2;

    public static void AbilityShorcutCheck(BattleParam bparam, out float time, out float attack) =>
        (time, attack) = ShortcutOf(bparam.GetAbility_ParamN(ABILITY_TYPE.Shortcut, 0, high: true));

    public static void AbilityShorcutCheck_CardInfo(CardInfo card_info, out float time, out float attack) =>
        (time, attack) = ShortcutOf(makeAbilityList_CardInfo(card_info).Where(IsShortcut).Reverse().MaxBy(row => row.param0));

    /// <summary>The rows that a card carries by itself, its weapon, its runes and its supporter.</summary>
    public static List<skillParameter> makeAbilityList_CardInfo(CardInfo card_info)
    {
        if (card_info.skillid is not [_, .. var learned])
            return [];
        var runes = (card_info.rune_list ?? []).Where(id => id > 0).Select(id => DataManager.rune.GetRuneData(id)?.AbilityId ?? 0);
        return [.. Rows([.. learned, card_info.GetCacheWeaponParam()?.skill ?? 0, .. runes, .. LentBySupporter(card_info)])
            .SelectMany(row => Rows(row.sub ?? []).Where(IsShortcut).Prepend(row))];

        static IEnumerable<skillParameter> Rows(int[] ids) =>
            ids.Where(id => id != 0).Select(DataManager.skill.get).OfType<skillParameter>().Where(row => row.ability != 0);
    }

    static IEnumerable<int> LentBySupporter(CardInfo card)
    {
        if (card.supporterIdx < 1 || DataManager.user.player?.GetCardInfoByIndex(card.supporterIdx) is not { } lender || DataManager.chara.get(lender.id) is not { } supporter)
            return [];
        var isSameJob = supporter.jobtype == DataManager.chara.get(card.id)?.jobtype;
        return new[] { supporter.sup1, supporter.sup2 }.Select(DataManager.superterAbility.get).OfType<supAbilityParameter>()
            .Where(lent => (int)lent.ability == LendsAlways || ((int)lent.ability == LendsToSameJob && isSameJob))
            .SelectMany(lent => new[] { lent.abi0, lent.abi1, lent.abi2, lent.abi3 }).Where(id => id > 0);
    }

    static bool IsShortcut(skillParameter row) => row.ability == ABILITY_TYPE.Shortcut;

    static (float Time, float Attack) ShortcutOf(skillParameter? row) => row is null ? (0, 1) : (row.param0, SkillScene.IsSet(row.param1) ? row.param1 : 1);
}
