/*
 * Works out, for one expansion entry of a character, which level comes next, whether it can be
 * released and which conditions still close it. CreateCharaAllAbilityList is the way in: it reads
 * the player's card and has Create fill one record per entry. Progress is fixed at that moment, so
 * after a release the list has to be created again, whereas the stock of materials is looked up on
 * each question.
 */
namespace Veylorn;

/// <summary>One of a character's expansions as the player stands now: its next level, what that costs, and what keeps it closed.</summary>
public sealed class DispExpansionAbility
{
    public const string ExpansionAbilityVerUpTitle = "解放未知之力";

    public int _charaId, _expansionId;
    /// <summary>The level that is released next; the last one when all are.</summary>
    public int _lvIndex;

    /// <summary>
    /// The index of the last level, counted from 0: an entry with 3 levels has 2 here.
    /// </summary>
    public int _lvIndexMax;
    public bool _isOpened, _limited;

    /// <summary>Of an entry that grants a card: whose, and what is said as it steps forth.</summary>
    public int _verUpCharacterId;
    public string _verUpComment = "";

    TargetQuest? _openQuest;
    TargetExpansionAbirity[] _openAbilities = [];

    public CharaExpansion Entry { get; private init; } = new();

    public ExpansionAbility? Level => Entry.GetAbility(_lvIndex);
    /// <summary>
    /// While a level is still to come, its index equals the number already released. Once all are,
    /// _lvIndex rests on the last released one, so 1 is added.
    /// </summary>
    public int ReleasedLevels => _limited ? _lvIndex + 1 : _lvIndex;
    public string Title => Entry.IsGetArcanaSkill() ? ExpansionAbilityVerUpTitle : SkillOf(Entry, _lvIndex)?.Name ?? "";
    public string Detail => SkillOf(Entry, _lvIndex)?.Text ?? "";
    public bool IsReleasable => _isOpened && !_limited && IsMaterialEnough();

    /// <summary>Empty without a card of the character.</summary>
    public static List<DispExpansionAbility> CreateCharaAllAbilityList(int charaId) =>
        daExpansion.GetExpansions(charaId) is not { } entries || daExpansion.GetCardInfo(charaId) is not { } card ? []
            : [.. entries.Select(entry => Create(charaId, entry, entry.IsOpened(entries, card), daExpansion.GetReleasedLvIndex(card, entry.id) + 1))];

    /// <summary>
    /// The entry's kind decides which skill table the id is looked up in. A missing level, an
    /// unknown id or an entry of neither kind gives null, which callers turn into an empty text or
    /// dashes.
    /// </summary>
    public static (string Name, string Text)? SkillOf(CharaExpansion entry, int lvIndex) => entry.GetAbility(lvIndex) switch
    {
        { } level when entry.IsNormalSkill() && DataManager.skill.get(level.skill_id) is { } skill => (skill.name, skill.text.WithLineBreaks()),
        { } level when entry.IsHeroicSkill() && DataManager.heroicSkill.get(level.skill_id) is { } skill => (skill.name, skill.text.WithLineBreaks()),
        _ => null,
    };

    /// <summary>
    /// Without a level or a list of needs the answer is false, but an empty list counts as enough,
    /// because All holds for no elements.
    /// </summary>
    public bool IsMaterialEnough() => Level?.items?.All(need => DataManager.user.player!.GetItemNum(need.item_id) >= need.val) ?? false;

    /// <summary>Every condition, met or not; empty for an open entry.</summary>
    public string GetOpenConditionText() =>
        _isOpened ? "" : string.Join('\n', GetOpenConditionTextListByExpansionAbility().Prepend(GetOpenConditionTextByQuest()).OfType<string>());

    /// <summary>
    /// Takes in next the index after the last released one and clamps it. With 3 levels, next 1
    /// gives _lvIndex 1 and not limited; next 3 gives _lvIndex 2 and limited.
    /// </summary>
    static DispExpansionAbility Create(int charaId, CharaExpansion entry, bool isOpened, int next)
    {
        var record = new DispExpansionAbility
        {
            _charaId = charaId, _expansionId = entry.id, Entry = entry, _lvIndexMax = entry.GetMaxLevel() - 1,
            _isOpened = isOpened, _openQuest = entry.border_quest, _openAbilities = entry.border_skills ?? [],
        };
        (record._lvIndex, record._limited) = (Math.Min(next, record._lvIndexMax), next > record._lvIndexMax);
        // Other entries keep _verUpCharacterId at 0, which ExpansionAbilityVerUpWindow takes as
        // nothing to show.
        if (entry.IsGetArcanaSkill() && record.Level is { } level)
            (record._verUpCharacterId, record._verUpComment) = (level.GetCharacterId(), level.text);
        return record;
    }

    IEnumerable<string?> GetOpenConditionTextListByExpansionAbility() =>
        from entry in daExpansion.GetExpansions(_charaId)!
        from condition in _openAbilities
        where condition.id == entry.id
        select SkillOf(entry, condition.lv) is { } skill ? $"「{skill.Name}」已到達 Lv.{condition.Lv}" : null;

    string? GetOpenConditionTextByQuest()
    {
        // A null from this method means no line at all; GetOpenConditionText drops it with OfType.
        if (_openQuest is not { quest_id: not 0 } target || target.IsNoTarget())
            return null;
        // Answered before the lookups, so this quest's text needs neither a digest nor an episode.
        if (target.quest_id == daExpansion.SecondSectionFinalQuestId)
            return "２部７章３３話通關";
        if (DataManager.quest.findDigest(target.quest_id) is not { } quest)
            return null;
        var episode = DataManager.episode.getEpisodeDesc(target.quest_id);
        // The order of the cases matters: a type 2 quest with v3 or qversion 4 and up takes its
        // title from the quest, and only the rest reach the numbered episode, where step 0 reads
        // as 1. Type 7 is caught there before the range from 3 to 11 could claim it.
        return target.quest_type switch
        {
            0 => episode is not null && DataManager.chara.get(episode.id) is { } chara ? $"{episode.name} / {chara.name} 「{quest.name}」通關" : null,
            1 => episode is null ? null : $"{episode.name} 「{quest.name}」通關",
            2 when quest.v3 || quest.qversion >= 4 => quest.GetEpisodeTitle() + "通關",
            2 or 7 => episode is null ? null : $"{episode.name}第{episode.step + 1}話通關",
            >= 3 and <= 11 => $"任務「{quest.name}」完成",
            _ => null,
        };
    }
}
