/*
 * Switches the guild's hall between menu, request board and helper choice, shows tips and notices,
 * and leaves for the map when the event is over. ChangeSequence tears down the old panel and
 * builds the new one, or hands the target to the owner for HelperSelect. ShowMenu and ShowBoard
 * give CloseMessage the action that fills the message window; when the closing tween ends,
 * OnFinishTween passes it to OpenMessage. _commonDialog holds the open dialog, and Tell sets and
 * clears it. OnFrame watches for the back key and for the event's end.
 */
namespace Veylorn;

/// <summary>The guild's hall, in which the menu and the board of requests take turns. Both speak through its one message window.</summary>
public sealed class PanelTotalWar : Component
{
    public enum SequenceType { None, Menu, TargetSelect, HelperSelect }
    public enum TipsType { Menu, Select, Detail, Ring, Lose }

    public const string BundleFolder = "TotalWar", Folder = "2D/Prefab/NetEvent/TotalWar/";
    const string TipsKey = "TotalWarFirstIn";
    const float FirstMessageDelay = 0.6f;

    /// <summary>
    /// Indexed by TipsType, so the order must match the enum: Ring, 3, is the tip about the day's
    /// requests being used up.
    /// </summary>
    static readonly (string Title, string Text)[] Tips =
    [
        ("挑戰來自公會的委託", "接受來自公會的委託吧！\n委託是有時間限制的。\n在時間內完成挑戰吧！"),
        ("選擇委託書", $"戰鬥的難易度和敵人的強度在本畫面\n可以選擇。\n戰鬥為{WkitFontColorTag.red}合計7人所參加的總力戰{WkitFontColorTag.end}。"),
        ("確認敵人情報", "地形、敵人情報、戰鬥可獲得的報酬\n可以在這裡確認。\n確認完畢後，就開始出擊吧！"),
        ("今天的委託已經結束", "每一天接受的委託數是固定的，\n但藉由使用戒指，\n可以特別得到額外的委託。"),
        ("不要放棄，重新挑戰吧", "委託到勝利為止可以不限次數挑戰。\n強化隊伍之後再一次進行戰鬥吧！"),
    ];

    [Ui] SceneObject _nullTotalWarMenu, _nullTotalWarTargetSelect, _nullItems, _nullCommonDialog, _nullBG;
    [Ui] Tween _tweener;

    SeqTotalWar _owner;
    PanelNotify? _panelNotify;
    PanelTotalWarMenu? _panelTotalWarMenu;
    PanelTotalWarTargetSelect? _panelTotalWarTargetSelect;
    PanelCommonDialog? _commonDialog;
    SceneObject? _objBG;
    SequenceType _currentType, _lastType;
    Action? _onReopen;
    bool _exit;

    /// <summary>The message window moves, or is kept closed.</summary>
    public bool IsMessagePlay { get; private set; }

    public bool IsCommonDialog => _commonDialog;
    public SceneObject MessageWindow => _tweener.Object;

    static bool IsEventOpen => DataManager.gameinfo.totalWar?.isOpen() == true;

    internal static T Create<T>(string template, SceneObject parent) where T : Component => Resources.Instantiate<T>(Folder + template, parent)!;

    /// <param name="targetId">The target from whose helpers the player comes back; -1 for none.</param>
    public void Initialize(SeqTotalWar owner, PanelNotify? panelNotify, int targetId)
    {
        (_owner, _panelNotify) = (owner, panelNotify);
        StartRoutine(LoadBackground());
        _tweener.Rest(atEnd: false);
        // _lastType then becomes HelperSelect rather than None, and the message window moves
        // without the first delay.
        if (targetId >= 0)
            _currentType = SequenceType.HelperSelect;
        ChangeSequence(targetId < 0 ? SequenceType.Menu : SequenceType.TargetSelect, targetId);
    }

    IEnumerator LoadBackground()
    {
        if (!_objBG)
            yield return ServedPicture.Place("Town/Prefab", "Panel_TownBG_5000", _nullBG, made => _objBG = made);
        // One more frame passes before the transition is lifted, also when the background is
        // already there.
        yield return null;
        SequenceManager.FinishTransition();
    }

    /// <param name="param">The target for which helpers are wanted.</param>
    public void ChangeSequence(SequenceType type, int param)
    {
        if (type == _currentType || type == SequenceType.HelperSelect && !CheckCardNum())
            return;
        _nullItems.Active = IsEventOpen;
        // With the event over the items stay hidden, and the old panel and type are kept.
        if (!_nullItems.Active)
            return;
        (_lastType, _currentType) = (_currentType, type);
        // The old action is dropped along with its panel, so a tween that ends later can't fill a
        // destroyed one.
        _panelTotalWarMenu?.Object.Destroy();
        _panelTotalWarTargetSelect?.Object.Destroy();
        (_panelTotalWarMenu, _panelTotalWarTargetSelect, _onReopen) = (null, null, null);
        _nullItems.Active = _nullBG.Active = type != SequenceType.HelperSelect;
        switch (type)
        {
            case SequenceType.Menu: ShowMenu(); break;
            case SequenceType.TargetSelect: ShowBoard(); break;
            case SequenceType.HelperSelect: _owner.SelectTotalWarTarget(param); break;
        }
    }

    void ShowMenu()
    {
        var client = DataManager.totalwar.clientData;
        // The first time on a device this tip opens a dialog, so the one for a loss is passed over
        // without being marked as read; lose is cleared all the same.
        ShowTips(TipsType.Menu);
        if (client.lose)
            ShowTips(TipsType.Lose);
        client.lose = false;
        (_panelTotalWarMenu = Create<PanelTotalWarMenu>("Panel_TotalWarMenu", _nullTotalWarMenu)).Initialize(this);
        CloseMessage(_panelTotalWarMenu.SetActiveMessage);
    }

    void ShowBoard()
    {
        (_panelTotalWarTargetSelect = Create<PanelTotalWarTargetSelect>("Panel_TotalWarTargetSelect", _nullTotalWarTargetSelect)).Initialize(this);
        CloseMessage(_panelTotalWarTargetSelect.updateDifficulty);
        ShowTips(TipsType.Select);
    }

    /// <param name="reopen">Fills the window as it opens again. Without it the window stays closed.</param>
    public void CloseMessage(Action? reopen)
    {
        (_onReopen, IsMessagePlay, _tweener.Delay) = (reopen, true, _lastType == SequenceType.None ? FirstMessageDelay : 0);
        // IsMessagePlay, set above, is cleared only in OnFinishTween after a forward run, so a
        // null reopen leaves it true.
        _tweener.PlayReverse();
    }

    void OnFinishTween()
    {
        if (_tweener.Direction == TweenDirection.Forward)
            IsMessagePlay = false;
        else if (_onReopen is { } fill)
            OpenMessage(fill);
    }

    void OpenMessage(Action fill)
    {
        // Only the closing is delayed, by 0.6 seconds when the hall is first entered.
        _tweener.Delay = 0;
        _tweener.PlayForward();
        fill();
    }

    public bool CheckCardNum() => _owner.CheckCardNum();

    /// <summary>Once on each device. One that finds another dialog open stays due.</summary>
    public void ShowTips(TipsType type)
    {
        // For Lose the key is TotalWarFirstIn4, so a reordered TipsType would mix up which tips
        // have been read.
        var key = $"{TipsKey}{(int)type}";
        if (LocalSettings.GetInt(key) != 0 || IsCommonDialog)
            return;
        LocalSettings.Set(key, 1);
        Tell(Tips[(int)type].Title, Tips[(int)type].Text);
    }

    public void ShowChangeDate() => Tell("日期已經更改了", "※因為日期已經更改，到前一天為止\n發生的委託將會重置。");

    public void ShowTreasureDialog()
    {
        if (IsCommonDialog)
            return;
        Sfx.Play("SE_TOUCH");
        Tell("", "高稀有度的寶箱容易掉落的機率。");
    }

    void Tell(string title, string message, Action? read = null) => _commonDialog = PanelCommonDialog.Ask(_nullCommonDialog, message, _ =>
    {
        // Cleared before read runs, so that read finds no dialog open and may open its own.
        _commonDialog = null;
        read?.Invoke();
    }, title: title, titleType: PanelCommonDialog.TitleType.CommonBase);

    /// <summary>The place is forgotten, or the map would lead straight back here.</summary>
    /// <param name="toArea">To the area around the guild, where the player's map has one.</param>
    public static void ExitToMap(bool toArea)
    {
        var (client, isThirdMap) = (DataManager.clientData, SequenceManager.GetPrefsSequenceMap(0) == 1);
        var hasArea = toArea && isThirdMap && DataManager.map.getAreaInfo(PanelV3Map.TOTALWAR_AREA_ID) is not null;
        (client.lastAreaID, client.lastTownID) = (hasArea ? PanelV3Map.TOTALWAR_AREA_ID : -1, -1);
        client.ResetQuestData(false);
        // SeqMap keeps a position of its own in static fields, so these have to be set as well; an
        // area of -1 leads to World.
        if (!isThirdMap)
        {
            (SeqMap._currentAreaID, SeqMap._currentTownID) = (toArea ? SeqMap._currentAreaID : -1, -1);
            SeqMap._currentMapType = SeqMap._currentAreaID >= 0 ? SeqMap.MapType.Area : SeqMap.MapType.World;
        }
        SequenceManager.ChangeSequence("Map");
    }

    protected override void OnFrame()
    {
        if (!_owner || _panelNotify is { notifyMode: not PanelNotify.NotifyMode.None })
            return;
        // Without a menu the comparison is null == false, which is false, so on the board the back
        // key isn't polled here.
        if (!IsCommonDialog && !_owner.IsDispWindow() && _panelTotalWarMenu?.IsOpenDialogs() == false && SequenceManager.PollBackButton(this))
            _panelTotalWarMenu.OnTapHome();
        // The menu has a word of its own for the end.
        if (_exit || IsEventOpen || _panelTotalWarMenu)
            return;
        (_exit, _nullItems.Active) = (true, false);
        // The open dialog goes first, since Tell puts the new one in the same field; _exit keeps
        // this from running again each frame.
        _commonDialog?.Dismiss(true);
        Tell("", "現在沒有舉辦活動。\n請等待下次的活動開始。", () => ExitToMap(toArea: false));
    }
}
