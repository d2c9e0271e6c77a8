/*
 * Decides where a tap on a quest leads and keeps the player's favourites. A quest tap is refused
 * with a message if its time, place or area forbids it; otherwise GoTo picks the way by area, and
 * the raids ask the server first. Favourites are edited straight in the user's list, with a flag
 * raised until SendFavorites passes the list on. Messages go through Tell, which drops them while
 * another dialog is open.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

// The way to a listed quest, and the favourites. The server learns of those only when the player leaves their page.
public sealed partial class PanelPortal : ISavesAtEnd
{
    public const int MostFavorites = 3;

    const int SpeedrunAreaID = 39, RaidAreaID = 200, NewRaidAreaID = 210;

    /// <summary>
    /// Must be raised with a change of the favourites, because SendFavorites does nothing while it
    /// is false.
    /// </summary>
    bool _isFavoriteQuestChanged;

    /// <summary>
    /// A missing list is stored on the user as it is made, so that edits to it are kept.
    /// </summary>
    static List<int> Favorites => DataManager.user.favoriteQuests ??= [];

    public static bool HasEnded(QuestDigest quest) => DataManager.quest.findCurrent(quest.quest_id) is null || !quest.isTimeExecutable;

    public void CallTapQuest(QuestDigest quest, int difficulty)
    {
        if (!TakesTap())
            return;
        // An area without info does not count as capped.
        if (!quest.isTimeExecutable || !IsPlaceOpen(quest) || DataManager.map.getAreaInfo(quest.area_id)?.isCapped() == true)
        {
            Tell(Framed(quest) + "現在\n並非活動期間");
            return;
        }
        // For a raid this begins with a request, so the favourites are sent whatever its answer.
        GoTo(quest, difficulty);
        SendFavorites();
    }

    public void CallTapFavorite(QuestDigest quest)
    {
        if (!TakesTap())
            return;
        // A favourite can be removed after its quest has ended, but an ended quest can't be added.
        if (Favorites.Contains(quest.quest_id))
            RemoveFavorite(quest);
        else if (quest.isTimeExecutable)
            AddFavorite(quest);
    }

    /// <summary>Before the favourites are shown, what has ended leaves both lists.</summary>
    public void DealTimeoutQuests()
    {
        // Played quests go without a word; the message and the sending below depend on the
        // favourites alone.
        DropTimeoutQuests(DataManager.user.playedQuests ?? []);
        if (DropTimeoutQuests(Favorites) is not { Length: > 0 } dropped)
            return;
        _isFavoriteQuestChanged = true;
        SendFavorites();
        Tell("結束的關卡已從我的最愛解除\n\n" + dropped);
    }

    static string Framed(QuestDigest quest) => $"{red}【{quest.name}】{end}";

    /// <summary>
    /// The first case that fits decides: casino, cover area, speedrun, then the rest. A casino
    /// quest outside the two known casino areas counts as open.
    /// </summary>
    static bool IsPlaceOpen(QuestDigest quest)
    {
        var area = quest.area_id;
        if (quest.is_casino)
            return area == SeqMap._casinoAreaID ? DataManager.casino.isCasinoOpen(CasinoType.Normal)
                : area != SeqMap._prisonCasinoAreaID || DataManager.casino.isCasinoOpen(CasinoType.Preson);
        if (DataManager.gameinfo.cover is { } cover && cover.area_id == area)
            return DataManager.getServerTime() <= cover.event_end;
        if (area == SpeedrunAreaID)
            return UtilSpeedrun.IsOpenSpeedrunTown();
        // Needs an enabled entry for Other and Free quests in an event area; there, missing master
        // data means closed.
        return quest.type is not (QuestType.Other or QuestType.Free) || DataManager.map.getAreaInfo(area)?.isEventArea() != true
            || DataManager.eventAreaInfo.masterData?.event_area_info?.FirstOrDefault(info => info.area_id == area && info.IsEnableQuest(quest.quest_id))?.enable == true;
    }

    /// <summary>
    /// The cover's area is compared first, so it wins over the fixed ids.
    /// </summary>
    void GoTo(QuestDigest quest, int difficulty)
    {
        var game = DataManager.gameinfo;
        if (game.cover?.area_id == quest.area_id)
            daCover.GoCoverArea(quest.place_id);
        else if (quest.area_id == SpeedrunAreaID)
            UtilSpeedrun.GoSpeedrunTown();
        else if (quest.area_id == NewRaidAreaID)
            GoToRaid(DataManager.accessor.UpdateNewRaidInfo, "NewRaid", Framed(quest) + "は\n現在開催されていません",
                () => game.GetNewRaidPeriod() is daGameInfo.NewRaidPeriod.Prologue or daGameInfo.NewRaidPeriod.MainEvent);
        else if (quest.area_id == RaidAreaID)
            GoToRaid(DataManager.accessor.updateRaidInfo, "Raid", Framed(quest) + "\n目前未舉辦", () => game.raid is { } raid && !raid.isClose() && !raid.isAfter());
        else
        {
            if (quest.IsV3MainQuest())
                daQuest.SetMainQuestDifficultyPrefs(difficulty);
            SequenceManager.GoToPlace(quest.area_id, quest.place_id, quest.quest_id);
        }
    }

    void GoToRaid(Action<Action<DP_RESULT>> refresh, string scene, string refusal, Func<bool> isOpen) => MapCommonUtil.Request(refresh, result =>
    {
        if (!this)
            return;
        // The "or" belongs to the pattern, so isOpen is asked after either result, and it reads
        // what the refresh has brought.
        if (result is DP_RESULT.OK or DP_RESULT.ERR_API_NOT_MODIFIED && isOpen())
            SequenceManager.ChangeSequence(scene, TransitionType.FadeWait);
        else
            Tell(refusal);
    });

    void AddFavorite(QuestDigest quest)
    {
        // Room is made only when the list is full: with 3 favourites of which 1 has ended, 2
        // remain and the new one is the third. If none has ended, the count stays 3 and the player
        // is refused.
        var dropped = Favorites.Count < MostFavorites ? "" : DropTimeoutQuests(Favorites);
        if (Favorites.Count >= MostFavorites)
        {
            Tell($"{Framed(quest)}無法成功\n登錄至我的最愛\n\n※我的最愛清單一次至多僅能登錄{red}３つまで{end}為止\n※請先解除目前的我的最愛清單後再試一次");
            return;
        }
        Favorites.Add(quest.quest_id);
        var added = Framed(quest) + "成功\n登錄我的最愛！";
        TellOfChange(dropped == "" ? added : $"將已結束的關卡從我的最愛清單中解除、並將\n{added}\n\n※解除登錄的關卡\n{dropped}");
    }

    void RemoveFavorite(QuestDigest quest)
    {
        if (quest.isTimeExecutable)
            Tell(Framed(quest) + "將被\n從我的最愛中解除\n\n確定要解除嗎？", Remove, asks: true);
        else
            Remove();

        void Remove()
        {
            Favorites.Remove(quest.quest_id);
            TellOfChange(Framed(quest) + "已從\n我的最愛解除");
        }
    }

    void TellOfChange(string message)
    {
        // Raised before Tell, which may drop the message and with it the redrawing of the list.
        _isFavoriteQuestChanged = true;
        Tell(message, _main.UpdateFavorteQuestList);
    }

    /// <returns>Their names, a line for each.</returns>
    static string DropTimeoutQuests(List<int> ids)
    {
        // Collected into a list of its own first, since removing from ids while reading them would
        // throw. Ids without a digest are passed over and stay.
        var ended = ids.Select(id => DataManager.quest.getDigestProgress(id)).OfType<QuestDigest>().Where(HasEnded).ToList();
        ended.ForEach(quest => ids.Remove(quest.quest_id));
        return string.Concat(ended.Select(quest => Framed(quest) + "\n"));
    }

    void SendFavorites()
    {
        if (_isFavoriteQuestChanged)
            DataManager.accessor.UpdateFavoriteQuest(null, Favorites);
        // Lowered without waiting for an answer, so a second call sends nothing until the next
        // change.
        _isFavoriteQuestChanged = false;
    }

    void ISavesAtEnd.SaveAtEnd() => SendFavorites();
}
