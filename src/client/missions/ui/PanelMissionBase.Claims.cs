/*
 * Claims the reward of one row or of several and shows the outcome. Both ways end in the private
 * RecieveReward, which keeps the rows in fields and starts Claim as _busy, so that IsEffectPlaying
 * holds off a second claim. Claim lets the rows leave while the request is on its way, waits for
 * both, shows the rewards or an error, and rebuilds the list.
 */
using System.Numerics;

namespace Veylorn;

// From the tap on a cleared mission to its reward.
public sealed partial class PanelMissionBase
{
    /// <summary>The rows of the claim under way.</summary>
    List<MissionListItem> _receiveMissionList = [];

    /// <summary>They leave at once, without their effect.</summary>
    bool _effectSkip;

    MissionRecord? _getRewardResult;

    public void RecieveReward(MissionListItem item) => RecieveReward([item], effectSkip: false);

    /// <returns>How many seconds it takes.</returns>
    public float SetClearEffect(Vector3 position)
    {
        // Without the effect the row has nothing to wait for and slides out at once.
        if (Resources.Instantiate<ClipPlayer>("2D/Prefab/Map/Ver3/Mission/Effect_MissionClear", _nullClearEffect) is not { } effect)
            return 0;
        var seconds = effect.States[0].Length;
        effect.Object.Position = position;
        effect.Object.Destroy(seconds);
        return seconds;
    }

    void OnTapAllGet()
    {
        Sfx.Play("SE_FIX");
        // Takes receivable rows from the top, up to the limit for one request; further ones need
        // another tap.
        RecieveReward([.. _missionItemList.Where(static row => row.IsReceivable).Take(daMission.ReceiveOnceRewardNumMax)], effectSkip: true);
    }

    void RecieveReward(List<MissionListItem> rows, bool effectSkip)
    {
        if (IsEffectPlaying || rows.Count == 0)
            return;
        (_receiveMissionList, _effectSkip, _getRewardResult) = (rows, effectSkip, null);
        _busy = StartRoutine(Claim());
    }

    IEnumerator Claim()
    {
        // Near the present box's limit the player is asked first. A no ends the claim before any
        // row moves or any request is sent.
        var goesOn = !PresentCommonUtil.IsCloseToBoxSizeLimit(PresentCommonUtil.CheckBoxSizeType.Before_MissionReward);
        if (!goesOn)
            yield return _parentPanel.CheckPresentBoxRecommend(yes => goesOn = yes);
        if (!goesOn)
            yield break;

        _parentPanel.SetTouchBlock(true);
        ResetList();
        _receiveMissionList.ForEach(row => row.Leave(withEffect: !_effectSkip));
        // Kept apart from the rows, which get other missions when the list is rebuilt.
        var missions = _receiveMissionList.ConvertAll(static row => row.Mission);
        SequenceManager.ShowProgressIcon(true);
        GetReward(missions, record => _getRewardResult = record);
        // The answer and the rows' movement may end in either order; the claim goes on only when
        // both are done.
        yield return Wait.For(() => _getRewardResult is not null);
        SequenceManager.ShowProgressIcon(false);
        yield return Wait.For(() => _receiveMissionList.TrueForAll(static row => row.IsEffectEnd));
        var answer = _getRewardResult!;
        // The rebuild below follows an error too, and brings back the rows that have left if their
        // missions are still listed.
        yield return answer._apiResult == DP_RESULT.OK ? ShowRewards(missions, answer) : _parentPanel.ShowErrorDialog(ErrorText(answer._apiResult));
        _parentPanel.SetTouchBlock(false);
        yield return Rebuild();
    }

    static void GetReward(List<MissionEntry> missions, Action<MissionRecord> done)
    {
        // The first mission decides the request for all. That holds because the rows come from one
        // tab; a mixed list would fail in the cast.
        if (missions[0] is RepeatMissionDigest)
            DataManager.accessor.SetRepeatMissionRecords(done,
                [.. missions.Cast<RepeatMissionDigest>().Select(static m => new daMission.RepeatMissionSendData(m.id, m.type, m.isWaiting ? 0 : 1, m.limit_time))]);
        else
            DataManager.accessor.SetMissionRecords(result => done(new(result, false, 0)), missions.ConvertAll(static m => new daMission.MissionSendData(m.id)));
    }

    IEnumerator ShowRewards(List<MissionEntry> missions, MissionRecord answer)
    {
        foreach (var mission in missions.OfType<MissionDigest>())
        {
            DataManager.missionlist._favorite.RemoveFavorite(mission.id);
            if (mission.type == daMission.MissionType.NormalMission)
                DataManager.user.player!.IncrementMissionClearCnt();
        }
        // Missions without a reward drop out, as OfType passes over null.
        yield return _parentPanel.ShowRewardGetDialog([.. missions.Select(static mission => mission.reward).OfType<ItemDetail>()]);
        if (answer._missionComplete)
            yield return CompleteEffect(answer._completeNum);
    }

    IEnumerator CompleteEffect(int count) =>
        _kind!.Type == PanelMissionWindow.PanelType.DailyMission ? _parentPanel.ShowTripleRewardGetDialog(count) : _parentPanel.ShowAllRewardGetDialog(count);

    static string ErrorText(DP_RESULT result) => result switch
    {
        DP_RESULT.ERR_MISSION_ALREADY_COMPLETED => "一部分的任務獎勵\n已領取。",
        DP_RESULT.ERR_MISSION_ALREADY_ENDED or DP_RESULT.ERR_MISSION_MISMATCH_DATA => "這個任務已經結束了。",
        _ => $"由於發生錯誤\n無法領取達成獎勵。\n(Err: {(int)result})",
    };
}
