namespace Veylorn;

// The ways into the lotteries.
public sealed partial class WebViewer
{
    /// <param name="IsOpen">Whether the lottery of that id is held now; null for one that always is.</param>
    /// <param name="Choose">Tells the lottery's scene what to show.</param>
    sealed record LotteryType(Action<int> Choose, Func<int, bool>? IsOpen = null);

    static readonly Dictionary<string, LotteryType> Lotteries = new()
    {
        ["legend"] = new(SeqLottery.SetLegendMode, Held(static (info, id) => info.IsLegendFesOpen(id))),
        ["event"] = new(SeqLottery.SetEventMode, Held(static (info, id) => info.IsEventFesOpen(id))),
        ["comeback"] = new(SeqLottery.SetComebackMode, Held(static (info, id) => info.IsComebackFesOpen(id))),
        ["story"] = new(SeqLottery.SetStoryMode, Held(static (info, id) => info.IsStoryFesOpen(id))),
        ["raid"] = new(static _ => SeqLottery.SetRaidMode(), IsRaidOpen),
        ["raidex"] = new(static _ => SeqLottery.SetRaidExMode(), IsRaidOpen),
        ["ring"] = new(static _ => SeqLottery.SetRingMode(), Held(static (info, _) => info.IsRingOpen())),
        ["ticket"] = new(static _ => SeqLottery.SetCampaignMode(), Held(static (info, _) => info.IsCampaignOpen())),
        ["additional"] = new(static _ => SeqLottery.SetJewelMode(), Held(static (info, _) => info.IsJewelOpen())),
        ["free"] = new(static _ => SeqLottery.SetFreeMode(), Held(static (info, _) => info.IsFreeOpen())),
        ["adreward"] = new(SeqLottery.SetAdRewardMode, Held(static (info, id) => info.IsAdRewardOpen(id))),
        ["normal"] = new(static _ => SeqLottery.SetArcanaMode()),
        ["hNormal"] = new(static _ => SeqLottery.SetChallengeMode()),
    };

    static readonly LotteryType AnyLottery = new(static _ => SeqLottery.SetGlobalMode());

    static Func<int, bool> Held(Func<GachaInfo, int, bool> isOpen) => id => DataManager.gacha.gacha_info is { } info && isOpen(info, id);

    static bool IsRaidOpen(int _) => DataManager.gameinfo.raid?.isOpen() == true;

    static void GoLottery() => SequenceManager.ChangeSequence("Lottery", TransitionType.FadeWait);

    static void GoGacha(PageQuery query)
    {
        var (area, place, id) = (query.Int("area"), query.Int("place"), query.Int("gacha_id"));
        if (area >= 1 && place >= 0)
        {
            GoTavern(area, place);
            return;
        }
        var lottery = Lotteries.GetValueOrDefault(query.Text("type"), AnyLottery);
        if (lottery.IsOpen?.Invoke(id) == false)
        {
            Say("本轉蛋目前尚未開放。");
            return;
        }
        lottery.Choose(id);
        GoLottery();
    }

    static void GoTavern(int area, int place)
    {
        var info = DataManager.map.getAreaInfo(area);
        DebugUtils.Assert(info is not null, $"無法取得區域資訊 area:{area}");
        if (info is null || !info.enable || info.isCapped())
            Say("酒場未開放。");
        else if (info.getPlace(place) is { } town && DataManager.gacha.isOpen(town))
        {
            SeqLottery.SetAreaPlaceMode(area, place);
            GoLottery();
        }
        else
            Say("酒場沒有開放。");
    }
}
