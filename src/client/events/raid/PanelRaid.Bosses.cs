/*
 * Leads from a tapped boss to an attack, a call for help or giving up. SelectRaid sorts out closed
 * events and bosses that are over, CheckGiveup stores the selection and opens one of two windows,
 * and Attack checks the souls before the parent is told. The two window fields hold what is open
 * and are cleared before an answer is acted on.
 */
using Choice = Veylorn.PanelRaidBossWindow.SelectType;
using First = Veylorn.PanelCoopRaidFirstWindow.SelectType;
using Window = Veylorn.PanelRaidBossWindow.RaidBossWindowType;

namespace Veylorn;

// What a boss's row leads to while it lives: the attack, the call for help, giving up.
public sealed partial class PanelRaid
{
    /// <summary>Friends who were away longer are asked last.</summary>
    public const int RecentLoginSeconds = 8640000;
    const int FullSouls = 3;

    PanelRaidBossWindow? _raidWindow;
    PanelCoopRaidFirstWindow? _coopRaidWindow;

    /// <summary>The friends to ask for help, those first who play these days.</summary>
    /// <param name="init">By their last login; else by chance.</param>
    /// <param name="limitDay">In seconds; 0 for no limit.</param>
    public static FriendInfo[] SamplingFriends(int listMax, bool init, int limitDay)
    {
        var now = DataManager.getServerTime();
        // Friends within the limit come under true, the others under false. A lookup gives an
        // empty group for a missing key, so both can be read without a check.
        var friends = (DataManager.user.friendList ?? []).ToLookup(friend => limitDay == 0 || now - friend.lasttime < limitDay);
        var recent = init ? [.. friends[true].OrderByDescending(friend => friend.lasttime)] : Shuffled(friends[true]);
        var active = Array.FindAll(recent, friend => now - friend.lasttime < DataManager.config.raid_relief_login_border);
        // If enough friends are active, only they are taken. Otherwise, with a listMax of 5, 3
        // active among 4 recent and 6 older friends, the result is the 4 recent ones and 1 older
        // one by chance.
        return [.. (active.Length >= listMax ? active : recent.Concat(Shuffled(friends[false]))).Take(listMax)];

        static FriendInfo[] Shuffled(IEnumerable<FriendInfo> some)
        {
            var list = some.ToArray();
            Rng.Shuffle(list);
            return list;
        }
    }

    /// <summary>
    /// A boss whose validtime equals the current time still counts as alive.
    /// </summary>
    static bool IsExpired(RaidInfo boss) => boss.validtime < DataManager.getServerTime();

    void SelectRaid(RaidInfo info)
    {
        if (Running is null)
            ShowRaidEventNotOpen();
        else if (IsExpired(info) && !(info.isAnger() && info.smashed))
            this.Request(DataManager.accessor.updateRaidInfo, result =>
            {
                // An unchanged answer is as good as a new one. The boss is looked up again because
                // the update may have replaced its data; the old info serves if it is no longer
                // listed.
                if (result is DP_RESULT.OK or DP_RESULT.ERR_API_NOT_MODIFIED)
                    ShowEnded(Raid.findRaidInfo(info.boss_id) ?? info);
            });
        else if (info.smashed)
            ShowEnded(info);
        else if (_statusCheck.CheckCardNum())
            checkPresentBoxRecommend(PresentCommonUtil.CheckBoxSizeType.Before_Raid, () => CheckGiveup(info));
    }

    void CheckGiveup(RaidInfo info)
    {
        (_selectedRaid, _selectedQuest, Client.selectedQuestDigest, PanelHelperSelect._isConquest) = (info, null, null, false);
        // Only a raging boss without a combo gets the first window; a running combo leads straight
        // to the choice of souls.
        if (info.isAnger() && info.combo_num == 0)
            ShowCoopRaidFirstWindow(info);
        else
            RaidSelectSoul(info);
    }

    void ShowCoopRaidFirstWindow(RaidInfo info)
    {
        var window = _coopRaidWindow = Resources.Instantiate<PanelCoopRaidFirstWindow>(CoopFolder + "Panel_CoopRaidFirstWindow", _nullCommonWindow)!;
        window.Initialize(info);
        window.BringIn(choice =>
        {
            window.Dismiss(true);
            _coopRaidWindow = null;
            if (choice == First.Retire)
                GiveUp(info);
            else if (choice == First.Cancel)
                ClearSelected();
            else
                Attack(info, choice == First.FullPower);
        });
    }

    /// <summary>
    /// Each answer except Close attacks, and only Soul_3 does so at full strength.
    /// </summary>
    void RaidSelectSoul(RaidInfo info) => OpenRaidWindow(Window.SelectSoulNum, info, choice =>
    {
        if (choice == Choice.Close)
            ClearSelected();
        else
            Attack(info, choice == Choice.Soul_3);
    });

    void Attack(RaidInfo info, bool isFull)
    {
        // A raging boss costs 0 souls, or 1 for a full attack; any other costs 1 or 3.
        var (weakest, strongest) = info.isAnger() ? (0, 1) : (1, FullSouls);
        var souls = isFull ? strongest : weakest;
        // The same step is also handed to CheckSoul, so the attack need not start here when the
        // check returns false.
        if (_statusCheck.CheckSoul(souls, CallSelectRaidQuest))
            CallSelectRaidQuest();

        // Only now is the boss held ready: a refused recovery must leave none behind for another mode's helper selection.
        void CallSelectRaidQuest()
        {
            // The parent is told last, when the boss and _isSelected are already set.
            Raid.execRaidBoss(info, souls);
            _isSelected = true;
            _parent?.Send("SelectRaid", 0, required: true);
        }
    }

    PanelRaidBossWindow CreateRaidWindow()
    {
        // Closing the old window first keeps _raidWindow pointing at the only one open.
        CloseRaidWindow();
        return _raidWindow = Resources.Instantiate<PanelRaidBossWindow>(Folder + "Panel_RaidBossWindow", _nullCommonWindow)!;
    }

    void OpenRaidWindow(Window type, RaidInfo info, Action<Choice> answered) => CreateRaidWindow().InitWindow(type, info, choice =>
    {
        // The window goes before the answer is handled, so the handler can open another.
        CloseRaidWindow();
        answered(choice);
    });

    void CloseRaidWindow()
    {
        _raidWindow?.Dismiss(true);
        _raidWindow = null;
    }

    void RaidRescueCall(RaidInfo info)
    {
        if (DataManager.user.friendList is not { Length: > 0 })
            return;
        var max = PanelRaidBossWindow.RescueMax(info);
        // The limit is 100 days, 8,640,000 seconds at 86,400 a day. The first list goes by last
        // login.
        var friends = SamplingFriends(max, init: true, RecentLoginSeconds);
        CreateRaidWindow().InitRescueCall(info, friends, choice =>
        {
            if (choice == Choice.AnotherFriend)
            {
                // Other friends are drawn by chance and the window stays open. Assigning the
                // captured variable matters: OK then calls the friends shown last.
                _raidWindow?.UpdateRescueFriendList(friends = SamplingFriends(max, init: false, RecentLoginSeconds));
                return;
            }
            // From here the window is done. OK sends the request, while any other answer gives up
            // a raging boss and leaves other bosses as they are.
            CloseRaidWindow();
            if (choice == Choice.OK)
                this.Request(answer => DataManager.accessor.callRaidRescue(answer, info.boss_id, friends.Select(friend => friend.uid)), result =>
                {
                    if (result == DP_RESULT.OK)
                        Tell("已送出朋友救援請求！");
                });
            else if (info.isAnger())
                GiveUp(info);
        });
    }

    /// <summary>
    /// The raid info is fetched again and the list rebuilt whatever the two requests answer.
    /// </summary>
    void GiveUp(RaidInfo info) =>
        this.Request(answer => DataManager.accessor.callRaidGiveup(answer, info.boss_id), _ => this.Request(DataManager.accessor.updateRaidInfo, _ => CreateRaidList()));

    void RemoveRaidInfo() => this.Request(DataManager.accessor.removeRaidInfo, result =>
    {
        if (result != DP_RESULT.OK)
            return;
        // Asked after the removal, this tells whether more history can still be deleted. If so,
        // the player is told first and CreateRaidList is handed to Tell.
        if (Raid.isRemovable())
            Tell("未参加・過期的履歷刪除了！\n\n履歷一次\n可以刪除10件。", CreateRaidList);
        else
            CreateRaidList();
    });
}
