/*
 * Runs the present box screen, from the request for the list to the return to the map. OnStart
 * asks for the list, and OnList builds the filtered view and moves _state to Selecting, the state
 * that OnClickCheckBox, OnFrame and Back require before they act. ShowTicks recounts the ticks and
 * refills the cells, so that counter, buttons and cells agree on _checkedItemNum. ReturnToMap sets
 * _state to Max before it changes the scene, which stops further input here.
 */
namespace Veylorn;

/// <summary>The scene of the present box: its list, and the ticks in it.</summary>
public sealed partial class SeqPresent : Component
{
    public enum PresentMenuState { ReceiveMsg, UpdateList, Selecting, Receive, WaitExit, Max }

    const int PresentBoxNumMax = 200;

    [Ui] CardResourceManager _resourceManager;
    [Ui] PanelPresent _panelPresent;
    [Ui] UIEndlessGrid _list;
    [Ui] Label _txtCount, _txtChecked;
    [Ui] Button _btnGetAll, _btnGetExceptCard, _btnGetSelected, _btnSort;
    [Ui] SceneObject _noPresent, _nullDialog;

    PresentMenuState _state = PresentMenuState.UpdateList;
    /// <summary>
    /// Holds the presents that pass the filter, highest idx first. Cell numbers index this list,
    /// not Box.
    /// </summary>
    List<PresentInfo> _activeList = [];
    int _checkedItemNum;

    /// <summary>While nothing is ticked.</summary>
    bool _enableBtnGetAll, _enableBtnGetExceptCard;

    static PlayerInfo Player => DataManager.user.player!;
    static PresentInfo[] Box => Player.presentList ?? [];
    static int MostAtOnce => DataManager.config.present_recv;

    /// <summary>
    /// Built on first use, because a field initializer could refer to neither this nor _nullDialog.
    /// </summary>
    ScreenDialog CommonDialog => field ??= new(this) { Holder = _nullDialog };

    protected override void OnStart()
    {
        SoundManager.GetBgmPlayer().Play("BGM_MENU");
        _curFilter = LoadFilterList();
        ShowTicks();
        SequenceManager.FinishTransition();
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.getPresentList(OnList);
    }

    void OnList(DP_RESULT result)
    {
        SequenceManager.ShowProgressIcon(false);
        if (!this)
            return;
        // ERR_API_NOT_MODIFIED counts as success, and the list already held is shown. After any
        // other error _state stays at UpdateList, so OnFrame can't put its empty-box notice on top
        // of this one.
        if (result is not (DP_RESULT.OK or DP_RESULT.ERR_API_NOT_MODIFIED))
        {
            CommonDialog.Tell(ErrorText(result), ReturnToMap, sound: "SE_FIX");
            return;
        }
        CreatePresentList();
        _state = PresentMenuState.Selecting;
        // Goes on only if both counts are positive and the box has another length than the one
        // noted. With 30 noted and 30 in Box it ends here and leaves the counts alone; with 30
        // noted and 25 in Box it goes on.
        if (_lastData.ReceivedPresentNum < 1 || _lastData.InBoxPresentNum <= 0 || _lastData.InBoxPresentNum == Box.Length)
            return;
        if (SequenceManager.GetLastSequenceName() == "Reward")
            ShowPresentReceiveDialog(exceptCards: false, multi: true);
        else
            ClearPresentCounts();
    }

    void CreatePresentList()
    {
        _activeList = [.. Box.Where(present => CheckFilter(present, _curFilter)).OrderByDescending(static present => present.idx)];
        (_enableBtnGetAll, _enableBtnGetExceptCard) = (_activeList.Count > 0, _curFilter.Count == 0);
        // Marks a filter that hides everything. A box that is itself empty gets its notice from
        // OnFrame instead.
        _noPresent.Active = _activeList.Count == 0 && Box.Length > 0;
        _txtCount.Text = $"{Box.Length} / {PresentBoxNumMax}件";
        _btnSort.NormalSprite = _curFilter.Count > 0 ? "Com_Button02_Normal05" : "Com_Button02_Normal06";
        _btnSort.UpdateColor();
        _list.Show<PresentInfoItem>(_activeList.Count, Fill);
        ClearCheckBox();
    }

    void Fill(PresentInfoItem cell, int index)
    {
        _resourceManager.UnloadResouces(30, force: false);
        cell.Object.Name = $"{index:D3}_PresentItem";
        cell.Initialize(this, _resourceManager);
        cell.SetPresentItem(_activeList[index]);
        cell.EnableReceive(_checkedItemNum == 0);
        // At the limit only ticked presents keep a working box, so one can still be unticked. This
        // is how the limit is kept, as OnClickCheckBox itself doesn't count.
        cell.EnableCheckBox(_checkedItemNum < MostAtOnce || _activeList[index].check);
    }

    public void OnClickCheckBox(PresentInfo present)
    {
        if (_state != PresentMenuState.Selecting)
            return;
        present.check = !present.check;
        Sfx.Play(present.check ? "SE_TOUCH" : "SE_CANCEL");
        ShowTicks();
    }

    void ClearCheckBox()
    {
        // Goes through Box rather than _activeList, so that ticks on presents hidden by the filter
        // are cleared too.
        foreach (var present in Box)
            present.check = false;
        ShowTicks();
    }

    void ShowTicks()
    {
        _checkedItemNum = _activeList.Count(static present => present.check);
        (_txtChecked.Text, _txtChecked.Color) = ($"{_checkedItemNum}/{MostAtOnce}", _checkedItemNum >= MostAtOnce ? new Color(1, 0, 0) : Color.Black);
        _btnGetSelected.IsEnabled = _checkedItemNum > 0;
        _btnGetAll.IsEnabled = _checkedItemNum == 0 && _enableBtnGetAll;
        _btnGetExceptCard.IsEnabled = _checkedItemNum == 0 && _enableBtnGetExceptCard;
        // Each cell's buttons depend on the total, so one tick can change them all. The position
        // is kept, or the list would move under the player's finger.
        _list.Show<PresentInfoItem>(_activeList.Count, Fill, keepPosition: true);
    }

    protected override void OnFrame()
    {
        if (_state != PresentMenuState.Selecting)
            return;
        if (Box.Length == 0)
        {
            // Leaving Selecting first keeps the next frame from opening the notice again.
            _state = PresentMenuState.WaitExit;
            Tell("沒有禮物。\n返回先前的畫面", "SE_FIX", ReturnToMap);
        }
        else if (!_panelPresent.IsShowOthers && SequenceManager.PollBackButton(this))
        {
            Sfx.Play("SE_CANCEL");
            ReturnToMap();
        }
    }

    /// <summary>A notice that a tap beside it closes too.</summary>
    void Tell(string message, string sound, Action read)
    {
        var dialog = CommonDialog.Create();
        dialog?.SetCommonDialog(_ =>
        {
            CommonDialog.Dismiss(sound);
            read();
        }, PanelCommonDialog.TitleType.None, "", message, okButton: true, cancelButton: false, closeAnywhere: true);
        dialog?.SetOKButtonTxt("OK");
    }

    public void Back()
    {
        if (_state != PresentMenuState.Selecting)
            return;
        Sfx.Play("SE_FIX");
        ReturnToMap();
    }

    void ReturnToMap()
    {
        _state = PresentMenuState.Max;
        ClearPresentCounts();
        // A list that never came says nothing about the count.
        Player.presentCnt = Player.presentList?.Length ?? Player.presentCnt;
        SequenceManager.ChangeSequence("Map");
    }
}
