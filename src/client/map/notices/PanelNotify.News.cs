/*
 * Shows what has happened since the last visit, such as battle earnings, news pages, finished
 * searches, secret quests and new missions. A show method runs when its step's test in Steps
 * holds, and often uses up what that test looks at, by zeroing a value, removing an entry or
 * saving a time in LocalSettings. showNewHeroInfo and showNewSecretQuest take one entry at a time
 * and use Repeat to come back while more are left. NoteFinishedSearches has to run before the
 * SearchEnd step is tested, since it sets the two times compared there.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

// What has happened since the player last saw the map.
public sealed partial class PanelNotify
{
    const string SpecialNewsKey = "SpecialInformation", LastSearchEndKey = "LastSearchEndTime";

    /// <summary>
    /// Both the test at NewMissionInfo and the clearing in showNewMissionAdded go through this
    /// list, so a type can't be tested without also being cleared.
    /// </summary>
    static readonly daMission.MissionType[] MissionTypes =
        [daMission.MissionType.NormalMission, daMission.MissionType.EventMission, daMission.MissionType.HonorMission];

    /// <summary>By hero: where the story goes on.</summary>
    static readonly string[] HeroStoryPlaces = [" ", " ", "在賢者之塔區域中\n", "在砂漠的湖都區域\n", "在精靈島區域\n", "在炎之九領區域\n"];

    int _toldSearchEnd, _latestSearchEnd;

    static bool HasConquestReward => !DataManager.conquest.total_point_reward_text.IsNullOrEmpty() && DataManager.conquest.isConquestPlayable();

    void showRecoverAPSkill() => Tell($"特殊能力的效果使ＡＰ回復 {Earning!.recoverAP} 點。", ThenNext(() => Earning?.recoverAP = 0), closeAnywhere: true);

    void showRandomDropItem()
    {
        var drop = Earning!.randomDropItem!;
        var (name, unit) = (ItemTreasureBox.GetIconName(drop.type, drop.id, drop.val).itemName, CounterWordOf(drop));
        if (unit == "個" && drop.type == TreasureKind.chara_rf && DataManager.chara.getReinforce(drop.id) is { } material)
            name += "・" + ItemTreasureBox._jobTypeName.ElementAtOrDefault((int)material.jobtype);
        Tell($"{name}を\n{drop.val}{unit}獲得了。", ThenNext(() => drop.id = drop.val = 0), drop.text);
    }

    /// <summary>
    /// The ids in the second arm's first pattern count for any type, but 11, 12 and 15 only for
    /// items: chara_rf with 1001 gives 張, with 11 it gives 個. Only 個 lets showRandomDropItem add a
    /// job name to a chara_rf drop.
    /// </summary>
    static string CounterWordOf(RandomDropItem drop) => (drop.type, drop.id) switch
    {
        (TreasureKind.item, 10) => "Ｇ",
        (_, >= 1001 and <= 1035 or 7 or 8 or 9 or 20 or 32 or 36 or 37 or 38) or (TreasureKind.item, 11 or 12 or 15) => "張",
        (TreasureKind.item, 17) => "pts",
        _ => "個",
    };

    void showNewHeroInfo()
    {
        // The step's test has made sure of an entry. It is removed before the dialog opens, so the
        // callback counts those left: with two waiting, the first close repeats and the second
        // moves on.
        var hero = Client.newHeroList[0].hero;
        Client.newHeroList.RemoveAt(0);
        // A hero outside the table's 0 to 5 finds no place and gets an empty message.
        var message = HeroStoryPlaces.ElementAtOrDefault(hero) is { } place ? $"「{daQuest.GetHeroStory(hero, false)}」{place}可以進行了。" : "";
        Tell(message, () => Repeat(NotifyMode.NewHeroInfo, Client.newHeroList.Count > 0), sound: "SE_TOUCH");
    }

    void ShowCoverPtPresent()
    {
        var cover = DataManager.cover;
        // The rewards are fetched before the store is cleared below, and done also runs when no
        // dialog can be made, so the queue doesn't stop here.
        var (rewards, done) = (cover.GetShowEventPtRewards(), ThenNext(cover.ClearForShowPointGetDialog));
        cover.ClearEventPtRewards();
        if (PointGetDialog.Create(_nullCommonDialog) is not { } dialog)
        {
            done();
            return;
        }
        dialog.Initialize(_cardResourceManager);
        dialog.BringIn(cover.isMopUp ? "獲得累計報酬！" : "獲得戰功報酬！", rewards, () =>
        {
            dialog.Dismiss(true);
            done();
        });
    }

    void showSpecialNews()
    {
        var news = DataManager.gameinfo.information!;
        // The step compares by inequality, so any other time, even an earlier one, makes the news
        // due again.
        LocalSettings.Set(SpecialNewsKey, news.time);
        ShowPage("告知", $"web/info/news?id={news.id}");
    }

    void showLoginNews() => ShowPage("公告", "web/info");

    void ShowPage(string title, string path)
    {
        Session.setNewsShown();
        // False means that no page will call Next on closing, so it is called here.
        if (!MapCommonUtil.CreateWeb(Object, title, DataAccessor.getWebURL(path), Next, alwaysHideGoBackButton: false))
            Next();
    }

    void showConquestPtPresent() =>
        Tell(DataManager.conquest.total_point_reward_text!.Replace("\\n", "\n"), ThenNext(() => DataManager.conquest.total_point_reward_text = ""));

    void NoteFinishedSearches()
    {
        // The clock may have been ahead when the last one was told.
        if (LocalSettings.GetInt(LastSearchEndKey) > Now)
            LocalSettings.Set(LastSearchEndKey, Now);
        _toldSearchEnd = LocalSettings.GetInt(LastSearchEndKey);
        // The latest end that isn't in the future, or 0 if there is none. With Now at 1000 and
        // ends at 900, 950 and 1100 it is 950; the effect is then due if 900 was the last one
        // told, but not if it was 950.
        _latestSearchEnd = DataManager.search.explorer_list?.Select(search => search?.end_time ?? 0).Where(end => end <= Now).DefaultIfEmpty().Max() ?? 0;
    }

    void ShowSearchEndEffect()
    {
        // Not earlier: whoever closes the game before the news comes hears it the next time.
        LocalSettings.Set(LastSearchEndKey, _toldSearchEnd = _latestSearchEnd);
        if (Make<PanelSearchEndEffect>("MaterialSearch/Ver3/Home_StartInfo_01") is not { } effect)
        {
            Next();
            return;
        }
        Sfx.Play("SE_TANSAKU_FINISH");
        // Touch stays blocked until EndSearchEndEffect, which also sets the map's state back to
        // suit the current map type.
        SeqMap.getInstance()?.SetTouchBlock(true);
        SeqMap.getInstance()?.state = SeqMap.MapSeqState.SearchEndEffect;
        effect.Initialize(Object, nameof(EndSearchEndEffect));
    }

    void EndSearchEndEffect()
    {
        SeqMap.getInstance()?.SetTouchBlock(false);
        SeqMap.getInstance()?.state = SeqMap._currentMapType switch
        {
            SeqMap.MapType.World => SeqMap.MapSeqState.WorldMap,
            SeqMap.MapType.Area => SeqMap.MapSeqState.AreaMap,
            _ => SeqMap.MapSeqState.SelectQuest,
        };
        // The value two after SearchEnd, set directly instead of through Next.
        _notifyMode = NotifyMode.TeacherOpenInfo;
    }

    void showNewSecretQuest()
    {
        var store = DataManager.secretQuest;
        var opened = store.GetNewOpenQuest()!;
        if (DataManager.quest.findDigest(opened.id) is not { } quest || Make<PanelSecretQuestOpenDialog>("Common/Ver3/Panel_SecretQuestOpenDialog") is not { } dialog)
        {
            // A quest that can't be shown is removed all the same, or it would be found again at
            // each test.
            Done();
            return;
        }
        var chapter = DataManager.quest.findDigest(opened.border_id) is { } border && border.IsV3MainQuest() ? $"{border.story}章的" : "的";
        var where = DataManager.map.getAreaInfo(quest.area_id) is { } area && area.getPlace(quest.place_id) is { } place
            ? $"{blue}『{area.name}』[-]的{red}『{place.name}』[-]\n" : "";
        dialog.CreateDialog(WhileAlive<bool>(_ =>
        {
            dialog.Dismiss(true);
            Done();
        }), daQuest.SecretQuestName + "發生!!", $"{daQuest.GetHeroStory(quest.hero, false)}{chapter}{daQuest.SecretQuestName}在\n{where}再度出現了！");

        void Done()
        {
            // This has to come before the question below, which would otherwise be answered by the
            // same quest.
            store.RemoveOpenQuest(opened.id);
            Repeat(NotifyMode.NewSecretQuest, store.GetNewOpenQuest() is not null);
        }
    }

    void ShowTotalFavorBonus()
    {
        if (Make<TotalFavorClearDialog>("Map/Ver3/TotalFavorClearDialog") is not { } dialog)
        {
            Next();
            return;
        }
        dialog.Initialize(Object);
        dialog.SetText(daTotalFavor.GetTotalFavorClearedBorder());
        dialog.BringIn(_ =>
        {
            daTotalFavor.ClearTotalFavorClearedBorder();
            dialog.Dismiss(true);
        }, _ => Next());
    }

    void showNewMissionAdded() => Tell("追加了新任務！", ThenNext(() => Array.ForEach(MissionTypes, DataManager.missionlist.ClearNewMissionList)), "New Mission!!");
}
