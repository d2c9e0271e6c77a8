/*
 * Runs the casino's entrance: it shows the dealer, the coin panel and the menu of games, and leads
 * into the chosen game. Initialize builds these if the casino is open, or else shows a notice that
 * returns to the map. The menu sends "Casino", and the race list takes the menu's place until
 * OnClickBack. High and low asks for the fee and requests entry first, whereas a race is entered
 * straight from SelectCasino. The menu disables itself before it sends, so each path that stays on
 * it must end in EnableMenu.
 */
using static Veylorn.CasinoUtil;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>The casino's entrance on a map: the dealer, the coins, and the menu of games or the list of races.</summary>
public sealed class PanelCasino : Component
{
    const string NotReady = "此遊戲準備中。", RaceNoteRead = "CasinoRaceFirstIn";

    [Ui] Picture _charaTexture;
    [Ui] ClipPlayer _charaAnimation;
    [Ui] SceneObject _nullCasinoInfo, _nullCasinoMenu, _nullCasinoList, _buttonMap, _buttonBack;

    readonly ScreenDialog _commonDialog;
    Action? _mapCallback;
    PanelCasinoList? _panelCasinoList;
    CasinoInfo? _casinoInfo;
    PanelCasinoGameList? _casinoMenuWindow;
    MapTextureManager _mapTexManager;

    public PanelCasino() => _commonDialog = new(this);

    static daCasinoHighAndLow Decks => DataManager.casino._CasinoHighAndLowData;
    static daCasinoRace Races => DataManager.casino._CasinoRaceData;

    public static PanelCasino? Create(SceneObject parent) => Resources.Instantiate<PanelCasino>("2D/Prefab/NetEvent/Casino/Panel_Casino", parent);

    /// <summary>
    /// Counts the race list as a window too, besides the dialogs and the windows of the coin panel.
    /// </summary>
    public bool IsDispWindow() => _commonDialog.IsOpen || _panelCasinoList || _casinoInfo?.IsInfoOpen() == true;

    public void Initialize(Action mapCallback)
    {
        _mapCallback = mapCallback;
        if (!DataManager.casino.isCasinoOpen(CasinoType.Normal))
        {
            ShowClosed();
            return;
        }
        _mapTexManager = MapTextureManager.Find()!;
        SequenceManager.ShowProgressIcon(false);
        CreateCasinoInfo();
        // Builds the menu by the same path as a return from the races. It needs _casinoInfo, so
        // CreateCasinoInfo has to come before it.
        OnClickBack();
        RequestCasinoCharaLoad();
        _buttonMap.Active = true;
    }

    public void OnClickMap() => _mapCallback?.Invoke();

    public void OnClickBack()
    {
        // No coin panel means that Initialize stopped at a closed casino, and there is no menu to
        // go back to.
        if (!_casinoInfo)
            return;
        _panelCasinoList?.Object.Destroy();
        (_panelCasinoList, _buttonBack.Active) = (null, false);
        CreateCasinoMenu();
    }

    // Escaping from the race list is the same on every map.
    protected override void OnFrame()
    {
        if (_panelCasinoList && SequenceManager.PollBackButton(this))
            OnClickBack();
    }

    void CreateCasinoInfo()
    {
        _casinoInfo ??= CasinoInfo.Create(_nullCasinoInfo);
        var place = DataManager.map.getAreaInfo(PanelV3Map.CASINO_AREA_ID)?.getPlace(PanelV3Map.CASINO_PLACE_ID);
        // If the area or place is not found, the panel gets an empty list of quests and still
        // shows the coins.
        _casinoInfo.Initialize(place?.getQuests() ?? [], isVersion3: true);
    }

    void CreateCasinoMenu()
    {
        if (!_casinoMenuWindow)
            _casinoMenuWindow = PanelCasinoGameList.Create(_nullCasinoMenu);
        // A menu that is still there is reused: its Initialize then renews the parent, the coin
        // panel and the cancel button, and keeps the posters and the selection.
        _casinoMenuWindow.Initialize(Object, _casinoInfo);
    }

    void CreateCasinoList()
    {
        // Removes an earlier list first, so two never lie on top of each other.
        _panelCasinoList?.Object.Destroy();
        _panelCasinoList = Resources.Instantiate<PanelCasinoList>("2D/Prefab/Map/Panel_CasinoList", _nullCasinoList)!;
        _panelCasinoList.Initialize(Object, Races.casino_race, _mapTexManager);
        _mapTexManager.CreateIconTextures([MapTextureManager._iconIdCasino], null);
    }

    void RequestCasinoCharaLoad()
    {
        // A picture loaded on an earlier call is kept, without a new load or a replay of its
        // animation.
        if (_charaTexture.Texture is not null)
            return;
        _mapTexManager.LoadCasinoCharaTex(CasinoDealer.NormalPicture);
        StartRoutine(LoadCasinoCharaTexture());
    }

    IEnumerator LoadCasinoCharaTexture()
    {
        // The load finishes at some later time, so the picture is shown and animated only once the
        // texture exists.
        yield return Wait.For(() => _mapTexManager.GetCasinoBannerTex() is not null);
        (_charaTexture.Texture, _charaTexture.Object.Active) = (_mapTexManager.GetCasinoBannerTex(), true);
        _charaAnimation.Restart("RaidBanner");
    }

    void Casino(CasinoGame type)
    {
        Sfx.Play("SE_FIX");
        // Checked before the kind of game, so too many coins block races and high and low alike. A
        // game that is closed falls through to the last branch, the notice that it is not ready.
        if (HasTooManyCoins)
            _commonDialog.Tell($"持有賭場硬幣達到上限\n超過，無法進行遊戲。\n\n請交換聖靈、道具等獎品\n減少持有的數量吧！\n\n現在的持有數量：{Red($"{Coins}枚")}\n", EnableMenu);
        else if (type == CasinoGame.CasinoRace && Races.IsOpen())
            ShowRaces();
        else if (type == CasinoGame.HighAndLow && Decks.IsOpen() && Array.FindAll(Decks.high_and_low!, deck => deck.isPlayable()) is var playable)
            OfferDeck(playable[Rng.Range(0, playable.Length)]);
        else
            _commonDialog.Tell(NotReady, EnableMenu);
    }

    void ShowRaces()
    {
        // The closing menu is lost: a quick way back gets a new one.
        _casinoMenuWindow?.Dismiss();
        (_casinoMenuWindow, _buttonBack.Active) = (null, true);
        CreateCasinoList();
        // The explanation appears until it has been answered once, and is put off to a later visit
        // if another dialog is open.
        if (LocalSettings.GetInt(RaceNoteRead) == 0 && !_commonDialog.IsOpen)
            _commonDialog.Confirm("選擇比賽", "每個比賽的種類、\n使用的賭場硬幣數不同。\n 數量使用多的比賽\n可獲得的賭場硬幣也越多。", "OK",
                answered: _ => LocalSettings.Set(RaceNoteRead, 1));
    }

    void OfferDeck(CasinoHighAndLowData game)
    {
        var canPay = Coins >= game.entry_fee;
        var text = $"賭場硬幣{Red($"{game.entry_fee}枚")}可以挑戰１回！\n\n紅利賭場硬幣：{Red($"{game.rate?.FirstOrDefault()}～{game.rate?.LastOrDefault()}枚")}\n\n"
            + $"所持賭場硬幣數：{Coins}枚" + (canPay ? "" : "\n" + Red("※ 必要なカジノコインが足りません。"));
        // With too few coins the dialog has a single OK button, and even a yes just enables the
        // menu: a fee of 100 with 80 coins sends no request.
        _commonDialog.Confirm("挑戰Ｈｉｇｈ＆Ｌｏｗ", text, canPay ? "挑戰" : "OK", canPay ? "不要" : null, yes =>
        {
            if (yes && canPay)
                this.Request(done => DataManager.accessor.entryCasinoHighAndLow(done, game.deck_id, 0), result => OnEntry(game, result));
            else
                EnableMenu();
        });
    }

    void OnEntry(CasinoHighAndLowData game, DP_RESULT result)
    {
        if (result == DP_RESULT.OK)
        {
            // The deck has to be set as current before the move into the game.
            Decks.SetCurrentData(game);
            Enter("HighAndLow");
        }
        else if (IsGameClosed(result))
            ShowError(this, "現在尚未開放的遊戲。\n 回到賭場入口。", () =>
            {
                // Marks the deck as ended and clears the current one before the menu is enabled,
                // so the next choice works on the updated data.
                Decks.SetEndHighAndLowData(game.deck_id);
                Decks.SetCurrentData(null);
                EnableMenu();
            });
        else
            ShowError(this, FailureText(result), EnableMenu);
    }

    void SelectCasino(CasinoRaceData race)
    {
        // A tap on a race behind an open dialog is ignored.
        if (_commonDialog.IsOpen)
            return;
        // The race list may have been open for a while, so the opening is checked again here.
        // Coins equal to the lowest bet are enough.
        if (!Races.IsOpen())
            ShowClosed();
        else if (Coins < race.bet_min)
            _commonDialog.Tell("必要なカジノコインが不足しています\nもう一度選びなおしてください");
        else
        {
            // Stored ahead of the scene change, since Enter passes on just the game's name and the
            // casino type.
            CasinoRaceManager.raceId = race.tournament_id;
            Enter("CasinoRace");
        }
    }

    static void Enter(string game)
    {
        SoundManager.GetBgmPlayer().FadeOut(0.5f);
        SeqCasino.Enter(game, DataManager.casino.getCasinoType());
    }

    void ShowClosed() => _commonDialog.Tell("現在賭場準備中\n 請稍候下次的開放", OnClickMap);
    void EnableMenu() => _casinoMenuWindow?.SetPanelEnable(true);
}
