/*
 * Covers what follows the single cards: the list of the whole batch, the information panel on one
 * card, and the common menu. The state tells the two ways in apart: ViewGetList stays set while a
 * card from the list is inspected, so closing the panel returns to the list, whereas ViewCharaInfo
 * means the panel stands alone and closing it leaves the scene. Panels are loaded on demand, so
 * most accesses allow for their absence.
 */
namespace Veylorn;

// After the cards: the list of them all, and the information on one.
public sealed partial class SeqReward
{
    [Ui] Camera _camera;
    [Ui] SceneObject _root3D, _nullGetList, _nullCharaInfo, _nullCommonMenu, _cover;

    PanelGetCardList? _panelGetCardList;
    CharaInfo? _charaInfo;
    PanelCommonMenu? _commonMenu;

    /// <summary>A story or a battle's end must not be left through the menu.</summary>
    bool AllowsMenu => !SequenceManager.IsTutorial() && _lastSeq is "Present" or "Lottery" or "Alchemy";

    void CreateCommonMenu()
    {
        _commonMenu = PanelCommonMenu.Create(_nullCommonMenu)!;
        _commonMenu.Initialize(Object);
        _commonMenu.OnCommonMenuExec += OnCommonMenuExec;
        // Hidden until a list or a panel calls HideMainMenu(false).
        _nullCommonMenu.Active = false;
    }

    void OnCommonMenuExec(Action<bool> callback)
    {
        RewardManager.SaveAlreadyCardList(_batch);
        // The menu goes on through the callback. With an information panel its unsaved lock and
        // weapon choices are passed on first; without one, the answer is true at once.
        if (_charaInfo)
            _charaInfo.SaveLockAndWeapon(callback);
        else
            callback(true);
    }

    /// <summary>
    /// Passing false only permits the menu: it still stays hidden unless AllowsMenu holds, so
    /// callers needn't check the origin.
    /// </summary>
    public void HideMainMenu(bool hide) => _nullCommonMenu.Active = AllowsMenu && !hide;
    public void DisableAllButtons(bool disable) => HideMainMenu(disable);

    IEnumerator StartGetList()
    {
        _state = SeqState.ViewGetList;
        // If a transition is already running, as when the scene is entered and the card animation
        // is skipped, no second one is started.
        if (SequenceManager.IsTransitionStateNone())
            yield return SequenceManager.Covered(TransitionType.Fade);
        ClearStage();
        HideMainMenu(false);
        _panelGetCardList = Resources.Instantiate<PanelGetCardList>("2D/Prefab/Reward/Panel_GetCardList", _nullGetList)!;
        _panelGetCardList.CreateCardList(this, _batch, IsLottery, offersGrowth: AllowsMenu);
    }

    IEnumerator ViewOnlyCard()
    {
        _state = SeqState.ViewCharaInfo;
        yield return SequenceManager.Covered(TransitionType.Fade);
        ClearStage();
        SetCharaInfoPanel(_batch[0]);
    }

    public void SetCharaInfoPanel(ArcanaInfo card)
    {
        // The panel is created at the first request and reused for later cards. If it can't be
        // created there is nothing to show, so the scene is left.
        if (!_charaInfo && !CreateCharaInfoPanel())
        {
            Leave();
            return;
        }
        _panelGetCardList?.Object.Active = false;
        HideMainMenu(false);
        // An owned card is shown with its reward side menu; any other must carry itemInfo.
        if (card.cardInfo is { } owned)
            _charaInfo!.Show(owned, CharaInfo.SideMenuType.Reward, supporter: null, initiation: -1);
        else
            _charaInfo!.Show(card.itemInfo!);
    }

    bool CreateCharaInfoPanel()
    {
        _charaInfo = CharaInfo.Create(_nullCharaInfo);
        _charaInfo?.Initialize(_camera, Object, CharaInfo.SideMenuType.Reward, _root3D, _commonMenu);
        return _charaInfo;
    }

    public void OnClickExit()
    {
        _nullCommonMenu.Active = false;
        OnClickExitNoFade();
    }

    public void OnClickExitNoFade()
    {
        // Outside the list there is nothing to return to: the cover goes up and the scene is left.
        if (_state != SeqState.ViewGetList)
        {
            _cover.Active = true;
            Leave();
            return;
        }
        _charaInfo?.Hide(true);
        _panelGetCardList?.Object.Active = true;
        HideMainMenu(false);
    }

    protected override void OnFrame()
    {
        // The back key confirms the list only while the list itself is visible, so not behind an
        // information panel, nor during a transition or while the menu protects the key.
        if (_state == SeqState.ViewGetList && _panelGetCardList is { Object.Active: true } list && _commonMenu?.IsProtectedBackKey != true
            && SequenceManager.IsTransitionStateNone() && SequenceManager.PollBackButton(this))
            list.OnTapOK();
    }
}
