/*
 * Decides whether a search area is open and fills the list cell that shows it. The static checks
 * read the player, quest and store data afresh on every call, so their answers can change between
 * two calls. SetAreaData turns them into what the cell displays and keeps the callback that OnTap
 * runs.
 */
using static Veylorn.SearchUtil;

namespace Veylorn;

/// <summary>One area on offer, open or with the button that tells how to open it.</summary>
public sealed class SearchAreaItem : Component
{
    [Ui] Picture _icon;
    [Ui] Label _areaName, _infoLabel;
    [Ui] SceneObject _infoButton, _selecting, _eventMark;
    Action? _tapped;

    public static int OwnedCharacters => Player.ownedCard?.Length ?? 0;

    public static bool IsCharaNumOpenType(SearchAreaData area) => area.open_chara_num > 0;

    /// <summary>
    /// True only in between: enough characters are owned, but the store does not list the area as
    /// open yet. With open_chara_num 10 and 12 characters owned, it turns false once
    /// IsOpenExplorerArea is true.
    /// </summary>
    public static bool CanOpenCharaNum(SearchAreaData area) => IsCharaNumOpenType(area) && OwnedCharacters >= area.open_chara_num && !IsOpen(area);

    public static bool IsOpen(SearchAreaData area)
    {
        if (IsCharaNumOpenType(area))
            return OwnedCharacters >= area.open_chara_num && Store.IsOpenExplorerArea(area.location);
        var quests = DataManager.quest;
        // Either half is enough: the area's quest is done, or the rank is reached, which a nonzero
        // v3_quest_id replaces with that quest.
        return (area.quest_type == QuestType.Main ? IsPassed(area.quest_id) : quests.isCleared(area.quest_id))
            || (area.v3_quest_id == 0 ? Player.lv >= daSearchMaterial.SearchOpenRank : quests.IsFinishedV3MainQuest(area.v3_quest_id));
    }

    public void SetAreaData(SearchAreaData area, bool isSelected, Action tapped)
    {
        _tapped = tapped;
        _icon.ShowAreaIcon(area);
        _icon.Alpha = IsOpen(area) ? 1 : 0.4f;
        (_areaName.Text, _infoLabel.Text) = (area.name, CanOpenCharaNum(area) ? "開放" : "未開放");
        (_infoButton.Active, _selecting.Active, _eventMark.Active) = (!IsOpen(area), isSelected, area.isEventArea());
    }

    /// <summary>
    /// With no next main quest, every main quest counts as passed. Otherwise the quest must lie
    /// before the next one, and a missing description on either side fails that test.
    /// </summary>
    static bool IsPassed(int mainQuest) => DataManager.quest.nextMainQuest is not { } next
        || DataManager.episode.getEpisodeDesc(mainQuest) is { } needed && DataManager.episode.getEpisodeDesc(next.quest_id) is { } reached && needed.IsBefore(reached)
        || DataManager.quest.findDigest(mainQuest) is { isRouteQuest: true } route && route.isLastChapter();

    void OnTap()
    {
        Sfx.Play("SE_TOUCH");
        _tapped?.Invoke();
    }
}
