/*
 * Runs the forge scene as a state machine over the top panel, the card selection and the card
 * details. OnStart launches Open, which loads the pictures, sets up both panels, checks whether
 * the player may enter, shows the messages and then enters AlchemyTop. ChangeState decides which
 * panel is active, usually from inside a fade. An alchemy passes from ConfirmAlchemyNum through
 * ConfirmAlchemy to ExecAlchemy, whose success leads to the Reward scene. Once the state is End,
 * ChangeState refuses further changes.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>The scene "Alchemy": five weapon cards and gold become a new weapon card.</summary>
public sealed class SeqAlchemy : Component
{
    enum State { Load, AlchemyTop, SelectWeapon, CharaInfo, End }

    /// <summary>
    /// The first key holds 1 once the introduction was answered; the second holds the number of the
    /// last event comment told.
    /// </summary>
    const string FirstEnterRegistryName = "AlchemyFirstIn", EventFirstEnterRegistryName = "AlchemyEventFirstIn";
    /// <summary>
    /// A card of rarity 3 or more among the materials brings the warning in ConfirmAlchemy; rarity
    /// 2 does not.
    /// </summary>
    const int PlainRarity = 2;

    [Ui] Camera _camera;
    [Ui] Picture _background;
    [Ui] PanelAlchemyTop _panelAlchemyTop;
    [Ui] AlchemySelectWeapon _panelSelectWeapon;
    [Ui] PanelAlchemyNumSelectDialog _numSelectDialog;
    [Ui] CharacterMessage _characterMessage;
    [Ui] PanelCommonEdge _commonEdge;
    [Ui] SceneObject _nullCharaInfo, _nullCommonDialog, _root3D;

    AlchemyEventData? _event;
    CharaInfo? _charaInfo;
    PanelCommonDialog? _dialog;
    /// <summary>
    /// The state begins as Load, in which OnFrame ignores the back button. The last state is where
    /// OnClickExit returns from the card details.
    /// </summary>
    State _state, _lastState;

    /// <summary>An event has a guide: its own, or the usual one where it names no picture. Without the picture she says nothing.</summary>
    bool _charaMessageFlag;

    bool IsShowingDialog => _dialog || _numSelectDialog.IsOpen();

    protected override void OnStart()
    {
        SoundManager.GetBgmPlayer().Play("BGM_MENU");
        // ExecAlchemy remembers the materials just before it leaves for Reward. They are kept when
        // the player comes from there, so that the same cards can be set again, and dropped on any
        // other entry.
        if (SequenceManager.GetLastSequenceName() != "Reward")
            daAlchemy.ClearPreSelectPrefs();
        _commonEdge.Initialize(Object);
        ShowEdge(isSelecting: false);
        StartRoutine(Open());
    }

    protected override void OnFrame()
    {
        // The back button is polled last, so it is not asked at all during a transition, outside
        // the two panels or while a dialog or number window is open.
        if (_state is not (State.AlchemyTop or State.SelectWeapon) || !SequenceManager.IsTransitionStateNone() || IsShowingDialog || _commonEdge.IsDispDialog
            || _panelSelectWeapon.IsSelectNumWindow() || !SequenceManager.PollBackButton(this))
            return;
        // Back leaves the scene from the top panel. In the selection it acts as the edge's Back
        // button if that is enabled, and otherwise calls Execute.
        if (_state == State.AlchemyTop)
        {
            Sfx.Play("SE_FIX");
            EndAlchemy();
        }
        else if (_commonEdge.IsObjectEnable(PanelCommonEdge.ObjectType.Back))
            _commonEdge.Back();
        else
            _panelSelectWeapon.Execute();
    }

    IEnumerator Open()
    {
        var (events, background) = (DataManager.alchemyEvent, new AssetWait<Texture>("Town", "TownBG_6001"));
        var (folder, name) = (events.GetAlchemyBundlePath(isLong: false), events.GetEventCharaCommentTextureName());
        // Both are needed: the event must have a comment, and its picture must exist on the
        // server. Otherwise the usual guide is loaded and EventDisp stays silent.
        _charaMessageFlag = events.IsEventCharaComment() && DataManager.file.isServerFileExists(folder, name);
        AssetWait<Texture> guide = _charaMessageFlag ? new(folder, name) : new(daAlchemy.AlchemyAssetBundleShortPath, daAlchemy.AlchemyTopBaseCharaTextureName);
        // Both waits must end before the Asset values are read below.
        yield return background;
        yield return guide;
        (_background.Texture, _event) = (background.Asset, events.GetNowAlchemyEventData());
        // The panels get their data before the transition finishes and before any state change can
        // activate them.
        _panelAlchemyTop.Initialize(this, _event, guide.Asset);
        _panelSelectWeapon.Initialize(this, _commonEdge);
        _panelSelectWeapon.SetEventData(_event);
        SequenceManager.FinishTransition();
        // Missing settings count as enabled, since the pattern matches only an existing object
        // with the flag set. After that, either the player's own access or an open anomaly is
        // enough. A refusal does not reach AlchemyTopStart; answering its dialog ends the scene.
        if (DataManager.gameinfo.weaponcompose is { weapon_compose_disabled: true })
            NotPlayableAlchemy();
        else if (!DataManager.alchemy.IsAlchemyOpen() && !events.IsAnomalyOpen())
            NotEnterAlchemy();
        else
        {
            // Each step waits for the one before, so the introduction precedes the event's comment
            // and the controls appear after both.
            yield return ExplainAlchemy();
            yield return EventDisp(guide.Asset);
            AlchemyTopStart();
        }
    }

    /// <summary>
    /// The answer's value is ignored: however the dialog is answered, the action runs.
    /// </summary>
    void CreateOkDialog(string message, Action answered, string title = "") =>
        _dialog = PanelCommonDialog.Ask(_nullCommonDialog, message, _ => answered(), title: title, titleType: PanelCommonDialog.TitleType.CommonBase);
    void CreateReEntryDialog(string message) => _dialog = PanelCommonDialog.Ask(_nullCommonDialog, message, _ => ReEntryAlchemy(), okSound: "SE_FIX");
    void NotPlayableAlchemy() => CreateOkDialog("請靜待活動內容開啟。\n", EndAlchemy);
    void NotEnterAlchemy() => CreateOkDialog("開放『武器鍊金』之條件如下\n只要達成其中一項即可。\n\n・玩家Rank50以上\n・主線故事第2部1章完成\n", EndAlchemy);

    /// <summary>Only on the first visit.</summary>
    IEnumerator ExplainAlchemy()
    {
        if (LocalSettings.GetInt(FirstEnterRegistryName) == 1)
            yield break;
        // The key is written by the answer, not by the display, and the wait below watches the
        // same key. Leaving before the answer therefore shows the introduction again next time.
        CreateOkDialog("選擇5張武器卡作為進化素材、\n能夠進化成新的武器。\n請選擇素材素材。\n", () => LocalSettings.Set(FirstEnterRegistryName, 1), "來製作武器吧！");
        yield return Wait.For(() => LocalSettings.GetInt(FirstEnterRegistryName) == 1);
    }

    /// <summary>Once for each event.</summary>
    IEnumerator EventDisp(Texture? guide)
    {
        var events = DataManager.alchemyEvent;
        if (!_charaMessageFlag || LocalSettings.GetInt(EventFirstEnterRegistryName) == events.GetEventCharaCommentNo())
            yield break;
        // Stored before the telling starts, so a comment broken off midway is not repeated. If 3
        // is stored and the event's number is 4, the comment is told and 4 is stored.
        LocalSettings.Set(EventFirstEnterRegistryName, events.GetEventCharaCommentNo());
        yield return _characterMessage.Tell(guide, events.GetEventCharaCommentContents());
    }

    void AlchemyTopStart()
    {
        // The order matters: ChangeState activates the panel and starts the guide's waiting clip,
        // SetUsableActive shows her, and StartExec then replaces that clip with her entrance.
        ChangeState(State.AlchemyTop);
        _panelAlchemyTop.SetUsableActive(true);
        _panelAlchemyTop.StartExec();
    }

    void ChangeState(State state)
    {
        // A repeated state would overwrite _lastState with the current one, and a fade that ends
        // after the scene was left must not bring a panel back.
        if (state == _state || _state == State.End)
            return;
        (_lastState, _state) = (_state, state);
        (_panelAlchemyTop.Object.Active, _panelSelectWeapon.Object.Active) = (state == State.AlchemyTop, state == State.SelectWeapon);
        _commonEdge.Object.Active = state != State.CharaInfo;
        ShowEdge(state == State.SelectWeapon);
        if (state == State.AlchemyTop)
        {
            // The selection may have changed while another panel was shown, so the slots and the
            // price are rebuilt on each return.
            _panelAlchemyTop.ResetAlchemyPanelDisplay();
            _panelAlchemyTop.StayCharacter();
        }
        else if (state == State.SelectWeapon)
            _panelSelectWeapon.BringIn();
    }

    /// <summary>
    /// Close stays available in both layouts; Back, Sort and SwitchState belong to the selection.
    /// </summary>
    void ShowEdge(bool isSelecting)
    {
        _commonEdge.SetEdgeBaseActive(isSelecting);
        _commonEdge.SetObjectActive(PanelCommonEdge.ObjectType.Close, true);
        foreach (var button in new[] { PanelCommonEdge.ObjectType.Back, PanelCommonEdge.ObjectType.Sort, PanelCommonEdge.ObjectType.SwitchState })
            _commonEdge.SetObjectActive(button, isSelecting);
    }

    /// <summary>
    /// The state changes in the transition's callback, not at the call, so code after FadeTo still
    /// sees the old state.
    /// </summary>
    void FadeTo(State state) => SequenceManager.StartTransition(TransitionType.Fade, () => ChangeState(state));

    public void ChangeToSelectWeapon() => FadeTo(State.SelectWeapon);

    /// <summary>
    /// A confirmed choice replaces the remembered materials. Going back without confirming leaves
    /// them in place.
    /// </summary>
    public void DecideFromSelectWeapon()
    {
        daAlchemy.ClearPreSelectPrefs();
        BackFromSelectWeapon();
    }

    void BackFromSelectWeapon() => FadeTo(State.AlchemyTop);

    public void ShowCardInfo(ArcanaItem item)
    {
        _charaInfo = CharaInfo.Create(_nullCharaInfo)!;
        // The side menu depends on the state the player comes from, so it is chosen before
        // ChangeState sets CharaInfo. From the top panel it offers only the way back.
        _charaInfo.Initialize(_camera, Object, _state == State.AlchemyTop ? CharaInfo.SideMenuType.OnlyBack : CharaInfo.SideMenuType.Alchemy, _root3D, null);
        ChangeState(State.CharaInfo);
        _charaInfo.Show(item);
    }

    /// <summary>
    /// The dialog reports each count to UpdateNeedMoneyDisplay and hands the final one to
    /// ConfirmAlchemy.
    /// </summary>
    public void ConfirmAlchemyNum() =>
        _numSelectDialog.Open(DataManager.alchemy.GetSelectArcanaList(), _panelAlchemyTop.NeedMoney, _event.IsGoldEvent(), _panelAlchemyTop.UpdateNeedMoneyDisplay, ConfirmAlchemy);

    void ConfirmAlchemy(int count)
    {
        var isRare = DataManager.alchemy.GetSelectedArcanaInfoList().Exists(card => card.rarity > PlainRarity);
        // The total is the price of one alchemy times the count: 1500 and 3 give 4500, printed
        // with group separators.
        var text = $"\n進行{red}{count}次{end}的武器鍊金。\n消費金幣：{red}{_panelAlchemyTop.NeedMoney * count:#,0}G{end}\n\n{(isRare ? $"{red}含有R以上的素材在裡面！{end}\n\n" : "")}確定嗎？";
        _dialog = PanelCommonDialog.Ask(_nullCommonDialog, text, yes =>
        {
            // Declining brings the number dialog back instead of closing the whole exchange.
            if (yes)
                ExecAlchemy(count);
            else
                _numSelectDialog.BringIn();
        }, "是", "否", isCaution: isRare);
    }

    void ExecAlchemy(int count)
    {
        // The ids are copied into an array before the request, so the callback can remember them
        // whatever the reply does to the selection.
        int[] materials = [.. DataManager.alchemy.GetSelectedArcanaInfoList().Select(card => card.ID)];
        SequenceManager.ShowProgressIcon(true);
        // The request carries the event's id, or 0 when none is running.
        DataManager.accessor.ExecAlchemy(result =>
        {
            SequenceManager.ShowProgressIcon(false);
            // The reply may come after the scene is gone. The progress icon is hidden before this
            // check because it does not belong to the scene.
            if (!this)
                return;
            // Success remembers the materials and leaves. A result within the range of event
            // errors starts the scene again after a message, as the price and recipes shown may no
            // longer hold. Any other error keeps the scene and resets the displayed price to one
            // alchemy.
            if (result == DP_RESULT.OK)
            {
                daAlchemy.SetPreSelectPrefs(materials);
                ExitSeqAlchemy();
            }
            else if (result is >= DP_RESULT.ERR_ALCHEMY_EVENT_FINISHED and <= DP_RESULT.ERR_ALCHEMY_EVENT_CHANGED)
                CreateReEntryDialog(result == DP_RESULT.ERR_ALCHEMY_EVENT_FINISHED ? "活動期間已結束。\n" : "活動情報已更新。\n");
            else
                SequenceManager.SetErrorWindow(_ => _panelAlchemyTop.UpdateNeedMoneyDisplay(1), $"因發生錯誤，無法鍊金。\n(Err:{(int)result})", "OK");
        }, DataManager.alchemy.GetSelectArcanaList(), _event?.GetEventId() ?? 0, count);
    }

    void ExitSeqAlchemy()
    {
        // SeqReward.IsAlchemy is set before the change of scene, so it is in place when Reward
        // starts.
        SoundManager.GetBgmPlayer().FadeOut(0.5f);
        (SeqReward.IsAlchemy, _state) = (true, State.End);
        SequenceManager.ChangeSequence("Reward", TransitionType.Fade);
    }

    /// <summary>The scene begins anew with the event as it is now.</summary>
    void ReEntryAlchemy()
    {
        // Set directly, so the back button and pending fades are ignored while the scene reloads.
        _state = State.End;
        SequenceManager.ChangeSequence("Alchemy", TransitionType.FadeWait);
    }

    void OnTouchBack() => BackFromSelectWeapon();
    void OnTouchSort() => _panelSelectWeapon.TapSort();
    void OnTouchSwitchState() => _panelSelectWeapon.TapSwitchState();
    void OnClickMap() => EndAlchemy();
    void OnTouchClose() => EndAlchemy();

    /// <summary>
    /// Setting the state without ChangeState leaves the current panel in view until the map takes
    /// over.
    /// </summary>
    void EndAlchemy()
    {
        _state = State.End;
        SequenceManager.ChangeSequence("Map");
    }

    /// <summary>
    /// Closes the card details without a fade and returns to the panel from which ShowCardInfo was
    /// called.
    /// </summary>
    void OnClickExit()
    {
        _charaInfo?.Remove();
        ChangeState(_lastState);
    }
}
