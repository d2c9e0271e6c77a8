/*
 * Shows one boss in four forms of window and reports the player's choice through a callback.
 * InitWindow serves the attack choice, the reward and the log; InitRescueCall serves the call for
 * help, and UpdateRescueFriendList can refill its friends later. Both go through Open first, since
 * later steps read _windowType and _raidInfo. Which buttons appear depends on the form and on
 * whether the boss rages. Choices end in Answer, except that FriendSelect calls _answered itself
 * and a refusal to call help against a raging boss is confirmed first.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The window of one boss: the choice of an attack, its reward, its record, or the friends to call.</summary>
public sealed class PanelRaidBossWindow : AnswerWindow<PanelRaidBossWindow.SelectType>
{
    public enum RaidBossWindowType { SelectSoulNum, RewardGet, ViewLog, HelpRequest }
    public enum SelectType { OK, Cancel, AnotherFriend, Soul_3, Soul_1, SuperSoul, Close }
    enum ButtonType { Entry, Request, OK }

    const int _soulIconSize = 20, Gap = 14, MoreText = 76;
    static readonly Color CoopTint = new(1, 174 / 255f, 174 / 255f);

    [Ui] RaidBossHead _head;
    [Ui] Sprite _windowBase, _textBase, _soulIcon;
    [Ui] SceneObject[] _nullButtonRoots;
    [Ui] SceneObject _nullCoopRaidResult, _nullCommonDialog;
    [Ui] ScrollView _scrollPanel;
    [Ui] Label _scrollText_Top, _scrollText_L, _scrollText_R, _scrollText_Time, _statusUpInfo, _cancelButtonTxt, _labelCoopRaidTreasureNum, _labelCoopRaidCoinNum;
    /// <summary>Of the full attack, and of the normal one.</summary>
    [Ui] Label[] _attackButtonDetails;
    [Ui] Button _friendSelectButton;
    [Ui] CoopRaidAttackChoice _coopRaidEntry;
    [Ui] PanelCoopRaidMessageItemList _messageList;

    RaidBossWindowType _windowType;
    RaidInfo _raidInfo;
    Action<SelectType> _answered;
    PanelCommonDialog? _commonDialog;
    bool _isShowingFirstDesc;

    public static int RescueMax(RaidInfo info) => info.isAnger() ? DataManager.config.raid_anger_rescue_max : DataManager.config.raid_rescue_max;

    public void InitWindow(RaidBossWindowType type, RaidInfo info, Action<SelectType> callback)
    {
        Open(type, info, callback);
        var record = DataManager.raid.record ?? new();
        // A raging boss gets the message list in place of the text, except in the log, which shows
        // the attackers for both kinds.
        if (info.isAnger() && type != RaidBossWindowType.ViewLog)
        {
            (_textBase.Object.Active, _scrollPanel.Object.Active, _messageList.Object.Active) = (false, false, true);
            _messageList.Initialize(info);
        }
        else
            GetAttackers(type == RaidBossWindowType.RewardGet ? record.result : "");

        // The two attack choices bring their own buttons and return; the rest, including the log,
        // which matches no case, go on to the OK button.
        switch (type, info.isAnger())
        {
            case (RaidBossWindowType.SelectSoulNum, true):
                _coopRaidEntry.Object.Active = true;
                _coopRaidEntry.SetBoss(info);
                _coopRaidEntry.Chosen = Attack;
                return;
            case (RaidBossWindowType.SelectSoulNum, false):
                SetAttackButtons();
                return;
            case (RaidBossWindowType.RewardGet, true):
                (_nullCoopRaidResult.Active, _labelCoopRaidTreasureNum.Text) = (true, $"×{DataManager.raid._coopRaidReward?.Length ?? 0}");
                _labelCoopRaidCoinNum.Text = $"＆ {WkitFontColorTag.red}{record.result}{WkitFontColorTag.end}";
                break;
            case (RaidBossWindowType.RewardGet, false):
                _head.ShowReward(record.title);
                break;
        }
        _nullButtonRoots[(int)ButtonType.OK].Active = true;
    }

    public void InitRescueCall(RaidInfo info, FriendInfo[] friends, Action<SelectType> callback)
    {
        Open(RaidBossWindowType.HelpRequest, info, callback);
        _nullButtonRoots[(int)ButtonType.Request].Active = true;
        // Another choice exists only with more friends than may be called: with a limit of 5, a
        // list of 5 leaves the button off and 6 turn it on. A missing list compares as false.
        _friendSelectButton.IsEnabled = DataManager.user.friendList?.Length > RescueMax(info);
        if (info.isAnger())
            _cancelButtonTxt.Text = "放棄";
        UpdateRescueFriendList(friends);
    }

    public void UpdateRescueFriendList(FriendInfo[] friends)
    {
        // Three labels form the columns, with one line per friend, and stay level because all are
        // joined from the same array in the same order.
        _scrollText_L.Text = string.Join('\n', friends.Select(friend => friend.name));
        _scrollText_Time.Text = string.Join('\n', friends.Select(friend => $"Rank {friend.lv}"));
        _scrollText_R.Text = string.Join('\n', friends.Select(friend => DataManager.getDiffTime(friend.lasttime, isFuture: false, ato: false)));
        _scrollPanel.ResetPosition();
    }

    void Open(RaidBossWindowType type, RaidInfo info, Action<SelectType> callback)
    {
        (_windowType, _raidInfo, _answered, _windowBase.Color) = (type, info, callback, info.isAnger() ? CoopTint : Color.White);
        _head.SetBossInfo(info);
        BringIn(callback);
    }

    void GetAttackers(string top)
    {
        var attackers = _raidInfo.attacker ?? [];
        _scrollText_Top.Text = top;
        // The columns start under the top text: one that prints 40 high at Y 100 puts them at 100
        // - (40 + 14) = 46. With no top text they take its own Y.
        _scrollText_L.Object.LocalY = _scrollText_R.Object.LocalY = _scrollText_Top.Object.LocalY - (top == "" ? 0 : _scrollText_Top.PrintedSize.Y + Gap);
        // The heading fills the first line, so names and damage alike start with a line break to
        // stay level.
        _scrollText_L.Text = "【參加者】" + (attackers.Length == 0 ? "\n無\n" : string.Concat(attackers.Select(player => "\n" + player.name)));
        _scrollText_R.Text = string.Concat(attackers.Select(player => $"\n{player.damage} 傷害"));
        // The height grows by 76 and the position drops by 38, so a box anchored at its centre
        // keeps its top edge. The values are added to, so a second call on the same window would
        // move it again.
        if (_windowType != RaidBossWindowType.SelectSoulNum)
        {
            // The text takes the room of the attacks' buttons.
            _textBase.Height += MoreText;
            _scrollPanel.Panel.ClipSize += new Vector2(0, MoreText);
            _textBase.Object.LocalY -= MoreText / 2;
            _scrollPanel.Object.LocalY -= MoreText / 2;
        }
        _scrollPanel.ResetPosition();
    }

    void SetAttackButtons()
    {
        // No player counts as 0 souls, which hides the icon; otherwise its width is 20 per soul,
        // so 3 souls give 60.
        var (raid, souls) = (DataManager.gameinfo.raid!, DataManager.user.player?.powerNow ?? 0);
        _nullButtonRoots[(int)ButtonType.Entry].Active = true;
        _attackButtonDetails[0].Text = $"消費{daRaid.RaidStaminaName}3 {raid.full_time}秒";
        _attackButtonDetails[1].Text = $"消費{daRaid.RaidStaminaName}1 {raid.part_time}秒";
        _statusUpInfo.Text = raid.GetFullAttackHpAtkRateText(RaidEvent.RaidStyle.Normal);
        (_soulIcon.Object.Active, _soulIcon.Width) = (souls > 0, _soulIconSize * souls);
    }

    void Attack(bool isFull) => Answer(isFull ? SelectType.Soul_3 : SelectType.Soul_1, "SE_FIX");
    void OnTapFullAttack() => Attack(isFull: true);
    void OnTapNormalAttack() => Attack(isFull: false);
    /// <summary>The fruit that stands in for the souls is explained the first time.</summary>
    public void SelectSuperSoul()
    {
        if (IsAnswered || _isShowingFirstDesc)
            return;
        // True only when a player exists and the flag is unset; with no player the comparison is
        // false and the choice goes straight through. While it is true, a second tap and Back are
        // ignored.
        _isShowingFirstDesc = DataManager.user.player?.CheckClientFlag((int)USER_FLAGS.READ_SUPER_GUTS) == false;
        if (_isShowingFirstDesc)
            FirstDesc.ShowFirstDesc(Choose, eFirstDescID.SUPER_GUTS, Object.Parent!, resetPosition: true);
        else
            Choose();

        void Choose()
        {
            _isShowingFirstDesc = false;
            Answer(SelectType.SuperSoul, sound: null);
        }
    }

    void OnTapRescueYes() => Ok();
    void OnTapRescueNo() => Decline(SelectType.Cancel);
    protected override void Ok() => Answer(SelectType.OK, "SE_FIX");
    protected override void Close() => Decline(SelectType.Close);

    protected override void Back()
    {
        if (!IsPlayingTween && !_isShowingFirstDesc)
            Close();
    }

    /// <summary>The window stays, and can still be answered.</summary>
    void FriendSelect()
    {
        if (IsAnswered)
            return;
        Sfx.Play("SE_TOUCH");
        _answered(SelectType.AnotherFriend);
    }

    void OnTapOutside()
    {
        // A tap beside the call for help is ignored; that form is left by its buttons or by Back.
        if (_windowType != RaidBossWindowType.HelpRequest)
            Close();
    }

    /// <summary>Not to call for help against a raging boss is to give it up.</summary>
    void Decline(SelectType answer)
    {
        // The dialog passes on the answer it was opened with, so Cancel and Close stay distinct. A
        // "no" only clears _commonDialog, and the window can be declined again.
        if (_windowType != RaidBossWindowType.HelpRequest || !_raidInfo.isAnger())
            Answer(answer, "SE_CANCEL");
        else if (!IsAnswered && !_commonDialog)
        {
            Sfx.Play("SE_CANCEL");
            _commonDialog = PanelCommonDialog.Caution(_nullCommonDialog, $"是否放棄挑戰暴走魔神？\n{WkitFontColorTag.red}※暴走魔神將會消失。{WkitFontColorTag.end}", yes =>
            {
                _commonDialog = null;
                if (yes)
                    Answer(answer, sound: null);
            }, "是", "否", okSound: "SE_TOUCH");
        }
    }
}
