/*
 * Shows what comes after a raid battle and what is left of a finished boss. CheckRaidResult uses
 * up the last played raid and picks a reward, a call for help or the end of a raging fight.
 * ShowEnded picks between reward and log; both fetch the boss's record first, then show a window.
 * The boss is taken out of the raid data before the list is rebuilt, so that its row is gone. A
 * cut-in for a newly found raging boss may follow.
 */
using Window = Veylorn.PanelRaidBossWindow.RaidBossWindowType;

namespace Veylorn;

// What follows a battle, and the records and rewards of a boss that is gone.
public sealed partial class PanelRaid
{
    PanelCoopRaidCutIn? _panelCoopRaidCutIn;
    PanelCoopRaidPlayEnd? _panelCoopRaidPlayEnd;
    PanelCoopRaidResult? _panelCoopRaidResult;

    /// <returns>Whether the player comes from a battle against a boss of the list.</returns>
    bool CheckRaidResult()
    {
        // Read and cleared at once, so that the same battle is not reported again on the next
        // arrival.
        var before = Client.lastPlayedRaidInfo;
        Client.lastPlayedRaidInfo = null;
        Raid.clearExecCurrent();
        if (before is null || Raid.findRaidInfo(before.boss_id) is not { } boss)
            return false;
        // The order decides: a raging boss of the player's own, unexpired and with no attackers,
        // goes to the call for help and not to the play-end window. A boss that fits no branch
        // opens nothing, yet the result is still true, which keeps TellOfEndedBoss quiet.
        if (boss.smashed)
            RaidAchieveBonus(boss);
        else if (boss.own && before.attacker is not { Length: > 0 } && !IsExpired(boss))
            this.Request(answer => DataManager.accessor.getFriendList(answer, infinite: false), _ => RaidRescueCall(boss));
        else if (boss.isAnger())
            CreateCoopRaidPlayEnd(boss);
        return true;
    }

    void ShowEnded(RaidInfo info)
    {
        if (info.smashed && info.IsAttacked())
            RaidAchieveBonus(info);
        else
            RaidViewLog(info);
    }

    void RaidAchieveBonus(RaidInfo info)
    {
        if (_statusCheck.CheckCardNum())
            FetchRecord(info, CreateRaidResult);
    }

    void RaidViewLog(RaidInfo info) => FetchRecord(info, boss =>
    {
        if (boss.isAnger() && Raid.hasCoopRaidReward())
            CreateRaidResult(boss);
        else
            ShowRaidViewLog(boss);
    });

    void FetchRecord(RaidInfo info, Action<RaidInfo> show) => this.Request(answer => DataManager.accessor.setRaidRecord(answer, info.boss_id), result =>
    {
        if (result != DP_RESULT.OK)
        {
            SequenceManager.SetErrorWindow(null, $"{WkitFontColorTag.red2}網頁錯誤{WkitFontColorTag.end}\nRAID結果沒無正常接收。\n(Err: {(int)result})", "OK");
            return;
        }
        _panelLinkIconList.UpdateData();
        // After a newly found boss the raid data is refreshed before the window opens; show still
        // gets the info passed in.
        if (Raid.hasNewOwnedBoss())
            this.Request(DataManager.accessor.updateRaidInfo, _ => show(info));
        else
            show(info);
    });

    void ShowRaidViewLog(RaidInfo info)
    {
        // The info stays usable after its removal because this method holds the object, and the
        // log window needs it.
        Raid.removeRaidInfo(info.boss_id);
        if (info.IsAttacked())
            OpenRaidWindow(Window.ViewLog, info, _ => CreateRaidList());
        else
            CreateRaidList();
    }

    void CreateRaidResult(RaidInfo info) => OpenRaidWindow(Window.RewardGet, info, _ =>
    {
        Raid.removeRaidInfo(info.boss_id);
        if (info.isAnger() && Raid.hasCoopRaidReward())
            CreateCoopRaidResult(info);
        else if (Raid.record is { defeatBonus.Length: > 0 } record)
            Tell(record.defeatBonus, () =>
            {
                /// <summary>
                /// Blanked on the shared record, so that the Length test above fails if the record
                /// is read again.
                /// </summary>
                record.defeatBonus = "";
                ShowCoopRaidBossEffect();
            }, title: "發現擊破獎勵");
        else
            ShowCoopRaidBossEffect();
    });

    /// <summary>A new boss that is not raging is announced by the map's notices.</summary>
    void ShowCoopRaidBossEffect()
    {
        CreateRaidList();
        if (DataManager.gameinfo.raid?.isOpen() == true && Raid.hasNewOwnedBoss() && Raid.ownedBossAnger)
            CreateCoopRaidCutin();
    }

    void CreateCoopRaidCutin()
    {
        var cutIn = _panelCoopRaidCutIn = Resources.Instantiate<PanelCoopRaidCutIn>(CoopFolder + "Panel_CoopRaidCutIn", _nullEventEffect)!;
        cutIn.Initialize();
        cutIn.BringIn(() =>
        {
            _panelCoopRaidCutIn = null;
            Raid.clearNewOwnedBossEffect();
        });
    }

    void CreateCoopRaidPlayEnd(RaidInfo info)
    {
        var window = _panelCoopRaidPlayEnd = Resources.Instantiate<PanelCoopRaidPlayEnd>(CoopFolder + "Panel_CoopRaidPlayEnd", _nullCommonWindow)!;
        window.Initialize(info);
        window.DamageWindowIn(() =>
        {
            window.Dismiss(true);
            _panelCoopRaidPlayEnd = null;
        });
    }

    void CreateCoopRaidResult(RaidInfo info) => SequenceManager.StartTransition(TransitionType.Fade, () =>
    {
        // The transition runs this later, when the panel may already be destroyed.
        if (!this)
            return;
        Raid.clientData.coopRaidInfo = info;
        _panelCoopRaidResult = Resources.Instantiate<PanelCoopRaidResult>(CoopFolder + "Panel_CoopRaidResult", _nullCommonWindow)!;
        _panelCoopRaidResult.Initialize();
        _panelCoopRaidResult.BringIn(CreateRaidList, () => _panelCoopRaidResult = null);
    });
}
