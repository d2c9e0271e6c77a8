/*
 * Feeds materials to a character for experience. RedrawTop derives the preview, cost and counters
 * from the base and the selection, so it follows each change of either. A press reaches Check,
 * which gives a notice or opens the confirmation, and ExecCompose then sends the request.
 * AutoSelect fills the selection by the rules for materials and goes on to Execute by itself. In
 * the tutorial the confirmation is skipped, and the guide is told of each step through TellGuide.
 */
using static Veylorn.CardListItem;
using static Veylorn.PanelCommonEdge;
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>Where a character is fed with manuals and gains levels.</summary>
public sealed partial class PanelCompose : CharaGrowthScreen, IComposeLesson
{
    /// <summary>
    /// Caps the box, the counter and the automatic selection alike.
    /// </summary>
    public const int ComposeItemMax = 100;

    const string ExpUpEndedText = "此角色的經驗值 UP期間\n已經結束。";

    /// <summary>The base that the growth screens open with; -1 for none.</summary>
    public static long _lastSelectCharaIdx = -1;

    static readonly CardStatusType[] _cardStatusTypeList = [CardStatusType.Lv, CardStatusType.HP_ATK];

    [Ui] SelectCount _selectCount;
    [Ui] SeqComposeTutorial _composeTutorial;
    [Ui] SceneObject _nullEvent;

    CardStatusType _nowCardStatusTypeNo = CardStatusType.Lv;
    /// <summary>
    /// The job that the materials are sorted for; ALMIGHTY while there is no base.
    /// </summary>
    JOB_TYPE _tempSortJobType = JOB_TYPE.ALMIGHTY;

    public PanelCardList CardList => _panelCardList;

    protected override ListType BaseListType => ListType.CharaComposeBase;
    protected override ObjectType[] EdgeButtons => [ObjectType.ClearAll];
    protected override string HelpPage => "help/about_chara.html";

    public SceneObject GetBaseFrameObj() => _selectBase.Frame;
    public SceneObject GetExecBtnObj() => _bottomInfo.ExecButtonObject;
    public SceneObject? GetResourceItem(int index) => _panelArcanaBox.GetCardListItem(index)?.Object;
    /// <summary>
    /// False while a number is still being chosen, even if something is already selected.
    /// </summary>
    public bool IsResourceSelected() => !_panelArcanaBox.doesNumSelect && Selection.Count > 0;

    protected override void Initialize()
    {
        DataManager.clientData.ResetQuestData(back: false);
        // The lesson's request names no materials, and the server takes one.
        var most = SequenceManager.IsTutorial() ? 1 : ComposeItemMax;
        _panelArcanaBox.SetOption(PanelArcanaBox.Option.ForMaterials(CardListDispType.ComposeResource, CardType.CharaReinforce, most), CardType.CharaReinforce, CardStatusType.Lv);
        // The function reads the field each time it compares, so RedrawTop only has to change the
        // job and rebuild the list.
        _panelArcanaBox.arcitemAccessor.orgSortFunc = (a, b) => ResourceSort(a, b, _tempSortJobType);
        _bottomInfo.Initialize(Object, ComposeBottomInfo.Option.CreateComposeOption());
        _selectCount.Initialize(ComposeItemMax);
        if (DataManager.gameinfo.settings is { compose_up: true })
            Resources.Instantiate<EventPop>("2D/Prefab/UI/EventPop", _nullEvent)?.SetMessage("合成活動舉辦中！");
    }

    protected override void OnOpened()
    {
        if (!SequenceManager.IsTutorial())
            return;
        _composeTutorial.Initialize(this);
        _composeTutorial.StartTutorial();
    }

    protected override void ShowBase(CardInfo? card)
    {
        ShowBase(card, CardListDispType.ComposeBase);
        _panelArcanaBox.ShowLvMaxTexts(card?.IsNowLvMax() ?? false, card is not null && Player.IsGroupExpansionLvMax(DataManager.chara.getSrcOrOwnCharaId(card.ID)));
    }

    protected override void RedrawTop(bool listUpdate)
    {
        if (listUpdate)
        {
            // Must come before InitArcanaList, whose sort compares against this job.
            _tempSortJobType = BaseCard?.JobType ?? JOB_TYPE.ALMIGHTY;
            _panelArcanaBox.InitArcanaList(new CardQuery(SortType.ResourceOrg, SortOrder.Ascending));
            SetArcanaBoxAttention();
        }
        UpdateCharaRifRate(limitBreaks: 0);
        _selectBase.BaseCardItem?.SetExpUpTag(_expUp is not null);
        ShowCost(CalcNeedMoney(BaseCard, Selection));
        _selectCount.SetNum(_panelArcanaBox.GetSelectedCount());
        // Unlike the main button, this one needs a base but no selection, since it makes the
        // selection.
        _bottomInfo.SetAutoButtonEnable(_state == DispState.Top && BaseCard is not null);
        _panelCommonEdge.SetObjectEnable(ObjectType.ClearAll, Selection.Count > 0);
        _selectBase.SetStatusType(_nowCardStatusTypeNo);
    }

    protected override void OnTouchBaseSelect()
    {
        // The base method goes first, so the guide is told after the state has changed.
        base.OnTouchBaseSelect();
        TellGuide();
    }

    protected override void SetBaseCharacter(CardInfo? card)
    {
        base.SetBaseCharacter(card);
        TellGuide();
    }

    protected override void Check(CardInfo card)
    {
        // The first reason that applies is the one shown: a base at its level cap gets that notice
        // even if gold is short too. The tutorial passes over these tests and goes straight to
        // ExecCompose.
        TellGuide();
        if (SequenceManager.IsTutorial())
            ExecCompose();
        else if (card.IsNowLvMax())
            Notify("已達到最大等級，無法合成。");
        else if (IsGoldShort)
            Notify(NoGoldText);
        else if (HasExpUpEnded())
            Notify(ExpUpEndedText);
        else
            Confirm(dialog =>
            {
                dialog.CreateComposeDialog(Object, _cardResourceManager, Selection);
                dialog.CreateBaseItem(_partyManager, card);
            }, ExecCompose);
    }

    protected override void UpdateCheckDialog(PanelArcanaCheckDialog dialog)
    {
        base.UpdateCheckDialog(dialog);
        dialog.UpdateExpGauge(AddExp);
    }

    protected override void JumpSceneCallback(PanelArcanaBox.JumpScene scene)
    {
        // Only the jump to the biographies is handled, and only from Top with a real card as base.
        if (scene != PanelArcanaBox.JumpScene.Biographies || _state != DispState.Top || BaseCard is not { ID: > 0 } card)
            return;
        // The target is handed over in static members, which must be set before the scene changes.
        Sfx.Play("SE_FIX");
        (SeqBiographies.CidToShow, SeqBiographies.StartDispGroupExpansion) = (card.ID, true);
        ExitSeqCompose("Biographies");
    }

    void TellGuide()
    {
        if (SequenceManager.IsTutorial())
            _composeTutorial.OnTapGUI();
    }

    void ExecCompose()
    {
        // Checked again although Check did so, because the campaign can end while the confirmation
        // is open. The request would then name a campaign that no longer runs; instead the dialog
        // closes and a notice follows. Campaign id 0 stands for none.
        if (!HasExpUpEnded())
        {
            Request(answer => DataManager.accessor.execCompose(answer, BaseCard!.idx, Selection, _expUp?.id ?? 0, wepNo: -1), "Compose", SeqComposeResult.ExecMode.CharaPowerUp);
            return;
        }
        CloseCheckDialog();
        Notify(ExpUpEndedText);
    }

    void AutoSelect()
    {
        if (_state != DispState.Top || BaseCard is not { } card)
            return;
        NoticeExpUp();
        // A base at its cap yields an empty list without a search. Otherwise only the rows active
        // in the box are candidates.
        var chosen = card.IsNowLvMax() ? [] : AutoSetResourceList(card, _panelArcanaBox.activeCardList.Select(row => row.arcanaItem!), _expUp);
        if (chosen.Count == 0)
        {
            Sfx.Play("SE_TOUCH");
            // A full base, or a box that has active cards, gets the text about experience; an
            // empty box gets the one about missing materials. The former selection is left as it
            // was.
            Notify(card.IsNowLvMax() || _panelArcanaBox.HasActiveCard ? "可以獲得的經驗值已滿\n無法選擇。" : "沒有成為對象的聖靈。", isCaution: false);
            return;
        }
        _panelArcanaBox.SetArcanaList(chosen);
        // The redraw puts the new cost on the bar before Execute, whose gold check reads it from
        // there.
        RedrawTop(listUpdate: false);
        Execute();
    }

    /// <summary>
    /// ComposeCharaBase sends this by name after the base or its preview changes. It is true only
    /// while the previewed level is below the cap: 39 of 40 gives true, while 40 of 40 or no base
    /// gives false.
    /// </summary>
    void UpdateBaseCharacterLvs() => _panelArcanaBox.SetSelectInitOne(_selectBase.BaseCardItem is { } cell && cell.UpdateLv < cell.UpdateMaxLv);
    /// <summary>
    /// Kept in the field as well, because RedrawTop applies it again to the base.
    /// </summary>
    void OnTouchSwitchState() => _selectBase.SetStatusType(_nowCardStatusTypeNo = PanelCardList.NextInCycle(_cardStatusTypeList, _nowCardStatusTypeNo));
}
