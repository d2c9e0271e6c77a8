/*
 * Fills one titled list with the playable quests of the kind it is given; Initialize picks the
 * title and the query, and any kind but chain or side stories yields the secret quests. Side
 * stories are followed by the collaboration stories under the same title.
 */
using static Veylorn.PanelQuestJump;
using static Veylorn.QuestJumpListItem;

namespace Veylorn;

/// <summary>The chain stories, side stories or secret quests that can be played now.</summary>
public sealed class PanelQuestJumpList : Component
{
    [Ui] Label _labelTitle;
    [Ui] UIEndlessGrid _list;
    [Ui] SceneObject _empty;

    static daQuest Quests => DataManager.quest;

    public void Initialize(QuestJumpType type)
    {
        var episodes = DataManager.episode;
        (string Title, IEnumerable<(ItemType, QuestDigest)> Rows) page = type switch
        {
            QuestJumpType.ChainStory => ("連鎖故事一覧", Playable(episodes.getCampaginEpisode(), ItemType.ChainStory)),
            QuestJumpType.SideStory => ("外傳一覧",
                Playable(episodes.getSideStoryEpisode(), ItemType.SideStory).Concat(Playable(episodes.getCollaboStoryEpisode(), ItemType.CollaboStory))),
            _ => (daQuest.SecretQuestName + "一覧", Secrets()),
        };
        // Run once into an array, so that the count, the empty notice and the cells asked for
        // later agree.
        var rows = page.Rows.ToArray();
        (_labelTitle.Text, _empty.Active) = (page.Title, rows.Length == 0);
        _list.Show<QuestJumpListItem>(rows.Length, (cell, i) => cell.Initialize(rows[i].Item1, rows[i].Item2));
    }

    /// <summary>
    /// Takes quests from a story's first episode alone; a story without one adds nothing. The area
    /// must be known, not of version 3 and not capped, and the town enabled.
    /// </summary>
    static IEnumerable<(ItemType, QuestDigest)> Playable(EpisodeList[] stories, ItemType type) =>
        from story in stories
        where !story.hide
        from quest in (story.episode?.FirstOrDefault()?.quest ?? []).Select(Quests.findDigest).OfType<QuestDigest>()
        let area = DataManager.map.getAreaInfo(quest.area_id)
        where area is not null && !area.isVer3Area() && !area.isCapped() && area.getPlace(quest.place_id) is { enable: true } && Quests.isPlayable(quest)
        select (type, quest);

    /// <summary>
    /// Sorted by hero, then by where the border quest stands in the story, so a secret quest
    /// without a known border is dropped. The place merely has to exist, whereas Playable needs it
    /// enabled.
    /// </summary>
    static IEnumerable<(ItemType, QuestDigest)> Secrets() =>
        from open in DataManager.secretQuest.quest_id ?? []
        let quest = Quests.findDigest(open.id)
        let border = Quests.findDigest(open.border_id)
        where quest is not null && border is not null && DataManager.map.getAreaInfo(quest.area_id)?.isExistPlace(quest.place_id) == true && Quests.isPlayable(quest)
        orderby quest.hero, border.story, border.episode, border.chapter, open.id
        select (ItemType.SecretStory, quest);
}
