using static Veylorn.WkitFontColorTag;

namespace Veylorn;

// The ways into the abyss vortices.
public sealed partial class WebViewer
{
    void GoUzuHome()
    {
        if (!daUzu.IsUzuOpen())
        {
            SayAndReload($"深淵之渦尚未開放\n深淵之渦需要玩家RANK達到{green}{daUzu.UzuOpenUserRank}{end}才能遊玩");
            return;
        }
        if (!DataManager.Uzu.IsSomeUzuAppear(DataManager.getServerTime()))
            SayAndReload("現在「深淵之渦」尚未出現。\n");
        SequenceManager.ChangeSequence("UzuHome", TransitionType.FadeWait);
    }

    void GoUzu(PageQuery query)
    {
        var (uzu, now) = (DataManager.Uzu, DataManager.getServerTime());
        if (_uzuLoading || !daUzu.IsUzuOpen())
            return;
        var (id, schedule, area) = (query.Int("uzid"), query.Int("scid"), query.Int("area"));
        var ids = $"{id} scID:{schedule} area:{area}";
        if (uzu.GetUzuMaster(id) is not { } master)
        {
            DebugUtils.AssertionFailed("深淵の渦の情報が取得できません  ID:" + ids);
            return;
        }
        DebugUtils.Assert(master.GetMasterSchedule(schedule) is not null, "深淵の渦のスケジュールデータが取得できません  ID:" + ids);
        if (DataManager.map.getAreaInfo(area) is not { } info)
            DebugUtils.AssertionFailed("エリア情報が取得できません  ID:" + ids);
        else if (!info.enable)
            SayAndReload("沒有到達指定的場所");
        else if (!uzu.IsValid(id, schedule, area, now))
            SayAndReload("選擇的深淵之渦目前尚未發生");
        else if (!master.IsReleasedByChara())
            SayAndReload("未滿足條件無法進入３部地區的深淵之渦");
        else if (info.isVer3Area() && !DataManager.quest.IsPlayVer3())
            SayAndReload("未進行過３部，\n無法進入３部地區的深淵之渦 (暫定)");
        else
        {
            (uzu.MapSelectedUzuId, uzu.MapSelectedScheduleId, uzu.MapSelectedAreaId) = (id, schedule, area);
            SetVisibility(false);
            if (uzu.GetUzuUser(id) is null)
                PlayOpening(id);
            else
                SequenceManager.ChangeSequence("Uzu", TransitionType.FadeWait);
        }
    }

    /// <summary>The first visit begins with a story.</summary>
    void PlayOpening(int uzu)
    {
        _uzuLoading = true;
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.getUzuOpening((result, drama) =>
        {
            SequenceManager.ShowProgressIcon(false);
            if (this.IsDestroyedWithAssert())
                return;
            _uzuLoading = false;
            if (result == DP_RESULT.OK)
            {
                SeqEvent.SetDramaInfo(drama, "Uzu");
                SequenceManager.ChangeSequence("Event", TransitionType.Fade);
                return;
            }
            SetVisibility(true);
            Say($"因發生錯誤而無法進入深淵之渦。\n(Err:{(int)result})");
        }, uzu);
    }
}
