/*
 * Lists the items that can refill a resource, asks for confirmation and sends the choice to the
 * owner. BringIn stores the purpose and the amount, and ReturnToSelect builds the rows from them.
 * Picking a row closes the list before the question or the count picker opens; a yes sends a
 * message through Use or RecoverAP, a no goes through Answered back to ReturnToSelect. The panel
 * is therefore dismissed without being destroyed, and its stored purpose must last until the
 * answer.
 */
using static Veylorn.ItemCode;

namespace Veylorn;

/// <summary>
/// Offers the ways to refill what an action needs. What the player chooses goes to the owner as a message, and the
/// owner does it.
/// </summary>
public sealed partial class PanelRecoverSelect : DialogBase
{
    /// <summary>
    /// Decides the rows in Offers, the wording of the questions and the messages for choice and
    /// cancel, so a new value has to be considered in each of those places.
    /// </summary>
    public enum ItemUseType { Normal, Raid, Conquest, Uzu, Tower, TowerTicket, Sortie, NewRaidSoul, Max }
    public enum RecoverApItem { Use_Stone, Use_Stamina_01, Use_Stamina_03, Use_AdReward, Use_AdRewardS }
    public enum RecoverSoulItem { Use_Stone, Use_Guts_01, Use_Guts_02, Max }
    public enum DawnItem { Use_Stone, Use_Pipe_01, Use_Pipe_02, Max }
    public enum RecoverChallengeKeyItem { Use_Stone, Use_ChallengeRecover, Max }
    public enum OpenTowerItem { Use_Stone, Use_TowerKey, Max }
    public enum RecoverTowerTicketItem { Use_Stone, Use_TowerKey, Max }

    const ItemCode Stones = RecoverItem.Stones;
    const int DefaultApOfSlice = 10, BravePerItem = 3;

    [Ui] Label _infoMsg;
    [Ui] Sprite _frame;
    [Ui] SceneObject _listPlace, _closeButton;
    [Ui] Panel _listPanel;
    [Ui] UIEndlessGrid _listGrid;
    [Ui] MovieAdRecover _movieAdRecover;
    PanelCommonDialog? _commonDialog;
    PanelRecoverItemNumSelectDialog? _recoverItemNumSelectDialog;
    ItemUseType _useType;
    int _useVal, _reqNum;
    Action<bool>? _finishCallback;
    bool _isOk;

    /// <summary>How many of the first row's item are needed; after the count was asked, how many AP slices the player chose.</summary>
    public int GetItemUseNum() => _reqNum;

    /// <summary>
    /// The list is already closed while the question is up, so the question has to be counted as
    /// well.
    /// </summary>
    public bool IsWindowOpen => _isOpen || _commonDialog;
    public bool IsDispWindow => IsWindowOpen || _recoverItemNumSelectDialog || _gachaCheckDialog;

    /// <summary>
    /// Without cover data the comparison is null == false, which is false, so the cover counts as
    /// not playable.
    /// </summary>
    internal static bool IsCoverPlayable => DataManager.cover.isPlayable && DataManager.gameinfo.cover?.isPrologue() == false;
    internal static bool IsFeverSeason => IsCoverPlayable && !DataManager.cover.isMopUp;
    static PlayerInfo Player => DataManager.user.player!;
    static TowerConstInfo Tower => DataManager.tower.info ?? new();
    /// <summary>
    /// Taps during the opening or closing animation are dropped, which keeps a double tap from
    /// choosing twice.
    /// </summary>
    bool TakesTaps => _isOpen && !_isPlayingTween;

    public static PanelRecoverSelect? Create(SceneObject? parent) => Create<PanelRecoverSelect>("2D/Prefab/Map/Panel_RecoverSelect", parent);

    /// <param name="useVal">The amount that the owner needs.</param>
    /// <param name="finishCallback">Runs whenever the window has closed; true only says that a row was picked, not yet confirmed.</param>
    public void BringIn(ItemUseType type, int useVal, Action<bool>? finishCallback)
    {
        (_useType, _useVal, _finishCallback) = (type, useVal, finishCallback);
        ReturnToSelect();
    }

    /// <summary>
    /// Works the offers out afresh, so counts follow what the player has now. It also resets
    /// _reqNum, undoing a count chosen in the picker.
    /// </summary>
    public void ReturnToSelect()
    {
        BringIn();
        (_infoMsg.Text, var offers) = Offers();
        // Offers returns at least one row in each case, so the first element exists.
        _reqNum = offers[0].Count;
        FitWindow(offers.Length);
        _listGrid.Show<RecoverItem>(offers.Length, (row, index) => row.Initialize(SelectItem, _useType, offers[index].Item, offers[index].Count));
        OfferMovie();
    }

    /// <summary>No taller than the offers need: an empty window looks as if something were missing.</summary>
    void FitWindow(int rows)
    {
        // Positions are measured from the middle of the frame. Three rows without the video give a
        // list of 288 and a height of 498, so top is 249 and the headline sits at 180. With the
        // video the foot grows to 188 and the height to 590. A fourth row adds no height; the list
        // is clipped at three.
        const int Row = 90, MostRows = 3, Head = 114, Foot = 96, Movie = 92;
        var list = Math.Min(rows, MostRows) * Row + 18;
        var foot = Foot + (OffersMovie ? Movie : 0);
        _frame.Height = Head + list + foot;
        var top = _frame.Height / 2f;
        _listPanel.ClipSize = _listPanel.ClipSize with { Y = list };
        _infoMsg.Object.LocalY = top - 69;
        _listPlace.LocalY = top - Head - list / 2f;
        _movieAdRecover.Object.LocalY = foot - top - 50;
        _closeButton.LocalY = 51 - top;
    }

    /// <summary>
    /// The owner hears the cancel message right away, while the finish callback waits for the
    /// closing animation.
    /// </summary>
    protected override void Close()
    {
        if (!TakesTaps)
            return;
        Sfx.Play("SE_CANCEL");
        ApBoostDialog.ApBoostQuest = null;
        Leave(isOk: false);
        _owner?.Send(_useType switch
        {
            ItemUseType.Raid => "RecoverSoulCancel",
            ItemUseType.NewRaidSoul => "RecoverNewRaidSoulCancel",
            ItemUseType.Conquest => "RecoverBraveCancel",
            ItemUseType.Uzu => "RecoverChallengeKeyCancel",
            _ => "RecoverAPCancel",
        });
    }

    protected override void TweenFinishClose()
    {
        base.TweenFinishClose();
        _finishCallback?.Invoke(_isOk);
    }

    protected override bool TakesBackKey => TakesTaps && !_commonDialog;
    protected override void OnBackKey() => Close();

    (string Headline, (ItemCode Item, int Count)[] Rows) Offers()
    {
        const string Lacks = "不足！\n請選擇要使用的道具。";
        switch (_useType)
        {
            case ItemUseType.Raid or ItemUseType.NewRaidSoul:
                return (daRaid.RaidStaminaName + Lacks, [(GUTS_01, 1), (GUTS_02, 1), (Stones, 1)]);
            case ItemUseType.Conquest:
                // Brave comes in threes: needing 10 with 4 left, 6 are missing, which takes 2.
                // PIPE_02 is offered as a single piece whatever is missing, while stones cost as
                // many as PIPE_01.
                var pipes = CountFor(_useVal - DataManager.conquest.braveNow, BravePerItem);
                return ("勇氣值" + Lacks, [(PIPE_01, pipes), (PIPE_02, 1), (Stones, pipes)]);
            case ItemUseType.Uzu:
                return (daUzu.ChallengeKeyName + Lacks, [(UZU_CHALLENGE_RECOVER, DataManager.Uzu.ChallengeItemUseNum)]);
            case ItemUseType.Tower:
                return (TowerName + "未開放！\n請選擇使用的道具。", [(TOWER_KEY, Tower.tower_open_use_key), (Stones, Tower.tower_open_use_stone)]);
            case ItemUseType.TowerTicket:
                return (TicketName + "沒有了！\n請選擇使用道具。", [(TOWER_KEY, TowerConstInfo.GetTicketRecoverUseKeyNum()), (Stones, Tower.recover_ticket_use_stone)]);
            // The slices come first, so their count becomes _reqNum and later the picker's
            // starting number. The fever fruit is offered for Normal in the fever season, not for
            // Sortie.
            default:
                (ItemCode, int)[] fever = _useType == ItemUseType.Normal && IsFeverSeason ? [(STAMINA_02, 1)] : [];
                return ("ＡＰ" + Lacks, [(CUT_STAMINA, SlicesFor(_useVal)), (STAMINA_01, 1), .. fever, (Stones, 1)]);
        }
    }

    /// <summary>
    /// Rounds up: 7 missing at 3 each gives 9 / 3 = 3. Nothing missing, or a surplus, gives 0. The
    /// second argument must be at least 1.
    /// </summary>
    static int CountFor(int missing, int each) => (Math.Max(missing, 0) + each - 1) / each;

    /// <summary>
    /// Wanting 50 AP with 23 left and 10 per slice, 27 are missing and 3 slices are needed. A
    /// configured value below 1 is logged and replaced, which also avoids a division by zero.
    /// </summary>
    static int SlicesFor(int wantedAp)
    {
        var each = DataManager.config.cut_stamina_recover;
        if (each < 1)
            DebugUtils.LogError("カットスタ実の回復値が異常です（10として処理します）");
        return CountFor(wantedAp - Player.staminaNow, each < 1 ? DefaultApOfSlice : each);
    }

    void Leave(bool isOk)
    {
        // Set before the dismissal, because TweenFinishClose reads it when the animation ends.
        _isOk = isOk;
        Dismiss(destroy: false);
    }

    void SelectItem(RecoverItem row)
    {
        if (!TakesTaps)
            return;
        // The list stays open behind this notice, and the back key is not taken until the notice
        // is gone.
        if (!row.IsEnable)
        {
            _commonDialog = PanelCommonDialog.Ask(Object.Parent!, "持有的道具不足。");
            return;
        }
        Leave(isOk: true);
        var code = (ItemCode)row.ItemId;
        // Slices are the one item whose number the player chooses, so they skip the plain
        // question.
        if (code == CUT_STAMINA)
        {
            UseSelectNumItem();
            return;
        }
        // The tower key has two texts: for tickets it refills attempts, otherwise it opens the
        // tower.
        var text = code == Stones ? GetStoneUseText(_useType)
            : _useType == ItemUseType.TowerTicket ? PanelV3QuickInfo.GetItemUseText2(row.ItemId, row.ReqNum)
            : PanelV3QuickInfo.GetItemUseText(row.ItemId, row.ReqNum);
        _commonDialog = PanelCommonDialog.Ask(Object.Parent!, text, yes => Answered(yes, () => Use(code)), "使用", "取消");
        if (code == Stones)
            _commonDialog.SetASCTButtonDefaultCallback();
    }

    /// <summary>
    /// Shared by the question, the count picker and the video offer. An answer can arrive after the
    /// panel was destroyed, and is then ignored.
    /// </summary>
    void Answered(bool yes, Action goOn)
    {
        _commonDialog = null;
        if (!IsDestroyed)
            (yes ? goOn : ReturnToSelect)();
    }

    /// <summary>
    /// The fever fruit is matched before the purpose, since it is offered among the AP items but
    /// has its own message, with the item code as its payload. The soul choice is worked out up
    /// front for both raids and means nothing for other purposes.
    /// </summary>
    void Use(ItemCode code)
    {
        var soul = code == Stones ? RecoverSoulItem.Use_Stone : code == GUTS_01 ? RecoverSoulItem.Use_Guts_01 : RecoverSoulItem.Use_Guts_02;
        (string Name, object Choice) message = _useType switch
        {
            _ when code == STAMINA_02 => ("UseStrengthItem", (int)code),
            ItemUseType.Raid => ("RecoverSoul", soul),
            ItemUseType.NewRaidSoul => ("RecoverNewRaidSoul", soul),
            ItemUseType.Conquest => ("RecoverBrave", code == Stones ? DawnItem.Use_Stone : code == PIPE_01 ? DawnItem.Use_Pipe_01 : DawnItem.Use_Pipe_02),
            ItemUseType.Uzu => ("RecoverChallengeKey", RecoverChallengeKeyItem.Use_ChallengeRecover),
            ItemUseType.TowerTicket => ("CheckOverTimeRecoverTicket", code == Stones ? RecoverTowerTicketItem.Use_Stone : RecoverTowerTicketItem.Use_TowerKey),
            _ => ("RecoverAP", code == Stones ? RecoverApItem.Use_Stone : RecoverApItem.Use_Stamina_01),
        };
        _owner?.Send(message.Name, message.Choice, required: true);
    }

    void RecoverAP(RecoverApItem means) => _owner?.Send("RecoverAP", means, required: true);

    void UseSelectNumItem()
    {
        var picker = Resources.Instantiate<PanelRecoverItemNumSelectDialog>("2D/Prefab/Common/Panel_RecoverItemNumSelectDialog", Object.Parent)!;
        _recoverItemNumSelectDialog = picker;
        picker.CreateDialog(count =>
        {
            picker.Dismiss();
            (_recoverItemNumSelectDialog, _reqNum) = (null, count);
            // SlicesFor(2 * maximum) is the number that reaches the AP limit: with a maximum of
            // 100, 130 AP and 10 per slice, that is 7. The chosen count is stored in _reqNum
            // before the message goes out, so the owner can read it through GetItemUseNum. A count
            // below 1 is treated as a no.
            Answered(count >= 1, () => RecoverAP(RecoverApItem.Use_Stamina_03));
        }, Object, _reqNum, SlicesFor(2 * Player.staminaMax), Player.GetItemNum((int)CUT_STAMINA));
        picker.SetCancelText("取消");
    }
}
