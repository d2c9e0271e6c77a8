/*
 * Answers who fights along, which rules restrict the party and what an entry costs. Helpers are
 * looked up by the current chapter, the quest's own party by step or difficulty, and rules and
 * costs by difficulty. Lists that are missing or too short lead to null, false or the quest-wide
 * value instead of an exception.
 */
namespace Veylorn;

// Who comes along, who may enter, and what the entry costs.
public sealed partial class QuestDigest
{
    static readonly (float R, float G, float B, float A) White = (1, 1, 1, 1), Reddish = (1, 0.5f, 0.5f, 1);

    /// <summary>
    /// A negative chapter index counts as 0, so the first chapter's helpers apply.
    /// </summary>
    int ChapterIdx => Math.Max(currentChapterIdx, 0);
    FixedHelperData[]? Guests => helpers?.ElementAtOrDefault(ChapterIdx);

    public bool isExistFixedHelper => Guests is { Length: > 0 } || fixed_help?.ElementAtOrDefault(ChapterIdx) is not null;

    public FixedHelperData? getFixedHelperData() => fixed_help?.ElementAtOrDefault(ChapterIdx);
    public int getHelpersNum() => Guests?.Length ?? 0;
    public FixedHelperData[]? getHelpersData() => isExistFixedHelper ? Guests : null;
    public FixedHelperData? getHelpersData(int idx) => Guests?.ElementAtOrDefault(idx);

    /// <summary>The party that the quest itself brings, for the current step or, in third-part main quests, the difficulty.</summary>
    public FixedHelperData[]? GetSpParty()
    {
        if (!is_sp_party || sp_party is null)
            return null;
        var row = IsV3MainQuest() ? daQuest.GetMainQuestDifficultyPrefs(0) : stepToPlay;
        var party = sp_party.ElementAtOrDefault(row);
        // A party without any member whose cid is above 0 counts as none. Single members of a
        // returned party may still be null.
        return party?.Any(member => member?.cid > 0) ?? false ? party : null;
    }

    public FixedHelperData? GetSpPartyMember(SPPartyMemberType type) => GetSpParty()?.ElementAtOrDefault((int)type);
    public bool CheckSpParty() => GetSpParty() is not null;
    public string? GetSpPartyComment() => GetSpParty()?[0]?.comment;

    /// <summary>The rules of the difficulty; without any of its own those of the first.</summary>
    public LimitBattleData[]? GetLimitBattleData(int difficultyKind) =>
        (entry_limited?.FirstOrDefault(limit => limit?.difficulty_kind == difficultyKind) ?? entry_limited?.FirstOrDefault())?.rules;

    /// <summary>
    /// Relies on the order of LimitBattleType: the categories before up_job restrict, those from
    /// up_job to up_newgeneration strengthen. A new category has to go on the matching side.
    /// </summary>
    public bool IsLimitedQuest(int difficultyKind) => HasRule(difficultyKind, rule => rule.category < LimitBattleType.up_job);
    public bool IsPowerUpQuest(int difficultyKind) => HasRule(difficultyKind, rule => rule.IsPowerUp);

    public bool IsEnterableByBattleHome(int difficultyKind) =>
        HasRule(difficultyKind, rule => rule is { category: LimitBattleType.home, param.is_ref_battle_home: true });

    /// <summary>
    /// The new entry has difficulty_kind 0 and goes last, so an earlier entry of that kind takes
    /// precedence. On a quest without entries the added rules apply to all difficulties.
    /// </summary>
    public void AddLimitBattleData(LimitBattleData[]? rules)
    {
        if (rules is not null)
            entry_limited = [.. entry_limited ?? [], new EntryLimited { rules = rules }];
    }

    bool HasRule(int difficultyKind, Predicate<LimitBattleData> isMeant) =>
        Array.Exists(GetLimitBattleData(difficultyKind) ?? [], rule => rule is not null && isMeant(rule));

    /// <summary>
    /// With three or more entries the middle one is preferred: all true gives 1. Otherwise the
    /// highest playable one is taken, so true, false, true gives 2, and none gives 0.
    /// </summary>
    public int GetEnableDifficulty()
    {
        if (playable_difficult is [_, true, _, ..])
            return 1;
        return Math.Max(Array.LastIndexOf(playable_difficult ?? [], true), 0);
    }

    public int GetDifficultyLevel(int diffClass) =>
        difficulty_list?.ElementAtOrDefault(diffClass) is { } level and not 0 ? level : difficulty;

    public int GetApIncludeBonus(int diffClass)
    {
        GetApIncludeBonus(diffClass, out var ap, out _);
        return ap;
    }

    /// <summary>The AP that an entry costs now, and the colour that shows a reduced cost.</summary>
    public void GetApIncludeBonus(int diffClass, out int ap, out (float R, float G, float B, float A) strColor)
    {
        // The first try costs 1 whatever the lists and bonuses say, so it is settled before them.
        if (IsV3MainQuestFirstTry(diffClass))
        {
            (ap, strColor) = (1, Reddish);
            return;
        }
        // A listed cost of 0 means none is listed, and the general cost applies.
        var cost = stamina_list?.ElementAtOrDefault(diffClass) is { } listed and not 0 ? listed : stamina;
        // The product is cut, not rounded: a cost of 15 at 0.5 gives 7, shown in the reduced
        // colour.
        var bonus = DataManager.various.GetAPBonus(quest_id);
        (ap, strColor) = ((int)(bonus * cost), bonus < 1 ? Reddish : White);
    }
}
