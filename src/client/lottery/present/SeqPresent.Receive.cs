/*
 * Requests presents from the box and tells the outcome. The click handlers choose candidates, and
 * Receive cuts them down with CheckReceivePresentList before it sends their indices. On success
 * the result dialog opens at once, or the Reward scene comes first if there are new cards. _state
 * is the lock: a request starts only in Selecting, and GoOn returns to it.
 */
namespace Veylorn;

// Taking presents out of the box.
public sealed partial class SeqPresent
{
    /// <summary>The last request. It outlives the scene, for its result is told after the new cards have been shown.</summary>
    /// <param name="InBoxPresentNum">How many presents there were before it.</param>
    /// <param name="ExcessItem">So many were left out for lack of room.</param>
    public sealed record LastReceivedData(int InBoxPresentNum, List<long> ReceivedIndexList, int ExcessItem)
    {
        public bool IsExcess => ExcessItem > 0;
        public int ReceivedPresentNum => ReceivedIndexList.Count;
    }

    const int AcceptDepth = 700;

    static LastReceivedData _lastData = new(-1, [], 0);

    public static void ClearPresentCounts() => _lastData = new(-1, [], 0);

    public void OnClickReceiveAll() => Receive(_activeList, exceptCards: false, multi: true);
    public void OnClickReceiveSelected() => Receive(_activeList.FindAll(static present => present.check), exceptCards: false, multi: true);
    /// <summary>
    /// Presents without data pass here, since null is not true; CheckReceivePresent drops them
    /// later.
    /// </summary>
    public void OnClickReceiveExceptCards() => Receive(_activeList.FindAll(static present => present.data?.isCharaCard() != true), exceptCards: true, multi: true);

    public void OnClickReceive(PresentInfo present)
    {
        if (_checkedItemNum == 0)
            Receive([present], exceptCards: false, multi: false);
    }

    void Receive(List<PresentInfo> wanted, bool exceptCards, bool multi)
    {
        if (_state != PresentMenuState.Selecting)
            return;
        Sfx.Play("SE_FIX");
        var taken = CheckReceivePresentList(wanted);
        if (taken.Count == 0)
        {
            _state = PresentMenuState.ReceiveMsg;
            Tell(wanted.Count == 0 ? "沒有聖靈以外的禮物。" : "可持有個數已超過上限，\n所以無法領取禮物。", "SE_TOUCH", () => _state = PresentMenuState.Selecting);
            return;
        }
        _state = PresentMenuState.Receive;
        // Only what one request could have carried counts as left out. If MostAtOnce were 10, then
        // 15 wanted and 8 taken would give 2, not 7.
        var request = new LastReceivedData(Box.Length, taken, ExcessItem: Math.Min(wanted.Count, MostAtOnce) - taken.Count);
        // ReceivedSuccess decides by this list whether to show the Reward scene, so cards from
        // earlier must be gone before the request.
        RewardManager.ClearNewCardList();
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.receivePresent(result =>
        {
            SequenceManager.ShowProgressIcon(false);
            // The answer may come when this component is gone. The progress icon is taken away
            // before the check, so it does not stay behind.
            if (!this)
                return;
            if (result == DP_RESULT.OK)
                ReceivedSuccess(request, exceptCards, multi);
            else
                ShowPresentRecvError(result);
        }, [.. taken]);
    }

    /// <summary>Those of them that one request takes: the first that fit beside each other.</summary>
    public static List<long> CheckReceivePresentList(IEnumerable<PresentInfo> wanted)
    {
        var pending = new Dictionary<(TreasureKind, int), long>();
        // The chain is lazy: the check, which also updates pending, stops once MostAtOnce presents
        // are accepted, and one that does not fit uses up no place.
        return [.. wanted.Where(CheckReceivePresent).Take(MostAtOnce).Select(static present => present.idx)];

        bool CheckReceivePresent(PresentInfo present)
        {
            if (present.data is not { } item)
                return false;
            var config = DataManager.config;
            // The first part is the key under which amounts add up. Cards and chara_lb share one
            // place, while chara_rf, weapon_rf and item share one per id. Other kinds have no
            // limit here.
            var (place, held, most) = item.type switch
            {
                TreasureKind.card or TreasureKind.chara_lb => ((TreasureKind.card, 0), Player.card?.Length ?? 0, Player.cardMax),
                TreasureKind.chara_rf or TreasureKind.weapon_rf or TreasureKind.item =>
                    ((TreasureKind.item, item.id), Player.GetItemNum(item.id), daItem.IsHeadQuartersItem(item.id) ? config.BelovedItemNumMax : config.ItemNumMax),
                TreasureKind.weapon_ev => ((item.type, item.id), Player.GetWeaponItemNum(item.id), config.ItemNumMax),
                _ => ((item.type, item.id), 0, long.MaxValue),
            };
            // With 95 held and 99 allowed, a present of 3 fits and one of 2 after it does not, for
            // 100 is too many. A later one of 1 still fits, as refused presents are not added to
            // pending.
            var sum = pending.GetValueOrDefault(place) + item.val;
            if (held + sum > most)
                return false;
            pending[place] = sum;
            return true;
        }
    }

    void ReceivedSuccess(LastReceivedData request, bool exceptCards, bool multi)
    {
        _lastData = request;
        _panelPresent.UpdateData();
        if (RewardManager.IsCardListEmpty() || RewardManager.GetCardListNum() == 0)
        {
            ShowPresentReceiveDialog(exceptCards, multi);
            return;
        }
        SoundManager.GetBgmPlayer().FadeOut(0.5f);
        SequenceManager.ChangeSequence("Reward");
    }

    static bool IsCardBoxFull => Player.card?.Length >= Player.cardMax;

    void ShowPresentRecvError(DP_RESULT result)
    {
        _state = PresentMenuState.ReceiveMsg;
        // The order matters: a full card box is given as the reason whatever the result says, and
        // the bare error number is the last resort.
        CommonDialog.Tell(
            result == DP_RESULT.ERR_PRESENT_NON_EXIST || IsCardBoxFull ? "可持有個數已達極限，所以\n無法領取禮物。"
            : result == DP_RESULT.ERR_PRESENT_INVALID_DATA ? "沒有禮物可領取。"
            : ErrorText(result), GoOn);
    }

    static string ErrorText(DP_RESULT result) => $"由於發生錯誤，所以\n無法領取禮物。\n(Err:{(int)result})";

    void ShowPresentReceiveDialog(bool exceptCards, bool multi)
    {
        _state = PresentMenuState.ReceiveMsg;
        AcceptPresentsDialog.Create(_nullDialog, _resourceManager)?.BringIn(GoOn, GetAddMessage(_lastData, exceptCards, multi), AcceptDepth);
    }

    void GoOn()
    {
        ClearPresentCounts();
        CreatePresentList();
        // Comes last, so that no request can start from the old list.
        _state = PresentMenuState.Selecting;
    }

    public static string GetAddMessage(LastReceivedData request, bool exceptCards, bool multi)
    {
        // Requested presents that are still in the box were not handed over: 5 requested with 2
        // still there gives 3.
        var got = request.ReceivedPresentNum - Box.Count(present => request.ReceivedIndexList.Contains(present.idx));
        if (request.IsExcess)
            return "持有數已經到達上限，所以\n只領取了部分的禮物。";
        if (request.InBoxPresentNum > got && multi && got == MostAtOnce)
            return $"禮物一次可領取\n{MostAtOnce}件。";
        if (got >= request.ReceivedPresentNum)
            return "";
        // Reached only when fewer arrived than were requested, though none had been left out
        // beforehand.
        return (exceptCards ? "由於發生不明錯誤，所以\n" : IsCardBoxFull ? "持有數已達上限，所以\n" : "發生不明錯誤，所以\n")
            + (got > 0 ? "只領取了部分禮物。" : "無法領取禮物。");
    }
}
