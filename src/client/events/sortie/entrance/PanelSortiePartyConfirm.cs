/*
 * Presents the members with their total strength and starts the sortie once the player confirms.
 * Initialize comes first; the grid then calls OnRefreshCallback to fill each cell, and the switch
 * button arrives through ProcessOnSwitchState to turn the page of marks in the cells. A tap on a
 * face hides the list and opens the information screen, which returns through OnClickExit or
 * OnClickMap. OnClickOk makes the last checks, stores the total strength for the next comparison
 * and hands over to the caller.
 */
using static Veylorn.UtilSortie;

namespace Veylorn;

/// <summary>Lists who will set out, the strongest first, and sends them off.</summary>
public sealed class PanelSortiePartyConfirm : Component, ISortiePartyConfirmMessageTarget
{
    public enum DisplayStatus { CharaQuest, LimitBreak, GroupExpansion, Max }

    /// <summary>The sortie and the total strength of the last play, with a comma between them.</summary>
    public const string ChainNewRecordKey = "SortiePreviousTotalPower";
    const float HomeIconScale = 0.85f;

    /// <summary>By page: the switch names the one that comes next.</summary>
    static readonly (string Text, int FontSize)[] SwitchLabels = [("限界突破", 20), ("列傳", 20), ("角色\n任務", 18)];

    [Ui] UIEndlessGrid _grid;
    [Ui] SceneObject _nullContents, _nullCommonDialog, _nullCharaInfo, _okButton, _ngButton;
    [Ui] Label _labelRequireStamina, _labelTotalPower, _labelPreviousTotalPower, _labelMemberNumber, _labelXwRBonus;
    [Ui] HomeIconHandler[] _homeIconHandlers;
    [Ui] CardResourceManager _cardResourceMgr;
    [Ui] SortieIconController _iconController;

    Camera? _uiCamera;
    SceneObject? _root3D;
    CharaInfo? _charaInfo;
    PanelWebDialog? _panelWebWindow;
    PanelCommonDialog? _invalidDialog;
    PanelCommonEdge? _commonEdge;
    PanelSortie? _panelSortie;
    SortieInfo? _sortieInfo;
    SortieInfo.ThemeSetting? _themeSetting;
    SortieCharaInfo[] _characterInfos = [];
    DisplayStatus _switchState;
    Action? _onClickOk, _backToHome, _onClickBack;
    int _totalPower;

    /// <summary>
    /// A hidden information screen still counts as open while it plays a drama.
    /// </summary>
    public bool IsCharaInfoOpen => _charaInfo && (!_charaInfo.isHide() || _charaInfo.IsDramaPlaying());
    public bool IsSubWindowOpen => _panelWebWindow || _invalidDialog || _panelSortie is { IsDispWindow: true } || IsCharaInfoOpen;

    public void SetBackHomeCallback(Action? callback) => _backToHome = callback;
    public void SetBackCallback(Action? callback) => _onClickBack = callback;

    /// <summary>
    /// The members appear in the order of rawdata. Nothing is sorted here, so the caller decides
    /// who stands first.
    /// </summary>
    public void Initialize(Action startBtnHandler, SortieCharaInfo[] rawdata, SortieInfo? sortieInfo, SortieInfo.ThemeSetting? themeSetting,
        PanelCommonEdge? commonEdge, Camera? uiCamera, float xwrBonusRate, SceneObject? root3D)
    {
        (_onClickOk, _characterInfos, _sortieInfo, _themeSetting) = (startBtnHandler, rawdata, sortieInfo, themeSetting);
        (_commonEdge, _uiCamera, _root3D, _panelSortie) = (commonEdge, uiCamera, root3D, PanelSortie.Find());
        // Without play data the comparison is false, so the other button shows. Exactly one of the
        // two is active.
        _okButton.Active = DataManager.sortie.playData?.playable > 0;
        _ngButton.Active = !_okButton.Active;
        ShowBonuses(_homeIconHandlers, themeSetting?.sp_list, HomeIconScale);
        // The sum must be ready before the next line, because ChangeSinceLastPlay reads
        // _totalPower.
        _totalPower = rawdata.Sum(static chara => chara.totalParam);
        (_labelTotalPower.Text, _labelPreviousTotalPower.Text) = ($"{_totalPower:#,0}", ChangeSinceLastPlay());
        _labelMemberNumber.Text = $"{rawdata.Length} / {JoinNumMax}";
        (_labelRequireStamina.Text, _labelXwRBonus.Text) = ($"消耗AP：{sortieInfo?.stamina ?? 0}", $"{xwrBonusRate * 100:F2}%");
        _grid.Show<SortiePartyConfirmElement>(rawdata.Length, OnRefreshCallback);
        // Comes after the grid has its cells, since it makes the grid update them. The page is the
        // first one unless the player has already switched.
        SwitchDisplayStatus(_switchState);
    }

    /// <summary>
    /// Max is the number of pages, so the step wraps round: 0, 1, 2, then 3 % 3 = 0.
    /// </summary>
    public void ProcessOnSwitchState() => SwitchDisplayStatus((DisplayStatus)(((int)_switchState + 1) % (int)DisplayStatus.Max));

    protected override void OnFrame()
    {
        // _onClickBack is null once the sortie has been started, which turns the back button off
        // from then on.
        if (_onClickBack is null || IsSubWindowOpen || !SequenceManager.IsTransitionStateNone() || !SequenceManager.PollBackButton(this))
            return;
        Sfx.Play("SE_CANCEL");
        _onClickBack();
    }

    string ChangeSinceLastPlay()
    {
        // The stored text must have two parts, the first of them this sortie's id, and a positive
        // number as the second; otherwise no comparison is shown. For sortie 12, "12,5000" and a
        // total of 5600 give "＋600", and a total of 4400 gives "−600". An equal total gives "＋0".
        if (LocalSettings.GetText(ChainNewRecordKey).Split(',') is not [var id, var power] || id != $"{_sortieInfo?.sortie_id}" || !int.TryParse(power, out var last) || last <= 0)
            return "";
        return _totalPower < last ? $"−{last - _totalPower:#,0}(前次比較)" : $"＋{_totalPower - last:#,0}(前次比較)";
    }

    void OnRefreshCallback(SortiePartyConfirmElement cell, int index)
    {
        // The cell needs the card manager before SetCharaInfo, which loads the face through it.
        // The page is set here too, so a cell filled later shows the same page as the others.
        cell.Initialize(_cardResourceMgr, _iconController);
        cell.SetCharaInfo(_characterInfos[index], _themeSetting?.sp_list, ShowCharaInfo);
        cell.SetPage(_switchState);
    }

    void SwitchDisplayStatus(DisplayStatus state)
    {
        // Must be stored before the grid updates, because OnRefreshCallback reads it for each
        // cell.
        _switchState = state;
        _commonEdge?.SetCardStatusType(SwitchLabels[(int)state].Text, isCycle: true);
        _commonEdge?.LabelSwitchState.FontSize = SwitchLabels[(int)state].FontSize;
        _grid.ForceUpdateItems();
    }

    void ShowCharaInfo(SortieCharaInfo chara)
    {
        if (!_uiCamera || !_root3D)
            return;
        Sfx.Play("SE_TOUCH");
        // The list is swapped for the information screen inside the transition's callback, not at
        // the moment of the tap.
        SequenceManager.StartTransition(TransitionType.Fade, () =>
        {
            SequenceManager.FinishTransition();
            ShowList(false);
            _charaInfo = CharaInfo.Create(_nullCharaInfo)!;
            _charaInfo.Initialize(_uiCamera, Object, CharaInfo.SideMenuType.Sortie, _root3D);
            _charaInfo.Show(chara.cardInfo);
        });
    }

    /// <summary>The information screen says this when the player leaves it.</summary>
    void OnClickExit()
    {
        _charaInfo?.Remove();
        // Clearing the field makes IsCharaInfoOpen false, so the back button works on the list
        // again.
        _charaInfo = null;
        ShowList(true);
    }

    /// <summary>The same, when the player has chosen one of the character's quests there.</summary>
    void OnClickMap()
    {
        // Without a selected quest the player is sent home instead.
        if (_charaInfo?.GetSelectedQuest() is { } quest)
            SequenceManager.GoToPlace(quest.area_id, quest.place_id, quest.quest_id);
        else
            _backToHome?.Invoke();
    }

    void ShowList(bool shown)
    {
        _nullContents.Active = shown;
        // The edge is passed in from outside and isn't part of _nullContents, so it is switched
        // separately.
        _commonEdge?.Object.Active = shown;
    }

    void OnClickOk()
    {
        Sfx.Play("SE_FIX");
        if (_onClickOk is not { } start || _invalidDialog)
            return;
        // The sortie may have ended while the player was looking at the list, so this is asked
        // again before the size of the party.
        _invalidDialog = SendHomeIfOver(_sortieInfo, _nullCommonDialog, _backToHome);
        if (_invalidDialog)
            return;
        var fewest = DataManager.sortie.minimumParty;
        // With a minimum of 3, two members bring up the dialog and three may go.
        if (_characterInfos.Length < fewest)
        {
            _invalidDialog = PanelCommonDialog.Ask(_nullCommonDialog, $"為了進行「絆之大出擊」\n出擊成員需要{fewest}人以上。");
            return;
        }
        // ChangeSinceLastPlay splits this text at the comma, so both must keep the same format. A
        // sortie must be known at this point.
        LocalSettings.Set(ChainNewRecordKey, $"{_sortieInfo!.sortie_id},{_totalPower}");
        LocalSettings.Save();
        // Both are cleared before the call, so neither a second press nor the back button can
        // interfere once the start is under way.
        _onClickOk = _onClickBack = null;
        start();
    }

    void OnClickHelp()
    {
        if (!_panelWebWindow)
            _panelWebWindow = this.OpenHelp(WebURLHelp, "【絆之大出擊幫助】");
    }
}
