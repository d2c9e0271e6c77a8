using static Veylorn.PanelCommonEdge;
using static Veylorn.PartyManager;
using static Veylorn.SearchUtil;

namespace Veylorn;

/// <summary>The scene from which characters are sent on searches. It lends its list of cards to the windows.</summary>
public sealed class SeqSearchMaterial : Component
{
    const int NotOpen = 2312;

    [Ui] Camera _camera;
    [Ui] CardResourceManager _resource;
    [Ui] PanelSearchMaterial _PanelSearchMaterial;
    [Ui] PanelCardList _panelCardList;
    [Ui] PanelCommonEdge _panelCommonEdge;
    [Ui] SceneObject _nullTop, _nullCommonDialog, _nullCharaInfo, _root3D;

    PartyManager _partyManager = null!;
    CharaInfo? _charaInfo;
    PanelWebDialog? _webDialog;
    Action<CardInfo?>? _cardChosen;

    protected override void OnStart()
    {
        SoundManager.GetBgmPlayer().Play("BGM_MENU");
        _panelCommonEdge.Initialize(Object);
        _panelCommonEdge.SetObjectActive(ObjectType.Close, true);
        PanelCommonEdgeStaticHolder.AddCommonEdge(_panelCommonEdge);
        _PanelSearchMaterial.Initialize(this, _nullCommonDialog);
        SequenceManager.FinishTransition();
        Reload(() => ExplainOnce(_nullCommonDialog, "SearchMaterialFirstIn", "派遣角色去探索吧！",
            "如果派遣角色去探索，\n將能夠找到道具，並能得到成長後歸隊。\n\n請選擇使用哪一個探索欄位。"));
    }

    public void Reload(Action? then = null) => this.Request(answer => DataManager.accessor.getFriendList(answer, infinite: false), friends =>
    {
        if (friends != DP_RESULT.OK)
        {
            Fail(friends);
            return;
        }
        this.Request(DataManager.accessor.getSearchList, result =>
        {
            if (result != DP_RESULT.OK)
            {
                Fail(result);
                return;
            }
            _PanelSearchMaterial.ShowSlots();
            then?.Invoke();
        });
    });

    /// <param name="chosen">Gets null when the player takes the character back, and is not called when they only leave the list.</param>
    public void BringCardListIn(CardInfo? current, Action<CardInfo?> chosen)
    {
        _cardChosen = chosen;
        _partyManager = new();
        if (current is not null)
            _partyManager.ChangeTypeCompose(current, ComposeType.Base);
        SequenceManager.StartTransition(TransitionType.Fade, () =>
        {
            _nullTop.Active = false;
            _panelCardList.Object.Active = true;
            _panelCardList.InitCardList(Object, _partyManager, _resource, ListType.MaterialSeacher);
            _panelCardList.CreateCardList(ListType.MaterialSeacher, _partyManager.MainPartyIdx);
            _panelCardList.SetCardNumInfo();
            _panelCardList.BringIn();
            SequenceManager.FinishTransition();
        });
    }

    protected override void OnFrame()
    {
        if (_nullTop.Active && !_webDialog && !_panelCommonEdge.IsDispDialog && SequenceManager.PollBackButton(this))
            OnTouchClose();
    }

    void Fail(DP_RESULT result) => PanelCommonDialog.Ask(_nullCommonDialog, (int)result == NotOpen ? "請等待內容開始"
        : "[c][D61900]與伺服器的連線失敗[/c][-]\n\n請確認訊號狀況，無法改善時\n有可能是伺服器過於擁擠。\n"
            + $"請隔一段時間後重新嘗試，或者\n『返回』再重新選擇任務。\n(Err:{(int)result})",
        _ => StartRoutine(LeaveWhenSeen()), (int)result == NotOpen ? "OK" : "返回");

    IEnumerator LeaveWhenSeen()
    {
        yield return Wait.For(SequenceManager.IsTransitionStateNone);
        OnTouchClose();
    }

    void SetBaseCharacter(CardInfo? card)
    {
        _cardChosen?.Invoke(card);
        Switch();
    }

    void DeSelectBaseItem() => SetBaseCharacter(null);

    void Switch()
    {
        _cardChosen = null;
        _panelCardList.SetUpdateState(false);
        _panelCardList.Dismiss(skip: true);
        (_panelCardList.Object.Active, _nullTop.Active) = (false, true);
    }

    void OnTouchSwitchState_CardList(CardListItem.CardStatusType status) => _panelCardList.SetStatusType(_panelCardList.GetNextCardStatusType(status));
    void ShowCardInfo(MemberData member) => ShowCardInfo(member.cardInfo!);

    void ShowCardInfo(CardInfo card)
    {
        if (!_charaInfo)
            (_charaInfo = CharaInfo.Create(_nullCharaInfo))!.Initialize(_camera, Object, CharaInfo.SideMenuType.Searcher, _root3D);
        _panelCardList.Hide(true);
        _charaInfo.Show(card, CharaInfo.SideMenuType.Searcher, null, -1);
    }

    void OnClickExit() => _panelCardList.BringIn([_charaInfo!.GetCardIdx()], skip: true);
    void OnTouchClose() => SequenceManager.ChangeSequence("Map");

    void OnClickMap()
    {
        if (_charaInfo?.GetSelectedQuest() is { } quest)
            SequenceManager.GoToPlace(quest.area_id, quest.place_id, quest.quest_id);
        else
            OnTouchClose();
    }

    void OnTouchHelp()
    {
        if (!_webDialog)
            _webDialog = this.OpenHelp("help/about_search.html");
    }
}
