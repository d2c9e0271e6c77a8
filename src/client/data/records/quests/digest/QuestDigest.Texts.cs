/*
 * Builds the titles, lock texts, header icons and map icons of a quest. The version comes first in
 * most texts: qversion 4 is tested before v3, and what is neither falls back to its plain name or
 * to no text. Icons depend on the quest type, but some flags override it, such as is_infinite for
 * the header. GetIconName tries pictures on the server before it turns to the icon ids of
 * MapTextureManager, so those ids matter only when no picture is found.
 */
namespace Veylorn;

// How a quest presents itself: titles, list headers, icons.
public sealed partial class QuestDigest
{
    public enum HeaderType
    {
        Main, Secret, Event, Chain, Side, Chara, Challenge, Free, Etc, EventArea, Speedrun, UniverseArea, XwrUniverseArea,
    }

    const string V4MainIconName = "QI_Main004001";

    string HeroStory => daQuest.GetHeroStory(hero, accompany_hero);
    /// <summary>
    /// The number in the name is one above the hero's index and padded to six digits: hero 0 gives
    /// QI_Main000001.
    /// </summary>
    string V3MainIconName => $"QI_Main{hero + 1:D6}";

    public string GetEpisodeTitle()
    {
        // Prologue quests are titled without an area. For the others a missing area leaves the
        // name out and keeps the episode number.
        if (qversion == 4)
            return DataManager.v4QuestRoute.IsV4PrologueQuest(this)
                ? $"序章 第{episode}話"
                : $"{DataManager.map.getAreaInfo(area_id)?.name} 第{episode}話";
        return v3 ? $"{HeroStory} 第{story}章 第{episode}話" : name;
    }

    public string GetEpisodeTitle2() => $"{HeroStory} 第{episode}話";
    public string GetEpisodeStory() => $"{HeroStory} 第{story}章";
    public List<int> GetHeroList() => daQuest.GetHeroList(is_gathering, accompany_hero, hero);
    public string GetVeyskillLockText() => $"Veylornの力Lv.{veyskill_border}以上";

    /// <summary>
    /// Only 1 to 3 have a text; other values give null.
    /// </summary>
    public string? GetFavorUpText() => beloved_up switch
    {
        1 => "親愛度UP!!",
        2 => "親愛度 [c][fff000]大[/c][-]UP!!",
        3 => "親愛度 [c][ff5454]超[/c][-]UP!!",
        _ => null,
    };

    /// <summary>What still has to be played before the quest opens.</summary>
    public string GetStoryLockText(bool storyInfoOnly) =>
        (qversion == 4 ? DataManager.v4QuestRoute.V4QuestRouteMaster.GetV4QuestRouteData(quest_id)?.GetStoryLockText()
            : v3 ? DataManager.questRoute.masterData.GetQuestRouteData(quest_id)?.GetStoryLockText(storyInfoOnly)
            : null) ?? "";

    /// <summary>
    /// An infinite quest is a Challenge whatever its type. The Event header belongs to
    /// QuestType.Other; QuestType.Event has no case here and ends up as Etc.
    /// </summary>
    public HeaderType GetHeaderType() => is_infinite ? HeaderType.Challenge : type switch
    {
        QuestType.Chara => HeaderType.Chara,
        QuestType.Campaign => HeaderType.Chain,
        QuestType.Main => HeaderType.Main,
        QuestType.Other => HeaderType.Event,
        QuestType.Free => HeaderType.Free,
        QuestType.Side => HeaderType.Side,
        QuestType.Speedrun => HeaderType.Speedrun,
        QuestType.Secret => HeaderType.Secret,
        QuestType.Universe => HeaderType.UniverseArea,
        QuestType.XwrUniverse => HeaderType.XwrUniverseArea,
        _ => HeaderType.Etc,
    };

    /// <summary>
    /// Event and Free quests take the icon of the event area when goEventArea is at least 1 and the
    /// area's type has one, otherwise the general icon. A main quest that is not v3 gets the V4
    /// icon. A header type without a case, such as EventArea, gives null.
    /// </summary>
    public string? GetHeaderIconName() => GetHeaderType() switch
    {
        HeaderType.Main => v3 ? V3MainIconName : V4MainIconName,
        HeaderType.Secret => daSecretQuest._questIconName,
        HeaderType.Event => EventAreaIconName ?? "QI_007000",
        HeaderType.Chain => "QI_chain01",
        HeaderType.Side => "QI_Gaiden01",
        HeaderType.Chara => "QI_character",
        HeaderType.Challenge => "QI_challenge01",
        HeaderType.Free => EventAreaIconName ?? "QI_free01",
        HeaderType.Etc => "",
        HeaderType.Speedrun => UtilSpeedrun.HeaderIconName,
        HeaderType.UniverseArea => UniverseQuestData.QuestIconName,
        HeaderType.XwrUniverseArea => UniverseQuestData.XwrQuestIconName,
        _ => null,
    };

    /// <summary>Some event areas have an icon of their own for all their quests.</summary>
    static string? EventAreaIconName => DataManager.clientData.goEventArea < 1 ? null : SeqEventArea._eventAreaType switch
    {
        SeqEventArea.EventAreaType.Legend1 or SeqEventArea.EventAreaType.Legend2 => "QI_legend001",
        SeqEventArea.EventAreaType.Past => "QI_PastStory01",
        SeqEventArea.EventAreaType.GrandSaga => "QI_GrandSaga01",
        SeqEventArea.EventAreaType.MiraEpisode => "QI_MiraEpisode01",
        SeqEventArea.EventAreaType.Anniversary => "QI_Anniversary01",
        _ => null,
    };

    /// <summary>A character's id, or below 1 one of the icons for kinds of quests.</summary>
    public int GetIconID() => type switch
    {
        QuestType.Chara => DataManager.episode.getEpisodeDesc(quest_id) is { id: > 0 } desc ? desc.id : MapTextureManager._iconIdFree,
        QuestType.Campaign => MapTextureManager._iconIdChain,
        QuestType.Main => MapTextureManager._iconIdMain,
        QuestType.Side => MapTextureManager._iconIdSide,
        QuestType.Speedrun => MapTextureManager._iconIdSpQuest,
        QuestType.Secret => MapTextureManager._iconIdSecret,
        QuestType.Universe => MapTextureManager._iconIdUniverseQuest,
        QuestType.XwrUniverse => MapTextureManager._iconIdXwrUniverseQuest,
        QuestType.Event when !IsEnesetTreasure() => MapTextureManager._iconIdEvent,
        _ when is_infinite => MapTextureManager._iconIdChallenge,
        _ when is_casino => MapTextureManager._iconIdCasino,
        QuestType.Other => MapTextureManager._iconIdSpQuest,
        _ => MapTextureManager._iconIdFree,
    };

    /// <summary>The first picture that the server offers for the quest, or the icon of its kind.</summary>
    public string GetIconName(MapTextureManager mapTexManager)
    {
        // From the most specific to the most general: the icon named in the data, one for this
        // quest (id 1234 gives QI_001234), then one for its kind. Entries that do not apply are
        // null and are skipped below.
        string?[] candidates =
        [
            string.IsNullOrEmpty(icon) ? null : $"QI_{icon}",
            $"QI_{quest_id:D6}",
            IsV3MainQuest() ? V3MainIconName
                : IsV4MainQuest() ? V4MainIconName
                : type == QuestType.XwrUniverse ? UniverseQuestData.XwrQuestIconName
                : type == QuestType.Universe ? UniverseQuestData.QuestIconName
                : null,
        ];
        // The order of the candidates decides, and the search stops at the first one that exists
        // among the server's Town files.
        return candidates.FirstOrDefault(name => name is not null && DataManager.file.isServerFileExists("Town", name))
            ?? mapTexManager.GetIconTexName(GetKindIconID(), 0);
    }

    /// <summary>
    /// Without entry rules the type decides through GetIconID. With them only the speedrun flag and
    /// the restrictions at difficulty 0 count, so a quest whose rules merely strengthen units gets
    /// the event icon, or the speedrun icon if it is a speedrun.
    /// </summary>
    int GetKindIconID() => (entry_limited is not null, isSpeedrunQuest, IsLimitedQuest(0)) switch
    {
        (false, _, _) => GetIconID(),
        (_, true, true) => MapTextureManager._iconIdSpeedrunLimit,
        (_, true, false) => MapTextureManager._iconIdSpeedrun,
        (_, false, true) => MapTextureManager._iconIdLimit,
        (_, false, false) => MapTextureManager._iconIdEvent,
    };
}
