/*
 * Turns a quest's battle rules into lines of text for the player. The two list methods share
 * Lines, which skips null rules and drops empty texts, so a rule with nothing to say simply
 * returns an empty string. Entry limits go through LimitText; build-ups join a prefix for whom
 * they favour with the strengthened values.
 */
using System.Globalization;

namespace Veylorn;

// Lines that tell the player a quest's entry rules and build-ups.
public sealed partial class daQuest
{
    static readonly string[] JobNames = ["戰士", "弓手", "魔法師", "僧侶", "騎士"];
    static readonly string[] RarityNames = ["", "N", "HN", "R", "SR", "SSR", "UR"];
    /// <summary>
    /// Stands in the order in which GenerateConditionText passes its numbers; the two are paired by
    /// position.
    /// </summary>
    static readonly string[] buildupParam = ["ATK", "HP"];

    /// <summary>
    /// The new generation rule is complete without parameters; other rules that lack them yield no
    /// line.
    /// </summary>
    public static List<string> GetQuestLimitStringList(LimitBattleData[]? limitBattles) =>
        [.. Lines(limitBattles, rule => rule.category == LimitBattleType.newgeneration ? "「新世代」限定" : rule.param is { } param ? LimitText(rule.category, param) : "")];

    public static List<string> GetQuestBuildupStringList(LimitBattleData[]? limitBattles) =>
        [.. Lines(limitBattles, rule => rule.param is { state: { } state } && isBuildUp(state) ? $"{BuildupPrefix(rule)} {GenerateConditionText(state)}" : "")];

    /// <summary>
    /// A factor of 1 changes nothing, and a null param compares as false, so neither counts as a
    /// build-up.
    /// </summary>
    public static bool isBuildUp(BuildupBattleParam? param) => param?.atk_up > 1 || param?.hp_up > 1;

    public static string GenerateConditionText(BuildupBattleParam param) => GenerateConditionText([param.atk_up, param.hp_up]);

    /// <summary>
    /// Factors up to 1 are left out: [1.5, 1] gives "ATK1.5倍強化", [1.5, 2] gives "ATK1.5倍強化・HP2倍強化".
    /// The invariant culture keeps the decimal point the same on every device.
    /// </summary>
    public static string GenerateConditionText(float[] nums) =>
        string.Join('・', nums.Zip(buildupParam).Where(p => p.First > 1)
            .Select(p => string.Create(CultureInfo.InvariantCulture, $"{p.Second}{p.First:0.#######}倍強化")));

    static IEnumerable<string> Lines(LimitBattleData[]? rules, Func<LimitBattleData, string> textOf) =>
        (rules ?? []).Where(rule => rule is not null).Select(textOf).Where(line => line != "");

    /// <summary>
    /// Arms are tried from the top, so the general rarity arm must stay below the one for "only". A
    /// character cost rule with another comparison gives no text.
    /// </summary>
    static string LimitText(LimitBattleType category, LimitBattleParam param) => (category, param.compare) switch
    {
        (LimitBattleType.cost, _) => $"隊伍COST上限{param.border}",
        (LimitBattleType.job, _) => JobText(param, "使用不可", "限定"),
        (LimitBattleType.rarity, LimitParamType.only) => $"{RarityName(param)}聖靈限定",
        (LimitBattleType.rarity, _) => $"稀有度{RarityName(param)}以下限定",
        (LimitBattleType.characost, LimitParamType.only) => $"角色COST{param.border}限定",
        (LimitBattleType.characost, LimitParamType.under) => $"角色COST上限{param.border}",
        (LimitBattleType.characost, LimitParamType.over) => $"角色COST下限{param.border}",
        (LimitBattleType.home, _) => $"{HomeText(param)}所屬限定{(param.is_ref_battle_home ? "\n※戰鬥所屬一致才可出擊" : "")}",
        _ => "",
    };

    /// <summary>
    /// The param can't be null here, because the caller has already matched its state.
    /// </summary>
    static string BuildupPrefix(LimitBattleData rule) => rule.category switch
    {
        LimitBattleType.up_job => JobText(rule.param!, "以外", ""),
        LimitBattleType.up_home => $"{HomeText(rule.param!)}所屬 ",
        LimitBattleType.up_newgeneration => "「新世代」",
        _ => "",
    };

    /// <summary>Names the jobs that may not come when they are fewer than those that may.</summary>
    static string JobText(LimitBattleParam param, string barredSuffix, string allowedSuffix)
    {
        var allowed = param.enable_jobs ?? [];
        var barred = Enumerable.Range(0, JobNames.Length).Except(allowed).ToArray();
        // Jobs are indexes into JobNames. Allowed [0, 1, 2, 3] leaves only 4 barred, so an entry
        // limit reads "騎士使用不可"; allowed [0, 1] leaves three barred and reads "戰士・弓手限定".
        return barred.Length < allowed.Length ? Names(barred) + barredSuffix : Names(allowed) + allowedSuffix;

        static string Names(int[] jobs) => string.Join('・', jobs.Select(job => JobNames.ElementAtOrDefault(job)));
    }

    /// <summary>
    /// Homes that can't be found drop out of the text.
    /// </summary>
    static string HomeText(LimitBattleParam param) =>
        string.Concat((param.home ?? []).Select(id => DataManager.home.find(id)).Where(home => home is not null).Select(home => $"「{home!.name}」"));

    static string RarityName(LimitBattleParam param) => RarityNames.ElementAtOrDefault(param.rarity) ?? "";
}
