/*
 * Builds the texts for a quest's place and its conditions, and tells whether it can be played.
 * IsReachable is the shared test: IsPlayable needs it, and ConditionsOf names the place only when
 * it fails. Nothing is stored; each call reads the game data anew.
 */
namespace Veylorn;

/// <summary>Where a character's quest is played, and what keeps the player from it.</summary>
public static class CharaQuestText
{
    /// <summary>The kinds of quest that a condition may name.</summary>
    const int CharaQuest = 0, ChainQuest = 1, MainQuest = 2, SideQuest = 7;
    /// <summary>It belongs to no single part of the story.</summary>
    const int TimelessArea = 36;

    public static bool IsPlayable(QuestDigest quest) => IsReachable(quest) && DataManager.quest.isPlayable(quest);

    public static string PlaceOf(QuestDigest quest)
    {
        var area = DataManager.map.getAreaInfo(quest.area_id);
        var version = quest.area_id == TimelessArea ? "" : WkitFontColorTag.red + area?.GetAreaVersionText() + WkitFontColorTag.end;
        return area?.getPlace(quest.place_id) is { } place ? place.name + version : "";
    }

    public static string ConditionsOf(QuestDigest quest, int charaId)
    {
        // A line that does not apply is made empty and dropped at the end, so the heading stays
        // even when no condition follows. A level is listed only for this character and only above
        // 1.
        string[] lines =
        [
            "【任務條件】",
            !IsReachable(quest) && PlaceOf(quest) is not "" and var place ? $"◆「{place}」到達" : "",
            .. (quest.flag?.quest ?? []).Select(condition => LineOf(condition, charaId)),
            .. (quest.flag?.chara ?? []).Where(needed => needed.cid == charaId && needed.lv > 1).Select(needed => $"◆ 必要Lv：{needed.lv}"),
        ];
        return string.Join('\n', lines.Where(line => line != ""));
    }

    static bool IsReachable(QuestDigest quest) =>
        DataManager.map.getAreaInfo(quest.area_id) is { } area && !area.isCapped() && area.getPlace(quest.place_id) is { enable: true };

    static string LineOf(QDFlagQuest condition, int charaId)
    {
        // A quest without a digest cannot be named: a main quest gets a general line, another kind
        // none.
        if (DataManager.quest.findDigest(condition.qid) is not { } quest)
            return condition.type == MainQuest ? "◆ 主線故事" : "";
        // The episode's step counts from 0, so step 0 reads as 第1話.
        var (episode, won) = (DataManager.episode.getEpisodeDesc(condition.qid), $"\n 　「{quest.name}」過關");
        var step = episode is null ? won : $"\n 　{episode.name}「第{episode.step + 1}話」過關";
        // The order of the arms matters: v3 is tested before qversion, and the plain MainQuest
        // takes what both leave. A CharaQuest or ChainQuest without an episode falls through to
        // the last arm.
        return condition.type switch
        {
            CharaQuest when episode is not null => $"◆ {episode.name}{(episode.id == charaId ? "" : " / " + DataManager.chara.get(episode.id)?.name)}{won}",
            ChainQuest when episode is not null => $"◆ 連鎖故事\n 　{episode.name}{won}",
            MainQuest when quest.v3 => $"◆ 主線故事\n 　{daQuest.GetHeroStory(quest.hero, quest.accompany_hero)} 第{quest.story}章「第{quest.episode}話」過關",
            MainQuest when quest.qversion > 3 => $"◆ 主線故事\n 　{quest.GetEpisodeTitle()}通關",
            MainQuest => $"◆ 主線故事{step}",
            SideQuest => $"◆ 外傳{step}",
            _ => $"◆ 任務{won}",
        };
    }
}
